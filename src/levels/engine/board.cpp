#include "levels/engine/board.h"

void addBoard(Group& floor, const Game& game) {
    floor.add<Backdrop>("PNG/img_board.png");
    if (game.data.flag(saved::decoration)) floor.add<Image>("PNG/img_swirly.png", Size{360, 460}, fieldCentre);
}

void addBumper(Group& floor, Physics& physics, const Bumper& bumper) {
    if (bumper.picture) standing(floor.add<Image>(bumper.picture, bumper.pictureSize), bumper.place);
    BodyPlan plan{.kind = BodyKind::Static};
    for (const auto& corners : bumper.shapes) plan.shapes.push_back({.surface = bumperSurface, .corners = corners});
    if (bumper.radius > 0) plan.shapes.push_back({bumperSurface, bumper.radius});
    physics.add(bumper.place.at(), bumper.place.turn, plan);
}
