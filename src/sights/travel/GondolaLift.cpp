/*
 * Runs a cabin ride in which position, scale and camera move together, and then leaves for another
 * game or room. StartMovingFrontCabin starts the tweens, and the end of the scaling calls
 * LeaveRoom. If neither way out works, Stay lets the passengers go and ResetCabin puts cabin,
 * sound, blocker and view back. ResetCabin also runs at the start and before a save.
 */
#include "sights/travel/GondolaLift.h"

#include "engine/physics/Collider2D.h"
#include "engine/tween/Tweens.h"
#include "framework/navigation/WayOut.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"
#include "sights/travel/Passengers.h"

namespace {

constexpr float kCameraDuration = 10;  // seconds
constexpr float kTopOfRoom = 1;        // where the view begins up there, in widths of the room

}  // namespace

// Before a save the cabin has to be down first: whoever sits in it gets out next.
void GondolaLift::OnCreate() { BeforeSave({this, &GondolaLift::ResetCabin}, {this, &GondolaLift::Stay}); }

void GondolaLift::OnStart() { ResetCabin(); }

void GondolaLift::StartMovingFrontCabin() {
  if (_ride) return;
  ShowBlocker(true);
  const Vector3 end = frontCabineEndLocalPosition;
  Tweens::MoveLocalX(transform, end.x, animationDuration)->SetEase(Ease::InSine);
  Tweens::MoveLocalY(transform, end.y, animationDuration)->SetEase(frontCabinMovementCurve);
  _ride = Tweens::Scale(transform, cabinEndScaleValue, animationDuration)->SetEase(frontCabinMovementCurve);
  _ride->onComplete += {this, &GondolaLift::LeaveRoom};
  _hum.Play(workingSoundAudioClip, this);

  MainCameraController& camera = Find<RoomManager>()->GameCameraController();
  camera.MoveCamera({transform->Position().x, camera.WorldPosition().y}, true, false);
  CurrentRoom()->enableVerticalSlide = true;
  // The end is local to the cabin's parent, while the camera is moved in world coordinates.
  const Vector3 top = transform->Parent()->ToWorld(end);
  // The camera takes a fixed 10 seconds and the cabin animationDuration, so they arrive together
  // only while that is 10 as well.
  camera.TweenCamera({top.x, top.y}, true, kCameraDuration, false)->SetEase(frontCabinMovementCurve);
}

void GondolaLift::OpenCabin() {
  Switch(doorAnimator, true);
  ShowBlocker(false);
}

void GondolaLift::LeaveRoom() {
  // Has to come before both ways out; Stay takes it back when neither works.
  KeepPassengers(transform, true);
  if (GoOut(BRENMOOR_GAME_ID, goToRoomName, kTopOfRoom)) return;
  auto* rooms = Find<RoomManager>();
  Room* room = rooms->FindRoom(goToRoomName);
  if (!room || !rooms->SaveUnloadAndGoToRoom(room, kTopOfRoom)) Stay();
}

void GondolaLift::Stay() {
  KeepPassengers(transform, false);
  ResetCabin();
}

void GondolaLift::ResetCabin() {
  OnReset.Invoke();
  // The three tweens of the ride all belong to this transform, so one call stops them before the
  // values below are set.
  Tweens::Kill(transform);
  _hum.Stop();
  transform->SetLocalPosition({});
  transform->SetLocalScale(Vector3::kOne);
  ShowBlocker(false);
  // Comes after the cabin is back in place, because the camera takes its x from there.
  TakeViewDown();
}

// Whoever stays, or is called away on the way up, is back where the ride began.
void GondolaLift::TakeViewDown() {
  Room* room = CurrentRoom();
  // The ride switches enableVerticalSlide on, so it also marks a raised view; without it the
  // camera is left alone.
  if (!room || !room->enableVerticalSlide) return;
  MainCameraController& camera = Find<RoomManager>()->GameCameraController();
  camera.StopTweenCamera();
  camera.MoveCamera({transform->Position().x, room->LowerLimit}, true, false);
  room->enableVerticalSlide = false;
}

void GondolaLift::ShowBlocker(bool isShown) { Switch(blockerClickable->clickableCollider, isShown); }
