/*
 * Passes commands to a particle module and keeps the on state in step with it. Particles that do
 * not loop get a timer of their own duration, which calls the opposite command when they are over.
 */
#include "framework/actions/ActionParticleSystemControl.h"

// What was on is on again after a load, and nobody is told.
void ActionParticleSystemControl::OnStart() {
  const bool isSubModule = std::exchange(control.subModule, true);
  control.Init(target);
  // A command that came before the start wins over the stored state, even one that was dropped
  // because the particles are put away.
  if (!_wasCalled) IsOn() ? Execute() : Revert();
  control.subModule = isSubModule;
}

bool ActionParticleSystemControl::IsPutAway() const {
  const ParticleSystem* particles = control.GetParticleSystem();
  return particles && !particles->object->IsActiveInHierarchy();
}

void ActionParticleSystemControl::Execute() {
  if (!IsEnabled()) return;
  _wasCalled = true;
  if (IsPutAway()) return;
  ModuleAction::Execute();
  // A timer left from an earlier command could otherwise cut this play short.
  CancelInvokes();
  const ParticleSystem* particles = control.GetParticleSystem();
  if (particles && !control.inversed && particles->IsPlaying() && !particles->loop) {
    Invoke(&ActionParticleSystemControl::Revert, particles->Duration());
  }
  if (!control.HasLoop()) SetIsOn(false);
}

void ActionParticleSystemControl::Revert() {
  if (!IsEnabled()) return;
  _wasCalled = true;
  if (IsPutAway()) return;
  ModuleAction::Revert();
  CancelInvokes();
  const ParticleSystem* particles = control.GetParticleSystem();
  if (particles && control.inversed && !particles->IsPlaying() && !particles->loop) {
    Invoke(&ActionParticleSystemControl::Execute, particles->Duration());
  }
}

void ActionParticleSystemControl::Halt() {
  if (IsEnabled() && !IsPutAway()) control.Halt();
}
