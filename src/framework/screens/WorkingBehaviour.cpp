/*
 * Tells signs when something becomes busy or idle; each sign also reads the state once at its
 * start.
 */
#include "framework/screens/WorkingBehaviour.h"

void WorkingBehaviour::SetIsWorking(bool working) {
  // Stored before the event, so listeners that ask get the new state; a repeated state raises
  // nothing.
  if (std::exchange(_isWorking, working) != working) StateChanged(this, working);
}

void WorkSign::OnStart() {
  _workingBehaviour->StateChanged += {this, &WorkSign::WorkStateChanged};
  WorkStateChanged(_workingBehaviour, _workingBehaviour->IsWorking());
}

void AnimateWork::WorkStateChanged(WorkingBehaviour*, bool state) {
  _loadingAnimator->SetBool(_isWorkingAnimatorKey, state);
}

void SceneObjectEnabledWork::WorkStateChanged(WorkingBehaviour*, bool state) {
  for (const ActiveState& one : state ? _working : _notWorking) one.SetState();
}
