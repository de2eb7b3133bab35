#pragma once

#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/shell/sound/LoopedSound.h"

// Shows one animated poster after the other.
class Nimbra1Bilboard : public Component {
 public:
  float timeToDisplayFor = 0;  // seconds of each
  std::vector<Ref<ActionSpriteAnimator>> theAds;
  Ref<AudioClip> sound;

  void Execute();
  void Revert();  // the last one stays, and so does the sound
  void ExecuteRevert();

 private:
  LoopedSound _hum;
  bool _hasToStop = false;
};
