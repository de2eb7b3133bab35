#pragma once

#include "engine/tween/Tween.h"
#include "framework/shell/sound/AudioController.h"
#include "town/particles/ParticleSystemEntity.h"

// What a held tool does while it works: it sounds, and it sprays. Both begin together and end together, once
// each. No save has it.
class RUNTIME ToolEffect {
 public:
  struct What {
    AudioClip* sound = nullptr;
    bool is3D = true;
    bool loop = false;
    ParticleSystemEntity* particles = nullptr;
    float delay = 0;  // seconds
  };

  void Begin(Component* tool, const What& what);
  void End();  // also of what has not begun yet
  bool IsOn() const { return _isOn; }

 private:
  void Play();

  bool _isOn = false;
  Ref<AudioController> _player;
  Ref<ParticleSystemEntity> _particles;
  TweenHandle _delay;
};
