/*
 * Holds a box still on its truck, then lets it fall, shake and open. Whether the draggable is
 * enabled is the state that tells riding from thrown: OnCreate switches it off, DropBoxFromTruck
 * switches it on.
 */
#include "town/errands/StreetTruckBox.h"

#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/rooms/BeforeSave.h"

namespace {

constexpr float kForce = 0.5f;       // for each unit of the velocities
constexpr float kShakeDelay = 1.5f;  // seconds, until it lies
constexpr float kShakeTime = 1;
constexpr float kShakeAngle = 20;  // degrees

}  // namespace

void StreetTruckBox::OnCreate() {
  object->hideFlags |= kNeverSaved;
  draggable = Get<Draggable>();
  draggable->SetEnabled(false);
  // Kinematic, so that gravity does not pull the box off the truck while it rides.
  draggable->draggableRigidbody2D->bodyType = BodyType::Kinematic;
}

void StreetTruckBox::OnStart() { BeforeSave({this, &StreetTruckBox::Vanish}); }

bool StreetTruckBox::IsOnTruck() const { return !draggable->IsEnabled(); }

void StreetTruckBox::DropBoxFromTruck() {
  transform->SetParent(nullptr);
  draggable->SetEnabled(true);
  draggable->BeginFall();
  draggable->draggableRigidbody2D->AddForce(Vector2{Random::Range(throwVelocityMin.x, throwVelocityMax.x),
                                                    Random::Range(throwVelocityMin.y, throwVelocityMax.y)} *
                                            kForce);
  // The shaking begins 1.5 seconds after the throw, and ShakeComplete follows 2.5 seconds after
  // it.
  Start(Shake());
}

Routine StreetTruckBox::Shake() {
  co_await Seconds(kShakeDelay);
  Tweens::ShakeRotation(transform, {0, 0, kShakeAngle}, kShakeTime);
  co_await Seconds(kShakeTime);
  ShakeComplete();
}

void StreetTruckBox::InvokeOpenEvent() { Tell(OnOpen, Opened); }
