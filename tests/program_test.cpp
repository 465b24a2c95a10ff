// The programs as they are started from a desktop, each with a home of its own.

#include <csignal>
#include <fstream>
#include <gmock/gmock.h>
#include <sys/prctl.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <thread>

#include "app/save_box.h"
#include "files.h"
#include "fresh_folder.h"
#include "platform/geometry.h"

#include <X11/Xlib.h> // last: its macros take common words

using namespace testing;
namespace fs = std::filesystem;

namespace {

// Looks again and again; only what never comes takes long.
bool eventually(const std::function<bool()>& done) {
    const auto deadline = std::chrono::steady_clock::now() + std::chrono::seconds(90);
    while (!done()) {
        if (std::chrono::steady_clock::now() > deadline) return false;
        std::this_thread::sleep_for(std::chrono::milliseconds(50));
    }
    return true;
}

// A command of the shell that runs beside the test, and no longer than it.
class Process {
public:
    explicit Process(const std::string& command) : id(fork()) {
        if (id != 0) return;
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        execl("/bin/sh", "sh", "-c", ("exec " + command).c_str(), nullptr);
        _exit(127);
    }
    ~Process() { stop(SIGKILL); }
    Process(const Process&) = delete;

    bool hasEnded() {
        ended = ended || waitpid(id, &status, WNOHANG) != 0;
        return ended;
    }
    int exitStatus() {
        return eventually([&] { return hasEnded(); }) && WIFEXITED(status) ? WEXITSTATUS(status) : -1;
    }
    void stop(int signal) {
        if (hasEnded()) return;
        kill(id, signal);
        ended = waitpid(id, &status, 0) == id;
    }

private:
    const pid_t id;
    int status = -1;
    bool ended = false;
};

// Without a display, a program ends where its window would open.
class Program : public Test {
protected:
    void start(const std::string& command, const std::string& settings = "SDL_VIDEODRIVER=dummy") {
        // What graphics drivers never free is no leak of the game's.
        game.emplace("env -i -C " + (folder / "").string() + " ASAN_OPTIONS=detect_leaks=0 SDL_AUDIODRIVER=dummy " +
                     "XDG_DATA_HOME=" + home.string() + " " + settings + " '" + resources().string() + "'" + command +
                     " 2>" + (notes / "said").string());
    }
    int run(const std::string& command) {
        start(command);
        return game->exitStatus();
    }

    std::string said() const { return contents(notes / "said"); }
    fs::path box() const { return home / "quorlin"; }
    // Past the save box, which would take the folder from a game that is starting.
    nlohmann::json saved(const std::string& key) const {
        auto values = nlohmann::json::parse(contents(box() / "data.json"), nullptr, false);
        return values.is_object() ? values[key] : nullptr;
    }

    const FreshFolder folder, notes;
    fs::path home = folder / "home";
    std::optional<Process> game;
};

TEST_F(Program, StartsOnlyOnceOnABox) {
    const SaveBox first(box());
    EXPECT_EQ(run("quorlin"), 1);
    EXPECT_EQ(said(), "quorlin: the game is already open\n");
}

TEST_F(Program, LeavesTheCurrentFolderAloneWhenItsOwnCannotBeMade) {
    std::ofstream(folder / "data.json") << "a stranger's";
    home = folder / "data.json/home";
    EXPECT_EQ(run("quorlin"), 1);
    EXPECT_EQ(contents(folder / "data.json"), "a stranger's");
    EXPECT_EQ(std::distance(fs::directory_iterator(folder), {}), 1);
}

TEST_F(Program, ALevelIsTriedByItsNumberAndAwayFromTheSavedGame) {
    for (const std::string wrong : {"", "0", "28", "014", "menu", "14 10"}) {
        EXPECT_EQ(run("try_level " + wrong), 2) << wrong;
        EXPECT_THAT(said(), HasSubstr("from 1 to 27"));
    }
    EXPECT_EQ(run("try_level 14"), 1);
    EXPECT_THAT(said(), HasSubstr("can't open a window"));
    EXPECT_TRUE(fs::is_empty(folder));
}

// The game in a window on an X server of the test's own, played with the mouse.
class InAWindow : public Program {
protected:
    void SetUp() override {
        const fs::path number = notes / "display", log = notes / "server";
        server.emplace("Xvfb -displayfd 1 -screen 0 600x600x24 -noreset -nolisten tcp >" + number.string() + " 2>" +
                       log.string());
        eventually([&] { return contents(number).ends_with('\n') || server->hasEnded(); });
        ASSERT_THAT(contents(number), EndsWith("\n")) << "Xvfb didn't start: " << contents(log);
        display = ":" + std::to_string(std::stoi(contents(number)));
        ASSERT_TRUE(xdotool("version")) << contents(notes / "answer");
    }
    void TearDown() override {
        game.reset();
        server->stop(SIGTERM); // so that it clears its socket away
    }

    bool xdotool(const std::string& words) {
        const std::string command = "DISPLAY=" + display + " xdotool " + words + " >" + (notes / "answer").string();
        return std::system((command + " 2>&1").c_str()) == 0;
    }

    // SDL may make its window twice. The first scene, which saves or says that it can't, comes after the last.
    bool open(const std::string& command, const std::string& settings = "") {
        start(command, "SDL_VIDEODRIVER=x11 DISPLAY=" + display + " " + settings);
        auto hasBegun = [&] { return saved("UL1") == true || said().find("can't be kept") != std::string::npos; };
        eventually([&] { return game->hasEnded() || (hasBegun() && findWindow()); });
        return window != 0;
    }

    bool findWindow() {
        if (!xdotool("search --onlyvisible --name ^Quorlin$ getwindowgeometry --shell")) return false;
        const char* form = "WINDOW=%lu X=%f Y=%f WIDTH=%f";
        return std::sscanf(contents(notes / "answer").c_str(), form, &window, &corner.x, &corner.y, &width) == 4;
    }

    void drag(Point from, Point to) {
        auto moveTo = [&](Point units) {
            const Point at = corner + units * (width / screenWidth);
            return " mousemove " + std::to_string(std::lround(at.x)) + " " + std::to_string(std::lround(at.y));
        };
        xdotool(moveTo(from) + " mousedown 1" + moveTo(to) + " mouseup 1");
    }

    // As a window manager asks when its cross is clicked.
    void closeWindow() {
        Display* line = XOpenDisplay(display.c_str());
        ASSERT_NE(line, nullptr);
        XEvent event{.xclient = {.type = ClientMessage,
                                 .window = window,
                                 .message_type = XInternAtom(line, "WM_PROTOCOLS", False),
                                 .format = 32}};
        event.xclient.data.l[0] = static_cast<long>(XInternAtom(line, "WM_DELETE_WINDOW", False));
        XSendEvent(line, window, False, NoEventMask, &event);
        XCloseDisplay(line);
    }

    std::optional<Process> server;
    std::string display;
    Window window = 0;
    Point corner;
    float width = 0;
};

TEST_F(InAWindow, TheFirstLessonIsPassedWithTheMouseAndSaved) {
    ASSERT_TRUE(open("quorlin")) << said();
    EXPECT_EQ(saved("UL2"), false);
    // A screen that is still turning takes no touch, so both are repeated; neither does harm on the other's screen.
    const Point playGame{160, 158}, disc{30, 265}, beetle{170, 265};
    EXPECT_TRUE(eventually([&] {
        drag(playGame, playGame);
        drag(disc, beetle);
        return saved("UL2") == true || game->hasEnded();
    }));
    closeWindow();
    EXPECT_EQ(game->exitStatus(), 0) << said();
    EXPECT_EQ(saved("UL2"), true);
}

TEST_F(InAWindow, BeginsWithTheMenuWhateverItIsTold) {
    ASSERT_TRUE(open("quorlin 15")) << said();
    closeWindow();
    EXPECT_EQ(game->exitStatus(), 0) << said();
    EXPECT_EQ(saved("LGP"), "UL1") << "the last level played";
}

TEST_F(InAWindow, QuittingSavesWhatCouldNotBeSavedBefore) {
    fs::create_directories(box() / "data.new" / "in the way");
    ASSERT_TRUE(open("quorlin")) << said();
    ASSERT_EQ(saved("UL1"), nullptr);
    fs::remove_all(box() / "data.new");
    closeWindow();
    EXPECT_EQ(game->exitStatus(), 0) << said();
    EXPECT_EQ(saved("UL1"), true);
}

TEST_F(InAWindow, SoundThatNeverAnswersDoesNotKeepTheGameOpen) {
    const fs::path deaf = notes / "pipe"; // opening it waits for a reader
    ASSERT_EQ(mkfifo(deaf.c_str(), 0600), 0);
    ASSERT_TRUE(open("quorlin", "SDL_AUDIODRIVER=disk SDL_DISKAUDIOFILE=" + deaf.string())) << said();
    EXPECT_TRUE(SaveBox(box()).isOpenElsewhere());
    closeWindow();
    EXPECT_TRUE(eventually([&] { return !SaveBox(box()).isOpenElsewhere(); }));
}

} // namespace
