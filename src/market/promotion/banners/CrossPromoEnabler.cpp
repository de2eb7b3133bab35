/*
 * Holds a show handle for each of two banners while the current room is a main menu and the splash
 * is over. The end of the splash and the end of a loading screen both lead to ShowAtTitle, which
 * decides; a loading screen that appears drops the handles.
 */
#include "market/promotion/banners/CrossPromoEnabler.h"

#include "framework/shell/ManagerRunner.h"

void CrossPromoEnabler::OnStart() {
  auto* splash = Scenes::Get<SplashAnimation>();
  if (splash) splash->FinishedAnimation += {this, &CrossPromoEnabler::BeginShowing};
  _canEnable = !splash;  // without one it was over before this scene came
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnLoadingScreenShow += {this, &CrossPromoEnabler::Disable};
    rooms->OnLoadingScreenHide += {this, &CrossPromoEnabler::ShowAtTitle};
  }
}

void CrossPromoEnabler::BeginShowing() {
  // The loading screen may have gone while this was still false, so the check is made again.
  _canEnable = true;
  ShowAtTitle();
}

void CrossPromoEnabler::ShowAtTitle() {
  const auto* rooms = Find<RoomManager>();
  const Room* room = rooms ? rooms->CurrentRoom() : nullptr;
  const bool isWanted = _canEnable && room && room->RoomType == Room::RoomTypes::MainMenu;
  isWanted ? Enable() : Disable();
}

void CrossPromoEnabler::Enable() {
  // Handles already held are kept, as ShowAtTitle may come here twice in the same menu.
  if (std::exchange(_isEnabled, true)) return;
  _cornerBannerShowHandle = CornerBannerShowHandle->GetHandle();
  _verticalBannerShowHandle = VerticalBannerShowHandle->GetHandle();
}

void CrossPromoEnabler::Disable() {
  _isEnabled = false;
  _cornerBannerShowHandle.Dispose();
  _verticalBannerShowHandle.Dispose();
}
