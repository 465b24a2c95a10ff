/*
 * Builds the table from which the stage makes scenes by name. Its entries hold a reference to the
 * game, which must outlive them, and make nothing until they are called. Plain screens, lessons
 * and level files each get their own kind of entry.
 */
#include "scenes.h"

#include "levels/engine/level.h"
#include "levels/lesson.h"
#include "levels/levels.h"
#include "screens/screens.h"
#include "transit/transit.h"

std::map<std::string, SceneMaker> allScenes(Game& game) {
    using Maker = std::unique_ptr<Scene> (*)(Stage&, Game&);
    auto with = [&game](Maker make) { return [&game, make](Stage& stage) { return make(stage, game); }; };
    auto lesson = [&game](LessonDef (*def)()) {
        return [&game, def](Stage& stage) { return std::make_unique<Lesson>(stage, game, def()); };
    };
    std::map<std::string, SceneMaker> scenes{
        {"menu", with(makeMenu)},
        {"options", with(makeOptions)},
        {"tips", with(makeTips)},
        {"levels0109", with(makeLevels0109)},
        {"levels1018", with(makeLevels1018)},
        {"levels1927", with(makeLevels1927)},
        {"loadLevel", with(makeLoadLevel)},
        {"friends", with(makeFriends)},
        {"FBfriends", with(makeFBfriends)},
        {"game1", lesson(game01)},
        {"game2", lesson(game02)},
    };
    // A file numbered 12 becomes "game12", and would replace an entry of that name. It is read
    // when its scene is made, not here.
    for (const LevelFile* file : LevelFile::all())
        scenes["game" + std::to_string(file->number)] = [&game, file](Stage& stage) {
            return std::make_unique<Level>(stage, game, file->read());
        };
    return scenes;
}
