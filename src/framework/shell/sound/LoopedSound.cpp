/*
 * Keeps one looping sound by remembering its player together with the number of that play. Once
 * the player is silent or has begun another play, the numbers or its state tell, and it is left
 * alone.
 */
#include "framework/shell/sound/LoopedSound.h"

#include "engine/audio/AudioSource.h"

AudioController* LoopedSound::Player() const {
  return _player && _player->IsPlaying() && _player->PlayID == _play ? _player.Get() : nullptr;
}

void LoopedSound::Play(AudioClip* clip, PlaySettings settings) {
  AudioController* player = Player();
  if (player && player->source->clip == clip) return player->SetVolume(settings.volume);
  Stop();
  settings.loop = true;
  _player = SoundManager::Play(clip, settings);
  if (_player) _play = _player->PlayID;
}

void LoopedSound::Stop() {
  if (AudioController* player = Player()) player->Stop();
}

void LoopedSound::FadeOut(float seconds) {
  if (AudioController* player = Player()) player->FadeOut(seconds);
  _player = nullptr;  // the next one begins meanwhile
}
