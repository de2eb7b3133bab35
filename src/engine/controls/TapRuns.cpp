#include "engine/controls/TapRuns.h"

#include <algorithm>

#include "engine/controls/Canvas.h"
#include "engine/controls/Takers.h"
#include "engine/drawing/Screen.h"
#include "engine/time/Time.h"

namespace {

constexpr double kNextTap = 0.4;    // seconds of real time from one tap to the next
constexpr double kThreeTaps = 1;    // seconds: who taps on for longer plays with what a window has uncovered
constexpr double kDrumming = 3;     // seconds: ... and after these with whatever lies there by now
constexpr float kFingertip = 0.1f;  // of the screen's height
constexpr int kNobody = -1;

bool IsSamePlace(Vector2 one, Vector2 other) {
  return Distance(one, other) < kFingertip * float(Screen::Height());
}

// Whether that tap is too old for one in this frame to follow it. After a slow frame the new one counts as
// early as it can have been: right after the frame before.
bool IsLongAgo(double tap) { return Time::RealNow() - Time::RealFrame() - tap > kNextTap; }

SceneObject* TakerOf(const Graphic* front) {
  return FindTaker<IPointerClick, IPointerPress>(front ? front->object : nullptr);
}

}  // namespace

void TapRuns::Press(Touch& touch, const Graphic* front) {
  std::erase_if(_runs, [](const Run& run) { return run.finger == kNobody && IsLongAgo(run.lastTap); });
  auto run = std::ranges::find_if(_runs, [&](const Run& one) {
    return IsSamePlace(one.place, touch.position) && !IsLongAgo(one.lastTap);
  });
  if (run == _runs.end()) {
    run = _runs.emplace(run);
    run->place = touch.position;
  }
  const double now = Time::RealNow();
  const bool begins = now - run->begin > kDrumming;
  if (begins) Begin(*run, front);
  run->lastTap = now;
  run->finger = touch.finger;
  touch.isLate = !begins && !IsMeant(*run, touch.position, front);
  touch.hasTravelled = run->hasTravelled;
}

void TapRuns::Begin(Run& run, const Graphic* front) {
  run.begin = Time::RealNow();
  run.isForLastWorld = false;
  run.first = TakerOf(front);
  run.controls.clear();
  for (const Canvas::Remembered& control : Canvas::AllTouchable()) {
    run.controls.push_back({TakerOf(control.graphic), control.area});
  }
}

bool TapRuns::IsMeant(const Run& run, Vector2 place, const Graphic* front) {
  if (run.isForLastWorld) return false;
  const auto lay = [&](const Control& control) { return control.area.Contains(place); };
  const auto before = std::ranges::find_if(run.controls, lay);
  const bool wasCovered = before != run.controls.end();
  if (!front) return !wasCovered || Time::RealNow() - run.begin > kThreeTaps;
  const SceneObject* taker = TakerOf(front);
  return taker == run.first || (wasCovered && taker == before->taker);
}

// Who has dragged something has not tapped.
void TapRuns::Release(const Touch& touch) {
  const auto run = std::ranges::find(_runs, touch.finger, &Run::finger);
  if (run == _runs.end()) return;
  run->finger = kNobody;
  run->lastTap = Time::RealNow();
  if (!IsSamePlace(run->place, touch.position)) _runs.erase(run);
}

void TapRuns::LeaveWorld() {
  for (Run& run : _runs) {
    run.isForLastWorld = run.hasTravelled = true;
    run.begin = Time::RealNow();
  }
}
