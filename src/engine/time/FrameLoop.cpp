#include "engine/time/FrameLoop.h"

#include <algorithm>
#include <array>
#include <cstddef>
#include <vector>

#include "engine/log/Border.h"
#include "engine/time/MainThread.h"
#include "engine/time/PerGame.h"
#include "engine/time/Rest.h"
#include "engine/time/Time.h"

namespace {

constexpr double kRest = 2;  // seconds of game time: a fall, a pause after a tap, a short animation

struct Loop {
  Loop() { phases[std::size_t(Phase::Posted)].push_back(&MainThread::RunPosted); }

  std::array<std::vector<void (*)()>, std::size_t(Phase::Count)> phases;
  int rate = 30;  // frames a second
  bool isRunning = false;
  bool comesToRest = false;
  std::optional<Phase> alone;
};

PerGame<Loop> loop;

// Unseen, what other threads send home waits too: the game would not be the same twice.
bool IsForPlayers(Phase phase) {
  return phase == Phase::Posted || phase == Phase::Layout || phase == Phase::Drawing;
}

void RunFrame(bool isSeen) {
  loop->isRunning = true;
  Time::BeginFrame(1.0 / loop->rate);
  for (std::size_t at = 0; at < loop->phases.size(); ++at) {
    if (isSeen ? loop->alone.value_or(Phase(at)) != Phase(at) : IsForPlayers(Phase(at))) continue;
    auto& phase = loop->phases[at];
    // By index: what runs may add more.
    for (std::size_t i = 0; i < phase.size(); ++i) Guarded("the frame loop", nullptr, phase[i]);
  }
  loop->isRunning = false;
}

void PlayUnseen(double seconds) {
  const double end = Time::Now() + seconds;
  while (Time::Now() < end) RunFrame(false);
}

void ComeToRest() {
  PlayUnseen(kRest);
  PlayUnseen(Rest::TimeToEnd(kRest));  // of what has only just begun, such as a cup that comes back
  loop->comesToRest = false;
}

}  // namespace

void FrameLoop::Add(Phase phase, void (*run)()) { loop->phases[std::size_t(phase)].push_back(run); }

void FrameLoop::Step() {
  RunFrame(true);
  if (loop->comesToRest) ComeToRest();
}

void Rest::Begin() {
  loop->comesToRest = true;
  if (!loop->isRunning) ComeToRest();
}

bool Rest::IsComing() { return loop->comesToRest; }

bool FrameLoop::IsRunning() { return loop->isRunning; }

void FrameLoop::RunAlone(std::optional<Phase> phase) { loop->alone = phase; }

std::optional<Phase> FrameLoop::PhaseAlone() { return loop->alone; }

int FrameLoop::FrameRate() { return loop->rate; }

void FrameLoop::SetFrameRate(int framesPerSecond) { loop->rate = std::max(framesPerSecond, 1); }
