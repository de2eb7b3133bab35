#pragma once

#include "framework/actions/ActionBase.h"
#include "framework/shell/sound/RandomIntervalAudioModule.h"

// Lets a sound come from its target every now and then. It does so while it is disabled, too.
class ActionRandomIntervalAudioPlay : public ActionBase {
 public:
  RandomIntervalAudioModule module;
  Ref<AudioClip> audioClip;

  void Execute() override {
    ActionBase::Execute();
    module.StartPlaying();
  }
  void Revert() override {
    ActionBase::Revert();
    module.StopPlaying();
  }

 private:
  void OnStart() override {
    module.Setup(audioClip, this, target);
    if (IsOn()) module.StartPlaying();
  }
  void OnDestroy() override {
    module.StopPlaying();
    ActionBase::OnDestroy();
  }
};
