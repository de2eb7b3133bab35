#pragma once

#include "framework/events/FrameworkEvent.h"
#include "framework/interaction/Clickable.h"
#include "framework/navigation/IntergameRoomTransferHandler.h"
#include "framework/shell/sound/LoopedSound.h"

// The lift of a building whose floors are rooms. Each of them has one, and the same cabin comes to all of
// them with whoever sits in it.
class Elevator : public Component {
 public:
  struct FloorButton {
    std::string roomName;
    float startingPercentage = 0;  // of the camera there, in widths of the room
    Ref<Clickable> clickable;
    FrameworkEvent ButtonEnabled, ButtonDisabled;  // the latter on this very floor
  };

  std::vector<FloorButton> floorButtons;                           // from the ground up
  Ref<IntergameRoomTransferHandler> intergameRoomTransferHandler;  // holds the inside of the cabin
  Ref<SceneObject> blockerClickable;                               // in front of all while it moves
  Ref<Transform> cabinTransform;                                   // stands at 0
  float cabinBottomYPos = -5, cabinTopYPos = 5;                    // where nobody sees it
  float cabinMovingSpeed = 2;                                      // units a second, as all speeds here
  Ref<Transform> leftDoorTransform;
  Vector2 leftDoorMinMaxXPos{-1.6f, -0.625f};  // open, closed
  Ref<Transform> rightDoorTransform;
  Vector2 rightDoorMinMaxXPos{0.625f, 1.6f};  // closed, open
  float doorsMovingSpeed = 2;
  Ref<AudioClip> cabinMovingSound, doorsOpeningSound, arrivedSound;
  FrameworkEvent StartedGoingUp, StartedGoingDown, Stopped;

 private:
  void OnCreate() override;
  void OnStart() override;

  void SetUpButtons(const Room* room);
  void BringCabin(SceneObject* interior);
  void OpenDoors();
  void LetOut();
  void Choose(UpInputData tap);
  void DriveOff();
  void ChangeFloor();
  void Stay();
  void Rest();

  void StartCabin(bool isGoingUp, float to, const Handler<void()>& arrived);
  void MoveDoors(bool open, const Handler<void()>& moved);

  int currentFloorIndex = 0;
  int _wantedFloor = 0;
  LoopedSound _hum;
};
