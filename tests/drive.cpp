// Plays the game by commands from standard input, one a line, each answered before the next is read.
// For those who work on the game; see `commands` below for what it understands.

#include <functional>
#include <iostream>
#include <map>
#include <sstream>
#include <stdexcept>

#include "driver.h"

namespace {

// Marks input that can't be carried out. Being a std::exception, it ends in the same handler in
// main as errors from the game itself.
struct Refused : std::runtime_error {
    using std::runtime_error::runtime_error;
};

void require(bool done, const std::string& why) {
    if (!done) throw Refused{why};
}

// Takes one word off the stream, so the order of calls is the order of words on the line. "tap 30"
// is refused when y is read, as nothing is left.
template <class Value>
Value next(std::istringstream& words) {
    Value value;
    require(static_cast<bool>(words >> value), "a value is missing or wrong");
    return value;
}

Point point(std::istringstream& words) {
    auto x = next<float>(words);
    return {x, next<float>(words)};
}

// Takes what is left of the line with its inner spaces, so labels of several words work. The
// carriage return of Windows line ends is cut too. For an empty text the search gives npos, and
// npos + 1 wraps to 0, which yields an empty string.
std::string rest(std::istringstream& words) {
    std::string text;
    std::getline(words >> std::ws, text);
    return text.substr(0, text.find_last_not_of(" \r") + 1);
}

using Command = std::function<void(Driver&, std::istringstream&)>;

const std::map<std::string, Command> commands{
    {"wait", [](Driver& game, auto& words) { game.wait(next<double>(words)); }},
    {"tap", [](Driver& game, auto& words) { game.tap(point(words)); }},
    {"drag",
     [](Driver& game, auto& words) {
         // Declarators are evaluated from left to right, so the first two numbers are the start
         // and the next two the end.
         Point from = point(words), to = point(words);
         double ms = 100;
         // The duration may be left out: "drag 30 265 170 265" takes 100 ms. A fifth word that
         // isn't a number is refused rather than ignored.
         if (!(words >> std::ws).eof()) ms = next<double>(words);
         game.drag(from, to, ms);
     }},
    {"press", [](Driver& game, auto& words) { require(game.press(rest(words)), "no such button"); }},
    {"key", [](Driver& game, auto& words) { game.stage->key(rest(words)); }},
    {"scene", [](Driver& game, auto& words) { require(game.go(rest(words)), "no such scene"); }},
    {"get", [](Driver& game, auto& words) { std::cout << game.data().retrieve(rest(words)) << "\n"; }},
    {"set",
     [](Driver& game, auto& words) {
         auto key = next<std::string>(words);
         // Parsing with exceptions off gives a discarded value for bad text, which is then refused
         // like other input. Strings need their quotes.
         auto value = nlohmann::json::parse(rest(words), nullptr, false);
         require(!value.is_discarded(), "the value is not JSON");
         game.data().store(key, value);
     }},
    {"save", [](Driver& game, auto&) { game.data().save(); }},
    {"seed", [](Driver& game, auto& words) { game.game->random.seed(next<unsigned>(words)); }},
    {"state", [](Driver& game, auto&) { std::cout << game.state().dump() << "\n"; }},
    {"picture", [](Driver& game, auto& words) { require(game.picture(rest(words)), "the picture can't be written"); }},
};

DriverPlan readOptions(int count, char** options) {
    const std::map<std::string, Family> families{
        {"ios", Family::Ios}, {"google", Family::Google}, {"amazon", Family::Amazon}};
    const std::map<std::string, Size> windows{{"tall", {320, 712}}, {"wide", {854, 480}}}; // 9 : 20 and 16 : 9
    DriverPlan plan;
    for (int at = 1; at < count; ++at) {
        std::string option = options[at];
        if (option == "--offline") {
            plan.offline = true;
            continue;
        }
        // Must come before the value is read, or an option at the very end would reach past the
        // arguments.
        require(at + 1 < count, option + " needs a value");
        std::string value = options[++at];
        // A known option with a value that isn't on its list falls through to the last branch, so
        // it is answered with the same list of options as an unknown one.
        if (option == "--data") plan.data = value;
        else if (option == "--family" && families.contains(value)) plan.family = families.at(value);
        else if (option == "--scale" && (value == "1" || value == "2" || value == "4")) plan.scale = std::stoi(value);
        else if (option == "--window" && windows.contains(value)) plan.window = windows.at(value);
        else throw Refused{"the options are --data DIR, --family ios|google|amazon, --scale 1|2|4, "
                           "--window tall|wide, --offline"};
    }
    return plan;
}

} // namespace

int main(int count, char** options) {
    int number = 0;
    try {
        Driver game(readOptions(count, options));
        for (std::string line; std::getline(std::cin, line);) {
            ++number;
            std::istringstream words(line);
            std::string name;
            // Blank lines and notes are skipped after being counted, so the reported number
            // matches the line in a script.
            if (!(words >> name) || name[0] == '#') continue;
            require(commands.contains(name), "unknown command " + name);
            commands.at(name)(game, words);
            // Without this, a program that talks to the game through a pipe could wait for an
            // answer that still sits in the buffer.
            std::cout.flush();
        }
    } catch (const std::exception& error) { // a command that is refused, or a level that can't be built
        std::cerr << "line " << number << ": " << error.what() << "\n";
        // The first refusal ends the run, and commands after it aren't carried out. Reaching the
        // end of the input gives 0.
        return 1;
    }
}
