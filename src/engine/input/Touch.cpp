/*
 * Turns reports about fingers into the list of touches that the game sees each frame. Reports only
 * queue up in `reports`; in the input phase Hand::Read erases finished touches, marks the others
 * stationary and applies the queue in order. What cannot be applied yet goes through `_waiting`
 * back into the queue for the next frame.
 */
#include "engine/input/Touch.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/maths/Lists.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/PerGame.h"

namespace {

struct Report {
  std::int64_t source;
  TouchPhase phase;
  Vector2 position;
};

class Hand {
 public:
  Hand();
  void Read();
  void CancelAll();

  std::vector<Touch> touches;
  std::vector<Report> reports;

 private:
  bool Take(const Report& report);
  void Begin(const Report& report);

  std::vector<Report> _waiting;
};

PerGame<Hand> hand;

Hand::Hand() {
  FrameLoop::Add(Phase::Input, [] { hand->Read(); });
}

void Hand::Read() {
  std::erase_if(touches, &Touch::IsOver);
  for (Touch& touch : touches) touch.phase = TouchPhase::Stationary;
  // What a finger did too quickly for one frame waits for the next, and all it did after that.
  for (const Report& report : reports) {
    const bool waits = Contains(_waiting, report.source, &Report::source);
    if (waits || !Take(report)) _waiting.push_back(report);
  }
  reports.clear();
  std::swap(reports, _waiting);
}

// False when it has to wait.
bool Hand::Take(const Report& report) {
  const auto touch = std::ranges::find(touches, report.source, &Touch::source);
  if (touch == touches.end()) {
    if (report.phase == TouchPhase::Began) Begin(report);
    return true;
  }
  // An ended touch stays in the list for the rest of its frame, so a new press from the same
  // source waits until Read has erased it; taken now, the press would be lost.
  if (touch->phase == TouchPhase::Began || touch->IsOver()) return false;
  if (report.phase == TouchPhase::Began) return true;  // it is down already
  touch->phase = report.phase;
  if (report.phase == TouchPhase::Moved) touch->position = report.position;
  return true;
}

void Hand::Begin(const Report& report) {
  // With 0 and 2 down, the new finger gets 1.
  int finger = 0;
  while (Contains(touches, finger, &Touch::finger)) ++finger;
  touches.push_back({.finger = finger, .position = report.position, .source = report.source});
}

void Hand::CancelAll() {
  // Queued presses are dropped and so never become touches. A touch that is over already is erased
  // before its report is applied, and a cancel without its touch does nothing.
  reports.clear();
  for (const Touch& touch : touches) reports.push_back({touch.source, TouchPhase::Cancelled, {}});
}

}  // namespace

namespace Touches {

std::span<Touch> All() { return hand->touches; }
void Press(std::int64_t source, Vector2 position) {
  hand->reports.push_back({source, TouchPhase::Began, position});
}
void Move(std::int64_t source, Vector2 position) {
  hand->reports.push_back({source, TouchPhase::Moved, position});
}
void Release(std::int64_t source) { hand->reports.push_back({source, TouchPhase::Ended, {}}); }
void CancelAll() { hand->CancelAll(); }

}  // namespace Touches
