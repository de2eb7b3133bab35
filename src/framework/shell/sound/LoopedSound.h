#pragma once

#include "framework/shell/sound/AudioController.h"
#include "framework/shell/sound/SoundManager.h"

// The sound of what goes on until somebody ends it, such as a tap that runs:
//
//   _hum.Play(workingSound, this);
//   _hum.FadeOut(1);
//
// It is part of no save.
class RUNTIME LoopedSound {
 public:
  // In place of the one that plays; the same one goes on. It comes from where that component is, and ends
  // with its object.
  void Play(AudioClip* clip, const Component* from) { Play(clip, {.target = from->transform}); }
  void Play(AudioClip* clip, PlaySettings settings);
  void Stop();
  void FadeOut(float seconds);
  bool IsPlaying() const { return Player(); }

 private:
  AudioController* Player() const;

  Ref<AudioController> _player;
  int _play = 0;  // the player serves others too
};
