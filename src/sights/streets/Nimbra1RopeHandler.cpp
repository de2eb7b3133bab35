#include "sights/streets/Nimbra1RopeHandler.h"

#include "engine/maths/Maths.h"
#include "engine/time/Time.h"

namespace {

constexpr float kCrankRest = -90;           // degrees: the crank's picture points up
constexpr float kBasketSpeed = 0.08f * 30;  // units a second
constexpr float kBasketLowest = -8.44f, kBasketHighest = -0.42f;
constexpr float kRopeLength = 1.1f;        // scale for a unit of rope
constexpr float kWindingDuration = 5.33f;  // seconds of the sound

}  // namespace

void Nimbra1RopeHandler::OnStart() {
  clickable->onPointerHold += {this, &Nimbra1RopeHandler::PointerHold};
  clickable->onPointerUp += {this, &Nimbra1RopeHandler::StopSound};
}

void Nimbra1RopeHandler::PointerHold(HoldInputData finger) {
  const float before = lever->LocalAngle();
  const Vector2 way = finger.worldPosition - lever->Position().XY();
  lever->SetAngle(SignedAngle(Vector2::kRight, way) + kCrankRest);
  const float turn = DeltaAngle(before, lever->LocalAngle());
  if (Approximately(turn, 0)) return StopSound();
  if (soundAc && Time::Now() > _nextSound) {
    soundAc->Execute();
    _nextSound = Time::Now() + kWindingDuration;
  }
  goingRight = turn < 0;
  MoveBasket();
}

void Nimbra1RopeHandler::MoveBasket() {
  const float step = kBasketSpeed * Time::Frame();
  basket->Move({0, goingRight ? -step : step, 0});
  const Vector3 place = basket->LocalPosition();
  basket->SetLocalPosition({place.x, Clamp(place.y, kBasketLowest, kBasketHighest), 0});
  const Vector3 scale = rope->LocalScale();
  const float length = (rope->Position() - basket->Position()).XY().Length();
  rope->SetLocalScale({scale.x, kRopeLength * length, scale.z});
}

void Nimbra1RopeHandler::StopSound() {
  Switch(soundAc, false);
  _nextSound = 0;
}
