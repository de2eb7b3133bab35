/*
 * Each frame while it is on, the robot checks its place against the area. Inside, it drives on
 * along `axis`. Outside, TurnAround sets a random angle every frame, and LeadsHome lets through
 * just those steps that point back, so it turns on the spot until one fits.
 */
#include "game/playgrounds/Nimbra1DustRobot.h"

#include "engine/time/Random.h"
#include "engine/time/Time.h"
#include "sights/water/CreatureZone.h"

void Nimbra1DustRobot::OnStart() {
  if (auto* click = Get<Clickable>()) click->onPointerTap += {this, &Nimbra1DustRobot::Toggle};
  Show();
}

void Nimbra1DustRobot::Toggle() {
  isOn = !isOn;
  Show();
}

void Nimbra1DustRobot::Show() {
  spriteOn->SetActive(isOn);
  _speed = Random::Range(speedInterval);
}

bool Nimbra1DustRobot::IsTouchingZone() const {
  if (!poly) return false;
  return checkBounds ? IsWhollyIn(poly, Get<SpriteRenderer>(), transform->Position().XY())
                     : IsTouching(poly, myColliders);
}

void Nimbra1DustRobot::OnUpdate() {
  if (!isOn) return;
  const bool isInside = IsTouchingZone();
  if (!isInside && !TurnAround()) return;
  const Vector3 way = axis->DirectionToWorld({0, _speed * Time::Frame(), 0});
  if (!isInside && !LeadsHome(way.XY())) return;  // from outside it only drives back
  transform->SetPosition(transform->Position() + way);
}

bool Nimbra1DustRobot::LeadsHome(Vector2 way) const {
  // A positive product means less than 90 degrees off the way to the centre: with the centre at
  // (-3, 0) from here, a step of (-0.1, 0.2) gives 0.3 and passes.
  return !poly || Dot(way, (poly->WorldBounds().center - transform->Position()).XY()) > 0;
}

// Draws a new direction. False when that is the old one.
bool Nimbra1DustRobot::TurnAround() {
  const int angle = Random::Range(0, 359);
  if (std::exchange(_lastNumber, angle) == angle) return false;
  axis->SetLocalAngle(float(angle));
  return true;
}
