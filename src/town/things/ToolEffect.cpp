/*
 * Runs a tool's sound and particles as a pair under one flag: a second Begin or a stray End
 * changes nothing. The sound player is allocated once and reused, and End also kills a start still
 * waiting on its delay.
 */
#include "town/things/ToolEffect.h"

#include "engine/tween/Tweens.h"
#include "framework/shell/sound/SoundManager.h"

void ToolEffect::Begin(Component* tool, const What& what) {
  if (std::exchange(_isOn, true)) return;
  _particles = what.particles;
  if (what.sound && !_player) {
    _player = SoundManager::Allocate(what.sound, true, what.is3D, tool->transform);
    if (_player) _player->SetLoop(what.loop);
  }
  if (what.delay <= 0) return Play();
  _delay = Tweens::Sequence()->Wait(what.delay)->Append({tool, [this] { Play(); }});
}

void ToolEffect::Play() {
  if (_player) _player->Play();
  if (_particles) _particles->Play();
}

void ToolEffect::End() {
  if (!std::exchange(_isOn, false)) return;
  _delay->Kill();
  if (_player) _player->Stop();
  if (_particles) _particles->Stop();
}
