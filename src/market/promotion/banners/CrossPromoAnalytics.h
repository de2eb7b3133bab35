#pragma once

#include "framework/rooms/RoomManager.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "market/promotion/banners/BannerHandlers.h"

// Reports which banners had something to show when the player leaves a main menu.
class CrossPromoAnalytics : public Component {
 public:
  Ref<CrossPromoCornerBannerHandlerBehaviour> _cornerBannerScriptable;
  Ref<CrossPromoVerticalBannerHandlerBehaviour> _verticalBannerScriptable;

 private:
  void OnStart() override;
  void ReportBanners(Room* room);

  AnalyticsEventPipe _analyticsEventPipe;
  bool _isCornerVisible = false, _isVerticalVisible = false;
  bool _wasInMainMenu = false;
};
