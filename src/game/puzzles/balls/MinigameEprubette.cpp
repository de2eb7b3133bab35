#include "game/puzzles/balls/MinigameEprubette.h"

namespace {

constexpr float kDropTime = 0.225f;  // seconds

}  // namespace

void MinigameEprubette::OnCreate() { Clickable->onPointerDown += {this, &MinigameEprubette::OnPointerDown}; }

bool MinigameEprubette::CheckIffilledBySameColor() const {
  if (_balls.empty()) return true;
  const auto isAlike = [this](const MinigameBallBase* ball) { return ball->color == _balls.back()->color; };
  return Count(_balls) >= MinigameBall::kOfAColor && std::ranges::all_of(_balls, isAlike);
}

MinigameBallBase* MinigameEprubette::Take() {
  MinigameBallBase* ball = TopBall();
  _balls.pop_back();
  return ball;
}

Tween* MinigameEprubette::Put(MinigameBallBase* ball) {
  Tween* falling = DropOnTop(ball);
  _balls.push_back(ball);
  return falling;
}

Tween* MinigameEprubette::DropOnTop(const MinigameBallBase* thing) const {
  thing->transform->SetParent(PlacesinEprubette.at(_balls.size()), true);
  return Tweens::MoveLocal(thing->transform, Vector3{}, kDropTime);
}

void MinigameEprubette::CleanUp() {
  for (const MinigameBallBase* ball : _balls) Destroy(ball->object);
  _balls.clear();
}
