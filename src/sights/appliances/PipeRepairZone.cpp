/*
 * Each room load starts the pipe's course anew: a whole pipe draws every two seconds until Break
 * begins or something leaves the zone, a broken one goes on with Leak. Break and Leak are routines
 * that wait between their steps, and RepairPipeZone ends both.
 */
#include "sights/appliances/PipeRepairZone.h"

#include "engine/time/Random.h"
#include "framework/interaction/Zone.h"
#include "framework/rooms/RoomManager.h"

namespace {

constexpr float kBetweenDraws = 2;               // seconds
constexpr int kDraws = 101, kBurstsUpTo = 25;    // numbers to draw from, and those that let it burst
constexpr float kCreaks = 10, kSpraysAfter = 1;  // seconds
constexpr float kHeard = 3, kQuiet = 8;          // seconds

}  // namespace

void PipeRepairZone::OnCreate() {
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomLoaded += {this, &PipeRepairZone::GoOn};
}

void PipeRepairZone::OnStart() {
  if (auto* zone = Get<Zone>()) zone->onDraggableExit += {this, &PipeRepairZone::StayWhole};
}

void PipeRepairZone::GoOn() {
  if (!pipeBreakAc) return;
  pipeBreakAc->Revert();
  if (!breaked) return Invoke(&PipeRepairZone::BreakOrNot, kBetweenDraws);
  Start(Leak());
  Switch(tintAction, false);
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
  // Set before Leak starts, as its loop runs only while this is true.
  breaked = true;
  Switch(swapTextures, true);
  Switch(pipeBreakAc, true);
  co_await Seconds{kSpraysAfter};
  Switch(psControl, true);
  Switch(pipeLeakAc, true);
  Start(Leak());
  Switch(tintAction, false);
}

Routine PipeRepairZone::Leak() {
  // Each turn takes 11 seconds: 3 with the sound on, then 8 without.
  while (breaked) {
    co_await Seconds{kHeard};
    Switch(pipeLeakAc, false);
    co_await Seconds{kQuiet};
    Switch(pipeLeakAc, true);
  }
}

void PipeRepairZone::RepairPipeZone() {
  breaked = false;
  // Ends a Break that is still waiting too, which would otherwise set breaked again.
  StopRoutines();
  StayWhole();
  Switch(pipeLeakAc, false);
  Switch(psControl, false);
  Switch(swapTextures, false);
}
