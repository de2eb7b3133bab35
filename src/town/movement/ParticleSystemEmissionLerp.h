#pragma once

#include "framework/events/FrameworkEvent.h"
#include "town/particles/ParticleSystemEntity.h"

// Lets steam, smoke or rain get thicker or thinner in some seconds.
class ParticleSystemEmissionLerp : public Component {
 public:
  MAYBE Ref<ParticleSystemEntity> particleEntity;
  float defaultValue = 200;  // particles per second, as it is reverted to
  float endValue = 0;
  float duration = 2;            // seconds
  bool inSaveHierarchy = false;  // goes on after a load
  bool revertOnComplete = true;
  bool stopEntityOnRevert = true;
  FrameworkEvent onComplete;
  float fromValue = 0;  // when it last began
  MAYBE Ref<ParticleSystem> particle;
  bool isOn = false;

  void Execute();
  void Revert();

 private:
  void OnStart() override;
  bool FindParticles();
  void Finish();
};
