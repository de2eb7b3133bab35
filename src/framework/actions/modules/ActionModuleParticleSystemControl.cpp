/*
 * Starts and stops the first particle system found on the target or below it, which is kept until
 * the target changes or it is gone. Play sets off two waits at the same moment, one for the switch
 * and one for the end.
 */
#include "framework/actions/modules/ActionModuleParticleSystemControl.h"

bool ActionModuleParticleSystemControl::Init(Transform* target) {
  if (_particles && _foundOn == target) return true;
  _foundOn = target;
  _particles = target ? target->object->GetBelow<ParticleSystem>() : nullptr;
  return _particles;
}

// The end comes after the duration, however long the delay is.
void ActionModuleParticleSystemControl::Play(const Run& run) {
  _isExecuting = run.isForward;
  // With a delay of 2 and a duration of 1, the end is told after 1 second and the switch comes
  // after 2.
  Keep(Tweens::Sequence()->Wait(run.Delay())->Append({Owner(), [this] { Switch(); }}));
  if (run.property.duration <= 0) return;
  EndWith(Tweens::Sequence()->Wait(run.property.duration)->Append({Owner(), [] {}}));
}

void ActionModuleParticleSystemControl::Switch() {
  if (!_particles) return;
  // Equal means stop: Execute with inversed, or Revert without it.
  if (_isExecuting == inversed) return StopParticleSystems();
  _particles->Play(controlChildren);
}

void ActionModuleParticleSystemControl::StopParticleSystems() {
  if (_particles) _particles->Stop(controlChildren);
}

void ActionModuleParticleSystemControl::Clear() {
  if (_particles) _particles->Clear(false);
}
