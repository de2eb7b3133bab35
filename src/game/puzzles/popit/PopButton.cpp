/*
 * Takes a button out of play and sends its Fuel off; listeners hear of the pop when the flight
 * starts, not when it ends.
 */
#include "game/puzzles/popit/PopButton.h"

#include "engine/physics/Collider2D.h"
#include "engine/tween/Tweens.h"

namespace {

constexpr float kFlight = 0.75f;  // seconds
constexpr Vector2 kWay{20, 0.5f};

}  // namespace

void PopButton::Pop() {
  Get<Collider2D>()->SetEnabled(false);
  popSprites->SetActive(false);
  fuel->object->SetActive(true);
  const Vector3 from = fuel->Position();
  Tweens::MoveX(fuel, from.x + kWay.x, kFlight)->SetEase(Ease::InSine);
  // Height has a tween of its own, so that it can follow the curve while x follows the sine.
  Tweens::MoveY(fuel, from.y + kWay.y, kFlight)->SetEase(yMovementCurve);
  OnPopped();
}
