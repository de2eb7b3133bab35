#pragma once

#include "engine/objects/Routine.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/shell/AudioController.h"
#include "framework/utility/NotCopied.h"

namespace Framework::Actions {

using Utility::FrameworkEvent;

// Lets a sound come every now and then, as from people who snore. It ends with its owner.
class RandomIntervalAudioModule {
 public:
  Event<> OnExecuteStarted, OnExecuteEnded;  // each time that the sound comes
  FrameworkEvent ExecuteStarted, ExecuteEnded;
  float playPercentage = 50;    // how likely it comes each time
  float playSoundInterval = 5;  // seconds

  virtual ~RandomIntervalAudioModule() = default;

  void Setup(Component* owner, AudioClip* clip, Transform* target);
  virtual void StartPlaying();  // the first time after one interval
  virtual void StopPlaying();
  virtual void PlaySound();  // now, unless it is heard already
  virtual void StopSound();

 private:
  struct Playing {
    Ref<Component> owner;
    Ref<AudioClip> clip;
    Ref<Transform> target;
    Ref<Core::AudioController> player;
    RoutineHandle rolls;
  };

  Routine Roll(Component* owner);
  void TellEnd();

  Utility::NotCopied<Playing> _playing;
};

}  // namespace Framework::Actions
