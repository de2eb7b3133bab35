/*
 * Moves a property of up to four numbers from the value found at the start. Begin reads that value
 * and measures the way, then Show turns each progress into a value, straight or by way of stops,
 * and writes it. Tweens that come back also have to protect their resting value: halting, settling
 * and posing all rely on the value that Begin has read.
 */
#include "engine/tween/PropertyTween.h"

#include <cmath>

#include "engine/log/Border.h"
#include "engine/tween/TweenRunner.h"

namespace {

float LengthOf(const Vector4& way) { return std::sqrt(way.SquaredLength()); }

}  // namespace

void PropertyTween::HopOnTheWay(float height, int count) {
  _hopHeight = height;
  _hops = count;
}

void PropertyTween::GoThrough(std::span<const Vector4> points) {
  // Only a place for the start: Begin fills in its value and the progress of all stops, since
  // neither is known before the property is read.
  _stops.assign(1, {});  // the start
  for (const Vector4& point : points) _stops.push_back({0, point});
}

void PropertyTween::Swing(std::span<const Vector4> peaks) {
  _swings = true;
  _stops.assign(1, {});
  const float steps = peaks.size() + 1;
  // Peaks are spread evenly in time, whatever their size: three of them stand at 0.25, 0.5 and
  // 0.75, between the rest at 0 and at 1.
  for (const Vector4& peak : peaks) _stops.push_back({_stops.size() / steps, peak});
  _stops.push_back({1, {}});
}

// Whoever takes up something on such a way would take what it finds for its rest.
void PropertyTween::Settle(const Object* target) {
  // Before Begin, _from holds nothing that was read from the object, so it must not be written.
  if (ComesBack() && HasBegun() && target && _property.Target() == target) _property.Set(_from);
}

void PropertyTween::OnHalt() {
  if (!ComesBack() || !HasBegun()) return;
  const HaltedProperty way{PosedProperty::Now(_property), {_property, _from}};
  if (way.halted != way.rest) TweenRunner::Get().Remember(way);
}

PosedProperty PosedProperty::Now(const TweenProperty& property) {
  PosedProperty now{property, {}};
  // Read through the copy, because reading may change what the property remembers; the two are
  // then kept together.
  now.value = now.property.Get();
  return now;
}

bool HaltedProperty::IsThere() const {
  return halted.property.Target() && PosedProperty::Now(halted.property) == halted;
}

// As a position in the world and one below a parent are the same thing.
bool HaltedProperty::Changes(const TweenProperty& other) const {
  // Tries it out: puts the object at rest, looks whether the other property reads differently, and
  // puts the halted value back. That last write would undo any later move, so it suits only an
  // object that still stands where it was halted.
  if (other.Target() != halted.property.Target()) return false;
  const PosedProperty before = PosedProperty::Now(other);
  rest.ComeBack();
  const bool changes = PosedProperty::Now(other) != before;
  halted.ComeBack();
  return changes;
}

float PropertyTween::Begin() {
  // Must come before the read below, or a swing still under way would lend its momentary value as
  // the start.
  if (ComesBack()) TweenRunner::Get().SettleSwings(_property);
  if (!Guarded("a tween", _property.Target(), [this] { _from = _property.Get(); })) End(true);
  if (!_swings) _change = _to - _from;
  if (_stops.empty()) return LengthOf(_change);

  if (!_swings) _stops.front().value = _from;
  float length = 0;
  for (std::size_t i = 1; i < _stops.size(); ++i) {
    length += LengthOf(_stops[i].value - _stops[i - 1].value);
    if (!_swings) _stops[i].progress = length;
  }
  if (!_swings && length > 0) {
    // From lengths to parts of the whole, for an even speed: stretches of 3 and 1 put the stops at
    // 0, 0.75 and 1.
    for (Stop& stop : _stops) stop.progress /= length;
  }
  return length;
}

void PropertyTween::Show(float progress, long loop) {
  Vector4 value = _stops.empty() ? _from + _change * progress : OnTheWay(progress);
  if (_hops > 0) {
    // The part of the current hop. With 2 hops, progress 0.25 gives 0.5 and so the full height; at
    // progress 1 it is 0 and the hop has landed.
    const float hop = progress * _hops - std::floor(progress * _hops);
    value.y += _hopHeight * 4 * hop * (1 - hop);
  }
  if (Mode() == LoopMode::Incremental) value = value + _change * loop;
  if (!Guarded("a tween", _property.Target(), [&] { _property.Set(value); })) End(true);
}

Vector4 PropertyTween::OnTheWay(float progress) const {
  // Stays on the last stretch at most, so on a path a progress above 1 runs on beyond the end in
  // the same direction. With stops at 0, 0.75 and 1, progress 0.9 is 0.6 of the last stretch.
  std::size_t next = 1;
  while (next + 1 < _stops.size() && _stops[next].progress < progress) ++next;
  const Stop &before = _stops[next - 1], &after = _stops[next];
  const float way = after.progress - before.progress;
  float t = way > 0 ? (progress - before.progress) / way : 1;
  if (!_swings) return before.value + (after.value - before.value) * t;
  return _from + Lerp(before.value, after.value, SmoothStep(0, 1, t));
}

void PropertyTween::KillOf(const Object* target, bool complete) {
  if (_property.Target() == target) Kill(complete);
}

void PropertyTween::HaltOf(const Object* target) {
  if (_property.Target() == target) Halt();
}

void PropertyTween::TakePose(std::vector<PosedProperty>& before, bool willEnd) {
  if (!HasBegun() || !HasTarget()) return;
  before.push_back(PosedProperty::Now(_property));
  // There and back ends at the start after an even number of loops, at the far end after an odd
  // one. An incremental change of 2 over 3 loops ends 6 from the start.
  const bool comesBack = !willEnd || ComesBack() || (Mode() == LoopMode::ThereAndBack && Loops() % 2 == 0);
  _property.Set(comesBack ? _from : _from + _change * (Mode() == LoopMode::Incremental ? Loops() : 1));
}

void PropertyTween::OnEnd() { TweenRunner::Get().Return(this); }
