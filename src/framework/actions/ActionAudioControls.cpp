/*
 * Steps through a list of sounds with a single audio module. Execute plays the sound at the index,
 * tells listeners and moves the index on. The sound ends through a timer or through the player's
 * own end; both lead to EndSound, which may call Execute for the next one. While a sound plays the
 * index thus names the one after it, and StopWaiting has to drop the old timer and subscription
 * before another sound starts.
 */
#include "framework/actions/ActionAudioControls.h"

#include "engine/audio/AudioClip.h"

void ActionAudioControls::OnCreate() {
  ActionBase::OnCreate();
  actionAudioControl.Introduce(this);
}

// What was playing when the room was left has had its turn.
void ActionAudioControls::OnStart() {
  for (AudioClipModule& sound : audioClipModules) {
    if (!sound.target) sound.target = target;
  }
  IsOn() ? Execute() : Revert();
}

void ActionAudioControls::OnDestroy() {
  actionAudioControl.Release();
  ActionBase::OnDestroy();
}

// --- playing ---

void ActionAudioControls::Execute() {
  if (!IsEnabled()) return;
  ActionBase::Execute();
  actionAudioControl.Introduce(this);  // events may call it before it is created
  StopWaiting();
  // While the last of three sounds plays the index is 3, so another Execute begins again at 0.
  if (audioModuleIndex < 0 || audioModuleIndex >= Count()) ResetModuleIndex();
  if (audioClipModules.empty()) return;

  Play(audioClipModules[audioModuleIndex]);
  if (audioModuleIndex == 0) {
    Tell(ExecuteAllStart, OnExecuteAllStart);
  } else {
    Tell(ExecuteNextStarted, OnExecuteNextStarted);
  }
  ++audioModuleIndex;  // not before: who was told may have asked for the present sound
  CheckIfLastSoundPlaying();
}

void ActionAudioControls::Play(const AudioClipModule& sound) {
  // The end of the last one, which is cut off, is not that of the next.
  if (AudioController* playing = actionAudioControl.Player()) playing->Stop();
  actionAudioControl.loop = sound.loop;
  actionAudioControl.volume = sound.volume;
  actionAudioControl.lockController = lockControllers;
  actionAudioControl.is3D = is3D;
  actionAudioControl.SetAudioClip(sound.target ? sound.target.Get() : target.Get(), sound.audioClip);
  AudioController* player = actionAudioControl.Player();
  if (!player) return;
  player->SetLoop(sound.loop);
  player->SetVolume(sound.volume);
  actionAudioControl.Execute(target, {});
  if (sound.duration > 0) Invoke(&ActionAudioControls::EndSound, sound.duration);
  // With a duration of 5 and no loop the timer alone ends the sound. A loop with a duration needs
  // both: GoOn plays it again at each end until the timer runs out.
  if (sound.duration <= 0 || sound.loop) player->OnSoundEnd += {this, &ActionAudioControls::GoOn};
}

void ActionAudioControls::GoOn() {
  if (!IsInvoking(&ActionAudioControls::EndSound)) return EndSound();
  actionAudioControl.Execute(target, {});  // until its time is over
}

void ActionAudioControls::EndSound() {
  // Comes first, so that the timer and the player's end cannot both finish the same sound.
  StopWaiting();
  if (AudioController* player = actionAudioControl.Player()) player->SetLoop(false);
  SetIsOn(false);
  Tell(ExecuteNextEnded, OnExecuteNextEnded);
  // After the last sound the index goes back to 0, and no new round starts from here, even with
  // autoPlayNext.
  if (audioModuleIndex >= Count()) {
    audioModuleIndex = 0;
    Tell(ExecutedAllEnd, OnExecutedAllEnded);
  } else if (!_isFinalSoundPlaying && autoPlayNext) {
    Execute();
  }
}

void ActionAudioControls::StopWaiting() {
  CancelInvoke(&ActionAudioControls::EndSound);
  if (AudioController* player = actionAudioControl.Player()) {
    player->OnSoundEnd -= {this, &ActionAudioControls::GoOn};
  }
}

void ActionAudioControls::Revert() {
  if (!IsEnabled()) return;
  ActionBase::Revert();
  actionAudioControl.Introduce(this);
  StopWaiting();
  actionAudioControl.Revert(target, {});
  if (playNextSoundAfterRevert) Execute();
}

// --- settings ---

void ActionAudioControls::SetVolume(float volume, float duration) {
  actionAudioControl.Introduce(this);
  actionAudioControl.SetVolume(target, volume, duration);
}

void ActionAudioControls::SetIndex(int value) {
  // With three sounds 7 becomes 2; an empty list gives -1 first and then 0.
  audioModuleIndex = std::max(std::min(value, Count() - 1), 0);
}

void ActionAudioControls::ResetModuleIndex() {
  audioModuleIndex = 0;
  _isFinalSoundPlaying = false;
}

AudioClip* ActionAudioControls::GetCurrentAudioClip() const {
  const bool isThere = audioModuleIndex >= 0 && audioModuleIndex < Count();
  return isThere ? audioClipModules[audioModuleIndex].audioClip : nullptr;
}
