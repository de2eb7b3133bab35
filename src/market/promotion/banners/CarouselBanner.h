#pragma once

#include "market/promotion/banners/CornerBanner.h"

// A badge that leads to no game, but to a gallery of all that it shows.
class CarouselBanner : public CornerBanner {
 public:
  NOT_STORED std::string _abCarouselBannerTextureProperty = "carousel_banner";  // a game's picture there

  Event<const ResolvedGameInfo&> ClickedGame;

 private:
  bool ShouldShowGame(const ResolvedGameInfo& game) override;
  Task<> PrepareAsync(AppConfigTracker::GroupPointer group, std::vector<ResolvedGameInfo> games,
                      CancellationToken token) override;
  const char* AnalyticsKey() const override { return "carousel"; }
  void HandleClicked(const ResolvedGameInfo& game) override { ClickedGame(game); }
};
