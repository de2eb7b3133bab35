/*
 * Adds a second picture to the badge's games: a game must have both that and an icon, and
 * preparing fetches both.
 */
#include "market/promotion/banners/CarouselBanner.h"

#include "framework/utility/Debug.h"

bool CarouselBanner::ShouldShowGame(const ResolvedGameInfo& game) {
  if (TryGetAbTexture(*game.Info, _abCarouselBannerTextureProperty)) {
    return CornerBanner::ShouldShowGame(game);
  }
  Debug::LogWarningCat("Game ", game.Info->PublicName, " have no ", _abCarouselBannerTextureProperty, " ");
  return false;
}

Task<> CarouselBanner::PrepareAsync(AppConfigTracker::GroupPointer group, std::vector<ResolvedGameInfo> games,
                                    CancellationToken token) {
  // The base gets a copy of `games`, as the loop below still needs them.
  const auto icons = CornerBanner::PrepareAsync(group, games, token);
  std::vector<std::string> keys;
  for (const ResolvedGameInfo& game : games) {
    // Relies on ShouldShowGame having refused games without this texture; an empty optional must
    // not be dereferenced.
    keys.push_back(TryGetAbTexture(*game.Info, _abCarouselBannerTextureProperty)->Key);
  }
  const auto pictures = Fetch(std::move(keys), token);
  co_await pictures;
  co_await icons;
}
