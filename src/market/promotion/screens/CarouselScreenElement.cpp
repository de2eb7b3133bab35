/*
 * Fills one page of the gallery with a game's picture and reports its taps and its sighting, both
 * under the same place.
 */
#include "market/promotion/screens/CarouselScreenElement.h"

#include "framework/utility/Debug.h"

void CarouselScreenElement::OnStart() {
  _button->onClick += {this, [this] { _services.Events->Click(_game, Place()); }};
}

void CarouselScreenElement::Setup(const CrossPromoServices& services, const ResolvedGameInfo& game) {
  _services = services;
  _game = game;
  object->name = game.Info->BundleIdentifier;
  if (const auto picture = TryGetAbTexture(*game.Info, _abTextureProperty)) {
    _picture.Show(_rawImage, services.Files->FileClient(), picture->Key);
  } else {
    Debug::LogWarningCat("Game ", game.Info->PublicName, " have no ", _abTextureProperty);
  }
}

void CarouselScreenElement::ReportOnce() {
  // The flag is set in the same step that reads it, so a page swiped to again is not reported
  // twice.
  if (!std::exchange(_isReported, true)) _services.Events->ListenImpression(*_game.Info, Place());
}

Customizer CarouselScreenElement::Place() const {
  return PlaceOf("carouselscreenelement", *_game.Info, _abTextureProperty);
}
