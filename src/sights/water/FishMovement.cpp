/*
 * Lets a creature wander within a zone collider through routines that hand over to each other.
 * Movement repeats a swim and a rest; MovementTo and Scare interrupt it, do their one swim and
 * then start it again. MoveTo and ScareAway stop the running routines before they start their own,
 * since two at once would both move the same transform. LookAlong sets the direction that Step
 * follows, and lastPosition keeps the place to turn back to when the creature is outside.
 */
#include "sights/water/FishMovement.h"

#include "engine/time/Random.h"
#include "engine/time/Time.h"
#include "sights/water/CreatureZone.h"

namespace {

constexpr double kBetweenScares = 2;  // seconds
constexpr float kArrived = 0.01f;     // units

}  // namespace

void FishMovement::OnStart() {
  // Set back by the whole pause, so that the first tap does not have to wait for it.
  lastTime = -kBetweenScares;
  if (scareClickable) {
    polyColl = scareClickable->Get<PolygonCollider2D>();
    scareClickable->onPointerTap += {this, &FishMovement::ScareAway};
  }
  spriteRenderer = object->GetBelow<SpriteRenderer>(Inactive::Include);
  lastPosition = transform->Position().XY();
  // The search starts at the parent, so that a collider on the creature itself is not taken for
  // its zone.
  if (transform->Parent()) zoneCollider = transform->Parent()->object->GetAbove<Collider2D>();
  if (!moveOnStart) return;
  AddToCollider2D(zoneCollider);
  StartMove();
}

void FishMovement::AddToCollider2D(Collider2D* collider2D) {
  if (!collider2D) return;
  zoneCollider = collider2D;
  transform->SetParent(collider2D->transform);
}

void FishMovement::AddToCollider2D(Collider2D* collider2D, Vector2 position) {
  AddToCollider2D(collider2D);
  // Set after the new parent, because the position is meant relative to it.
  if (collider2D) transform->SetLocalPosition(Vector3(position));
}

// --- where it is ---

bool FishMovement::IsTouchingZone() const {
  // Without a zone or own colliders it counts as outside. Loops that run while it is outside
  // therefore have to check HasReferences too, or they would never end.
  if (!HasReferences()) return false;
  return checkBounds ? IsWhollyIn(zoneCollider, spriteRenderer, transform->Position().XY())
                     : IsTouching(zoneCollider, myColliders);
}

bool FishMovement::IsZoneOverlapingMyCenter() const {
  // The zone is not checked here: call this only after IsTouchingZone has said yes.
  return zoneCollider->Contains(transform->Position().XY());
}

// --- swimming ---

void FishMovement::StartMove() { Start(Movement()); }

void FishMovement::StopMove() {
  isMoving = false;
  StopRoutines();
}

void FishMovement::MoveTo(Vector3 position, float delay) {
  StopMove();
  Start(MovementTo(position, delay));
}

Routine FishMovement::Movement() {
  if (!HasReferences()) co_return;
  isMoving = true;
  while (isMoving) {
    float distance = Random::Range(moveDistanceInterval);
    _speed = Random::Range(speedInterval);
    if (IsTouchingZone()) {
      // 0 degrees gives (0, 1), straight up, and 90 gives (-1, 0), to the left.
      const float angle = float(Random::Range(0, 359)) / kDegreesPerRadian;
      LookAlong({-std::sin(angle), std::cos(angle)});
    } else {
      LookAlong(lastPosition - transform->Position().XY());
      // This is how far it swims on once it is back inside; the way back itself does not count.
      if (useTurnBackDistance) distance = turnBackDistance;
    }
    while (HasReferences() && !IsTouchingZone()) {
      // Normally it touches the zone again before it gets to lastPosition. If it gets there and is
      // still outside, that place was never inside, and the middle of the zone's bounds becomes
      // the goal.
      if (StepTo(Vector3(lastPosition)) && !IsTouchingZone()) {  // it was outside from the beginning
        lastPosition = zoneCollider->WorldBounds().center.XY();
        LookAlong(lastPosition - transform->Position().XY());
      }
      co_await NextFrame();
    }
    const Vector3 start = transform->Position();
    while (IsTouchingZone() && (transform->Position() - start).Length() < distance) {
      // A collider can touch the zone while the middle is already outside, so only a middle that
      // is inside is kept as a place to return to.
      if (IsZoneOverlapingMyCenter()) lastPosition = transform->Position().XY();
      Step();
      co_await NextFrame();
    }
    co_await NextFrame();  // a fish that neither swims nor rests would hold up the game
    co_await Seconds(Random::Range(stopDurationInterval));
    // ScareAway turned this off. It comes on again only after the first swim and rest that follow
    // the flight.
    if (polyColl) polyColl->SetEnabled(true);
  }
}

Routine FishMovement::MovementTo(Vector3 position, float delay) {
  co_await Seconds(delay);
  isMoving = true;
  _speed = Random::Range(speedInterval);
  LookAlong((position - transform->Position()).XY());
  while (IsTouchingZone() && !StepTo(position)) co_await NextFrame();
  // It has arrived or has left the zone on the way. In both cases it wanders on from here, and
  // Movement turns it back if it is outside.
  co_await NextFrame();
  StartMove();
}

void FishMovement::ScareAway(UpInputData inputData) {
  // The pause counts from the end of the last flight: if that was at 12 seconds, taps are ignored
  // up to 14.
  if (Time::Now() <= lastTime + kBetweenScares) return;
  if (polyColl) polyColl->SetEnabled(false);
  StopRoutines();
  Start(Scare(inputData.worldPosition));
}

Routine FishMovement::Scare(Vector2 finger) {
  if (!isMoving) co_return;
  // From the finger to the creature and onwards: a finger at (2, 0) and a fish at (3, 0) give (1,
  // 0), to the right.
  LookAlong(transform->Position().XY() - finger);
  const double end = Time::Now() + Random::Range(scareDurationInterval);
  _speed = Random::Range(scareSpeedInterval);
  // The edge of the zone ends the flight early, so it does not flee out of the water.
  while (IsTouchingZone() && Time::Now() < end) {
    Step();
    co_await NextFrame();
  }
  lastTime = Time::Now();
  StartMove();
}

void FishMovement::LookAlong(Vector2 way) {
  // The picture looks upwards at angle 0, hence the 90 degrees less: a way straight up gives 0,
  // one to the right gives -90.
  transform->SetAngle(SignedAngle(Vector2::kRight, way) - 90);
  if (!spriteRenderer) return;
  const float angle = transform->LocalAngle();
  const bool isFlipped = flipRotationIntervall.x <= angle && angle <= flipRotationIntervall.y;
  if (flipX) spriteRenderer->flipX = isFlipped;
  if (flipY) spriteRenderer->flipY = isFlipped;
}

void FishMovement::Step() { transform->Move({0, _speed * Time::Frame(), 0}); }

// Whether it is there now. It never swims past it, however long a frame takes.
bool FishMovement::StepTo(const Vector3& place) {
  const Vector3 way = place - transform->Position();
  const float length = way.Length(), step = _speed * Time::Frame();
  // At 2 units a second and a frame of 0.1 seconds the step is 0.2. With 0.15 left it is put on
  // the place; with 1 left it goes a fifth of the way. A length of 0 ends here too, before the
  // division below.
  if (length <= std::max(step, kArrived)) {
    transform->SetPosition(place);
    return true;
  }
  transform->SetPosition(transform->Position() + way * (step / length));
  return false;
}
