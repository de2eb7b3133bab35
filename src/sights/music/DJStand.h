#pragma once

#include "framework/interaction/Clickable.h"
#include "sights/music/CharacterDanceMoves.h"
#include "sights/music/LoudnessAudioControlBase.h"

// A desk that everybody dances to: each tap plays the next tune, and the one after the last ends it.
class DJStand : public Component {
 public:
  Ref<Clickable> clickable;
  std::vector<Ref<AudioClip>> audioClips;
  Ref<LoudnessAudioControlBase> audioController;
  MAYBE Ref<CharacterDanceMoves> characterDanceMoves;
  bool isOn = false;
  int currentClipIndex = 0;

 private:
  void OnStart() override;
  void ChooseSong();
  void Play(int index);
  void TryStartingDance();
  void EndDance();
  void PassOn(int interval);
};
