#pragma once

#include <cstdint>

// Where time comes from. Handed to the game, so that a test steps time itself.
class Clock {
 public:
  virtual ~Clock() = default;
  virtual double Seconds() = 0;                                      // monotonic, from any start
  virtual std::int64_t UtcTicks() = 0;                               // of 100 ns since year 1
  virtual std::int64_t UtcOffsetSeconds(std::int64_t utcTicks) = 0;  // of local time at that moment
};

// Stands still until it is moved on by hand.
class ManualClock : public Clock {
 public:
  double seconds = 0;
  std::int64_t utcTicks = 637134336000000000;  // 1 January 2020
  std::int64_t utcOffsetSeconds = 0;

  void Advance(double bySeconds) {
    seconds += bySeconds;
    utcTicks += std::int64_t(bySeconds * 1e7);
  }

  // Somebody sets the date, or the battery was flat.
  void Set(double hoursLater) { utcTicks += std::int64_t(hoursLater * 3600 * 1e7); }

  double Seconds() override { return seconds; }
  std::int64_t UtcTicks() override { return utcTicks; }
  std::int64_t UtcOffsetSeconds(std::int64_t) override { return utcOffsetSeconds; }
};

namespace Time {

// In seconds. Sums of frame lengths are not exact: half a second after 15 frames has to be half a second.
inline constexpr double kSameMoment = 1e-5;

double Now();   // game time in seconds: stands still while the app is paused
float Frame();  // length of this frame in seconds of game time
// Much is given for steps of a thirtieth of a second, whatever the frame rate: how many of them this frame is
// long, and which part of a way is gone in it when each step goes the same part of what is left.
float Thirtieths();
float PartOfWay(float perThirtieth);
double RealNow();             // the clock's seconds since the game began
float RealFrame();            // between this frame and the one before, as the clock saw it
std::int64_t Milliseconds();  // the clock's, monotonic
std::int64_t FrameCount();    // 1 in the first frame

// nullptr sets the system's clock, and so does the end of the game, which the clock must outlive.
void SetClock(Clock* clock);
Clock& GetClock();  // usable from any thread

// Only for the frame loop.
void BeginFrame(double seconds);

}  // namespace Time
