#include "game/albums/books/CardHolder.h"

#include "game/progress/rewards/NewFeaturesManager.h"

namespace {

constexpr Color kPale = Color::kWhite.WithAlpha(0.4f);  // times their own colours

}  // namespace

void CardHolder::ShowUnUsedCards() {
  const std::vector<CardElementData*> cards = Find<NewFeaturesManager>()->cards.GetUnUsedCards();
  transform->Child(0)->object->SetActive(!cards.empty());
  if (cards.empty()) return;
  for (std::size_t i = 0; i < cardPlaces.size(); ++i) {
    OnCardAddedToHolder.Invoke();
    Show(cardPlaces[i], i < cards.size() ? cards[cards.size() - 1 - i] : nullptr,
         i + 1 == std::min(cardPlaces.size(), cards.size()));
  }
  cardCount->text = std::to_string(cards.size());
}

void CardHolder::Show(const CardPlace& place, CardElementData* card, bool isNext) const {
  auto* picture = place.sticker->Get<Image>();
  for (Image* image : {place.margin.Get(), place.background.Get(), picture}) {
    image->SetEnabled(card);
    image->SetTint(isNext ? Color::kWhite : kPale);
  }
  place.sticker->ToggleDrag(isNext);
  if (!card) return;
  place.margin->sprite = card->cardInfoData->cardFront;
  place.sticker->cardElementData = card;
  stickerResizer->ResizeSticker(card, picture);
}
