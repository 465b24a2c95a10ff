/*
 * Checks what the game sets up, saves and reports around its levels. Launch puts a game on a save
 * folder of its own, with audio and services that only take notes; a test sets the answers, calls
 * startUp, then compares the notes and the save. Several tests open a second SaveBox on the same
 * folder, to see what was stored and not just what the running game holds.
 */
#include <fstream>
#include <gmock/gmock.h>
#include <set>

#include "app/progress.h"
#include "app/start_up.h"
#include "app/words.h"
#include "driver.h"
#include "fresh_folder.h"

using nlohmann::json;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

namespace {

// Notes each file name in the order of loading, repeats included, and leaves the rest to
// SilentAudio.
struct NotingAudio : SilentAudio {
    Sound* load(const std::string& file) override {
        files.push_back(file);
        return SilentAudio::load(file);
    }
    std::vector<std::string> files;
};

// The game before its first scene, with networks that answer and note what they hear.
struct Launch {
    // Members are built in the order of their declaration: folder before data, which opens on it,
    // and game last, because it takes data, audio and services. The handlers hold this, so a
    // Launch must stay where it was made.
    explicit Launch(Family family, Settings settings = {})
        : game{.profile = {.family = family}, .data = data, .audio = audio, .services = services,
               .settings = std::move(settings)} {
        // Both share one handler, so heard keeps keys and events in the order of the calls.
        services.startAnalytics = services.logEvent = [this](const std::string& word) { heard.push_back(word); };
        // Answers within the call and reads canSignIn only then, so a test may change it until
        // startUp.
        services.signIn = [this](const auto& answer) { answer(canSignIn); };
        services.setHighScore = [this](const std::string& board, int score) {
            heard.push_back(board + " " + addCommas(score));
        };
    }

    FreshFolder folder;
    SaveBox data{folder};
    NotingAudio audio;
    Services services;
    std::vector<std::string> heard;
    bool canSignIn = true;
    Game game;
};

// Four different words, so the one heard tells which key was picked.
const Settings keys{.phoneAnalyticsKey = "PHONE", .tabletAnalyticsKey = "TABLET", .googleAnalyticsKey = "GOOGLE",
                    .amazonAnalyticsKey = "AMAZON"};

} // namespace

TEST(StartUp, SuitsTheDevice) {
    struct Case {
        Family family;
        std::string model;
        bool simulator;
        std::string numbersFont, theme, key;
        // Empty means that signedIn must have no value after startUp, which is not the same as
        // false.
        std::optional<bool> signedIn;
        bool scoresAllowed;
    };
    // The simulator rows differ from their devices: Google's gets the font name with spaces, and
    // the iPad's leaves signedIn empty though scores stay allowed.
    const Case cases[]{
        {Family::Google, "", false, "FatFreddieContour", "SND/theme.mp3", "GOOGLE", {}, false},
        {Family::Amazon, "", false, "FatFreddieContour", "SND/theme.mp3", "AMAZON", {}, false},
        {Family::Google, "", true, "Fat Freddie Contour", "SND/theme.mp3", "GOOGLE", {}, false},
        {Family::Ios, "iPhone", false, "Fat Freddie Contour", "SND/aacTheme.aac", "PHONE", true, true},
        {Family::Ios, "iPad", false, "Fat Freddie Contour", "SND/aacTheme.aac", "TABLET", true, true},
        {Family::Ios, "iPad", true, "Fat Freddie Contour", "SND/aacTheme.aac", "TABLET", {}, true},
    };
    for (const Case& expected : cases) {
        Settings settings = keys;
        settings.simulator = expected.simulator;
        Launch launch(expected.family, settings);
        // Must be set before startUp, which picks the phone or the tablet key by it.
        launch.services.deviceModel = expected.model;
        startUp(launch.game);
        SCOPED_TRACE(expected.key);
        EXPECT_EQ(launch.game.fonts.numbers, expected.numbersFont);
        EXPECT_THAT(launch.audio.files, ElementsAre(expected.theme));
        EXPECT_THAT(launch.heard, ElementsAre(expected.key, "Game Launched"));
        EXPECT_EQ(launch.game.signedIn, expected.signedIn);
        EXPECT_EQ(SaveBox(launch.folder).has("OF"), expected.scoresAllowed);
    }
}

TEST(StartUp, FollowsTheSwitchesOfTheLastRun) {
    Launch fresh(Family::Google);
    startUp(fresh.game);
    EXPECT_TRUE(fresh.game.music && fresh.game.fx && !fresh.game.pullBack);
    EXPECT_THAT(fresh.audio.played, ElementsAre("theme"));
    // On a first run the switches have their defaults in the game alone; startUp doesn't write
    // them to the save.
    EXPECT_FALSE(fresh.data.has("sm") || fresh.data.has("sfx") || fresh.data.has("pb"));

    // The switches are stored before startUp because it reads them; with music off it must not
    // play the theme either.
    Launch later(Family::Google);
    later.data.store("sm", false);
    later.data.store("sfx", false);
    later.data.store("pb", true);
    later.data.store("IPM", 13000);
    startUp(later.game);
    EXPECT_TRUE(!later.game.music && !later.game.fx && later.game.pullBack);
    EXPECT_THAT(later.audio.played, ElementsAre());
    EXPECT_EQ(later.data.number("IPM"), 13000);
}

TEST(Progress, BeginsWithOneOpenLevelAndTenOfEachPowerUp) {
    const FreshFolder folder;
    Driver game({.data = folder});
    const SaveBox saved(folder);
    const std::map<std::string, json> expected{
        {"UL1", true},   {"UL2", false},  {"UL27", false},   {"LM27", 0},      {"hs[27]", 0},     {"HST", 0},
        {"QJ", 10000},   {"BSB", 10000},  {"BGS", 10000},    {"BBS", 10000},   {"LGP", "UL1"},    {"DEC", true},
        {"pb", false},   {"RO", true},    {"EO", true},      {"IPM", 10000},   {"SDK", "1257"},   {"UDL", "en"},
        {"bLV14", 25000}, {"sLV14", 50000}, {"gLV14", 90000}, {"pLV14", 120000}, {"bLV1", 10},    {"pLV27", 180000},
    };
    for (const auto& [key, value] : expected) EXPECT_EQ(saved.retrieve(key), value) << key;
    // Level keys run to 27, so UL28 must be missing. The other four have no default, and a missing
    // key differs from a stored false.
    for (const char* key : {"sm", "sfx", "OF", "UL28", "FBL"}) EXPECT_FALSE(saved.has(key)) << key;
}

TEST(Progress, DefaultsFillOnlyWhatIsMissing) {
    const FreshFolder folder;
    SaveBox data(folder);
    data.store("UL2", true);
    data.store("QJ", 3000);
    data.store(bestKey(5), 12000);
    data.store(bestKey(27), 30000);
    storeDefaults(data);
    EXPECT_TRUE(data.flag("UL2"));
    EXPECT_EQ(data.number("QJ"), 3000);
    // A missing HST is filled with the sum of the best scores: 12000 for level 5 and 30000 for
    // level 27 make 42000.
    EXPECT_EQ(data.number("HST"), 42000);

    // An HST that is there stays, even where it differs from the sum of the bests.
    data.store("HST", 50000);
    storeDefaults(data);
    EXPECT_EQ(data.number("HST"), 50000);

    storeBest(data, 5, 15000);
    EXPECT_EQ(data.number("hs[5]"), 15000);
    // The total grows by the gain alone: 15000 - 12000 = 3000 on top of 50000. Adding up the bests
    // anew would give 45000.
    EXPECT_EQ(data.number("HST"), 53000);
}

TEST(Progress, ResetKeepsSwitchesAndPowerUps) {
    Launch launch(Family::Ios);
    startUp(launch.game);
    storeDefaults(launch.data);
    // Every value here differs from its default, so what resetProgress keeps can be told from what
    // it puts back. It keeps sfx, pb, DEC, QJ and BBS, and drops FBL altogether.
    const std::map<std::string, json> changes{
        {"sfx", false}, {"pb", true},      {"DEC", false}, {"QJ", 2000},  {"BBS", 0},     {"UL2", true},
        {"LM1", 3},     {"hs[1]", 1500},   {"HST", 1500},  {"LGP", "UL2"}, {"RO", false}, {"IPM", 17000},
        {"FBL", "{}"},  {"bLV3", 1},
    };
    for (const auto& [key, value] : changes) launch.data.store(key, value);
    resetProgress(launch.game);

    const std::map<std::string, json> expected{
        {"sm", true},   {"sfx", false},  {"pb", true},  {"DEC", false},  {"QJ", 2000}, {"BBS", 0},    {"BGS", 10000},
        {"UL1", true},  {"UL2", false},  {"LM1", 0},    {"hs[1]", 0},    {"HST", 0},   {"LGP", "UL1"}, {"RO", true},
        {"IPM", 10000}, {"SDK", "1257"}, {"UDL", "en"}, {"bLV3", 1000},
    };
    const SaveBox saved(launch.folder);
    for (const auto& [key, value] : expected) EXPECT_EQ(saved.retrieve(key), value) << key;
    EXPECT_FALSE(saved.has("FBL"));
    EXPECT_TRUE(launch.game.music && !launch.game.fx && launch.game.pullBack);
}

TEST(Leaderboards, TakeScoresOfSignedInPlayersOnly) {
    // Level 3 has no board, which an empty name says. Levels 4 and 9 carry their own number after
    // a T; from 10 on the number is the level less nine, so 14 gives 5 and 27 gives 18.
    const std::map<int, std::string> boards{{3, ""}, {4, "QJ_level_T4"}, {9, "QJ_level_T9"}, {10, "QJ_level_1"},
                                            {14, "QJ_level_5"}, {27, "QJ_level_18"}};
    for (const auto& [level, board] : boards) EXPECT_EQ(leaderboard(level), board);

    const auto heardAfter = [](Family family, bool canSignIn, bool reset) {
        Launch launch(family);
        launch.canSignIn = canSignIn;
        startUp(launch.game);
        if (reset) resetProgress(launch.game);
        // Start-up has already noted its key and event; without this they would stand before the
        // score.
        launch.heard.clear();
        submitScore(launch.game, totalLeaderboard, 53000);
        return launch.heard;
    };
    EXPECT_THAT(heardAfter(Family::Ios, true, false), ElementsAre("QJ_total_1 53,000"));
    // The same player as above, signed in on iOS, but after a reset no score goes out.
    EXPECT_THAT(heardAfter(Family::Ios, true, true), ElementsAre());
    EXPECT_THAT(heardAfter(Family::Ios, false, false), ElementsAre());
    EXPECT_THAT(heardAfter(Family::Google, true, false), ElementsAre());
}

TEST(SoundBank, TakesTheFilesOfTheFamily) {
    for (const auto& [family, first, last] : {std::tuple{Family::Ios, "SND/aacBallsCollide.aac", "SND/aacBellPlat.aac"},
                                              std::tuple{Family::Amazon, "SND/oggBallsCollide.ogg", "SND/oggBellPlat.ogg"}}) {
        NotingAudio audio;
        const SoundBank bank = loadSoundBank(audio, {.family = family});
        // The set drops repeats, so this counts different files. The checks of the first and last
        // name depend on the order in which loadSoundBank loads.
        EXPECT_EQ(std::set(audio.files.begin(), audio.files.end()).size(), 22u);
        EXPECT_EQ(audio.files.front(), first);
        EXPECT_EQ(audio.files.back(), last);
        // Playing one entry shows that the field holds its own sound and not a neighbour's, which
        // the list of files can't tell.
        audio.play(bank.chameleon, anyChannel, 0);
        EXPECT_THAT(audio.played, ElementsAre(HasSubstr("Twang")));
    }
}

TEST(Settings, ComeFromAFileAndAreNeverQuoted) {
    const FreshFolder folder;
    // The folder is still empty: a missing file gives empty settings, not an error.
    EXPECT_EQ(readSettings(folder / "settings.json").socialId, "");

    std::ofstream(folder / "settings.json") << R"({"socialId": "123456789012345", "simulator": true})";
    const Settings settings = readSettings(folder / "settings.json");
    EXPECT_EQ(settings.socialId, "123456789012345");
    EXPECT_TRUE(settings.simulator);
    EXPECT_EQ(settings.webSite, "");

    // Opening the stream empties the earlier file, and the temporary closes at the end of the
    // statement, so readSettings finds the whole text. The value's closing quote and the brace are
    // left out to make the JSON invalid.
    std::ofstream(folder / "settings.json") << R"({"iosVideoKey": "secret)";
    testing::internal::CaptureStderr();
    EXPECT_EQ(readSettings(folder / "settings.json").iosVideoKey, "");
    const std::string complaint = testing::internal::GetCapturedStderr();
    EXPECT_THAT(complaint, HasSubstr("settings.json"));
    // A parser's message may quote the text it failed on, which here would put a key on standard
    // error.
    EXPECT_THAT(complaint, Not(HasSubstr("secret")));
}

TEST(Words, SetCommasBetweenThousands) {
    // The minus sign must not count as a digit: -100 stays as it is and doesn't become -,100.
    const std::map<int, std::string> cases{{0, "0"},       {999, "999"},   {1000, "1,000"},   {120000, "120,000"},
                                           {-100, "-100"}, {-1000, "-1,000"}, {1000000, "1,000,000"}};
    for (const auto& [number, words] : cases) EXPECT_EQ(addCommas(number), words);
}
