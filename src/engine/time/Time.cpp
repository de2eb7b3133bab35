/*
 * Keeps two times side by side: game time, which moves only by what BeginFrame is given, and real
 * time, read from a clock that can be exchanged. The counters go with the game, while the pointer
 * to the clock belongs to the process and is put back when they go.
 */
#include "engine/time/Time.h"

#include <time.h>

#include <atomic>
#include <chrono>
#include <cmath>

#include "engine/time/Date.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/PerGame.h"

namespace {

class SystemClock : public Clock {
 public:
  double Seconds() override {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
  }
  std::int64_t UtcTicks() override {
    const auto sinceEpoch = std::chrono::system_clock::now().time_since_epoch();
    return (Date::FromUnixSeconds(0) + std::chrono::duration_cast<Date::Ticks>(sinceEpoch)).ticks;
  }
  std::int64_t UtcOffsetSeconds(std::int64_t utcTicks) override {
    const time_t moment = Date{utcTicks}.UnixSeconds();
    tm local = {};
    return localtime_r(&moment, &local) ? local.tm_gmtoff : 0;
  }
};

SystemClock systemClock;
// Atomic because other threads may ask for the clock while the main thread exchanges it.
std::atomic<Clock*> clockInUse = &systemClock;

struct GameTime {
  ~GameTime() { clockInUse = &systemClock; }

  double now = 0;
  double frame = 0;
  std::int64_t frameCount = 0;
  // Has to stay above realNow, which is initialised from it.
  double realStart = Time::GetClock().Seconds();
  double realNow = realStart;  // when this frame began
  double realFrame = 0;
};

PerGame<GameTime> gameTime;

}  // namespace

double Time::Now() { return gameTime->now; }

float Time::Frame() {
  // Before the first frame there is no length yet, so the nominal one stands in: 1/30 at 30 frames
  // per second.
  return gameTime->frameCount ? float(gameTime->frame) : 1.0f / float(FrameLoop::FrameRate());
}

float Time::Thirtieths() { return Frame() * 30; }

// What is left shrinks by the same factor each thirtieth. With 0.5, a frame of two thirtieths goes
// 1 - 0.5 * 0.5 = 0.75 of the way, just as two single ones would.
float Time::PartOfWay(float perThirtieth) { return 1 - std::pow(1 - perThirtieth, Thirtieths()); }

double Time::RealNow() { return GetClock().Seconds() - gameTime->realStart; }

float Time::RealFrame() { return float(gameTime->realFrame); }

std::int64_t Time::Milliseconds() { return std::int64_t(GetClock().Seconds() * 1000); }

std::int64_t Time::FrameCount() { return gameTime->frameCount; }

void Time::SetClock(Clock* clock) {
  clockInUse = clock ? clock : &systemClock;
  // Two clocks may count from different starts, so both marks are taken anew; otherwise the next
  // real frame would span the difference between them.
  gameTime->realStart = gameTime->realNow = GetClock().Seconds();
}

Clock& Time::GetClock() { return *clockInUse; }

void Time::BeginFrame(double seconds) {
  const double realNow = GetClock().Seconds();
  // Comes before realNow is overwritten, as it needs the beginning of the previous frame.
  gameTime->realFrame = realNow - gameTime->realNow;
  gameTime->realNow = realNow;
  gameTime->frame = seconds;
  gameTime->now += seconds;
  ++gameTime->frameCount;
}
