#include "framework/navigation/RoomNavigatorWithPosition.h"

namespace Framework::Core {

void RoomNavigatorWithPosition::Navigate() {
  overrideRoomStartLocation = true;
  if (goToRoom) startLocation = goToRoom->PartAt(startLocationXPosition);
  RoomNavigator::Navigate();
}

}  // namespace Framework::Core
