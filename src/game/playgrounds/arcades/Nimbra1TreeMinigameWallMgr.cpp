#include "game/playgrounds/arcades/Nimbra1TreeMinigameWallMgr.h"

#include "game/playgrounds/arcades/ClimbingScenery.h"

namespace {

constexpr int kLastWallStep = 5;

}  // namespace

void Nimbra1TreeMinigameWallMgr::ShiftTiles() {
  ComeDown(CountersOf(walls), kLastWallStep, startPosOfWalls, unitsToShiftBy, moveTime,
           [](DataHolderInt&) {});
}
