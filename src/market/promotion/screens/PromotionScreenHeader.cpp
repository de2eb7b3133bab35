/*
 * Runs a band that shows one game after the other. Loading resolves the group's games, drops the
 * unsuitable ones, puts the rest in order and hands them to the cycle, which calls back to show a
 * game and to report it. Enabling the band begins the cycle; disabling it ends the cycle and
 * clears the picture slots.
 */
#include "market/promotion/screens/PromotionScreenHeader.h"

#include "engine/device/Device.h"
#include "market/promotion/catalogue/GameOrder.h"
#include "market/promotion/screens/PromotionScreen.h"

namespace {

constexpr char kWidePicture[] = "game_banner", kIcon[] = "game_icon";
constexpr float kTextsAreHidden = 0.27f;  // seconds after their animation has begun

bool CanBeShown(const ResolvedGameInfo& game) {
  const std::string& app = game.Info->BundleIdentifier;
  return TryGetAbTexture(*game.Info, kWidePicture) && TryGetAbTexture(*game.Info, kIcon) &&
         app != Device::Get().app && !Device::Get().IsInstalled(app);
}

// It shows two pictures: reports tell of the wide one.
Customizer PlaceInBand(const GameInfo& game) {
  Customizer place = PlaceOf("header", game, kIcon);
  // The icon's entries stay in the report but lose their main flag, which leaves that role to the
  // entries of the wide picture added below.
  for (ABCustomization& icon : place.Customizations) icon.IsMainAB = false;
  std::ranges::copy(PlaceOf("header", game, kWidePicture).Customizations,
                    std::back_inserter(place.Customizations));
  return PromotionScreen::Place(std::move(place));
}

}  // namespace

void PromotionScreenHeader::OnStart() {
  _button->onClick += {this, [this] {
                         const ResolvedGameInfo* game = _cycle.Seen();
                         if (game) Services.Events->Click(*game, PlaceInBand(*game->Info));
                       }};
  Load();
}

Task<> PromotionScreenHeader::Load() {
  SetIsWorking(true);
  const auto loading = LoadInfosAsync(Services.Files->FileClient(), Group);
  std::vector<ResolvedGameInfo> games = co_await loading;
  std::erase_if(games, [](const ResolvedGameInfo& game) { return !CanBeShown(game); });
  // The shuffle has to come first: after PutNewOnesFirst it would scatter the new games again.
  if (Group->IsOn(_randomizeItemsPropertyKey)) Randomize(games);
  if (Group->IsOn(_orderNewGames)) PutNewOnesFirst(games, _newGamePropertyKey);
  if (games.empty()) {
    // With no games ShowGame is not reached, which otherwise ends the working state.
    SetIsWorking(false);
    object->SetActive(false);  // what stands below moves up
  }
  _cycle.SetGames(std::move(games));
  // The band may have been disabled while the games were loading. Then OnEnable begins the cycle
  // later, with the games set above.
  if (IsActiveAndEnabled()) IterateGames();
}

void PromotionScreenHeader::OnDisable() {
  _cycle.End();
  _slots.Clear();
}

void PromotionScreenHeader::IterateGames() {
  const auto show = [this](const ResolvedGameInfo& game) { return ShowGame(game); };
  const auto report = [this](const ResolvedGameInfo& game) {
    Services.Events->ListenImpression(*game.Info, PlaceInBand(*game.Info));
  };
  _cycle.Begin(this, _changeDisplayedGameDelay, show, report);
}

Task<bool> PromotionScreenHeader::ShowGame(ResolvedGameInfo game) {
  // Both textures can be read without a check, since Load keeps only games that passed CanBeShown.
  const auto showing =
      _slots.Show(this, Services.Files->FileClient(),
                  {TryGetAbTexture(*game.Info, kWidePicture)->Key, TryGetAbTexture(*game.Info, kIcon)->Key});
  const bool isSeen = co_await showing;
  SetIsWorking(false);
  if (isSeen) ShowTexts(game.Info);
  // A picture that fails while the internet is reachable leaves the band in place; the cycle only
  // learns that this game was not seen.
  if (!isSeen && !Device::Get().IsInternetReachable()) object->SetActive(false);
  co_return isSeen;
}

// Called once the game's pictures are seen, or its texts would stand beside those of another game.
void PromotionScreenHeader::ShowTexts(const std::shared_ptr<const GameInfo>& game) {
  ShowIsFree(*game);
  if (_gameInfoAnimator) Start(ChangeTexts(game));
}

void PromotionScreenHeader::ShowIsFree(const GameInfo& game) {
  if (!_isFreeSceneObject) return;
  const auto* isFree = game.TryGetProperty<BooleanDynamicProperty>(_isFreePropertyKey);
  // A game without the option hides the mark altogether. One that has it keeps the mark active,
  // and the animator gets its value, true or false.
  _isFreeSceneObject->SetActive(isFree);
  if (isFree) _isFreeSceneObjectAnimator->SetBool("IsVisible", isFree->Value);
}

// Holds the game by value, since the routine goes on after its caller has returned. The texts are
// changed 0.27 seconds after the trigger, when the animation has hidden them.
Routine PromotionScreenHeader::ChangeTexts(std::shared_ptr<const GameInfo> game) {
  _gameInfoAnimator->SetTrigger("Execute");
  co_await Seconds{kTextsAreHidden};
  const auto* title = game->TryGetProperty<StringDynamicProperty>(_titlePropertyKey);
  if (_titleText) WriteTranslated(_titleText, title ? title->Value : "MISSING_TITLE_KEY");
  const auto* description = game->TryGetProperty<StringDynamicProperty>(_descriptionPropertyKey);
  if (_translatedDescriptionText && description) _translatedDescriptionText->UpdateKey(description->Value);
}
