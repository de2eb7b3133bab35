#pragma once

#include "engine/tween/Tween.h"
#include "framework/rooms/RoomManager.h"

// Moves the room's camera, one move at a time.
class RUNTIME ModuleCameraMovement {
 public:
  Event<> OnMoveStarted, OnMoveEnded;

  ModuleCameraMovement() = default;
  // With the owner its moves end too. The room's limits count only for moves without a duration.
  ModuleCameraMovement(Component* owner, RoomManager* roomManager, bool ignoreRoomLimits)
      : _owner(owner), _roomManager(roomManager), _ignoreRoomLimits(ignoreRoomLimits) {}

  // In seconds; 0 is at once.
  void MoveCameraX(float worldPosX, float duration);
  void MoveCameraY(float worldPosY, float duration);
  void MoveCameraXY(float worldPosX, float worldPosY, float duration);

  // Call Camera_TweenComplete afterwards: until then it takes no other move.
  void StopCameraTween();
  void Camera_TweenComplete();
  bool IsMoving() const { return _isMoving; }

 private:
  bool HasRoomManager() const;

  Ref<Component> _owner;
  Ref<RoomManager> _roomManager;
  bool _ignoreRoomLimits = false;
  TweenHandle _tween;
  bool _isMoving = false;
};
