#pragma once

#include "framework/services/AnalyticsEventPipe.h"
#include "market/promotion/catalogue/ScriptableCrossPromoEvents.h"

// Reports them as events of this game.
class CrossPromoEventsHandler : public ScriptableCrossPromoEvents {
 private:
  void SendClickEvent(const GameInfo& game, const CrossPromo::Customizer& place) override;
  void SendImpression(const CrossPromo::BundledImpressionData& data) override;
  void SendInstallEvent(const CrossPromo::InstallTrackEntry& entry) override;

  AnalyticsEventPipe _analyticsEventPipe;
};
