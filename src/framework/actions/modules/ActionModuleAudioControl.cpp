/*
 * Plays a clip through one player, which IsReady fetches at the first need and later runs use
 * again. No tween ends a run here, so the end has to come through ExecuteEnd or RevertEnd. Release
 * lets go of the player, and a run after that fetches another.
 */
#include "framework/actions/modules/ActionModuleAudioControl.h"

#include "engine/audio/AudioSource.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"

namespace {

constexpr float kFadeOut = 1;  // seconds

}  // namespace

bool ActionModuleAudioControl::IsReady(Transform* target) {
  if (_player) return true;
  _player = SoundManager::Allocate(clip, true, is3D, consistentPlay ? nullptr : target);
  if (!_player) {
    Debug::LogError(
        "You're trying to access an AudioController on a ActionModuleAudio before initialization.");
    return false;
  }
  // Set for a new player alone: a later change of the fields does not reach the one in use.
  _player->SetVolume(volume);
  _player->SetLoop(loop);
  return true;
}

void ActionModuleAudioControl::Play(const Run& run) {
  // Execute starts the sound and Revert stops it. With inversed, true != true sends Execute to the
  // stop, and Revert starts it.
  if (run.isForward != inversed) {
    fade ? _player->FadeIn(fadeDuration) : _player->Play(delay);
  } else if (fade && _player->IsPlaying()) {
    _player->FadeOut(kFadeOut);
  } else {
    _player->Stop();
  }
}

void ActionModuleAudioControl::SetAudioClip(Transform* target, AudioClip* newClip) {
  if (IsReady(target)) _player->Source()->clip = newClip;
}

void ActionModuleAudioControl::SetVolume(Transform* target, float newVolume, float duration) {
  if (!IsReady(target)) return;
  volume = newVolume;
  Tweens::Change(_player->Source(), &AudioSource::volume, newVolume, duration);
}

void ActionModuleAudioControl::Release() {
  if (!_player) return;
  // A player still heard fades out first, a silent one goes at once.
  _player->DestroyWhenFinished = true;
  _player->IsPlaying() ? _player->FadeOut(kFadeOut) : Destroy(_player->object);
  _player = nullptr;
}
