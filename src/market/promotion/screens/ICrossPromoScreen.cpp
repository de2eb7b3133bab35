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
  // Another finger may have opened a door.
  if (auto* rooms = Find<RoomManager>()) rooms->OnLoadingScreenShow += {this, &ICrossPromoScreen::Close};
}
