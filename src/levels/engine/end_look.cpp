#include "levels/engine/end_look.h"

#include "platform/sprite.h"

void addEndDecoration(Group& page) {
    struct Piece {
        const char* picture;
        float size;
        Point at;
        float turn;
    };
    const char* star = "PNG/grStar.png";
    for (const Piece& piece : std::initializer_list<Piece>{
             {"PNG/beetlePink.png", 80, {35, 445}, -130}, {"PNG/beetleBl.png", 100, {270, 55}, 60},
             {"PNG/beetleGr.png", 60, {195, 30}, -15},
             {star, 15, {290, 420}, 30}, {star, 30, {300, 450}, 15}, {star, 15, {305, 390}, -15},
             {star, 18, {265, 455}, -15},
             {star, 32, {50, 45}, 30}, {star, 20, {75, 20}, 15}, {star, 20, {30, 20}, -15}, {star, 20, {15, 60}, -25},
             {star, 15, {20, 105}, -15}})
        page.add<Image>(piece.picture, Size{piece.size, piece.size}, piece.at).rotation = piece.turn;
}

TextStyle inMedalColour(TextStyle style, int medal) {
    constexpr Colour colours[]{{255, 100, 100}, {100, 255, 255}, {255, 200, 0}, {200, 0, 255}};
    style.bottom = colours[medal - 1];
    return style;
}

void popMedal(Scene& scene, Group& page, Image& medal, float delay) {
    auto& glint = page.add<Sprite>("bigMedalEffect", medal.position, Size{120, 120});
    glint.alpha = 0;
    scene.schedule.tween(medal, {.ms = 100, .delay = delay, .scale = 1.5f, .done = [&scene, &medal, &glint] {
        scene.schedule.tween(medal, {.ms = 100, .delay = 10, .scale = 1});
        scene.schedule.tween(glint, {.ms = 10, .delay = 100, .alpha = 1,
                                     .done = [&] { glint.play(scene.stage.time()); }});
        scene.schedule.tween(glint, {.ms = 250, .delay = 1600, .alpha = 0});
    }});
}
