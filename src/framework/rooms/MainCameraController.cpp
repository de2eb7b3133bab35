/*
 * Moves the main camera at once or by tweens, and each way ends in FreeMoveCamera, which adds
 * _offset, while WorldPosition takes it off again. So limits, targets and events are all in
 * positions without the offset. The offset has a tween of its own, which can run beside that of
 * the camera. Entering a room ends both and clears the offset.
 */
#include "framework/rooms/MainCameraController.h"

#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "engine/objects/SceneObject.h"
#include "engine/tween/Tweens.h"
#include "framework/rooms/RoomManager.h"

MainCameraController::MainCameraController(RoomManager* roomManager) : _roomManager(roomManager) {}

// The orthographic size is half the visible height: 5 with an aspect of 1.5 shows a width of 15.
float MainCameraController::CameraSize() const { return 2 * OrtographicSize() * Camera::Main()->Aspect(); }

float MainCameraController::OrtographicSize() const { return Camera::Main()->orthographicSize; }

Vector2 MainCameraController::WorldPosition() const {
  return Camera::Main()->transform->Position().XY() - _offset;
}

// A room that is narrower than the view has its limits crossed over: the left one holds.
float MainCameraController::LimitX(const Room& room, float x) const {
  // Half a view away from each limit, so that the edges of the view stay inside: with limits 0 and
  // 40 and a width of 15, x stays from 7.5 to 32.5.
  return Clamp(x, room.LeftLimit + CameraSize() / 2, room.RightLimit - CameraSize() / 2);
}

Vector2 MainCameraController::Limit(const Room& room, Vector2 target) const {
  return {LimitX(room, target.x),
          Clamp(target.y, room.LowerLimit + OrtographicSize(), room.UpperLimit - OrtographicSize())};
}

// --- the start ---

void MainCameraController::MoveCameraToInitialPosition(const Room* room, float startLocationPercentage) {
  // A tween from the room before would go on pulling the camera away from its new start.
  _cameraTween->Kill();
  _offsetTween->Kill();
  _offset = {};
  if (!room || !Camera::Main()) return;
  // Comes before LimitX, which depends on the aspect of the camera.
  RecalculateAspectForRoom(*room);
  const float ownStart = room->LeftLimit + (room->RightLimit - room->LeftLimit) * room->CameraPositionInRoom;
  const float x =
      LimitX(*room, startLocationPercentage < 0 ? ownStart : room->PositionAt(startLocationPercentage));
  if (room->useCurvesForCameraMovement) {
    MoveOnCurve(*room, x);
  } else {
    // Puts the lower edge of the view at height 0, whatever the room's LowerLimit is.
    FreeMoveCamera({x, OrtographicSize()});
  }
  OnCameraMovedToInitialPosition(x);
}

// A room that is narrower than the screen is shown between two dark bands.
void MainCameraController::RecalculateAspectForRoom(const Room& room) {
  // A room 10 wide with a size of 5 has an aspect of 1. On a screen with a ratio of 2 it gets half
  // the width, beginning at 0.25. Wider rooms are cut off at 1 and fill the screen.
  const float aspect = (room.RightLimit - room.LeftLimit) / (2 * OrtographicSize());
  const float width = std::min(aspect / Screen::Ratio(), 1.0f);
  Camera::Main()->viewport = {(1 - width) / 2, 0, width, 1};
}

// --- moves ---

void MainCameraController::MoveOnCurve(const Room& room, float x) {
  const float low = room.LeftLimit + CameraSize() / 2;
  const float high = room.RightLimit - CameraSize() / 2;
  // The part of the way that the middle of the view has gone, not its edge: between 7.5 and 32.5,
  // an x of 20 is 0.5. The curve's value there, times UpperLimit, is how far the view is lifted.
  const float way = InverseLerp(low, high, x);
  FreeMoveCamera({x, room.cameraMoveCurve.Evaluate(way) * room.UpperLimit + OrtographicSize()});
}

void MainCameraController::MoveCamera(Vector2 target, bool sendEvents, bool ignoreRoomLimits) {
  const Room* room = _roomManager ? _roomManager->CurrentRoom() : nullptr;
  if (!room || !Camera::Main()) return;
  if (!ignoreRoomLimits) target = Limit(*room, target);
  if (room->useCurvesForCameraMovement) {
    // The curve alone gives the height here; target.y is not used.
    MoveOnCurve(*room, target.x);
  } else {
    const float y = room->enableVerticalSlide ? target.y : WorldPosition().y;
    FreeMoveCamera({target.x, y});
  }
  if (sendEvents) OnCameraMoved(target.x);
}

void MainCameraController::FreeMoveCamera(Vector2 target) {
  Transform* camera = Camera::Main()->transform;
  const Vector2 place = target + _offset;
  // Depth stays as it is, since targets have only two dimensions.
  camera->SetPosition({place.x, place.y, camera->Position().z});
}

void MainCameraController::TakeAlong(Vector2 step) {
  const Vector2 before = WorldPosition();
  MoveCamera(before + step, false, false);
  // Counts what the camera really did, not what was asked: with a step of 3 and only 1 left to the
  // limit, 1 is added.
  takenAlong += WorldPosition() - before;
}

// Needs a present room and a main camera, which MoveCamera checks for and this does not.
Tween* MainCameraController::TweenCamera(Vector2 target, bool sendEvents, float duration,
                                         bool ignoreRoomLimits) {
  const Room& room = *_roomManager->CurrentRoom();
  if (!ignoreRoomLimits) target = Limit(room, target);
  // After the limits, so that they cannot change the height in a room without vertical sliding.
  if (!room.enableVerticalSlide) target.y = WorldPosition().y;
  Tween* tween = FreeTweenCamera(target, duration);
  isCameraTweening = true;
  tween->onComplete += {_roomManager.Get(), [this, sendEvents] {
                          // Cleared before the event, so listeners already find the camera at
                          // rest.
                          isCameraTweening = false;
                          if (sendEvents) OnCameraTweenEnded();
                        }};
  if (sendEvents) OnCameraTweenStarted(target.x);
  return tween;
}

Tween* MainCameraController::FreeTweenCamera(Vector2 target, float duration) {
  Tween* tween = Tweens::Change(
      Camera::Main()->transform, [this] { return WorldPosition(); },
      [this](Vector2 place) { FreeMoveCamera(place); }, target, duration);
  _cameraTween = tween;
  return tween;
}

Tween* MainCameraController::TweenOffset(Vector2 offset, float duration) {
  const auto displace = [this](Vector2 value) {
    // Read with the old offset and put back with the new one, so WorldPosition stays the same and
    // only the view shifts: at 10, an offset going from 0 to 2 moves the camera to 12, and
    // WorldPosition still says 10.
    const Vector2 place = WorldPosition();
    _offset = value;
    FreeMoveCamera(place);
  };
  Tween* tween = Tweens::Change(
      Camera::Main()->transform, [this] { return _offset; }, displace, offset, duration);
  _offsetTween->Kill();
  _offsetTween = tween;
  return tween;
}

void MainCameraController::StopTweenCamera() {
  if (!_cameraTween) return;  // it has come there
  isCameraTweening = false;
  _cameraTween->Kill();
  // Told here whatever sendEvents was, and for a tween from FreeTweenCamera too.
  OnCameraTweenEnded();
}
