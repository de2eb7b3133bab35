#pragma once

#include "engine/animation/Animator.h"
#include "framework/navigation/RoomNavigator.h"

class Socket;

// A way that is shown, such as a flight above the clouds, to a room of this game or of another one of the
// family. Along come those who sit in its seats, what their hands hold, and what the child holds.
class NavigatorWithAnimation : public RoomNavigator {
 public:
  static constexpr float TravelDurationConstant = 4;  // seconds

  int destinationGameId = 0;
  std::string roomName;
  float roomPosition = 0;           // of the camera there, in widths of the room
  Vector2 animationCameraPosition;  // where the way is shown
  std::vector<Ref<Socket>> transferingSockets;
  Ref<Animator> travelAnimator;  // plays "Start", and "Stop" at the end

 private:
  void OnStart() override;
  void OpenByFinger() override;
  void Navigate() override;
  void TransferAndGoToRoom();
  void Rest();

  bool animationIsInProgress = false;
  float _cameraHeight = 0;
  RefCounter::Handle _noTouches;
};
