/*
 * Decides when and how things are thrown, and moves a blade from place to place. EndsBefore has to
 * be asked before MoveTo, since both measure from where the blade stands.
 */
#include "town/phonegames/Slicing.h"

#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Random.h"
#include "engine/time/Time.h"

namespace {

constexpr int kThrowPercent = 30;
constexpr float kTorque = 1.5f;
constexpr float kSideForce = 8;
constexpr float kStandsStill = 0.01f;  // units
constexpr float kLongestRest = 0.2f;   // seconds within a stroke: fingers rest where they come down

}  // namespace

bool IsTimeToThrow() { return Random::Range(0, 100) < kThrowPercent; }

void ThrowUp(Rigidbody2D* thing, bool toTheRight, float force) {
  thing->AddTorque(kTorque);
  thing->AddForce({toTheRight ? kSideForce : -kSideForce, force});
}

void BladeStroke::Begin(Collider2D* blade, Vector2 place) {
  _blade = blade;
  _direction = _rest = 0;
  _isNew = true;
  blade->transform->SetPosition(place);
}

bool BladeStroke::EndsBefore(Vector2 place) {
  const Vector2 way = WayTo(place);
  const bool isStill = way.Length() < kStandsStill;
  _rest = isStill ? _rest + Time::Frame() : 0;
  // A short rest leaves _direction alone, so a turn that follows it is still noticed.
  if (isStill) return _rest > kLongestRest;
  // Negative only when x changes its sign: 0.3 and then -0.2 ends the stroke, while the first step
  // meets a 0 and does not.
  return std::exchange(_direction, way.x) * way.x < 0;
}

Physics::Hits BladeStroke::MoveTo(Vector2 place, float leastQuickness) {
  const Vector2 way = WayTo(place);
  Physics::Hits hits;
  const bool isQuick = way.Length() / Time::Thirtieths() > leastQuickness * 30;
  // The exchange stands first so that the flag is cleared in either case. The cast must come
  // before the blade is moved, as it sweeps from the old place.
  if (std::exchange(_isNew, false) || isQuick) hits = _blade->Cast(way, way.Length());
  _blade->transform->SetPosition(place);
  return hits;
}
