/*
 * Collects the level files and gives them their shared rules and building blocks. Each LevelFile
 * enters itself in one list when it is constructed, and read() later builds a fresh LevelDef by
 * running its rules and then its board. The helpers below return plain lists and plans for a board
 * to assign or join. Coordinates are those of the board, with y growing downwards.
 */
#include "levels/levels.h"

#include "levels/engine/field.h"

// The list keeps a bare pointer, so a LevelFile has to live as long as the list is used; the level
// files make theirs static.
LevelFile::LevelFile(int number, Writing rules, Writing board) : number(number), rules(rules), board(board) {
    all().push_back(this);
}

// Being local, the list is made on the first call, whichever file's static object comes first.
// That order is not fixed across files, so the entries need not be sorted by number.
std::vector<const LevelFile*>& LevelFile::all() {
    static std::vector<const LevelFile*> files;
    return files;
}

// The board runs last and can override the walls and the rules.
LevelDef LevelFile::read() const {
    LevelDef level{.number = number, .walls = plainWalls()};
    rules(level);
    board(level);
    return level;
}

void fullLevel(LevelDef& level) {
    level.countdown.untilBonusShot = {.notes = {{.words = "Powerups", .at = {235, 79}, .centred = true}},
                                      .arrows = {{.place = {264, 54, 84}, .mirrored = true}}};
}

void lateLevel(LevelDef& level) {
    fullLevel(level);
    level.firstScore = "Score 0";
}

void earlyLevel(LevelDef& level) {
    level.balls[BallKind::PinkBeetle].surface = {2, 0.8f, 0.8f};
    level.balls[BallKind::GreenSpinner].surface.density = 15;
    level.balls.setCalmBelow(100);
    // The disc's own limit follows the general one, so that it stands.
    level.balls[BallKind::Disc].calmBelow = anySpeed;
    level.countdown.height = 170;
    level.countdown.always.notes = {{.words = "No more shots left.", .at = {160, 80}, .centred = true},
                                    {.words = "Game ends in...", .at = {160, 110}, .centred = true}};
    level.tipsPages = true;
    level.shotHint = ShotHint::FromStart;
    level.postsFromLevel = 10;
}

// Places and bumpers

std::vector<Place> grid(const std::vector<float>& xs, const std::vector<float>& ys, float turn) {
    // Goes row by row: {90, 110} and {185, 345} give (90, 185), (110, 185), (90, 345), (110, 345).
    // An empty list gives no places.
    std::vector<Place> places;
    for (float y : ys)
        for (float x : xs) places.push_back({x, y, turn});
    return places;
}

std::vector<Place> operator+(std::vector<Place> some, const std::vector<Place>& more) {
    some.insert(some.end(), more.begin(), more.end());
    return some;
}

std::vector<Bumper> plainWalls() {
    // Each strip is 440 by 20 about its place, so the inner faces lie at y 55 and 474 and at x 5
    // and 315. The strips are long enough to cross at the corners and leave no gap.
    const std::vector<std::vector<Point>> strip{{{-220, -10}, {220, -10}, {220, 10}, {-220, 10}}};
    return {{{160, 45}, strip}, {{160, 484, 180}, strip}, {{-5, 265, 90}, strip}, {{325, 265, 90}, strip}};
}

std::vector<Bumper> diamonds(const std::vector<Place>& places) {
    std::vector<Bumper> bumpers;
    for (Place place : places)
        bumpers.push_back({.place = place, .shapes = {{{0, -7}, {10, 0}, {0, 7}, {-10, 0}}},
                           .picture = "PNG/bumperDiamond.png", .pictureSize = {30, 26}});
    return bumpers;
}

// Goes clockwise from the top right: {160, 265} with 35 gives (195, 230), (195, 300), (125, 300),
// (125, 230).
std::vector<Place> squareRound(Point middle, float distance) {
    float left = middle.x - distance, right = middle.x + distance;
    float top = middle.y - distance, bottom = middle.y + distance;
    return {{right, top, -45}, {right, bottom, 45}, {left, bottom, -45}, {left, top, 45}};
}

Nest around(Point middle, Range aside) { return {{middle}, aside, aside}; }

// Yellow and blue spots

HelperSpots roaming(std::vector<HelperSpot> spots, int firstLive) {
    return {.spots = std::move(spots), .comeback = Comeback::Roaming, .firstLive = firstLive, .comebackMs = 1000};
}

HelperSpots inPlace(std::vector<HelperSpot> spots, float comebackMs) {
    return {.spots = std::move(spots), .comebackMs = comebackMs};
}

HelperSpots earlySpots(std::vector<HelperSpot> spots) {
    return {.spots = std::move(spots), .touchMs = 50, .comebackMs = 500};
}

// Past the middle the range is mirrored with its ends swapped, so that low stays below high: {200,
// 500} becomes {-500, -200}. A place exactly on the middle counts as past it.
std::vector<HelperSpot> pairsTowardsTheMiddle(const std::vector<Point>& places, Range force) {
    auto along = [&](float place, float middle) { return place < middle ? force : Range{-force.high, -force.low}; };
    std::vector<HelperSpot> spots;
    for (Point at : places) spots.push_back({at, pairOf({along(at.x, fieldCentre.x), along(at.y, fieldCentre.y)})});
    return spots;
}

HelperSpot oneBall(Point at, Push push, std::optional<Push> orByCoin) {
    HelperSpot spot{.at = at, .pushes = {push}, .byPowerUp = pairOf(push)};
    if (orByCoin) spot.orByCoin = {*orByCoin};
    return spot;
}

std::vector<Push> pairOf(Push push) { return {push, push}; }
// The two pushes of a fan agree on one axis and are opposite on the other: both balls of fanUp
// rise, one to the right and one to the left.
std::vector<Push> fanRight() { return {{{150, 200}, {150, 200}}, {{150, 200}, {-200, -150}}}; }
std::vector<Push> fanLeft() { return {{{-200, -150}, {150, 200}}, {{-200, -150}, {-200, -150}}}; }
std::vector<Push> fanUp() { return {{{150, 200}, {-200, -150}}, {{-200, -150}, {-200, -150}}}; }

// Green spots

std::vector<GreenSpot> greenAtTheSides(const std::vector<float>& ys, float furtherIn) {
    // Both columns are 136 from the middle at x 160. With furtherIn 10 the Spinners come out at x
    // 34 and 286.
    constexpr float left = 24, right = 296;
    std::vector<GreenSpot> spots;
    for (float y : ys) {
        spots.push_back({{left, y}, spinnerRight, Point{left + furtherIn, y}});
        spots.push_back({{right, y}, spinnerLeft, Point{right - furtherIn, y}});
    }
    return spots;
}

std::vector<GreenSpot> greenAtTheEnds(const std::vector<float>& xs, float top, float bottom) {
    std::vector<GreenSpot> spots;
    for (float x : xs) {
        spots.push_back({{x, top}, {{-500, 500}, {200, 500}, 300}});
        spots.push_back({{x, bottom}, {{-500, 500}, {-500, -200}, 2300}});
    }
    return spots;
}

std::vector<GreenSpot> greenRing(Point middle) {
    // Each pass places one spot per side, and its push leads over the middle. Around {160, 265}
    // the first pass gives (148, 235), (148, 295), (130, 253) and (190, 253).
    constexpr Range across{-100, 100}, forth{200, 500}, back{-500, -200};
    std::vector<GreenSpot> spots;
    for (float aside : {-12.0f, 12.0f}) {
        spots.push_back({middle + Point{aside, -30}, {across, forth, 300}});
        spots.push_back({middle + Point{aside, 30}, {across, back, 2300}});
        spots.push_back({middle + Point{-30, aside}, {forth, across, 300}});
        spots.push_back({middle + Point{30, aside}, {back, across, 2300}});
    }
    return spots;
}

// Six spots at the walls and four further in. The inner ones at y 230 let their Spinners out 10
// nearer the middle, those at y 300 back at the wall's x.
std::vector<GreenSpot> greenWings() {
    std::vector<GreenSpot> spots = greenAtTheSides({230, 265, 300});
    spots.insert(spots.end(),
                 {{{50, 230}, spinnerRight, Point{60, 230}}, {{270, 230}, spinnerLeft, Point{260, 230}},
                  {{50, 300}, spinnerRight, Point{24, 300}}, {{270, 300}, spinnerLeft, Point{296, 300}}});
    return spots;
}
