/*
 * Offers the power-ups that suit the board on a panel, and carries out the one that is chosen. The
 * constructor fixes the rows for the whole game, toggle() brings them up to date whenever the
 * panel opens, and a USE button leads through use(), which pays from the saved stock, to
 * release(), which sets the effect going. What has been used is kept for this game alone, while
 * the stock lives on in the save data.
 */
#include "levels/engine/power_ups.h"

#include "levels/engine/level.h"
#include "widgets/menu_parts.h"

namespace {

struct Kind {
    const char* key; // of the stock in the save box, which counts in thousands
    const char* title;
    const char* icon;
    float iconSize;
    float messageHeight;
    const char* message;
};

// The order has to follow the PowerUp enum, because kindOf() takes the enum's value as the index.
// usedUp counts in the same way, so a new kind needs a place in both.
const std::array<Kind, 4> kinds{{
    {saved::bonusShots, "Bonus Shots", "PNG/cueBall.png", 80, 210,
     "This lets you take an\nextra shot. You can use\nit once per game."},
    {saved::spikyGiants, "Spiky Giants", "PNG/spikeBall.png", 30, 210,
     "This fires off Spiky\nGiants. You can use it\nonce per game."},
    {saved::greenSpinners, "Green Spinners", "PNG/starBallGr.png", 30, 240,
     "This brings back\nGreen Spinner Spots.\nYou can use it once\nper game."},
    {saved::blueBouncers, "Blue Bouncers", "PNG/spikeBall2.png", 50, 210,
     "This fires off Blue\nBouncers. You can use\nit once per game."},
}};
const Kind& kindOf(PowerUp powerUp) { return kinds[static_cast<size_t>(powerUp)]; }

// One use, in the unit of the stock: 3000 shows as (3), and 999 counts as none.
constexpr int one = 1000;

// Four rows land at 145, 193, 241 and 289, clear of the BACK button at 435. A single row gets this
// last spacing too.
PanelRows spacingOf(size_t rows) {
    if (rows == 2) return {100, 170, 60, 420};
    if (rows == 3) return {100, 160, 52, 420};
    return {95, 145, 48, 435};
}

} // namespace

PowerUps::PowerUps(Level& level)
    : level(level), page(level.front.addPage()), message(level.layers.front, level.game) {
    // The bonus shot suits every board; the others need spots of their kind. The spots are asked
    // here, so the level must have built them before its power-ups.
    std::vector<PowerUp> offered{PowerUp::BonusShot};
    if (level.yellowSpots.any()) offered.push_back(PowerUp::SpikyGiants);
    if (level.greenSpots.any()) offered.push_back(PowerUp::GreenSpinners);
    if (level.blueSpots.any()) offered.push_back(PowerUp::BlueBouncers);

    // A copy, whose `first` then moves down as the height of the next row.
    PanelRows spacing = level.def.panelRows.value_or(spacingOf(offered.size()));
    page.add<Text>("Your Powerups", level.game.title(16), Point{160, spacing.title});
    for (PowerUp powerUp : offered) {
        addRow(powerUp, spacing.first);
        spacing.first += spacing.step;
    }
    auto& back = page.add<Button>(lookOf("btnBlue", {120, 45}), Point{160, spacing.back},
                                  [&level] { level.front.close(); });
    back.setLabel("BACK", level.game.title(8));
}

void PowerUps::addRow(PowerUp powerUp, float y) {
    const Kind& kind = kindOf(powerUp);
    page.add<Image>(kind.icon, Size{kind.iconSize, kind.iconSize}, Point{90, y});
    auto& title = page.add<Text>(kind.title, level.game.title(9), Point{110, y});
    auto& count = page.add<Text>(" ", level.game.body(4), Point{110 + title.size().width + 4, y});
    title.anchor = count.anchor = leftMiddle;
    // The reference to the kind may outlast this call, since the table is a constant of the file.
    page.add<Button>(lookOf("btnQ", {60, 60}), Point{290, y}, [this, &kind] {
        message.show({.size = {kind.messageHeight > 210 ? 260.0f : 270.0f, kind.messageHeight}, .text = kind.message,
                      .textOffset = 15});
    });
    // Inside the action, `this->` is needed: the button's own name hides the method use().
    auto& use = page.add<Button>(lookOf("btnBuy", {50, 40}), Point{47, y},
                                 [this, powerUp] { this->use(powerUp); });
    use.setLabel("USE", level.game.title(4));
    rows.push_back({powerUp, &count, &use});
}

void PowerUps::toggle() {
    message.close();
    if (level.front.shows(page)) return level.front.close();
    if (!level.front.open(page)) return;
    // The stock may have changed since the panel was last open, so the rows are read anew each
    // time.
    for (const Row& row : rows) refresh(row);
}

// A used kind keeps its count but loses its label and is disabled, even with stock left. An unused
// one can be pressed from a stock of 1000 on; below that its button hides and the count goes
// blank.
void PowerUps::refresh(const Row& row) {
    int stock = level.game.data.number(kindOf(row.powerUp).key);
    bool isUsed = used(row.powerUp);
    row.count->set(stock >= one || isUsed ? "(" + std::to_string(stock / one) + ")" : " ");
    if (isUsed) row.use->setLabel("", level.game.title(4));
    if (isUsed) row.use->disable();
    else if (stock >= one) row.use->enable();
    else row.use->hide();
}

void PowerUps::use(PowerUp powerUp) {
    // With all shots still there, a bonus shot would go beyond the most that a player can have.
    // This returns before anything is marked or paid, so the power-up stays available.
    if (powerUp == PowerUp::BonusShot && level.shotsLeft == level.def.shots) {
        level.hud.refresh();
        level.front.close();
        const char* words = "You can't use the Bonus\nBall now. Try again after\nyou take a shot.";
        message.show({.kind = BoxKind::Dark, .size = {280, 210}, .text = words, .textOffset = 15});
        return;
    }
    // Marked and saved before the effect starts, so a game that ends in between has still paid for
    // it. The stock isn't checked here: refresh() decides when the button is on offer.
    usedUp[static_cast<size_t>(powerUp)] = true;
    const char* key = kindOf(powerUp).key;
    level.game.data.store(key, level.game.data.number(key) - one);
    level.game.data.save();
    if (powerUp == PowerUp::BonusShot) level.addShot();
    level.front.close();
    release(powerUp);
}

void PowerUps::release(PowerUp powerUp) {
    if (powerUp == PowerUp::GreenSpinners) {
        level.play(level.sounds.moreGreen);
        level.schedule.after(GreenSpots::powerUpMs, [this] { level.greenSpots.bringBack(); });
    }
    if (powerUp == PowerUp::SpikyGiants) level.yellowSpots.fireAll();
    if (powerUp == PowerUp::BlueBouncers) level.blueSpots.fireAll();
    // Mechanics hear of every kind, the bonus shot included. They hear at once, while the spots
    // act only after a short delay, so they can't count on finding the helpers on the board yet.
    level.tell(&Mechanic::used, powerUp);
}
