/*
 * Places the parts of a vertical panel and fills the elements of its games: PlaceAt hides a part
 * and returns where its lower edge lies, Setup shows the picture and reports the impression, and a
 * tap opens the game.
 */
#include "market/promotion/banners/VerticalBannerElement.h"

float VerticalBannerPart::PlaceAt(float top) {
  SetVisible(false);
  _animator->SetFloat(_offsetKey, Numbers().Value());
  auto* own = static_cast<RectTransform*>(transform);
  // Up is positive, so the distance from the top is negated; a top of 130 and a height of 80
  // return 210.
  own->SetAnchoredPosition({0, -top});
  return top + own->Size().y;
}

void VerticalBannerElement::OnStart() {
  // Reads _game at the time of the tap, so an element that Setup fills again needs no new
  // subscription.
  _button->onClick += {this, [this] { _services.Events->Click(_game, Place()); }};
}

Task<> VerticalBannerElement::Setup(ResolvedGameInfo game, CrossPromoServices services) {
  _game = std::move(game);
  _services = std::move(services);
  _isFreeSceneObject->SetActive(_game.Info->IsOn(_isFreePropertyKey));
  const auto showing =
      Picture.Show(_rawTexture, _services.Files->FileClient(), TryGetAbTexture(*_game.Info, kIcon)->Key);
  // A picture that could not be shown counts as no impression.
  if (co_await showing) _services.Events->ListenImpression(*_game.Info, Place());
}

Customizer VerticalBannerElement::Place() const {
  return Within("verticalbanner", PlaceOf("element", *_game.Info, kIcon));
}
