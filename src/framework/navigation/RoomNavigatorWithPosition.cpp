#include "framework/navigation/RoomNavigatorWithPosition.h"

void RoomNavigatorWithPosition::Navigate() {
  overrideRoomStartLocation = true;
  if (goToRoom) startLocation = goToRoom->PartAt(startLocationXPosition);
  RoomNavigator::Navigate();
}
