#pragma once

#include "framework/actions/ActionBase.h"
#include "framework/actions/ActionModuleAudioControl.h"

namespace Framework::Actions {

// Plays a sound, and stops it. It is on as long as the sound plays.
class ActionAudioControl : public ActionBase {
 public:
  ActionModuleAudioControl control;

  void Execute() override;
  void Revert() override;
  void SetAudioClip(AudioClip* clip);
  void SetVolume(float volume, float duration);

 private:
  void OnCreate() override;
  void OnStart() override { IsOn() ? Execute() : Revert(); }
  void OnDestroy() override;
  void OnSoundEnd();
};

}  // namespace Framework::Actions
