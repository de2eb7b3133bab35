#pragma once

#include "framework/actions/modules/ModuleCameraMovement.h"

// A second view of a room, such as its tree tops. A button leads there while the camera is in a certain part
// of the room, another one back. The room always opens in its normal view. Stands in the scenery.
class RoomVerticalSlider : public Component {
 public:
  enum class Position { Left = 0, Center = 1, Right = 2 };

  NOT_STORED bool ignoreRoomLimits = true;
  NOT_STORED bool disableSlideOnToggle = true;  // nobody slides sideways up there
  // Where the camera goes. 0 leaves a coordinate as it is; below 0 nothing moves.
  NOT_STORED float gotoX = 0;
  NOT_STORED float goToY = 0;
  NOT_STORED float originalX = 0;
  NOT_STORED float originalY = 0;
  // Where the way up is open: left or right of the trigger, whole units compared, or near it.
  NOT_STORED Position position = Position::Left;
  NOT_STORED float xTrigger = 0;
  // Each with a Clickable, and a picture on it or below.
  MAYBE NOT_STORED Ref<SceneObject> upButton, downButton;

  void ToggleCamera(float duration);  // seconds
  bool CheckCameraPosition(float xPosition) const;

 private:
  void OnCreate() override;
  void OnDestroy() override;
  void GiveBackCamera();
  void Arrive();
  void PutDown();  // before the room is saved
  void ButtonTouched();
  void CameraMoved(float xPosition);
  void MoveTo(float x, float y, float duration);
  void LockSlide(bool isUp);
  void ShowButtons(float cameraX, float seconds);
  static void Show(SceneObject* button, bool isShown, float seconds);

  Ref<RoomManager> _roomManager;
  Ref<Room> _room;  // whose slide is locked
  bool _originalDisableSlideValue = false;
  ModuleCameraMovement _movementModule;
  bool _isUp = false;
};
