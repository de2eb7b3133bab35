/*
 * Keeps at most one endless blinking routine running; Execute stops it and goes on to the next of
 * five ways.
 */
#include "game/playgrounds/Nimbra1Barriers.h"

#include "engine/time/Random.h"

namespace {

constexpr int kWays = 5;
constexpr int kAsleep = 4;  // the last way: nothing blinks

}  // namespace

void Nimbra1Barriers::OnStart() {
  _randomStart = float(Random::Range(0, 4));
  _blinking = Start(Blink(false, slowBlink));
}

void Nimbra1Barriers::Execute() {
  _blinking.Stop();
  // Only the first routine, the one from OnStart, waits before it blinks.
  _randomStart = 0;
  _typeIndex = (_typeIndex + 1) % kWays;
  if (_typeIndex == kAsleep) return;
  // Ways 0 and 1 blink by turns, 2 and 3 together; the odd ones, 1 and 3, are quick.
  _blinking = Start(Blink(_typeIndex >= 2, _typeIndex % 2 ? fastBlink : slowBlink));
}

Routine Nimbra1Barriers::Blink(bool isTogether, float pause) {
  if (_randomStart > 0) co_await Seconds(_randomStart);
  while (true) {
    Show(true, isTogether);
    co_await Seconds(pause);
    // Together: both lights go off. By turns: the right one takes over from the left.
    Show(false, !isTogether);
    co_await Seconds(pause);
  }
}

void Nimbra1Barriers::Show(bool left, bool right) {
  leftLight->SetEnabled(left);
  rightLight->SetEnabled(right);
}
