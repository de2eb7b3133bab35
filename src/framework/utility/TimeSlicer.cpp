/*
 * Gives callers their turns by pushing one shared time, `_topStack`, ahead by the interval at each
 * call.
 */
#include "framework/utility/TimeSlicer.h"

#include <algorithm>
#include <cmath>

#include "engine/time/Time.h"

TimeSlicer::TimeSlicer(int milliseconds) : _milliseconds(milliseconds), _start(Time::Now()) {}

std::int64_t TimeSlicer::ElapsedMilliseconds() const { return std::llround((Time::Now() - _start) * 1000); }

Task<> TimeSlicer::WaitDrifting(CancellationToken token) {
  const std::int64_t now = ElapsedMilliseconds();
  // With 100 ms, three calls at 0 get 100, 200 and 300; a later one at 500 gets 500 and does not
  // wait.
  _topStack = std::max(_topStack + _milliseconds, now);
  if (_topStack > now) co_await Delay(float(_topStack - now) / 1000, token);
  token.ThrowIfCancelled();
}
