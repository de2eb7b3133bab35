#include "framework/actions/modules/ModuleCameraMovement.h"

#include "framework/rooms/MainCameraController.h"
#include "framework/utility/Debug.h"

bool ModuleCameraMovement::HasRoomManager() const {
  if (_roomManager) return true;
  Debug::LogWarning("Framework.Extensions.ModuleCameraMovement no room manager found!", _owner.Get());
  return false;
}

void ModuleCameraMovement::MoveCameraX(float worldPosX, float duration) {
  if (HasRoomManager())
    MoveCameraXY(worldPosX, _roomManager->GameCameraController().WorldPosition().y, duration);
}

void ModuleCameraMovement::MoveCameraY(float worldPosY, float duration) {
  if (HasRoomManager())
    MoveCameraXY(_roomManager->GameCameraController().WorldPosition().x, worldPosY, duration);
}

void ModuleCameraMovement::MoveCameraXY(float worldPosX, float worldPosY, float duration) {
  if (!HasRoomManager() || _isMoving) return;
  OnMoveStarted();
  _isMoving = true;
  MainCameraController& camera = _roomManager->GameCameraController();
  if (duration == 0) {
    camera.MoveCamera({worldPosX, worldPosY}, false, _ignoreRoomLimits);
    return Camera_TweenComplete();
  }
  Tween* tween = camera.FreeTweenCamera({worldPosX, worldPosY}, duration);
  tween->onComplete += {_owner.Get(), [this] { Camera_TweenComplete(); }};
  _tween = tween;
}

void ModuleCameraMovement::StopCameraTween() {
  if (_roomManager) _roomManager->GameCameraController().StopTweenCamera();
  _tween->Kill();
}

void ModuleCameraMovement::Camera_TweenComplete() {
  _isMoving = false;
  OnMoveEnded();
}
