#include "game/playgrounds/arcades/Nimbra1TreeMinigameTileMgr.h"

#include "engine/time/Random.h"
#include "game/playgrounds/arcades/ClimbingScenery.h"

namespace {

constexpr int kLastTileStep = 3;

}  // namespace

void Nimbra1TreeMinigameTileMgr::Begin() {
  for (SpriteRenderer* window : windowRenderers) window->sprite = Random::Pick(windowSprites);
}

void Nimbra1TreeMinigameTileMgr::ShiftTiles() {
  ComeDown(CountersOf(windowRenderers), kLastTileStep, startPosOfTile, unitsToShiftBy, moveTime,
           [this](DataHolderInt& slot) { slot.Get<SpriteRenderer>()->sprite = Random::Pick(windowSprites); });
}
