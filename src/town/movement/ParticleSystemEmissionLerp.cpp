#include "town/movement/ParticleSystemEmissionLerp.h"

#include "engine/tween/Tweens.h"

void ParticleSystemEmissionLerp::OnStart() {
  if (!inSaveHierarchy || !isOn || !particleEntity) return;
  particleEntity->Play();
  Execute();
}

bool ParticleSystemEmissionLerp::FindParticles() {
  particle = particleEntity ? particleEntity->object->GetBelow<ParticleSystem>() : nullptr;
  return particle != nullptr;
}

void ParticleSystemEmissionLerp::Execute() {
  if (!FindParticles()) return;
  fromValue = particle->rate.max;
  isOn = true;
  const auto get = [](const ParticleSystem& system) { return system.rate.max; };
  const auto set = [](ParticleSystem& system, float rate) { system.rate = rate; };
  Tweens::Change(particle.Get(), get, set, endValue, duration)->onComplete +=
      {this, &ParticleSystemEmissionLerp::Finish};
}

void ParticleSystemEmissionLerp::Finish() {
  isOn = false;
  onComplete.Invoke();
  if (revertOnComplete) Revert();
}

void ParticleSystemEmissionLerp::Revert() {
  if (!FindParticles()) return;
  if (stopEntityOnRevert) particleEntity->Stop();
  particle->rate = defaultValue;
}
