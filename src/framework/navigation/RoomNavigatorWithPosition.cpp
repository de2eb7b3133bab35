#include "framework/navigation/RoomNavigatorWithPosition.h"

namespace Framework::Core {

void RoomNavigatorWithPosition::Navigate() {
  overrideRoomStartLocation = true;
  if (goToRoom) {
    const float width = goToRoom->RightLimit - goToRoom->LeftLimit;
    startLocation = (startLocationXPosition - goToRoom->LeftLimit) / width;
  }
  RoomNavigator::Navigate();
}

}  // namespace Framework::Core
