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
  void Revert();  // no new poster comes. The last picture stays, and the sound goes on
  void ExecuteRevert();

 private:
  LoopedSound _hum;
  bool _hasToStop = false;
};
