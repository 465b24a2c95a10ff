#pragma once

#include "levels/engine/level_def.h"
#include "levels/lesson.h"

// Each stands in a file of its own.
LessonDef game01();
LessonDef game02();
LevelDef game03();
LevelDef game04();
LevelDef game05();
LevelDef game10();
LevelDef game14();
