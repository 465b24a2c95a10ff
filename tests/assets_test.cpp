/*
 * Checks that pictures, sounds and animation sheets are there, whole and alike in every
 * resolution, and how the loaders speak of damaged ones. Wishes walks the scenes on a screen that
 * reads from an empty folder and gathers the names of the files they ask for; these are then
 * looked up in the real resources. The tests of loaders run them inside complaints, which turns
 * standard error into lines to match. For the damage tests, fill builds a small folder of linked
 * whole files and spoiled copies.
 */
#include <fstream>
#include <gmock/gmock.h>

#include "app/progress.h"
#include "app/start_up.h"
#include "driver.h"
#include "files.h"
#include "fresh_folder.h"
#include "levels/engine/level.h"
#include "platform/mixer.h"
#include "platform/services/computer.h"
#include "platform/sprite.h"
#include "scenes.h"
#include "screen.h"

using namespace testing;
namespace fs = std::filesystem;
using nlohmann::json;

namespace {

// What the step says on standard error, by lines.
std::vector<std::string> complaints(const std::function<void()>& step) {
    // GoogleTest allows one capture of standard error at a time, so a step must not call
    // complaints itself.
    internal::CaptureStderr();
    step();
    std::istringstream said(internal::GetCapturedStderr());
    std::vector<std::string> lines;
    for (std::string line; std::getline(said, line);) lines.push_back(line);
    return lines;
}

// Pictures whose names stand whole in the game's sources.
std::set<std::string> picturesInSources() {
    std::set<std::string> names;
    // The sources are found from the path this test was compiled under, so the source tree must
    // still be there when it runs.
    for (const auto& entry : fs::recursive_directory_iterator(fs::path(__FILE__).parent_path().parent_path() / "src")) {
        if (!entry.is_regular_file()) continue;
        const std::string source = contents(entry.path());
        // Each find stops at an opening quote. The ++at below steps past it, which leaves the
        // quote out of the name and lets the next search move on.
        for (size_t at = source.find("\"PNG/"); at != std::string::npos; at = source.find("\"PNG/", at)) {
            const size_t end = source.find('"', ++at);
            const std::string name = source.substr(at, end - at);
            // Drops beginnings such as "PNG/" that the code completes at run time; the walk
            // through the scenes finds those.
            if (name.ends_with(".png")) names.insert(name);
        }
    }
    return names;
}

// Notes the files that the game would read, in all resolutions.
class Wishes {
public:
    void add(const std::function<void(Canvas&)>& ask) {
        // The view is set before each asking, because the file a node wants depends on the
        // sharpness.
        for (float sharpness : {1, 2, 4}) {
            screen.canvas->setView(1, {}, sharpness);
            ask(*screen.canvas);
        }
    }

    // All that the group may show: hidden nodes too, and buttons under a finger.
    void add(const Group& group) {
        // Goes down into inner groups and has every other node but texts prepare itself, which
        // asks for its files without drawing. A button is a group too: it is walked once at rest
        // and again after a touch began, for its pressed look. Cancelled then ends the touch, so
        // the scene can be used further.
        for (const auto& node : group.children()) {
            auto* inner = dynamic_cast<Group*>(node.get());
            if (inner) add(*inner);
            else if (!dynamic_cast<Text*>(node.get())) add([&](Canvas& canvas) { node->prepare(canvas); });
            if (!dynamic_cast<Button*>(inner)) continue;
            inner->onTouch({TouchPhase::Began, {}});
            add(*inner);
            inner->onTouch({TouchPhase::Cancelled, {}});
        }
    }

    std::vector<std::string> files() {
        screen.canvas->finish();
        return screen.canvas->files();
    }

private:
    // Must be declared before screen, which is built on it.
    const FreshFolder nothing; // to read from, which is quick
    Screen screen{1, 1, {2, 4}, nothing};
};

// What a picture's head says; nothing for a picture that isn't whole.
Size pixelsOf(const fs::path& png) {
    const std::string data = contents(png);
    // A PNG ends with the IEND chunk, whose name starts eight bytes before the end, so a file cut
    // short fails here. For data under eight bytes the subtraction wraps to a huge position, where
    // find gives npos, and the result is an empty size as well.
    if (!data.starts_with("\x89PNG") || data.find("IEND", data.size() - 8) == std::string::npos) return {};
    auto number = [&](size_t at) {
        // Width and height are four bytes each, highest first; the lower two are enough up to
        // 65535. Bytes 0, 0, 1, 64 give 256 + 64 = 320. The casts keep bytes above 127 from
        // turning negative.
        return static_cast<float>(256 * static_cast<uint8_t>(data[at + 2]) + static_cast<uint8_t>(data[at + 3]));
    };
    return {number(16), number(20)};
}

void endGame(Driver& driver, int medal) {
    driver.go("game14");
    auto& level = dynamic_cast<Level&>(*driver.stage->scene());
    level.bonusTotal = 1000;
    // Medals count from 1 and marks from 0: medal 4 gets a score of exactly marks[3], and medal 0
    // a score of 0.
    level.score = medal ? level.marks[static_cast<size_t>(medal - 1)] : 0;
    level.endGame();
    driver.wait(1000);
    if (medal > 1) driver.press("btnNext"); // from the tally to the result
    driver.wait(500);
}

// The sources name most pictures; the scenes put the other names together.
TEST(Pictures, AllThatTheGameShowsAreThere) {
    Wishes wishes;
    std::vector<std::string> files;
    // The lines are thrown away, since every read from the empty folder fails.
    complaints([&] { // of the folder that holds nothing
        for (const std::string& name : picturesInSources())
            wishes.add([&](Canvas& canvas) { canvas.expectPicture(name); });
        Driver driver({.prepare = [](SaveBox& data) {
            for (int level = 1; level <= levelCount; ++level) {
                data.store(levelKey("UL", level), true);
                // The remainder spreads the values 0 to 4 over the levels, so each of them is on
                // show: level 4 has 4, level 5 has 0.
                data.store(levelKey("LM", level), level % 5);
                data.store(bestKey(level), 1);
            }
        }});
        for (const auto& [name, make] : allScenes(*driver.game)) {
            driver.go(name);
            wishes.add(*driver.stage->scene()->view);
        }
        for (int medal = 0; medal <= 4; ++medal) {
            endGame(driver, medal);
            wishes.add(*driver.stage->scene()->view);
        }
        files = wishes.files();
    });
    // Shows that the gathering worked, or the loop below could pass with few names or none: among
    // these are names put together at run time, a pressed button, a sheet and files of higher
    // resolutions.
    ASSERT_THAT(files, IsSupersetOf({"PNG/popUp@2x.png", "PNG/medalLv4.png", "PNG/medal0@4x.png", "PNG/medal4@4x.png",
                                     "PNG/btnPlayAgainOver@2x.png", "sheets/sheet_effect3@4.png"}));
    for (const std::string& file : files) {
        const Size pixels = pixelsOf(resources() / file);
        // A missing or broken file has an empty size and fails here, under its name.
        EXPECT_GT(pixels.width, 0) << file;
        const size_t at = file.find('@');
        if (at == std::string::npos || !file.starts_with("PNG/")) continue;
        const Size base = pixelsOf(resources() / (file.substr(0, at) + ".png"));
        const auto scale = static_cast<float>(file[at + 1] - '0');
        EXPECT_EQ(pixels, (Size{scale * base.width, scale * base.height})) << file;
    }
}

class SoundsTest : public Test {
protected:
    void SetUp() override {
        // Skips when the folder has the iOS theme and not the other one. With neither, the tests
        // run and report what is missing.
        if (fs::exists(resources() / "SND/aacTheme.aac") && !fs::exists(resources() / "SND/theme.mp3"))
            GTEST_SKIP() << "a computer can't play the sounds of an iOS build";
        // Must be set before a mixer opens; the dummy driver lets the tests run on machines
        // without a sound device.
        setenv("SDL_AUDIODRIVER", "dummy", 1);
    }
};

TEST_F(SoundsTest, AllThatTheGamePlaysAreThere) {
    const FreshFolder folder;
    // The mixer lives inside the step, so it closes, and has said all it will, before the capture
    // ends.
    EXPECT_THAT(complaints([&] {
        SaveBox data(folder);
        auto audio = openMixer(resources()); // has read everything when it closes
        Services services = computerServices({});
        Game game{.data = data, .audio = *audio, .services = services};
        startUp(game);
        loadSoundBank(*audio, game.profile);
    }), IsEmpty());
}

// Every frame lies within the texture and within the box that all frames share.
void checkFrames(const json& sheet, Size texture, bool isBase) {
    int number = 0;
    for (const json& frame : sheet["frames"]) {
        EXPECT_EQ(frame["name"], sheet["set"].get<std::string>() + "-" + std::to_string(++number));
        // texture holds left, top, width and height, offset the place in the box, and box its
        // width and height. So side 0 checks across and side 1 down, with part[side + 2] as the
        // length.
        const std::vector<int> part = frame["texture"], offset = frame["offset"], box = sheet["box"];
        for (size_t side : {0, 1}) {
            EXPECT_GE(std::min(offset[side], part[side]), 0);
            EXPECT_GE(part[side + 2], 1);
            EXPECT_LE(part[side] + part[side + 2], side ? texture.height : texture.width);
            EXPECT_LE(offset[side] + part[side + 2], box[side]);
            // In the base sheet, a frame not marked as trimmed must fill the whole box.
            EXPECT_TRUE(!isBase || frame["trimmed"] || part[side + 2] == box[side]);
        }
    }
    EXPECT_EQ(sheet["frameCount"], number);
}

TEST(Sheets, AreTheSameAnimationInEveryResolution) {
    int sets = 0;
    for (const auto& entry : fs::directory_iterator(resources() / "sheets")) {
        const std::string name = entry.path().stem();
        // The @2 and @4 records are skipped here because the loop below reaches them through their
        // base.
        if (entry.path().extension() != ".json" || name.find('@') != std::string::npos) continue;
        ++sets;
        const json base = json::parse(contents(entry.path()));
        EXPECT_EQ("sheet_" + base["set"].get<std::string>(), name);
        // The empty scale compares the base with itself, but its frames still need the check.
        for (const std::string scale : {"", "@2", "@4"}) {
            SCOPED_TRACE(name + scale);
            const fs::path folder = entry.path().parent_path();
            const json sheet = json::parse(contents(folder / (name + scale + ".json")));
            for (const char* key : {"set", "frameCount", "rate", "loopCount"}) EXPECT_EQ(sheet[key], base[key]);
            checkFrames(sheet, pixelsOf(folder / (name + scale + ".png")), scale.empty());
        }
    }
    // Guards against a folder with sheets missing; it has to change when a set is added or
    // removed.
    EXPECT_EQ(sets, 18);
}

TEST(Sheets, PlayAtTwiceTheirRate) {
    Screen screen(1, 1);
    // The number is the time of one pass. 7500 / 11 is about 681.8, so the last frame must show at
    // 680.8 and the first again at 682.8, while a set that doesn't repeat stays on its last.
    const std::tuple<const char*, double, bool> cases[]{
        {"bigMedalEffect", 7500 / 11.0, true}, {"btnBuyLoading", 250, true}, {"cameleon_lit", 250 / 3.0, false}};
    for (const auto& [set, pass, repeats] : cases) {
        const Sheet& sheet = *screen.canvas->sheet(set);
        const Sheet::Frame &first = sheet.frames.front(), &last = sheet.frames.back();
        EXPECT_EQ(&sheet.at(0), &first) << set;
        EXPECT_EQ(&sheet.at(pass - 1), &last) << set;
        EXPECT_EQ(&sheet.at(pass + 1), repeats ? &first : &last) << set;
    }
}

// What a damage leaves of a file.
using Damage = std::function<std::optional<std::string>(const std::string& whole)>;
// No value means that the file isn't written at all, unlike the empty one. Garbage keeps the
// length, so only the content is wrong.
const std::map<std::string, Damage> damages{
    {"missing", [](const std::string&) { return std::nullopt; }},
    {"empty", [](const std::string&) { return ""; }},
    {"cut", [](const std::string& whole) { return whole.substr(0, whole.size() / 2); }},
    {"garbage", [](const std::string& whole) { return std::string(whole.size(), '?'); }},
    {"without frames", [](const std::string& whole) {
        // Parses without exceptions, because pictures and sounds come through here too; they are
        // replaced by a few words of text.
        json record = json::parse(whole, nullptr, false);
        if (record.is_discarded()) return std::string("no record");
        record["frames"] = json::array();
        return record.dump();
    }},
};

// Some files of the built game, the first ones damaged.
void fill(const FreshFolder& folder, const Damage& damage, const std::vector<std::string>& damaged,
          const std::vector<std::string>& whole) {
    for (const char* part : {"PNG", "SND", "sheets"}) fs::create_directory(folder / part);
    // Whole files are linked and damaged ones written as new files, so the real resources stay
    // untouched.
    for (const std::string& file : whole) fs::create_symlink(resources() / file, folder / file);
    for (const std::string& file : damaged)
        if (auto rest = damage(contents(resources() / file))) std::ofstream(folder / file, std::ios::binary) << *rest;
}

TEST(Pictures, DamageIsNamedOnceAndTheRestShows) {
    // One sheet loses its picture and the other its record, each with its counterpart whole, so
    // both ways of failing are met.
    const std::vector<std::string> damaged{"PNG/ball1.png", "sheets/sheet_cueAnim.png", "sheets/sheet_effect2.json"};
    for (const auto& [name, damage] : damages) {
        SCOPED_TRACE(name);
        const FreshFolder folder;
        fill(folder, damage, damaged, {"PNG/redBall.png", "sheets/sheet_cueAnim.json", "sheets/sheet_effect2.png"});
        Screen screen(1, 1, {}, folder);
        Group view;
        view.add<Image>("PNG/redBall.png", Size{30, 30}, Point{100, 100});
        view.add<Image>("PNG/ball1.png", Size{30, 30}, Point{100, 100});
        for (const char* set : {"cueAnim", "effect2"}) view.add<Sprite>(set, Point{100, 100});
        const auto said = complaints([&] {
            // The second round looks for every file again, which is where a repeated complaint
            // would come from.
            for (int time : {0, 1}) {
                screen.canvas->setView(1, {}, 1); // everything is looked for again
                screen.canvas->begin(time);
                view.draw(*screen.canvas, {}, 1);
                screen.canvas->show();
            }
        });
        for (const std::string& file : damaged) EXPECT_THAT(said, Contains(HasSubstr(file)).Times(1));
        // The first byte of the pixel at 100, 100, with four bytes a pixel: the red ball must show
        // there though the damaged pictures share its place.
        EXPECT_GT(static_cast<uint8_t*>(screen.surface->pixels)[100 * screen.surface->pitch + 4 * 100], 0);
    }
}

TEST_F(SoundsTest, DamageIsNamedOnceAndTheGameGoesOn) {
    for (const auto& [name, damage] : damages) {
        SCOPED_TRACE(name);
        const FreshFolder folder;
        fill(folder, damage, {"SND/oggPop.ogg", "SND/theme.mp3"}, {"SND/oggPip.ogg"});
        const auto said = complaints([&] {
            auto audio = openMixer(folder);
            for (const char* file : {"SND/oggPop.ogg", "SND/oggPip.ogg"}) audio->play(audio->load(file));
            audio->play(audio->loadMusic("SND/theme.mp3"));
        });
        EXPECT_THAT(said, Contains(HasSubstr("SND/oggPop.ogg")).Times(1));
        // Half a theme can still be played, so the cut one brings no complaint; every other damage
        // brings exactly one.
        EXPECT_THAT(said, Contains(HasSubstr("SND/theme.mp3")).Times(name == "cut" ? 0 : 1)) << "half a theme plays";
        EXPECT_THAT(said, Not(Contains(HasSubstr("SND/oggPip.ogg"))));
    }
}

} // namespace
