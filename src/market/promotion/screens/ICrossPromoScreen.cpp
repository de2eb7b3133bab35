#include "market/promotion/screens/ICrossPromoScreen.h"

#include "framework/rooms/RoomManager.h"
#include "framework/shell/ScreenManagerBase.h"
#include "market/grownups/AnsweredGate.h"

void ICrossPromoScreen::OnStart() {
  _closeButton->onClick += {this, &ICrossPromoScreen::Close};
  *ScreenManagerBase::OnBack += {this, [this] {
                                   if (!Scenes::Get<AnsweredGate>()) Close();  // that lies above it
                                   return true;
                                 }};
  // Another finger may have opened a door. Whoever comes back from a game's page goes on here.
  const auto leave = [this, here = CurrentRoom()](const Room* next) {
    if (next != here) Close();
  };
  if (auto* rooms = Find<RoomManager>()) rooms->OnBeforeRoomLoaded += {this, leave};
}
