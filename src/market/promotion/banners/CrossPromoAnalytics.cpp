/*
 * Keeps the last Display value of the corner and the vertical banner, and sends both with the
 * internet state when a room other than a main menu is loaded after one. A banner that has not
 * raised Display, or had no games when it did, counts as hidden.
 */
#include "market/promotion/banners/CrossPromoAnalytics.h"

#include "framework/services/ServicesManager.h"
#include "framework/shell/ManagerRunner.h"

void CrossPromoAnalytics::OnStart() {
  if (BannerSystem* corner = _cornerBannerScriptable->System()) {  // none in a game that has no badge
    corner->Display += {this, [this](bool shown) { _isCornerVisible = shown; }};
  }
  _verticalBannerScriptable->System()->Display += {this, [this](bool shown) { _isVerticalVisible = shown; }};
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomLoaded += {this, &CrossPromoAnalytics::ReportBanners};
}

void CrossPromoAnalytics::ReportBanners(Room* room) {
  const bool isInMainMenu = room->RoomType == Room::RoomTypes::MainMenu;
  // The exchange has to run on each load, so it stands first in the condition. From a menu to
  // another kind of room it goes on; from menu to menu it returns.
  if (!std::exchange(_wasInMainMenu, isInMainMenu) || isInMainMenu) return;
  const auto state = [](bool shown) { return shown ? "visible" : "hidden"; };
  _analyticsEventPipe.InvokeCustomEvent(
      "cross_promo_state",
      {{"corner_banner", state(_isCornerVisible)},
       {"vertical_banner", state(_isVerticalVisible)},
       {"internet_state", ServicesManager::IsInternetConnectionAvailable() ? "available" : "not_available"}});
}
