#pragma once

#include <memory>
#include <vector>

#include "engine/objects/Routine.h"
#include "engine/time/FrameLoop.h"

// Runs timed calls and routines.
class Later {
 public:
  Later();
  ~Later();
  static Later& Get();

  void Invoke(const Component::TimedCall& call, float seconds, float repeat);
  void Cancel(const Component::TimedMethod& method);
  void Finish(const Component::TimedMethod& method);
  bool IsPending(const Component::TimedMethod& method) const;
  void CancelAll(Component* component);

  RoutineHandle Start(Component* host, Routine routine, RoutineState* waiting = nullptr);
  // Ends the routines that the component hosts, or that are its methods too.
  void StopRoutines(Component* component, bool ownToo);

 private:
  struct Call {
    Component::TimedCall call;
    double due;
    double repeat;
    long order;
  };
  static bool IsDestroyed(const Component* component) { return component->_state & Component::kDestroyed; }
  void Insert(const Call& call);
  void RunCalls();
  void RunRoutines(Phase phase);

  std::vector<Call> _calls;  // by due time, then by order
  long _order = 0;
  std::vector<std::shared_ptr<RoutineState>> _routines;
};
