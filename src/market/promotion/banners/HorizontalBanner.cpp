/*
 * Shows wide pictures of games in turn within a strip and opens the seen game on a tap. Games
 * without the picture are refused. Activating turns the images on and starts the cycle, which
 * calls back to show a picture and to report an impression; deactivating ends the cycle, clears
 * the picture and turns the images off.
 */
#include "market/promotion/banners/HorizontalBanner.h"

#include "framework/utility/Debug.h"

namespace {

constexpr char kPicture[] = "horizontal_banner_icon";

Customizer Place(const GameInfo& game) { return PlaceOf("horizontalbanner", game, kPicture); }

}  // namespace

void HorizontalBanner::OnStart() {
  SetImagesActive(false);
  smallBannerButton->onClick += {this, &HorizontalBanner::OpenGame};
  BaseBanner::OnStart();
}

void HorizontalBanner::SetImagesActive(bool active) {
  rawImageBanner->object->SetActive(active);
  backgroundImage->object->SetActive(active);
}

bool HorizontalBanner::ShouldShowGame(const ResolvedGameInfo& game) {
  if (TryGetAbTexture(*game.Info, kPicture)) return BaseBanner::ShouldShowGame(game);
  Debug::LogWarningCat("Option ", kPicture, " not defined on game ", game.Info->PublicName, "!");
  return false;
}

void HorizontalBanner::UseShownGames() {
  // The cycle needs its games before the base refreshes, as that may activate the banner at once
  // and begin the cycle.
  _cycle.SetGames(ShownGames(), 0);
  BaseBanner::UseShownGames();
}

void HorizontalBanner::Activate() {
  // Leaves the background off too, so no empty strip is seen.
  if (ShownGames().empty()) return;
  SetImagesActive(true);
  const auto show = [this](const ResolvedGameInfo& game) {
    return _picture.Show(rawImageBanner, Services.Files->FileClient(),
                         TryGetAbTexture(*game.Info, kPicture)->Key);
  };
  const auto report = [this](const ResolvedGameInfo& game) {
    Services.Events->ListenImpression(*game.Info, Place(*game.Info));
  };
  _cycle.Begin(this, _changeDisplayedGameDelay, show, report);
}

void HorizontalBanner::Deactivate() {
  _cycle.End();
  _picture.Clear();
  SetImagesActive(false);
}

void HorizontalBanner::OpenGame() {
  // Until the cycle has a seen game, a tap does nothing.
  if (const auto* game = _cycle.Seen()) Services.Events->Click(*game, Place(*game->Info));
}
