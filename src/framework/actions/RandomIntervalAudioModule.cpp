/*
 * Rolls the dice at intervals and sometimes plays a sound, until it is stopped. Setup has to come
 * first, because StartPlaying refuses without an owner and a target. The rolling runs as a routine
 * on the manager runner, and both a natural end and a stop by hand are told through TellEnd.
 */
#include "framework/actions/RandomIntervalAudioModule.h"

#include "engine/time/Random.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/SoundManager.h"
#include "framework/utility/Debug.h"

namespace Framework::Actions {

void RandomIntervalAudioModule::Setup(Component* owner, AudioClip* clip, Transform* target) {
  _playing.owner = owner;
  _playing.clip = clip;
  _playing.target = target;
}

// The manager runner is never put away: who snores in a tent is heard too.
void RandomIntervalAudioModule::StartPlaying() {
  if (!_playing.owner || !_playing.target) {
    return Debug::LogWarningFormat("{0} target must be set! Call Setup() before!",
                                   "Framework.Actions.RandomIntervalAudioModule");
  }
  // Ends an earlier loop, so that starting twice does not double the rolls.
  _playing.rolls.Stop();
  auto* runner = Core::Managers::ManagerRunner::FindManagerRunner();
  if (runner) _playing.rolls = runner->Start(Roll(_playing.owner));
}

Routine RandomIntervalAudioModule::Roll(Component*) {
  for (;;) {
    // Interval and percentage are read anew in each round, so changes count without a restart.
    co_await Seconds{playSoundInterval};
    // The rolls go from 0 to 99: at 30, those from 0 to 29 play; 100 plays each time and 0 never.
    if (playPercentage > static_cast<float>(Random::Range(0, 100))) PlaySound();
  }
}

void RandomIntervalAudioModule::StopPlaying() {
  _playing.rolls.Stop();
  StopSound();
}

void RandomIntervalAudioModule::PlaySound() {
  if (!_playing.clip || !_playing.owner) return;
  // The player is kept after the first sound, so its end is subscribed to only once.
  if (!_playing.player) {
    _playing.player = Core::Managers::SoundManager::Allocate(_playing.clip, true, true, _playing.target);
    if (!_playing.player) return;
    _playing.player->OnSoundEnd += {_playing.owner.Get(), [this] { TellEnd(); }};
  }
  // A sound that is still going is left to finish, and this roll is dropped.
  if (_playing.player->IsPlaying()) return;
  _playing.player->Play(_playing.clip, 0);
  OnExecuteStarted();
  ExecuteStarted.Invoke();
}

void RandomIntervalAudioModule::StopSound() {
  if (!_playing.player || !_playing.player->IsPlaying()) return;
  _playing.player->Stop();
  TellEnd();
}

void RandomIntervalAudioModule::TellEnd() {
  OnExecuteEnded();
  ExecuteEnded.Invoke();
}

}  // namespace Framework::Actions
