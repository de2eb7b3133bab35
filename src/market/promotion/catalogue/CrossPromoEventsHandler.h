#pragma once

#include "framework/services/AnalyticsEventPipe.h"
#include "market/promotion/catalogue/ScriptableCrossPromoEvents.h"

// Reports taps on other games, games that were seen, and installs as analytics events of this game.
class CrossPromoEventsHandler : public ScriptableCrossPromoEvents {
 private:
  void SendClickEvent(const GameInfo& game, const Customizer& place) override;
  void SendImpression(const BundledImpressionData& data) override;
  void SendInstallEvent(const InstallTrackEntry& entry) override;

  AnalyticsEventPipe _analyticsEventPipe;
};
