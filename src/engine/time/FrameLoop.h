#pragma once

#include <optional>

// One frame, phase by phase. Each part of the engine adds what it does to a phase when it is first needed;
// within a phase the order is that of adding.
enum class Phase {
  Posted,        // work that other threads sent home
  Input,         // touches and keys are read
  Pointer,       // controls get their pointer events
  Start,         // pending OnStart
  PhysicsHooks,  // OnPhysicsStep, the routines and tweens that wait for it
  Physics,       // the step itself
  Contacts,      // contact and trigger reports
  StartAgain,    // OnStart of what has been created since
  Managers,      // the manager runner comes before everybody else's OnUpdate
  Update,        // OnUpdate
  Routines,
  TimedCalls,
  Tweens,
  Animations,  // animations and particles move on
  LateUpdate,  // OnLateUpdate
  LateManagers,
  LateTweens,
  Destruction,  // nothing destroyed is drawn or saved
  Layout,
  Drawing,
  EndOfFrame,  // routines that wait for it
  LastDestruction,
  Freeing,  // memory of destroyed objects
  Count
};

namespace FrameLoop {

void Add(Phase phase, void (*run)());

// Runs one frame of 1 / frame rate seconds of game time.
void Step();

// True between the first and the last phase of a frame.
bool IsRunning();

// While one phase runs alone everything else stands still, but for game time. All of them run again when the
// game has to come to rest.
void RunAlone(std::optional<Phase> phase);
std::optional<Phase> PhaseAlone();

int FrameRate();
void SetFrameRate(int framesPerSecond);  // 30 unless the game asks for another one

}  // namespace FrameLoop
