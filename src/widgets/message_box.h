#pragma once

#include <functional>
#include <string>
#include <vector>

#include "app/game.h"
#include "platform/display.h"

enum class BoxKind { Light, Dark }; // light over the menus, dark over a board in play

struct Message {
    BoxKind kind = BoxKind::Light;
    Size size;
    std::string text;
    float textOffset = 0; // moves the text down
};

// A button of a box.
struct Answer {
    std::string label;
    float labelSize; // beyond the game's base size
    std::function<void()> action{};
};

// What both boxes share: a panel with text and buttons, over a veil that takes every other touch.
// While a box is up, showing another one does nothing and gives null.
class PopUp {
public:
    PopUp(Group& view, const Game& game) : group(view.add<Group>()), game(game) {}

    void close(); // its buttons are dead from then on
    bool isShowing() const { return !group.children().empty(); }

protected:
    Group* open(const Message& message, const std::vector<Answer>& answers);

private:
    Group& group;
    const Game& game;
};

// A message with an OK button that closes it.
class MessageBox : public PopUp {
public:
    using PopUp::PopUp;
    Group* show(const Message& message);
};

// A question. YES runs its action, which closes the box itself; the other button only closes it.
class YesNoBox : public PopUp {
public:
    YesNoBox(Group& view, const Game& game, Answer no = {"NO", 8}) : PopUp(view, game), no(std::move(no)) {}
    Group* show(const Message& message, std::function<void()> onYes);

private:
    Answer no;
};
