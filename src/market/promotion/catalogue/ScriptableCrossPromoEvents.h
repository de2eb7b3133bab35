#pragma once

#include "framework/services/ResolvedGameInfo.h"
#include "market/promotion/catalogue/CrossPromoCoreBehaviour.h"
#include "market/promotion/catalogue/Impressions.h"
#include "market/promotion/catalogue/InstallTracker.h"

// Leads grown-ups to the other games of the family, and reports which of them were seen, and where.
class ScriptableCrossPromoEvents : public Component {
 public:
  // The way of every tap on a game: a grown-up is asked, then the game opens, or else its page.
  Task<> Click(ResolvedGameInfo game, Customizer place);
  void ListenGameClick(const ResolvedGameInfo& game, const Customizer& place);
  void ListenImpression(const GameInfo& game, const Customizer& place);

 protected:
  // How these are reported is up to the game.
  virtual void SendClickEvent(const GameInfo& game, const Customizer& place);
  virtual void SendImpression(const BundledImpressionData& data);
  virtual void SendInstallEvent(const InstallTrackEntry& entry);

 private:
  void OnStart() override { Initialize(); }
  void OnPause(bool paused) override;
  Task<> Initialize();
  void Redirect(const ResolvedGameInfo& game, const Customizer& place);
  void SendBatches();

  STORED std::string _identifierShortnerKey = "BundleIdentifierShortner.json";

 public:
 private:
  STORED Ref<CrossPromoCoreBehaviour> _coreBehaviour;
  STORED Ref<FileClientCore> _fileClientCore;
  STORED std::string _urlPropertyKey = "click_url";  // the option that leads to a game's page

  std::optional<BundleIdentifierShortner> _identifierShortner;
  ImpressionBatcher _impressionBatcher;

 public:
  // Kept for files.
  KEPT_BEFORE(_coreBehaviour) std::string _useParentalGateKey = "parental_gate";
};
