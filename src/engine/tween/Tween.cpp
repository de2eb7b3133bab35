/*
 * Moves one tween through its delay and its loops and tells its listeners. Step adds the seconds
 * of a frame and completes the tween at its end, while PlayTo lets a sequence move it and leaves
 * it alive. Both go through MoveTo, which turns the time since the start of the delay into a loop
 * and a progress within it. Callbacks may end the tween on the way, so _id is looked at again
 * after them.
 */
#include "engine/tween/Tween.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/tween/TweenRunner.h"

namespace {

// Frames add up to a little less or more than the seconds that were asked for.
constexpr double kSlack = 1e-5;

}  // namespace

Tween* Tween::SetDelay(float seconds) {
  _delay = std::max(seconds, 0.0f);
  return this;
}

Tween* Tween::SetSpeed(float unitsPerSecond) {
  _speed = unitsPerSecond;
  // A started tween is measured at once, so that Length is right when a sequence asks for it: 10
  // units at 4 per second take 2.5 seconds.
  if (_id) Measure();
  return this;
}

Tween* Tween::SetEase(Ease ease, float overshoot) {
  _ease = ease;
  _overshoot = overshoot;
  _curve.keyframes.clear();
  return this;
}

Tween* Tween::SetEase(const AnimationCurve& curve) {
  if (!curve.keyframes.empty()) _curve = curve;
  return this;
}

Tween* Tween::SetLoops(int count, LoopMode mode) {
  _loops = count == kEndless ? kEndless : std::max(count, 1);
  _loopMode = mode;
  return this;
}

Tween* Tween::SetPhase(TweenPhase phase) {
  if (!_id || phase == _phase) return this;
  // Leave searches the list of the old phase, so it has to come before the change.
  TweenRunner::Get().Leave(this);
  _phase = phase;
  TweenRunner::Get().Join(this);
  return this;
}

bool Tween::IsActive() const { return _id && HasTarget(); }

float Tween::Elapsed() const { return float(std::max(_time - _delay, 0.0)); }

double Tween::Length() const {
  if (_loops == kEndless) return std::numeric_limits<double>::infinity();
  return double{_delay} + double{_duration} * _loops;
}

void Tween::Measure() {
  const float way = Begin();
  if (_speed > 0) _duration = way / _speed;
}

float Tween::Eased(float progress) const {
  if (_curve.keyframes.empty()) return Evaluate(_ease, progress, _overshoot);
  return _curve.Evaluate(progress * _curve.keyframes.back().time);
}

bool Tween::LeadsBack() const {
  return _loops != kEndless && !_curve.keyframes.empty() && std::abs(Eased(1)) < kSlack;
}

void Tween::MoveTo(double time) {
  if (!HasTarget()) return End(true);
  // Judged by the old time: a tween moved back into its delay is shown once more, at its start.
  const bool isWaiting = !_begun || _time <= _delay;
  _time = std::max(time, 0.0);
  if (isWaiting && _time + kSlack < _delay) return;
  if (!_begun) {
    Measure();
    if (!_id) return;
    _begun = true;
  }
  if (_time + kSlack > Length()) _time = Length();

  const long lastLoop = _loops == kEndless ? std::numeric_limits<long>::max() : _loops - 1;
  const double played = _duration > 0 ? std::max(_time - _delay, 0.0) / _duration : _loops;
  // With a delay of 0.5 and three loops of 2 seconds, time 6.5 gives 3 loops played. The clamp
  // makes that the end of loop 2 instead of the start of a fourth.
  const long loop = std::clamp(static_cast<long>(played), 0L, lastLoop);
  float progress = float(played - loop);
  if (_loopMode == LoopMode::ThereAndBack && loop % 2) progress = 1 - progress;
  Show(Eased(progress), loop);
  if (_id) onUpdate();
}

void Tween::Step(float seconds) {
  if (!_id || (_paused && HasTarget())) return;
  MoveTo(_time + seconds);
  if (_id && _time >= Length()) Complete();
}

void Tween::PlayTo(double time) {
  const bool wasOver = _begun && _time >= Length();
  MoveTo(time);
  if (_id && !wasOver && _time >= Length()) onComplete();
}

void Tween::GoTo(float seconds) {
  if (!IsActive()) return;
  _paused = false;
  MoveTo(_delay + seconds);
}

void Tween::Rewind() {
  if (!IsActive()) return;
  _paused = true;
  MoveTo(0);
}

void Tween::Kill(bool complete) {
  if (!_id) return;
  if (!HasTarget()) return End(true);
  if (!complete || _loops == kEndless) {
    OnStop();
    return End();
  }
  MoveTo(Length());
  if (_id) Complete();
}

void Tween::Halt() {
  if (IsActive()) OnHalt();
  End(!HasTarget());
}

void Tween::Complete() {
  onComplete();
  if (_id) End();
}

void Tween::End(bool silently) {
  if (!_id) return;
  // Comes first, so that a Kill from within onKill finds the tween over and returns.
  _id = 0;
  OnEnd();
  if (!silently) onKill();
  onUpdate.Clear();
  onComplete.Clear();
  onKill.Clear();
}

Tween* TweenHandle::operator->() const { return *this ? _tween : TweenRunner::Get().Nobody(); }
