#include "engine/time/FrameLoop.h"

#include <algorithm>
#include <array>
#include <cstddef>
#include <vector>

#include "engine/log/Border.h"
#include "engine/time/MainThread.h"
#include "engine/time/PerGame.h"
#include "engine/time/Time.h"

namespace {

struct Loop {
  Loop() { phases[std::size_t(Phase::Posted)].push_back(&MainThread::RunPosted); }

  std::array<std::vector<void (*)()>, std::size_t(Phase::Count)> phases;
  int rate = 30;  // frames a second
  bool isRunning = false;
};

PerGame<Loop> loop;

}  // namespace

void FrameLoop::Add(Phase phase, void (*run)()) { loop->phases[std::size_t(phase)].push_back(run); }

void FrameLoop::Step() {
  loop->isRunning = true;
  Time::BeginFrame(1.0 / loop->rate);
  for (auto& phase : loop->phases) {
    // By index: what runs may add more.
    for (std::size_t i = 0; i < phase.size(); ++i) Guarded("the frame loop", nullptr, phase[i]);
  }
  loop->isRunning = false;
}

bool FrameLoop::IsRunning() { return loop->isRunning; }

int FrameLoop::FrameRate() { return loop->rate; }

void FrameLoop::SetFrameRate(int framesPerSecond) { loop->rate = std::max(framesPerSecond, 1); }
