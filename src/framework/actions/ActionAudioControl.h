/*
 * Adds an audio module to whatever action class is given as Base. Commands reach the module
 * through Known, which introduces the action first; Execute then subscribes to the end of the
 * sound, and OnSoundEnd takes the subscription off again and, unless the sound loops, switches the
 * action off.
 */
#pragma once

#include "framework/actions/ActionBase.h"
#include "framework/actions/modules/ActionModuleAudioControl.h"

// Plays a sound, and stops it. It is on as long as the sound plays.
template <class Base>
class AudioAction : public Base {
 public:
  ~AudioAction() override = 0;

  ActionModuleAudioControl control;

  void Execute() override {
    if (!this->IsEnabled()) return;
    Base::Execute();
    Known().Execute(this->Target(), {});
    AudioController* player = control.Player();
    if (!player) return;
    player->OnSoundEnd -= {this, &AudioAction::OnSoundEnd};
    player->OnSoundEnd += {this, &AudioAction::OnSoundEnd};
  }
  void Revert() override {
    if (!this->IsEnabled()) return;
    Base::Revert();
    Known().Revert(this->Target(), {});
  }
  void SetAudioClip(AudioClip* clip) { Known().SetAudioClip(this->Target(), clip); }
  void SetVolume(float volume, float duration) { Known().SetVolume(this->Target(), volume, duration); }

 protected:
  void OnDestroy() override {
    Known().Release();
    Base::OnDestroy();
  }

 private:
  // Events may call it before it is created.
  ActionModuleAudioControl& Known() {
    control.Introduce(this);
    return control;
  }
  void OnSoundEnd() {
    control.Player()->OnSoundEnd -= {this, &AudioAction::OnSoundEnd};
    if (control.loop) return;
    control.ExecuteEnd();
    this->SetIsOn(false);
  }
};

// A pure virtual destructor still needs a body, since those of derived classes call it.
template <class Base>
AudioAction<Base>::~AudioAction() = default;

class ActionAudioControl : public AudioAction<ActionBase> {
 private:
  // The stored on state picks the command: what was on plays again, what was off is stopped.
  void OnStart() override { IsOn() ? Execute() : Revert(); }
};
