#pragma once

#include "levels/engine/level_def.h"

// The pieces with rules of their own, for `LevelDef::mechanics`. Each has its file in this folder.
// Where two overlap on the same layer, the one that a level names later lies on top.

// Swallows the disc for a moment and brings as many blue beetles as a rack has.
struct TrapPlan {
    Point at;
    float radius;
    Nest beetles;
    bool takesHeldDisc = false; // one that is out of play, too
    bool alwaysPops = false;    // otherwise the disc comes back quietly when no shot is left
};
MechanicPlan pocketTrap(TrapPlan plan);

// Turns all blue beetles green when the disc slides over it.
enum class Leaves { WithTheLastBlueBeetle, OnlyWhenTouched };
MechanicPlan chameleon(Point at, Leaves leaves = Leaves::WithTheLastBlueBeetle);

// The light moves on to the next of the level's cue spots whenever the disc has come back.
struct TurnsPlan {
    int firstLit = 0;               // counted from 0
    bool lastTrapStopsPlay = false; // after a trap with no shot left, the disc stays out of play
};
MechanicPlan cueSpotsTakeTurns(TurnsPlan plan = {});

// Bouncing balls that turn about their pivots, a degree a tick: for ever, or to and fro between two angles of the
// first block.
enum class Block { OneBall, ThreeBalls, FourBalls };
MechanicPlan turningBlocks(Block block, std::vector<Place> pivots, std::optional<Range> swing = {});

// Two bars that slide along their length in opposite directions, the first one between two ends. Each carries two
// of the level's four blue spots.
MechanicPlan slidingSticks(Place first, Place second, Range ends);

// A wedge in each corner kicks every ball back and pays for it.
MechanicPlan cornerKickers();

// Switches that bring back all green spots, once none is left.
MechanicPlan moreGreen(std::vector<Point> switches);

// Thrusters push back every ball while they are out. A finger brings out those in the walls, until the disc falls.
struct WallThrustersPlan {
    std::vector<Place> places; // at rest; unturned they face right
    float effectAhead;         // from there to the flash of a push
    Hint hint{};               // until the first tap
};
MechanicPlan wallThrusters(WallThrustersPlan plan);

// The disc switches on those in the corners, for thirty pushes.
MechanicPlan cornerThrusters(std::vector<Point> switches);
