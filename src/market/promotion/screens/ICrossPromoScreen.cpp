#include "market/promotion/screens/ICrossPromoScreen.h"

#include "framework/rooms/RoomManager.h"
#include "framework/shell/ScreenManagerBase.h"
#include "market/grownups/AnsweredGate.h"

void ICrossPromoScreen::OnStart() {
  _closeButton->onClick += {this, &ICrossPromoScreen::Close};
  *ScreenManagerBase::OnBack += {this, [this] {
                                   // A question above it closes first.
                                   if (!Scenes::Get<AnsweredGate>()) Close();
                                   return true;
                                 }};
  // A second finger may have opened a door: then the view has to go. When the app comes back from a game's
  // page, the same room loads again, and the view stays.
  const auto leave = [this, here = CurrentRoom()](const Room* next) {
    if (next != here) Close();
  };
  if (auto* rooms = Find<RoomManager>()) rooms->OnBeforeRoomLoaded += {this, leave};
}
