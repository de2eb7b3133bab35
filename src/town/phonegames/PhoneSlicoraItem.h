#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/objects/SceneObject.h"
#include "town/particles/ParticleSystemEntity.h"

// Flies up in the slicing game.
class PhoneSlicoraItem : public Component {
 public:
  float minYForce = 55, maxYForce = 70;  // that throws it up
  int scoreValue = 1;                    // 0 ends the run
  Ref<AudioClip> sliceItemSound;
  std::vector<Ref<ParticleSystemEntity>> sliceParticleSystemEntitys;  // children, which end by themselves

  void SliceItem();
};
