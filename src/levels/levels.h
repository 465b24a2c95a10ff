#pragma once

#include "levels/engine/level_def.h"

// Each stands in a file of its own.
LevelDef game03();
LevelDef game04();
LevelDef game05();
LevelDef game10();
LevelDef game14();
