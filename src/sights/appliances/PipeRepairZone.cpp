#include "sights/appliances/PipeRepairZone.h"

#include "engine/time/Random.h"
#include "framework/interaction/Zone.h"
#include "framework/rooms/RoomManager.h"

namespace {

constexpr float kBetweenDraws = 2;               // seconds
constexpr int kDraws = 101, kBurstsUpTo = 25;    // of so many
constexpr float kCreaks = 10, kSpraysAfter = 1;  // seconds
constexpr float kHeard = 3, kQuiet = 8;          // seconds

template <class Action>
void Play(Action* action, bool on) {
  if (action) on ? action->Execute() : action->Revert();
}

}  // namespace

void PipeRepairZone::OnCreate() {
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomLoaded += {this, &PipeRepairZone::OnRoomLoaded};
}

void PipeRepairZone::OnStart() {
  if (auto* zone = Get<Zone>()) zone->onDraggableExit += {this, &PipeRepairZone::StayWhole};
}

void PipeRepairZone::OnRoomLoaded() {
  if (!pipeBreakAc) return;
  pipeBreakAc->Revert();
  if (!breaked) return Invoke(&PipeRepairZone::BreakOrNot, kBetweenDraws);
  Start(Leak());
  Play(tintAction.Get(), false);
}

bool PipeRepairZone::CalculateTime() { return Random::Range(0, kDraws) <= kBurstsUpTo; }

void PipeRepairZone::BreakOrNot() {
  if (CalculateTime()) {
    Start(Break());
  } else {
    Invoke(&PipeRepairZone::BreakOrNot, kBetweenDraws);
  }
}

Routine PipeRepairZone::Break() {
  co_await Seconds{kCreaks};
  breaked = true;
  Play(swapTextures.Get(), true);
  Play(pipeBreakAc.Get(), true);
  co_await Seconds{kSpraysAfter};
  Play(psControl.Get(), true);
  Play(pipeLeakAc.Get(), true);
  Start(Leak());
  Play(tintAction.Get(), false);
}

Routine PipeRepairZone::Leak() {
  while (breaked) {
    co_await Seconds{kHeard};
    Play(pipeLeakAc.Get(), false);
    co_await Seconds{kQuiet};
    Play(pipeLeakAc.Get(), true);
  }
}

void PipeRepairZone::RepairPipeZone() {
  breaked = false;
  StopRoutines();
  StayWhole();
  Play(pipeLeakAc.Get(), false);
  Play(psControl.Get(), false);
  Play(swapTextures.Get(), false);
}
