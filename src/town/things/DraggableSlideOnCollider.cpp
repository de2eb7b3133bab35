#include "town/things/DraggableSlideOnCollider.h"

#include "engine/objects/Layers.h"
#include "engine/physics/AreaEffector2D.h"
#include "engine/physics/ContactReport.h"
#include "engine/time/Time.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/PlacementCollider.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/RoomManager.h"
#include "framework/utility/space/LayerMaskNames.h"
#include "framework/utility/space/Physics2DExtensions.h"

namespace {

constexpr float kLeastMove = 0.1f;      // world units; a finger trembles
constexpr float kDegreesPerUnit = 100;  // of the wheels
constexpr float kFarthest = 5;          // world units; a child still sees where it has gone
constexpr float kSlowestPart = 0.2f;    // of its speed, at the end

}  // namespace

void DraggableSlideOnCollider::OnStart() {
  if (transform->ChildCount() > 0) spritesTransform = transform->Child(0);
  if (spritesTransform && mainScale == Vector3()) mainScale = spritesTransform->LocalScale();
  previousPosition = transform->Position().XY();
  auto* item = Get<Draggable>();
  if (!item) return;
  item->onPointerDown += {this, &DraggableSlideOnCollider::StandStill};
  item->onPointerDrag += {this, &DraggableSlideOnCollider::FlipX};
  item->OnPlacedOnGround += {this, &DraggableSlideOnCollider::Placed};
  item->OnFellDown += {this, &DraggableSlideOnCollider::Landed};
  BeforeSave({this, &DraggableSlideOnCollider::StopSlide});  // a long mat takes it a while
}

// --- where it looks ---

void DraggableSlideOnCollider::StandStill() {
  _isUnderEffector = false;
  StopSlide();
  ToggleSound(false);
  ResetScale();
  previousPosition = transform->Position().XY();
}

void DraggableSlideOnCollider::ResetScale() {
  goingLeft = true;
  if (spritesTransform) spritesTransform->SetLocalScale(mainScale);
}

void DraggableSlideOnCollider::FlipX() {
  const Vector2 here = transform->Position().XY();
  const float moved = here.x - previousPosition.x;
  if (std::abs(moved) < kLeastMove) return;
  previousPosition = here;
  if (moved < 0) return ResetScale();
  goingLeft = false;
  if (spritesTransform) spritesTransform->SetLocalScale({-mainScale.x, mainScale.y, mainScale.z});
}

// --- rolling ---

void DraggableSlideOnCollider::Placed(PlacementCollider* surface) {
  RollOn(surface->EventCollider(), surface->object);
}

void DraggableSlideOnCollider::Landed(const ContactReport& contact) {
  RollOn(contact.collider, contact.object);
}

// What arrives through a door or comes back only lands: nobody has put it down there.
void DraggableSlideOnCollider::RollOn(Collider2D* surface, const SceneObject* ground) {
  _surface = surface;
  if (!Get<Draggable>()->WasDragged()) return;
  if (ground->layer != Layers::Find(LayerMaskNames::L_NON_FLOOR)) StartSlide();
}

void DraggableSlideOnCollider::StartSlide() {
  if (isSliding || _isUnderEffector) return;
  isSliding = true;
  Tell(SlideStarted, OnSlideStarted);
  _sliding.Stop();
  _sliding = Start(Slide());
}

void DraggableSlideOnCollider::StopSlide() {
  if (!isSliding) return;
  isSliding = false;
  _sliding.Stop();
  StopWheelRotatation();
  ToggleSound(false);
  Tell(SlideStopped, OnSlideStopped);
}

bool DraggableSlideOnCollider::IsOnSurface() const {
  const Vector2 point = (detection ? detection.Get() : transform)->Position().XY();
  const Room* room = CurrentRoom();  // whose floor may go on beyond it
  const bool isAtEnd = room && (goingLeft ? point.x < room->LeftLimit : point.x > room->RightLimit);
  return _surface && !isAtEnd && GoesOn(_surface, point, goingLeft);
}

Routine DraggableSlideOnCollider::Slide() {
  ToggleSound(true);
  StartWheelRotation();
  for (float left = kFarthest; left > 0 && IsOnSurface();) {
    const float distance = speed * Time::Thirtieths() * Clamp(left, kSlowestPart, 1);
    transform->Move({goingLeft ? -distance : distance, 0, 0});
    left -= distance;
    co_await NextFrame();
  }
  StopSlide();
}

void DraggableSlideOnCollider::StartWheelRotation() {
  _turning.Stop();
  _turning = Start(WheelRotation());
}

Routine DraggableSlideOnCollider::WheelRotation() {
  for (Vector3 last = transform->Position();;) {
    co_await EndOfFrame();
    const Vector3 here = transform->Position();
    const float turn = Distance(last.XY(), here.XY()) * kDegreesPerUnit;
    for (Transform* wheel : Existing(wheels)) wheel->SetLocalAngle(wheel->LocalAngle() + turn);
    last = here;
  }
}

// --- where something pushes ---

void DraggableSlideOnCollider::OnTriggerEnter(const ContactReport& contact) {
  if (!contact.collider->Get<AreaEffector2D>()) return;
  _isUnderEffector = true;
  StopSlide();
}

void DraggableSlideOnCollider::OnTriggerExit(const ContactReport& contact) {
  if (contact.collider->Get<AreaEffector2D>()) _isUnderEffector = false;
}
