#include "framework/reactions/DraggableActions.h"

void DraggableAction::Execute() {
  if (!IsEnabled()) return;
  DraggableActionBase::Execute();
  Executed.Invoke();
}

void DraggableAction::Revert() {
  if (!IsEnabled()) return;
  DraggableActionBase::Revert();
  Reverted.Invoke();
}

// --- steam, sparks and water ---

// What was on is on again after a load, and nobody is told.
void DraggableActionParticleSystemControl::OnStart() {
  const bool isSubModule = std::exchange(control.subModule, true);
  IsOn() ? Execute() : Revert();
  control.subModule = isSubModule;
}

void DraggableActionParticleSystemControl::Halt() {
  const ParticleSystem* particles = control.GetParticleSystem();
  if (IsEnabled() && (!particles || particles->object->IsActiveInHierarchy())) control.Halt();
}
