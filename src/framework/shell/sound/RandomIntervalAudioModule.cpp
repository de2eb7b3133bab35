/*
 * Rolls the dice at a fixed interval, in a routine that runs on the owner, and plays the chosen
 * clip on a player of its own. Setup has to come before StartPlaying. The player is allocated at
 * the first sound and kept for later ones.
 */
#include "framework/shell/sound/RandomIntervalAudioModule.h"

#include "engine/time/Random.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"

void RandomIntervalAudioModule::Setup(Choice choice, Component* owner, Transform* from) {
  _life.choice = std::move(choice);
  _life.owner = owner;
  _life.from = from ? from : owner->transform;
}

void RandomIntervalAudioModule::StartPlaying() {
  if (!_life.owner) {
    return Debug::LogWarning("RandomIntervalAudioModule target must be set! Call Setup() before!");
  }
  _life.rolling.Stop();
  _life.rolling = _life.owner->Start(Roll(_life.owner));
}

void RandomIntervalAudioModule::StopPlaying() {
  _life.rolling.Stop();
  StopSound();
}

Routine RandomIntervalAudioModule::Roll(Component* /*owner*/) {
  for (;;) {
    co_await Seconds{playSoundInterval};
    // At 50 a draw of 49 plays and one of 50 does not; at 0 nothing ever plays.
    if (playPercentage > float(Random::Range(0, 100))) PlaySound();
  }
}

void RandomIntervalAudioModule::PlaySound() {
  AudioClip* clip = _life.choice && _life.owner ? _life.choice() : nullptr;
  if (!clip || (_life.player && _life.player->IsPlaying())) return;
  if (!_life.player) {
    // Locked, so that the SoundManager does not lend it to others between two sounds.
    _life.player = SoundManager::Allocate(clip, true, true, _life.from);
    if (!_life.player) return;
    _life.player->OnSoundEnd += {_life.owner.Get(), [this] { SoundEnded(); }};
  }
  _life.player->Play(clip, 0);
  Tell(OnExecuteStarted, ExecuteStarted);
}

void RandomIntervalAudioModule::StopSound() {
  if (!_life.player || !_life.player->IsPlaying()) return;
  _life.player->Stop();
  // Stop has cancelled the player's own news of the end, so it is told here.
  SoundEnded();
}

void RandomIntervalAudioModule::SoundEnded() { Tell(OnExecuteEnded, ExecuteEnded); }
