/*
 * Shows one game after the other in a badge whose size follows the picture. Games without an icon
 * are refused, the icons of the rest are fetched, and the cycle gets the list before the base may
 * activate the banner. While active, the cycle calls back to show a picture and to report an
 * impression. ShowGame sets only the target size; OnUpdate moves the badge towards it frame by
 * frame.
 */
#include "market/promotion/banners/CornerBanner.h"

#include "engine/time/Time.h"
#include "framework/texts/Localization.h"
#include "framework/utility/Debug.h"

namespace {

constexpr float kGrowth = 10;      // of what is left to grow, per second
// Compared with a squared length, so the badge comes to rest within about 0.32 units of its goal.
constexpr float kSameSize = 0.1f;  // square layout units

}  // namespace

void CornerBanner::OnStart() {
  _animator->object->SetActive(false);
  for (Button* button : {_bufferOneButton.Get(), _bufferTwoButton.Get()}) {
    if (button) button->onClick += {this, &CornerBanner::OpenGame};
  }
  _defaultSize = _size = _rectToScale->Size();
  BaseBanner::OnStart();
}

void CornerBanner::OnUpdate() {
  const Vector2 size = _rectToScale->Size(), way = _size - size;
  // A frame of 0.02 s covers 0.2 of the way left. Frames longer than 0.1 s are capped at the whole
  // way, or the badge would overshoot.
  if (way.SquaredLength() > kSameSize)
    _rectToScale->SetSize(size + way * std::min(Time::Frame() * kGrowth, 1.0f));
}

// --- which games ---

bool CornerBanner::ShouldShow(const GamesGroup&) { return !_entries.empty(); }

bool CornerBanner::ShouldShowGame(const ResolvedGameInfo& game) {
  if (GetIconTexture(*game.Info)) return BaseBanner::ShouldShowGame(game);
  Debug::LogWarningCat("Game ", game.Info->PublicName, " have no ", _abTextureProperty, " or ",
                       _abTextureProperty, "_", Localization::ChosenLanguage());
  return false;
}

Task<> CornerBanner::PrepareAsync(AppConfigTracker::GroupPointer, std::vector<ResolvedGameInfo> games,
                                  CancellationToken token) {
  std::vector<std::string> keys;
  for (const ResolvedGameInfo& game : games) keys.push_back(GetIconTexture(*game.Info)->Key);
  return Fetch(std::move(keys), token);
}

void CornerBanner::UseShownGames() {
  _cycle.SetGames(ShownGames());
  BaseBanner::UseShownGames();
}

// A language may have a picture of its own.
std::optional<ABTexture> CornerBanner::GetIconTexture(const GameInfo& game) const {
  // The key is the property, an underscore and the language; without such a texture the plain
  // property serves.
  const auto icon = TryGetAbTexture(game, _abTextureProperty + '_' + Localization::ChosenLanguage());
  return icon ? icon : TryGetAbTexture(game, _abTextureProperty);
}

// --- one after the other ---

void CornerBanner::Activate() {
  // Without games the badge stays hidden, though the base still raises Display with false.
  if (ShownGames().empty()) return;
  _animator->object->SetActive(true);
  const auto show = [this](const ResolvedGameInfo& game) {
    return ShowGame(GetIconTexture(*game.Info)->Key);
  };
  const auto report = [this](const ResolvedGameInfo& game) {
    Services.Events->ListenImpression(*game.Info, Place(*game.Info));
  };
  _cycle.Begin(this, _changeDisplayedGameDelay, show, report);
}

Task<bool> CornerBanner::ShowGame(std::string key) {
  const auto showing = _slots.Show(this, Services.Files->FileClient(), {key});
  // On failure the size and the visible flag stay as they were, and the cycle gets false.
  if (!co_await showing) co_return false;
  _animator->SetBool(_isVisibleAnimatorKey, true);
  const Texture* icon = _slots.Seen();
  // With a badge of 100 by 100 and the default 300 by 300, a picture of 600 by 300 gives 200 by
  // 100. Each side is capped on its own, so a very large picture may lose its proportions.
  _size = {std::min(_defaultSize.x * float(icon->width) / _defaultRezolutionWidth, _maxWidth),
           std::min(_defaultSize.y * float(icon->height) / _defaultRezolutionHeight, _maxHeight)};
  co_return true;
}

void CornerBanner::Deactivate() {
  _cycle.End();
  _slots.Clear();
  _animator->SetBool(_isVisibleAnimatorKey, false);
  _animator->object->SetActive(false);
}

// --- a tap ---

void CornerBanner::OpenGame() {
  // A tap counts only when the cycle has a seen game and the slots have a picture to go with it.
  if (const ResolvedGameInfo* game = _cycle.Seen(); game && _slots.Seen()) HandleClicked(*game);
}

void CornerBanner::HandleClicked(const ResolvedGameInfo& game) {
  Services.Events->Click(game, Place(*game.Info));
}

Customizer CornerBanner::Place(const GameInfo& game) const {
  return PlaceOf(AnalyticsKey(), game, _abTextureProperty);
}
