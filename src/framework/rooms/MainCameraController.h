#pragma once

#include "engine/maths/Vector.h"
#include "engine/objects/Event.h"
#include "engine/objects/Ref.h"
#include "engine/tween/Tween.h"

class Room;
class RoomManager;

// Keeps the main camera inside the present room. Positions are in world units, starts in widths of the room.
class MainCameraController {
 public:
  explicit MainCameraController(RoomManager* roomManager);

  // Where the camera goes.
  Event<float> OnCameraMoved, OnCameraTweenStarted, OnCameraMovedToInitialPosition;
  Event<> OnCameraTweenEnded;

  bool isMenuCharacterOpen = false;
  bool isCameraTweening = false;  // within the limits
  Vector2 takenAlong;             // since the SlideManager has looked

  // There has to be a main camera for these.
  float CameraSize() const;  // visible width
  float OrtographicSize() const;
  Vector2 WorldPosition() const;

  // For a room that is entered; a negative start is the room's own.
  void MoveCameraToInitialPosition(const Room* room, float startLocationPercentage);

  void MoveCamera(Vector2 target, bool sendEvents, bool ignoreRoomLimits);
  void FreeMoveCamera(Vector2 target);  // wherever that is
  void TakeAlong(Vector2 step);         // with a thing in a hand, while another one may slide the room
  Tween* TweenCamera(Vector2 target, bool sendEvents, float duration, bool ignoreRoomLimits);
  Tween* FreeTweenCamera(Vector2 target, float duration);
  void StopTweenCamera();

  // Moves the view aside for a while, as the strip of people does, which covers the lower end of the screen.
  // All the others go on as if the view stood where they have put it.
  Tween* TweenOffset(Vector2 offset, float duration);

 private:
  void RecalculateAspectForRoom(const Room& room);
  float LimitX(const Room& room, float x) const;
  Vector2 Limit(const Room& room, Vector2 target) const;
  void MoveOnCurve(const Room& room, float x);

  Ref<RoomManager> _roomManager;
  TweenHandle _cameraTween;
  Vector2 _offset;
  TweenHandle _offsetTween;
};
