#include "town/movement/SmoothTransformMovement.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/time/Random.h"
#include "engine/time/Time.h"
#include "framework/rooms/BeforeSave.h"

namespace {

constexpr int kPointsOnTheWay = 7;
constexpr int kPointsBack = 2;
constexpr int kSmoothings = 3;

// Cuts off all corners but the ends.
std::vector<Vector2> Chaikin(const std::vector<Vector2>& points) {
  std::vector<Vector2> smooth{points.front()};
  for (std::size_t i = 0; i + 2 < points.size(); ++i) {
    smooth.push_back(points[i] + (points[i + 1] - points[i]) * 0.75f);
    smooth.push_back(points[i + 1] + (points[i + 2] - points[i + 1]) * 0.25f);
  }
  smooth.push_back(points.back());
  return smooth;
}

}  // namespace

void SmoothTransformMovement::OnStart() {
  _duration = durationMultiplier;
  BeforeSave({this, &SmoothTransformMovement::Rest}, {this, &SmoothTransformMovement::GoOn});
}

// A save finds it where its flight began.
void SmoothTransformMovement::Rest() {
  if (!_flight.IsRunning()) return;
  _restedAt = transformToMove->Position();
  transformToMove->SetPosition(_startPosition);
}

void SmoothTransformMovement::GoOn() {
  if (_flight.IsRunning()) transformToMove->SetPosition(_restedAt);
}

void SmoothTransformMovement::StartMovement() {
  _startPosition = transformToMove->Position();
  _flight = Start(FlyAnimation(GenerateRoad()));
}

std::vector<Vector2> SmoothTransformMovement::GenerateRoad() const {
  const Vector2 home = _startPosition.XY();
  std::vector<Vector2> road{home};
  for (int i = 0; i < kPointsOnTheWay; ++i) {
    const float x = Random::Range(xPosRange);
    road.push_back({x, Random::Range(yPosRange)});
  }
  for (int i = 0; i < kPointsBack; ++i) {
    const Vector2 last = road.back();
    const float x = Random::Range(home.x, last.x);
    road.push_back({x, Random::Range(home.y, last.y)});
  }
  road.push_back(home);
  for (int i = 0; i < kSmoothings; ++i) road = Chaikin(road);
  return road;
}

Routine SmoothTransformMovement::FlyAnimation(std::vector<Vector2> road) {
  OnMovementStarted();
  for (const Vector2& point : road) {
    const Vector3 begin = transformToMove->Position();
    const Vector3 end{point.x, point.y, begin.z};
    const float distance = Distance(begin.XY(), point);
    if (useFlipping) Face(end.x > begin.x);
    for (float flown = 0; flown < distance;) {
      co_await NextFrame();
      flown = _duration > 0 ? flown + Time::Frame() / _duration : distance;
      transformToMove->SetPosition(begin + (end - begin) * std::min(flown / distance, 1.0f));
    }
  }
  transformToMove->SetPosition(_startPosition);
  _flight = {};
  OnMovementEnded();
}

void SmoothTransformMovement::Face(bool right) {
  if (auto* picture = transformToMove->object->GetBelow<SpriteRenderer>()) picture->flipX = right == flipX;
}

void SmoothTransformMovement::SpeedUpMovement(float slowDownDelay) {
  CancelInvokes();
  StopRoutines();
  _duration = onTapDurationMultiplier;
  StartMovement();
  Start(YSlowDown(slowDownDelay));
}

Routine SmoothTransformMovement::YSlowDown(float seconds) {
  const float change = durationMultiplier - _duration;
  while (seconds > 0 && change > 0 && _duration < durationMultiplier) {
    _duration += change * Time::Frame() / seconds;
    co_await NextFrame();
  }
  SlowDownMovement();
}
