/*
 * Loads one tile in steps: it waits for its turn, resolves its game, shows the icon, then fills in
 * the texts and marks. Only when all that has worked does it begin to watch for the moment when
 * the tile comes into view. Taps and sightings are reported under one place, built from the icon.
 */
#include "market/promotion/screens/PromotionScreenGameElement.h"

#include "engine/controls/Canvas.h"
#include "engine/device/Device.h"
#include "framework/services/translation/TranslatedText.h"
#include "framework/utility/Debug.h"
#include "market/promotion/screens/PromotionScreen.h"

namespace {

constexpr char kTileIcon[] = "game_icon";
constexpr float kLookAgain = 0.5f;  // seconds

}  // namespace

void PromotionScreenGameElement::OnStart() {
  _button->onClick += {this, [this] {
                         // Until the game is resolved there is nothing to lead to, and a tap does
                         // nothing.
                         if (_game) _services.Events->Click(*_game, Place());
                       }};
}

Task<> PromotionScreenGameElement::Initialize(TimeSlicer* slicer, CrossPromoServices services,
                                              AppConfigTracker::GroupPointer group,
                                              const GameInfoReference* reference) {
  _services = std::move(services);
  for (SceneObject* mark :
       {_isFreeSceneObject.Get(), _isInstalledSceneObject.Get(), _noInternetSceneObject.Get()}) {
    // The marks are optional, and those that exist stay hidden until the loading has settled.
    if (mark) mark->SetActive(false);
  }
  // Set before the wait for a turn, so that a tile further back in the queue shows as working too.
  SetIsWorking(true);
  const auto turn = slicer->WaitDrifting();
  co_await turn;
  const auto loading = Load(group, reference);
  const bool isLoaded = co_await loading;
  SetIsWorking(false);
  if (isLoaded) {
    Start(ReportWhenSeen());
  } else if (_noInternetSceneObject) {
    _noInternetSceneObject->SetActive(true);
  }
}

Task<bool> PromotionScreenGameElement::Load(AppConfigTracker::GroupPointer group,
                                            const GameInfoReference* reference) {
  const auto client = _services.Files->FileClient();
  const auto loading = LoadInfoAsync(client, group, reference);
  _game = co_await loading;
  if (!_game) co_return false;
  const GameInfo& game = *_game->Info;
  if (game.BundleIdentifier == Device::Get().app) {
    Debug::LogErrorCat("You have this game ", game.BundleIdentifier,
                       " in promotion screen, please remove it!");
    Destroy(object);
    co_return false;
  }
  const auto icon = TryGetAbTexture(game, kTileIcon);
  if (!icon) {
    Debug::LogErrorCat("Game ", game.PublicName, " have no ", kTileIcon);
    co_return false;
  }
  const auto showing = _icon.Show(_rawImage, client, icon->Key);
  if (!co_await showing) co_return false;
  Describe(game);
  co_return true;
}

void PromotionScreenGameElement::Describe(const GameInfo& game) {
  const auto write = [&](Text* text, const std::string& key, const char* otherwise) {
    // A game without the option gets the fallback instead, and a tile without that text is passed
    // over.
    const auto* option = game.TryGetProperty<StringDynamicProperty>(key);
    if (text) WriteTranslated(text, option ? option->Value : otherwise);
  };
  write(_titleText, _gameNamePropertyKey, "MISSING_TITLE_KEY");
  write(_descriptionText, _gameDescriptionPropertyKey, "MISSING_DESCRIPTION_KEY");
  if (_isInstalledSceneObject)
    _isInstalledSceneObject->SetActive(Device::Get().IsInstalled(game.BundleIdentifier));
  if (_isFreeSceneObject) _isFreeSceneObject->SetActive(game.IsOn(_isFreePropertyKey));
}

// Compares the tile with the canvas every half second, so a tile further down is reported only
// once it is scrolled into view. The loop ends before the report, which therefore comes once. The
// tile has to stand below a Canvas.
Routine PromotionScreenGameElement::ReportWhenSeen() {
  const auto* own = static_cast<const RectTransform*>(transform);
  const auto* screen = static_cast<const RectTransform*>(object->GetAbove<Canvas>()->transform);
  while (!own->AreaIn(nullptr).Overlaps(screen->AreaIn(nullptr))) co_await Seconds{kLookAgain};
  _services.Events->ListenImpression(*_game->Info, Place());
}

Customizer PromotionScreenGameElement::Place() const {
  return PromotionScreen::Place(PlaceOf("gridelement", *_game->Info, kTileIcon));
}
