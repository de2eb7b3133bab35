#include "framework/shell/sound/RandomIntervalAudioModule.h"

#include "engine/time/Random.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"

using Framework::Core::Managers::SoundManager;

void RandomIntervalAudioModule::Setup(Choice choice, Component* owner, Transform* from) {
  if (_owner != owner) _player = nullptr;  // a copy has that of its original
  _choice = std::move(choice);
  _owner = owner;
  _from = from ? from : owner->transform;
}

void RandomIntervalAudioModule::StartPlaying() {
  if (!_owner) {
    return Debug::LogWarning("RandomIntervalAudioModule target must be set! Call Setup() before!");
  }
  _rolling.Stop();
  _rolling = _owner->Start(Roll(_owner));
}

void RandomIntervalAudioModule::StopPlaying() {
  _rolling.Stop();
  StopSound();
}

Routine RandomIntervalAudioModule::Roll(Component* /*owner*/) {
  for (;;) {
    co_await Seconds{playSoundInterval};
    if (playPercentage > static_cast<float>(Random::Range(0, 100))) PlaySound();
  }
}

void RandomIntervalAudioModule::PlaySound() {
  AudioClip* clip = _choice && _owner ? _choice() : nullptr;
  if (!clip || (_player && _player->IsPlaying())) return;
  if (!_player) {
    _player = SoundManager::Allocate(clip, true, true, _from);
    if (!_player) return;
    _player->OnSoundEnd += {_owner.Get(), [this] { SoundEnded(); }};
  }
  _player->Play(clip, 0);
  OnExecuteStarted();
  ExecuteStarted.Invoke();
}

void RandomIntervalAudioModule::StopSound() {
  if (!_player || !_player->IsPlaying()) return;
  _player->Stop();
  SoundEnded();
}

void RandomIntervalAudioModule::SoundEnded() {
  OnExecuteEnded();
  ExecuteEnded.Invoke();
}
