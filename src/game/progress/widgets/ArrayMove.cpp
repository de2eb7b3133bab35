/*
 * StartMove sends the targets off at intervals, and MoveObject takes each from the place read in
 * OnCreate to moveTo, then puts all back.
 */
#include "game/progress/widgets/ArrayMove.h"

#include "engine/maths/Lists.h"
#include "engine/time/Time.h"

namespace {

constexpr float kInterval = 0.3f;  // seconds

}  // namespace

void ArrayMove::OnCreate() {
  for (const Transform* target : moveTargets) _initialPositions.push_back(target->LocalPosition().XY());
}

Task<> ArrayMove::StartMove() {
  for (int i = 0; i < Count(_initialPositions); ++i) {
    co_await Delay(kInterval);
    // Not awaited, so flights overlap: the second leaves at 0.6 seconds, while the first flies
    // from 0.3 to about 2.3.
    MoveObject(i);
  }
}

Task<> ArrayMove::MoveObject(int targetIndex) {
  const auto index = std::size_t(targetIndex);
  // With a duration of 0 the loop is skipped, so nothing is divided by it.
  for (float time = 0; time < moveDuration;) {
    co_await Delay(0);
    time += Time::Frame();
    const float way = Clamp01(moveShape.Evaluate(time / moveDuration));
    moveTargets[index]->SetLocalPosition(Lerp(_initialPositions[index], moveTo, way));
  }
  ResetTargets();
}

// Puts back all targets. Those that still move go on from there in the next frame.
void ArrayMove::ResetTargets() {
  for (std::size_t i = 0; i < _initialPositions.size(); ++i) {
    moveTargets[i]->SetLocalPosition(_initialPositions[i]);
  }
}
