/*
 * Ties the audio module to the action's life and to the end of the sound. Each command introduces
 * the action to the module first and then hands it the target. Execute goes on to listen for the
 * end, where OnSoundEnd switches the action off unless the sound loops.
 */
#include "framework/actions/ActionAudioControl.h"

namespace Framework::Actions {

void ActionAudioControl::OnCreate() {
  ActionBase::OnCreate();
  control.Introduce(this);
}

void ActionAudioControl::OnDestroy() {
  control.Release();
  ActionBase::OnDestroy();
}

void ActionAudioControl::Execute() {
  if (!IsEnabled()) return;
  ActionBase::Execute();
  control.Introduce(this);  // events may call it before it is created
  control.Execute(target, {});
  Core::AudioController* player = control.Player();
  if (!player) return;
  // Taken off before it is put on, so that repeated calls of Execute leave one subscription.
  player->OnSoundEnd -= {this, &ActionAudioControl::OnSoundEnd};
  player->OnSoundEnd += {this, &ActionAudioControl::OnSoundEnd};
}

void ActionAudioControl::Revert() {
  if (!IsEnabled()) return;
  ActionBase::Revert();
  control.Introduce(this);
  control.Revert(target, {});
}

void ActionAudioControl::OnSoundEnd() {
  control.Player()->OnSoundEnd -= {this, &ActionAudioControl::OnSoundEnd};
  if (control.loop) return;
  control.ExecuteEnd();
  SetIsOn(false);
}

void ActionAudioControl::SetAudioClip(AudioClip* clip) {
  control.Introduce(this);
  control.SetAudioClip(target, clip);
}

void ActionAudioControl::SetVolume(float volume, float duration) {
  control.Introduce(this);
  control.SetVolume(target, volume, duration);
}

}  // namespace Framework::Actions
