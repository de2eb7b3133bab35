#pragma once

#include "engine/maths/Lists.h"
#include "framework/actions/ActionBase.h"
#include "framework/actions/modules/ActionModuleAudioControl.h"

// Plays the next one of several sounds with each Execute, or all of them in a row. It is on as long as one
// plays.
class ActionAudioControls : public ActionBase {
 public:
  struct AudioClipModule {
    Ref<AudioClip> audioClip;
    Ref<Transform> target;  // what it comes from: the action's target unless set
    bool loop = false;
    float volume = 0;    // 1 is as loud as the clip
    float duration = 0;  // seconds until it counts as over; 0 is the length of the clip
  };

  ActionModuleAudioControl actionAudioControl;  // what plays them
  std::vector<AudioClipModule> audioClipModules;
  bool autoPlayNext = false;
  bool lockControllers = true;
  bool is3D = true;
  bool playNextSoundAfterRevert = false;
  int audioModuleIndex = 0;  // of the sound that comes next
  // The first sound begins, another one begins, any ends, the last one ends.
  FrameworkEvent ExecuteAllStart, ExecuteNextStarted, ExecuteNextEnded, ExecutedAllEnd;
  Event<> OnExecuteAllStart, OnExecuteNextStarted, OnExecuteNextEnded, OnExecutedAllEnded;

  void Execute() override;
  void Revert() override;

  void SetAutoPlayValue(bool value) { autoPlayNext = value; }
  void SetVolume(float volume, float duration);
  void SetIndex(int value);
  void ResetModuleIndex();
  AudioClip* GetCurrentAudioClip() const;  // the next one, or nullptr
  void CheckIfLastSoundPlaying() { _isFinalSoundPlaying = audioModuleIndex >= Count(); }

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

  int Count() const { return ::Count(audioClipModules); }
  void Play(const AudioClipModule& sound);
  void GoOn();
  void EndSound();
  void StopWaiting();

  STORED bool _isFinalSoundPlaying = false;
};
