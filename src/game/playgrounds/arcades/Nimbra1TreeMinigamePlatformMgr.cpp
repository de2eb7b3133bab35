#include "game/playgrounds/arcades/Nimbra1TreeMinigamePlatformMgr.h"

#include "engine/objects/Copy.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/time/Random.h"
#include "framework/actions/ActionTransformCurves.h"
#include "framework/utility/ListExtensions.h"
#include "game/playgrounds/arcades/ArcadeGames.h"
#include "game/playgrounds/arcades/ClimbingScenery.h"
#include "game/playgrounds/arcades/Nimbra1TreeMinigameMgr.h"
#include "game/playgrounds/arcades/Nimbra1TreeMinigameTileMgr.h"

namespace {

constexpr int kLastPlatformStep = 2;
constexpr int kSafePlatform = 1;
constexpr float kCrackHolds = 1;        // seconds
constexpr float kUntilItFalls = 0.05f;  // seconds
constexpr float kFalls = 1;             // seconds

int SideOf(bool left) { return left ? 0 : 1; }

int HalfOf(const Transform* slot, int side) {
  auto* halves = slot->ChildCount() ? slot->Child(0)->Get<DataHolderInt>() : nullptr;
  return halves ? halves->GetValue(side) : Nimbra1TreeMinigamePlatformMgr::Sound;
}

}  // namespace

void Nimbra1TreeMinigamePlatformMgr::Begin() {
  _crack.Stop();  // of the last climb
  StopFalling();
  for (DataHolderInt* slot : CountersOf(platformPositions)) {
    if (!slot) continue;
    const Ref<SceneObject>* safe = At(platforms, kSafePlatform);
    const bool isBelowClimber = slot->GetValue(0) == bottomIndex;
    PutPlatform(slot->transform, isBelowClimber && safe ? safe->Get() : Random::Pick(platforms));
  }
}

void Nimbra1TreeMinigamePlatformMgr::PutPlatform(Transform* slot, SceneObject* kind) {
  if (slot->ChildCount()) DestroyNow(slot->Child(0)->object);
  if (kind) Copy(kind, slot)->SetActive(true);
}

void Nimbra1TreeMinigamePlatformMgr::ShiftTiles() {
  _crack.Stop();
  ComeDown(CountersOf(platformPositions), kLastPlatformStep, startPosOfTiles, tileMgr->unitsToShiftBy,
           tileMgr->moveTime,
           [this](DataHolderInt& slot) { PutPlatform(slot.transform, Random::Pick(platforms)); });
  CheckTile();
}

// --- a landing ---

void Nimbra1TreeMinigamePlatformMgr::CheckTile() {
  const int side = SideOf(mainMgr->leftSide);
  for (DataHolderInt* slot : CountersOf(platformPositions)) {
    if (!slot || slot->GetValue(0) != bottomIndex || !slot->transform->ChildCount()) continue;
    const int half = HalfOf(slot->transform, side);
    if (half == Missing) {
      Fall();
      continue;
    }
    mainMgr->IncreaseScore();
    if (half != Cracked) continue;
    _cracked = slot->transform->Child(0)->Child(side);
    _crack = Start(Crack());
  }
}

bool Nimbra1TreeMinigamePlatformMgr::IsBetterNext(bool leftSide) const {
  return std::ranges::any_of(CountersOf(platformPositions), [&](DataHolderInt* slot) {
    const bool isNext = slot && slot->GetValue(0) + 1 == bottomIndex;
    return isNext && HalfOf(slot->transform, SideOf(leftSide)) < HalfOf(slot->transform, SideOf(!leftSide));
  });
}

void Nimbra1TreeMinigamePlatformMgr::HoldOn() {
  if (!_crack.IsRunning()) return;
  _crack.Stop();
  _crack = Start(Crack());
}

Routine Nimbra1TreeMinigamePlatformMgr::Crack() {
  Switch(_cracked->Get<ActionTransformCurves>(), true);
  if (auto* splinters = _cracked->object->GetBelow<ParticleSystem>()) splinters->Play();
  co_await Seconds(kCrackHolds);
  Switch(crackedTileSound, true);
  mainMgr->EndGame();
  co_await Seconds(kUntilItFalls);
  if (_cracked) _cracked->object->SetActive(false);
  Fall();
}

void Nimbra1TreeMinigamePlatformMgr::Fall() {
  character->bodyType = BodyType::Dynamic;
  mainMgr->EndGame();
  Invoke(&Nimbra1TreeMinigamePlatformMgr::StopFalling, kFalls);
}

void Nimbra1TreeMinigamePlatformMgr::StopFalling() {
  CancelInvoke(&Nimbra1TreeMinigamePlatformMgr::StopFalling);
  character->bodyType = BodyType::Kinematic;
  character->velocity = {};
}
