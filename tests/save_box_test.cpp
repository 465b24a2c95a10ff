/*
 * Saves, damages and reopens boxes in a fresh folder to show that progress survives bad files,
 * failing disks, second games and sudden death. Most tests store and save through one SaveBox and
 * then open another on the same folder to see what reached the disk. A box that finds the folder
 * held by another can still read it, so the first one may stay open meanwhile. Failures show as
 * lines on standard error, which the tests count, and as the files left in the folder.
 */
#include "app/save_box.h"

#include <chrono>
#include <csignal>
#include <fstream>
#include <gtest/gtest.h>
#include <random>
#include <sys/mman.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

#include "files.h"
#include "fresh_folder.h"

namespace fs = std::filesystem;
using nlohmann::json;

namespace {

class SaveBoxTest : public testing::Test {
protected:
    // Replaces what the file held. The stream is a temporary, so the text is written out and the
    // file closed before this returns.
    void put(const std::string& name, const std::string& text) { std::ofstream(folder / name) << text; }
    std::string read(const std::string& name) { return contents(folder / name); }

    FreshFolder folder;
};

// How many lines the game writes on standard error while `act` runs.
template <typename Act> long complaints(Act act) {
    // GoogleTest allows one capture of standard error at a time, so the action must not start its
    // own.
    testing::internal::CaptureStderr();
    act();
    const std::string text = testing::internal::GetCapturedStderr();
    return std::count(text.begin(), text.end(), '\n');
}

} // namespace

TEST_F(SaveBoxTest, KeepsWhatWasSavedAndDropsWhatWasNot) {
    SaveBox box(folder / "made" / "by the game");
    box.store("HST", 53000);
    box.store("sm", false);
    box.store("LGP", "UL5");
    box.store("FBN", json{"Ann", "Bo"});
    box.store("gone", 1);
    box.remove("gone");
    box.save();
    // Stored after the save and therefore absent from the disk: the later box still reads 53000.
    box.store("HST", 99000);

    const SaveBox later(folder / "made" / "by the game");
    EXPECT_EQ(later.number("HST"), 53000);
    // The fallback is true, so a false answer can only come from the file.
    EXPECT_FALSE(later.flag("sm", true));
    EXPECT_EQ(later.text("LGP"), "UL5");
    EXPECT_EQ(later.retrieve("FBN"), (json{"Ann", "Bo"}));
    EXPECT_FALSE(later.has("gone"));
}

TEST_F(SaveBoxTest, AnswersOtherwiseForAbsentKeysAndOtherKinds) {
    SaveBox box(folder);
    box.store("text", "7");
    // A valid JSON number, but far too large for number(), which gives the fallback instead of a
    // cut-off value.
    box.store("huge", 1e300);
    EXPECT_EQ(box.number("absent", 3), 3);
    EXPECT_EQ(box.number("text", 3), 3);
    EXPECT_EQ(box.number("huge", 3), 3);
    EXPECT_TRUE(box.flag("text", true));
    EXPECT_EQ(box.text("huge", "none"), "none");
    EXPECT_TRUE(box.retrieve("absent").is_null());
}

TEST_F(SaveBoxTest, SavesTextThatANetworkSentBroken) {
    SaveBox box(folder);
    // The byte opens a two-byte UTF-8 letter that never ends. The JSON library by default throws
    // when asked to write such text, which would lose the other keys too.
    box.store("FBL", "half a letter: \xc3");
    box.store("HST", 1);
    box.save();
    EXPECT_EQ(SaveBox(folder).number("HST"), 1);
}

TEST_F(SaveBoxTest, PutsDamagedFilesAsideWithoutLosingAny) {
    // Brackets nested 200000 deep would exhaust the stack of a reader that calls itself for each
    // level.
    const std::string bottomless = "{\"HST\": " + std::string(200000, '[') + std::string(200000, ']') + "}";
    // In turn: empty, cut short, not an object, one brace too many, zero bytes, and the deep
    // nesting.
    const std::vector<std::string> damaged{"", "{\"HST\": 530", "[1, 2]", "{\"HST\": 1}}", std::string(100, '\0'),
                                           bottomless};
    for (const std::string& text : damaged) {
        put("data.json", text);
        EXPECT_EQ(complaints([&] {
                      SaveBox box(folder);
                      EXPECT_FALSE(box.has("HST"));
                      box.store("HST", 0);
                      box.save();
                  }),
                  1);
        // The fallback of -1 tells a saved 0 from a missing key.
        EXPECT_EQ(SaveBox(folder).number("HST", -1), 0);
    }
    for (size_t i = 0; i < damaged.size(); ++i) {
        // The names count up from 1, so a later damaged file never replaces an earlier one.
        EXPECT_EQ(read("damaged-" + std::to_string(i + 1) + ".json"), damaged[i]);
    }
}

TEST_F(SaveBoxTest, AFileThatCannotBeOpenedJustNowIsNotDamaged) {
    const std::string good = R"({"HST": 53000})";
    put("data.json", good);
    // The folder stays open to everyone, so the unreadable file is the sole obstacle and the box
    // would be free to move or replace it.
    fs::permissions(folder, fs::perms::all);
    fs::permissions(folder / "data.json", fs::perms::none);
    const uid_t self = geteuid(), nobody = 65534;
    ASSERT_EQ(seteuid(self == 0 ? nobody : self), 0); // root may read anything

    testing::internal::CaptureStderr();
    {
        SaveBox box(folder);
        box.store("HST", 0);
        box.save();
    }
    const std::string said = testing::internal::GetCapturedStderr();
    // The owner's rights are needed again before the permissions can be changed back.
    ASSERT_EQ(seteuid(self), 0);
    EXPECT_TRUE(said.starts_with("quorlin: progress can't be kept")) << said;
    // Just data.json is left: nothing was put aside or written next to it.
    EXPECT_EQ(std::distance(fs::directory_iterator(folder), {}), 1);
    fs::permissions(folder / "data.json", fs::perms::owner_all);
    EXPECT_EQ(read("data.json"), good);
}

TEST_F(SaveBoxTest, AFullDiskLeavesTheLastSaveAndTheNextOneTriesAgain) {
    SaveBox box(folder);
    box.store("HST", 1000);
    box.save();

    rlimit limit;
    getrlimit(RLIMIT_FSIZE, &limit);
    // Files may now grow to 1000 bytes, too few for the text of 2000. The hard limit is kept so
    // that the soft one can be raised again.
    const rlimit full{.rlim_cur = 1000, .rlim_max = limit.rlim_max};
    // Passing the limit raises this signal, which ends the process by default. When it is ignored,
    // the write fails with an error, as on a full disk.
    std::signal(SIGXFSZ, SIG_IGN);
    box.store("HST", 2000);
    box.store("FBL", std::string(2000, '.'));
    EXPECT_EQ(complaints([&] {
                  setrlimit(RLIMIT_FSIZE, &full);
                  box.save();
                  setrlimit(RLIMIT_FSIZE, &limit);
              }),
              1);
    EXPECT_EQ(SaveBox(folder).number("HST"), 1000);

    // Nothing was stored since the failure, so the box must remember that its values are still
    // unsaved.
    box.save();
    EXPECT_EQ(SaveBox(folder).number("HST"), 2000);
}

TEST_F(SaveBoxTest, AFolderThatCannotBeMadeIsTriedAgain) {
    // A plain file stands where the folder should go, so the folder can't be made until it is
    // removed.
    put("in the way", "");
    SaveBox box(folder / "in the way");
    box.store("HST", 1000);
    EXPECT_EQ(complaints([&] { box.save(); }), 1);

    fs::remove(folder / "in the way");
    box.save();
    EXPECT_EQ(SaveBox(folder / "in the way").number("HST"), 1000);
}

TEST_F(SaveBoxTest, ASecondGameNeverUndoesWhatTheFirstSaved) {
    // Optional, so that the first game can be ended while the second is still running.
    std::optional<SaveBox> first(std::in_place, folder);
    SaveBox second(folder);
    EXPECT_FALSE(first->isOpenElsewhere());
    EXPECT_TRUE(second.isOpenElsewhere());

    first->store("UL2", true);
    first->save();
    second.store("sm", false);
    EXPECT_EQ(complaints([&] { second.save(); }), 1);
    first.reset();
    // The folder is free now, but the second game read its values before UL2 was saved, and
    // writing them would undo that.
    EXPECT_EQ(complaints([&] { second.save(); }), 1);
    EXPECT_EQ(json::parse(read("data.json")), (json{{"UL2", true}}));
}

TEST_F(SaveBoxTest, ABoxThatTurnsUpLaterStaysAndSoDoesThisGame) {
    bool reachable = false;
    // The path comes from a function that may throw. The box asks again at a later save instead of
    // giving up.
    SaveBox box([&]() -> fs::path {
        if (!reachable) throw std::runtime_error("no disk");
        return folder;
    });
    box.store("HST", 1000);
    EXPECT_EQ(complaints([&] { box.save(); }), 1);

    put("data.json", R"({"HST": 53000})");
    reachable = true;
    EXPECT_EQ(complaints([&] {
                  box.save();
                  box.store("HST", 2000);
                  box.save();
              }),
              1);
    // This game began without seeing the 53000, so the found file stays as it is and its own
    // progress goes to other-1.json. Both saves land there, with one complaint between them.
    EXPECT_EQ(read("data.json"), R"({"HST": 53000})");
    EXPECT_EQ(json::parse(read("other-1.json")), (json{{"HST", 2000}}));
    EXPECT_TRUE(SaveBox(folder).isOpenElsewhere());
}

TEST_F(SaveBoxTest, AFolderThatWasRemovedIsMadeAndHeldAgain) {
    SaveBox box(folder / "box");
    fs::remove_all(folder / "box");
    box.store("HST", 1000);
    box.save();

    // Opened while the first box lives, to show that saving made the folder and also took hold of
    // it again.
    const SaveBox second(folder / "box");
    EXPECT_EQ(second.number("HST"), 1000);
    EXPECT_TRUE(second.isOpenElsewhere());
}

TEST_F(SaveBoxTest, AKilledGameLeavesTheLastSaveOrTheOneBefore) {
    struct Saves {
        // Shared between the test and the game it kills. Volatile makes the compiler carry out
        // each write, in this order, although the loop never reads begun.
        volatile int begun, done;
    };
    void* const shared = mmap(nullptr, sizeof(Saves), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    ASSERT_NE(shared, MAP_FAILED);
    Saves& saves = *static_cast<Saves*>(shared);
    // Seeded by default, so the waits are the same in every run.
    std::minstd_rand chance;

    for (int game = 0; game < 300; ++game) {
        const pid_t player = fork();
        if (player == 0) {
            SaveBox box(folder);
            while (true) {
                const int save = saves.done + 1;
                for (int key = 0; key < 200; ++key) box.store("key " + std::to_string(key), save);
                // Noted before the save, as done is noted after it. Whenever the kill comes, the
                // save on the disk must lie between the two.
                saves.begun = save;
                box.save();
                saves.done = save;
            }
        }
        // Without a first save the longest wait grows by half a millisecond a game, up to about
        // 154 ms. Afterwards kills fall within 5 ms.
        const unsigned longest = saves.done ? 5000 : 5000 + 500 * game; // until a slow machine has saved once
        std::this_thread::sleep_for(std::chrono::microseconds(chance() % longest));
        kill(player, SIGKILL);
        // The folder is released when the process is gone, so the test waits for that before it
        // opens the box.
        waitpid(player, nullptr, 0);

        const SaveBox left(folder);
        ASSERT_FALSE(left.isOpenElsewhere());
        const int save = left.number("key 0");
        ASSERT_GE(save, saves.done);
        ASSERT_LE(save, saves.begun);
        // One differing key would mean a mixture of two saves.
        for (int key = 0; key < 200; ++key) ASSERT_EQ(left.number("key " + std::to_string(key)), save);
        // A kill can fall after the file was written but before done was raised. With 8 on the
        // disk and done at 7, this raises it to 8, and later games may not fall behind that.
        saves.done = save;
    }
    // Without a single finished save the checks above would have passed on zeros.
    EXPECT_GT(saves.done, 0);
    EXPECT_FALSE(fs::exists(folder / "damaged-1.json"));
    munmap(shared, sizeof(Saves));
}
