#pragma once

#include "framework/services/ResolvedGameInfo.h"
#include "market/promotion/catalogue/CrossPromoCoreBehaviour.h"
#include "market/promotion/catalogue/Impressions.h"
#include "market/promotion/catalogue/InstallTracker.h"

// Leads grown-ups to the other games of the family, and reports which of them were seen, and where.
class ScriptableCrossPromoEvents : public Component {
 public:
  // The way of every tap on a game: a grown-up is asked, then the game opens, or else its page.
  Task<> Click(CrossPromo::ResolvedGameInfo game, CrossPromo::Customizer place);
  void ListenGameClick(const CrossPromo::ResolvedGameInfo& game, const CrossPromo::Customizer& place);
  void ListenImpression(const GameInfo& game, const CrossPromo::Customizer& place);

 protected:
  // How these are reported is up to the game.
  virtual void SendClickEvent(const GameInfo& game, const CrossPromo::Customizer& place);
  virtual void SendImpression(const CrossPromo::BundledImpressionData& data);
  virtual void SendInstallEvent(const CrossPromo::InstallTrackEntry& entry);

 private:
  void OnStart() override { Initialize(); }
  void OnPause(bool paused) override;
  Task<> Initialize();
  void Redirect(const CrossPromo::ResolvedGameInfo& game, const CrossPromo::Customizer& place);
  void SendBatches();

  STORED std::string _identifierShortnerKey = "BundleIdentifierShortner.json";

 public:
 private:
  STORED Ref<CrossPromoCoreBehaviour> _coreBehaviour;
  STORED Ref<FileInterface::FileClientCore> _fileClientCore;
  STORED std::string _urlPropertyKey = "click_url";  // the option that leads to a game's page

  std::optional<CrossPromo::BundleIdentifierShortner> _identifierShortner;
  CrossPromo::ImpressionBatcher _impressionBatcher;

 public:
  // Kept for files.
  KEPT_BEFORE(_coreBehaviour) std::string _useParentalGateKey = "parental_gate";
};
