#include "levels/engine/board.h"

#include "levels/engine/field.h"

void addBoard(Group& floor, const Game& game) {
    floor.add<Image>("PNG/img_board.png", backdropSize, screenCentre);
    if (game.data.flag("DEC")) floor.add<Image>("PNG/img_swirly.png", Size{360, 460}, fieldCentre);
}

void addBumper(Group& floor, Physics& physics, const Bumper& bumper) {
    std::shared_ptr<Node> node;
    if (bumper.picture.empty()) node = std::make_shared<Group>();
    else node = std::make_shared<Image>(bumper.picture, bumper.pictureSize);
    node->position = bumper.at;
    node->rotation = bumper.turn;
    floor.insert(node);
    if (bumper.shapes.empty()) return;
    BodyPlan plan{.kind = BodyKind::Static};
    for (const auto& corners : bumper.shapes) plan.shapes.push_back({.surface = {1, 0.5f, 0.5f}, .corners = corners});
    physics.add(*node, plan);
}
