#include "game/albums/books/CardPurchase.h"

#include "engine/controls/Text.h"
#include "engine/maths/Lists.h"
#include "game/albums/books/AlbumPage.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/progress/rewards/OrvelPassRewards.h"

namespace {

const Color kTooExpensive{0.5f, 0.5f, 0.5f};

int PriceOf(const CardElementData* card) { return card->cardInfoData->price; }
bool IsAffordable(const CardElementData* card) {
  return Find<CurrencyManager>()->GetStars() >= PriceOf(card);
}

}  // namespace

void CardPurchase::OnCreate() {
  buyButton->onClick += {this, &CardPurchase::BuyCard};
  placeCardButton->onClick += {this, &CardPurchase::PlaceCard};
  closeButton->onClick += {this, &CardPurchase::Hide};
  closeButton->interactable = false;
  Holder->SetActive(false);
  backgroundFader->object->SetActive(false);
}

Task<> CardPurchase::Show(Ref<StickerPlace> place) {
  if (_place) co_return;
  _place = place;
  const Ref<CardElementData> card = place->cardElementData;
  backgroundFader->object->SetActive(true);
  co_await backgroundFader->Fade(true);
  cardBack->sprite = card->cardInfoData->cardBack;
  cardBackground->sprite = card->cardInfoData->cardFront;
  stickerResizer->ResizeSticker(card, sticker);
  glow->SetActive(card->Rarity() == AlbumElement::RarityType::ULTRA_RARE);
  ShowButtons(card);
  Holder->SetActive(true);
  closeButton->interactable = true;
  animator->ResetTrigger("Hide");
  animator->SetTrigger("Flip");
}

void CardPurchase::ShowButtons(const CardElementData* card) const {
  const bool isInInventory = Contains(Find<NewFeaturesManager>()->cards.GetUnUsedCards(), card);
  const bool isAffordable = IsAffordable(card);
  placeCardButton->object->SetActive(isInInventory);
  placeCardButton->interactable = true;
  buyButton->object->SetActive(!isInInventory);
  buyButton->interactable = isAffordable;
  if (auto* price = buyButton->object->GetBelow<Text>(Inactive::Include)) {
    price->text = std::to_string(PriceOf(card));
  }
  cardStar->color = isInInventory || isAffordable ? Color::kWhite : kTooExpensive;
}

Task<> CardPurchase::Hide() {
  if (!closeButton->interactable) co_return;  // the offer has not opened yet, or closes already
  buyButton->interactable = placeCardButton->interactable = closeButton->interactable = false;
  animator->SetTrigger("Hide");
  co_await backgroundFader->Fade(false);
  Holder->SetActive(false);
  backgroundFader->object->SetActive(false);
  _place = nullptr;
}

// Stars and sticker are written together: whenever the game ends, the child has either.
void CardPurchase::BuyCard() {
  const Ref<CardElementData> card = _place->cardElementData;
  if (!IsAffordable(card)) return;
  Find<CurrencyManager>()->AddStars(-PriceOf(card), true);
  ReportSpent(_analytics, Currency::Star, PriceOf(card), "sticker_bought");
  _place->Page()->Report(_analytics, "sticker_purchased");
  Find<NewFeaturesManager>()->cards.CardBought(card);
  Hide();
}

void CardPurchase::PlaceCard() {
  Find<NewFeaturesManager>()->cards.CardUsed(_place->cardElementData);
  Hide();
}
