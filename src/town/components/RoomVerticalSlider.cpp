/*
 * Moves the camera between two views of a room and shows the button that fits. ToggleCamera flips
 * _isUp, locks or frees the sideways slide, starts the camera and fades the buttons, while camera
 * events only refresh the buttons. Arrive and PutDown cut a visit short through GiveBackCamera,
 * which stops the movement and gives the room its slide setting back.
 */
#include "town/components/RoomVerticalSlider.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/physics/Collider2D.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Clickable.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/utility/space/SpriteColor.h"
#include "town/light/FlatLightStatic.h"
#include "town/phone/ShareableVehicleTaskBase.h"

namespace {

constexpr float kTweenDuration = 1;        // seconds
constexpr float kFadeDuration = 0.5f;      // seconds
constexpr float kCenterTriggerOffset = 5;  // units to each side

}  // namespace

void RoomVerticalSlider::OnCreate() {
  _roomManager = Find<RoomManager>();
  // Without a manager nothing is hooked up, so the handlers use _roomManager unchecked.
  // ToggleCamera can be called from outside and tests it.
  if (!_roomManager) return;
  MainCameraController& camera = _roomManager->GameCameraController();
  camera.OnCameraMoved += {this, &RoomVerticalSlider::CameraMoved};
  camera.OnCameraMovedToInitialPosition += {this, &RoomVerticalSlider::CameraMoved};
  _roomManager->OnRoomBeforeSave += {this, &RoomVerticalSlider::PutDown};
  *ShareableVehicleTaskBase::OnVehicleMovedToInitialPosition += {this, &RoomVerticalSlider::Arrive};
  _movementModule = {this, _roomManager, ignoreRoomLimits};
  for (const SceneObject* button : {upButton.Get(), downButton.Get()}) {
    auto* clickable = button ? button->Get<Clickable>() : nullptr;
    if (clickable) clickable->onPointerDown += {this, &RoomVerticalSlider::ButtonTouched};
  }
  ShowButtons(camera.WorldPosition().x, 0);
}

void RoomVerticalSlider::OnDestroy() {
  if (_isUp) LockSlide(false);
}

// --- the buttons ---

bool RoomVerticalSlider::CheckCameraPosition(float xPosition) const {
  switch (position) {
    case Position::Left:
      // With the trigger at 3.2 a camera at 3.9 still counts, as both are cut to 3; at 4.0 it no
      // longer does.
      return std::trunc(xTrigger) >= std::trunc(xPosition);
    case Position::Right:
      return std::trunc(xPosition) >= std::trunc(xTrigger);
    case Position::Center:
      break;
  }
  // The ends are left out: a trigger at 10 is open for cameras between 5 and 15.
  return std::abs(xTrigger - xPosition) < kCenterTriggerOffset;
}

void RoomVerticalSlider::CameraMoved(float xPosition) { ShowButtons(xPosition, kFadeDuration); }

void RoomVerticalSlider::ShowButtons(float cameraX, float seconds) {
  Show(upButton, !_isUp && CheckCameraPosition(cameraX), seconds);
  Show(downButton, _isUp, seconds);
}

// One that cannot be seen is in nobody's way.
void RoomVerticalSlider::Show(SceneObject* button, bool isShown, float seconds) {
  auto* clickable = button ? button->Get<Clickable>() : nullptr;
  // The camera reports its moves again and again; a button that is already right keeps its running
  // fade. With 0 seconds the state is set regardless.
  if (!clickable || (seconds > 0 && clickable->IsEnabled() == isShown)) return;
  clickable->SetEnabled(isShown);
  Switch(clickable->clickableCollider, isShown);
  auto* picture = button->GetBelow<SpriteRenderer>();
  if (!picture) return;
  const float alpha = isShown ? 1 : 0;
  Tweens::Kill(picture);
  if (seconds > 0) {
    FlatLightStatic::FlatLightTweenUpdate(Tweens::Fade(picture, alpha, seconds), picture);
  } else {
    SetSpriteColor(picture, GetSpriteColor(picture).WithAlpha(alpha));
  }
}

void RoomVerticalSlider::ButtonTouched() {
  if (!_roomManager->IsLoadingRoom()) ToggleCamera(kTweenDuration);
}

// --- the views ---

void RoomVerticalSlider::ToggleCamera(float duration) {
  // A second press during the movement is dropped, so _isUp keeps matching the way the camera
  // goes.
  if (!_roomManager || _movementModule.IsMoving()) return;
  _isUp = !_isUp;
  LockSlide(_isUp);
  if (_isUp) {
    MoveTo(gotoX, goToY, duration);
  } else {
    MoveTo(originalX, originalY, duration);
  }
  const float x = _roomManager->GameCameraController().WorldPosition().x;
  // On the way back the camera has yet to travel, so the up button is judged by originalX, where
  // it will end. On the way up _isUp hides that button anyway.
  ShowButtons(gotoX > 0 ? originalX : x, kFadeDuration);
}

// The way up tells which coordinates count.
void RoomVerticalSlider::MoveTo(float x, float y, float duration) {
  if (gotoX > 0 && goToY > 0) {
    _movementModule.MoveCameraXY(x, y, duration);
  } else if (gotoX > 0 && goToY == 0) {
    _movementModule.MoveCameraX(x, duration);
  } else if (gotoX == 0 && goToY > 0) {
    _movementModule.MoveCameraY(y, duration);
  }
}

void RoomVerticalSlider::LockSlide(bool isUp) {
  if (!disableSlideOnToggle) return;
  if (!isUp) {
    // Uses the remembered room, since another may be the current one by now.
    if (_room) _room->disableSlide = _originalDisableSlideValue;
    return;
  }
  _room = _roomManager->CurrentRoom();
  if (!_room) return;
  // Locking twice without a release between would remember true as the room's own value.
  _originalDisableSlideValue = std::exchange(_room->disableSlide, true);
}

void RoomVerticalSlider::GiveBackCamera() {
  _movementModule.StopCameraTween();
  // The module can still count as moving once its tween is stopped; then its completion is called
  // by hand.
  if (_movementModule.IsMoving()) _movementModule.Camera_TweenComplete();
  // Has to come before _isUp is cleared, which tells whether there is a lock to release.
  if (_isUp) LockSlide(false);
  _isUp = false;
}

// It takes the view down to the street.
void RoomVerticalSlider::Arrive() {
  if (!_isUp) return;
  GiveBackCamera();
  ShowButtons(_roomManager->GameCameraController().WorldPosition().x, kFadeDuration);
}

void RoomVerticalSlider::PutDown() {
  // On the way back _isUp is already false while the camera still moves, so both are asked.
  if (!_isUp && !_movementModule.IsMoving()) return;
  GiveBackCamera();
  MainCameraController& camera = _roomManager->GameCameraController();
  Vector2 place = camera.WorldPosition();
  // Only what the way up changed is put back: with gotoX 0 and goToY 12, x stays and y becomes
  // originalY.
  if (gotoX > 0) place.x = originalX;
  if (goToY > 0) place.y = originalY;
  camera.FreeMoveCamera(place);
  ShowButtons(place.x, 0);
}
