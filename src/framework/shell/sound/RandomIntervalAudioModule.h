#pragma once

#include <functional>

#include "engine/audio/AudioClip.h"
#include "engine/objects/Routine.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/shell/sound/AudioController.h"
#include "framework/utility/NotCopied.h"

// Makes a sound now and then: snoring, a cuckoo, a creaking floor. It ends with the component that it belongs
// to.
class STORED RandomIntervalAudioModule {
 public:
  FrameworkEvent ExecuteStarted, ExecuteEnded;
  float playPercentage = 50;    // how likely it is each time
  float playSoundInterval = 5;  // seconds from one time to the next

  Event<> OnExecuteStarted, OnExecuteEnded;

  // Asked each time; nullptr for silence.
  using Choice = std::function<AudioClip*()>;
  // It comes from the owner unless told otherwise.
  void Setup(Choice choice, Component* owner, Transform* from = nullptr);
  void Setup(AudioClip* clip, Component* owner, Transform* from = nullptr) {
    Setup([sound = Ref<AudioClip>(clip)] { return sound.Get(); }, owner, from);
  }

  void StartPlaying();
  void StopPlaying();  // also what is heard
  void PlaySound();
  void StopSound();

 private:
  Routine Roll(Component* owner);
  void SoundEnded();

  struct Life {
    Choice choice;
    Ref<Component> owner;
    Ref<Transform> from;
    Ref<AudioController> player;
    RoutineHandle rolling;
  };
  NotCopied<Life> _life;
};
