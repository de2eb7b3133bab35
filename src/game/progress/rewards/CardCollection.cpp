/*
 * Keeps track of which cards wait for a place and which are placed, by their identifiers in
 * ProgressRecord. SortCards has to come first, since random draws and the list of waiting cards
 * rely on what it has sorted. A new card goes from a draw to the waiting list, and CardUsed moves
 * it to the placed ones, while a bought card is placed directly. Albums and pages keep their
 * progress in the same record.
 */
#include "game/progress/rewards/CardCollection.h"

#include "framework/rooms/CurrencyManager.h"
#include "framework/rooms/RecordEntries.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "game/progress/rewards/AlbumManagerBase.h"
#include "game/progress/rewards/OrvelPassRewards.h"
#include "game/progress/rewards/ProgressRecord.h"

using States = AlbumData::AlbumStates;

// --- which cards there are ---

void CardCollection::SortCards(const CardElementsHolder* cards, const AlbumIdentifier* album) {
  for (CardElementData* card : cards->cardElementDatas) {
    if (card->albumIdentifier != album) continue;
    // try_emplace keeps the first card of an identifier, so sorting an album again changes nothing
    // and complains about a missing rarity just once.
    const auto [known, isNew] = _cards.try_emplace(card->identifier, card);
    if (known->second != card) {
      Debug::LogErrorFormat("card {0} and card {1} have the same Identifier", card->name,
                            known->second->name);
    } else if (isNew && card->Rarity() == AlbumElement::RarityType::NONE) {
      Debug::LogErrorCat("Please set the rarity of ", card->name);
    }
  }
}

// --- drawing them ---

AlbumManagerBase* CardCollection::Albums() {
  if (!_albumManager) _albumManager = Scenes::Get<AlbumManagerBase>(Inactive::Include);
  return _albumManager;
}

// The last one that is open, else the last one.
const AlbumIdentifier* CardCollection::ActiveAlbum() {
  const AlbumDataHolder* albums = Albums() ? Albums()->GetDataHolder() : nullptr;
  if (!albums || albums->albumDatas.empty()) return nullptr;
  // With three albums of which the first two are open, the search from the end skips 2 and stops
  // at 1. With none open, the index stays at 2.
  int active = Count(albums->albumDatas) - 1;
  for (int i = active; i >= 0; --i) {
    if (AlbumState(albums, i) != States::ACVTIVE) continue;
    active = i;
    break;
  }
  return albums->albumDatas[active]->albumIdentifier;
}

CardCollection::DrawnCard CardCollection::GetRandomCardByRarity(AlbumElement::RarityType rarity,
                                                                bool firstCard) {
  if (firstCard) _currentCardsInPack.clear();
  const AlbumIdentifier* album = ActiveAlbum();
  std::vector<CardElementData*> all, rare, others;
  for (const auto& [identifier, card] : _cards) {
    if (card->albumIdentifier != album || card->Rarity() == AlbumElement::RarityType::NONE) continue;
    all.push_back(card);
    if (card->Rarity() != rarity) continue;
    rare.push_back(card);
    if (!Contains(_currentCardsInPack, card)) others.push_back(card);
  }
  // Cards of the rarity that are new to this pack come first, then repeats of that rarity, then
  // any card of the album that has a rarity. If a rarity has two cards, a third draw of it in one
  // pack repeats one of them.
  return Draw(Random::Pick(!others.empty() ? others : !rare.empty() ? rare : all));
}

CardCollection::DrawnCard CardCollection::GetExactCard(CardElementData* card, bool firstCard) {
  if (firstCard) _currentCardsInPack.clear();
  return Draw(card);
}

CardCollection::DrawnCard CardCollection::Draw(CardElementData* card) {
  if (!card) return {};
  _currentCardsInPack.push_back(card);
  // Asked before the card is noted, else each draw would seem a duplicate. A new card waits from
  // here on, so drawing it again, even in the same pack, gives a duplicate.
  const bool isKnown = IsPlaced(card) || Contains(ProgressRecord::Get().unUsedCardIndexes, card->identifier);
  if (!isKnown) ProgressRecord::Change().unUsedCardIndexes.push_back(card->identifier);
  return {card, isKnown};
}

// --- what becomes of them ---

std::vector<CardElementData*> CardCollection::GetUnUsedCards() const {
  std::vector<CardElementData*> cards;
  for (const int identifier : ProgressRecord::Get().unUsedCardIndexes) {
    // A card that was not sorted in yet is left out here but stays in the record.
    const auto card = _cards.find(identifier);
    if (card != _cards.end()) cards.push_back(card->second);
  }
  return cards;
}

std::vector<CardElementData*> CardCollection::GetPlacedCards(const CardElementsHolder* cards) const {
  std::vector<CardElementData*> placed;
  // The record leads, so the cards come in the order of their placing, not in that of the holder.
  for (const int identifier : ProgressRecord::Get().placedCardIndexes) {
    for (CardElementData* card : cards->cardElementDatas) {
      if (card->identifier == identifier) placed.push_back(card);
    }
  }
  return placed;
}

bool CardCollection::IsPlaced(const CardElementData* card) const {
  return Contains(ProgressRecord::Get().placedCardIndexes, card->identifier);
}

void CardCollection::CardUsed(CardElementData* card) {
  if (IsPlaced(card)) return Place(card);
  if (std::erase(ProgressRecord::Change().unUsedCardIndexes, card->identifier) == 0) {
    return Debug::LogErrorCat("Card should be in unUsedCards, but it's not ", card->name);
  }
  Place(card);
}

// The waiting list is not touched, so this is for cards that are not in it.
void CardCollection::CardBought(CardElementData* card) { Place(card); }

void CardCollection::Place(CardElementData* card) {
  if (IsPlaced(card)) return Debug::LogErrorCat("Card is already in used list ", card->name);
  ProgressRecord::Change().placedCardIndexes.push_back(card->identifier);
  // Comes after the change to the record, so that listeners find the card placed.
  OnStickerPlaced(card);
}

void CardCollection::AddDuplicateToCurrency(const CardElementData* card) {
  const int stars = card->cardInfoData->starCount;
  Find<CurrencyManager>()->AddStars(stars, false);
  ReportEarned(_analytics, Currency::Star, stars, "duplicate_sticker");
}

Task<> CardCollection::StickerStartedDragging(Ref<CardElementData> card) {
  if (Albums()) co_await Albums()->ActivateCorectAlbum(card);
  OnStickerDragStart(card);
}

// --- albums and pages ---

States CardCollection::AlbumState(const AlbumDataHolder* albums, int album) const {
  const auto* data = At(albums->albumDatas, album);
  const States atFirst = data ? (*data)->albumStates : States::INACTIVE;
  return States(EntryAt(ProgressRecord::Get().albumCompletionState, album, int(atFirst)));
}

void CardCollection::SetAlbumState(const AlbumDataHolder* albums, int album, States state) {
  const auto atFirst = [&](int i) { return int(AlbumState(albums, i)); };
  SetEntryAt(ProgressRecord::Change().albumCompletionState, album, int(state), atFirst);
}

bool CardCollection::AreRewardsUnlocked(int page) const {
  return Contains(ProgressRecord::Get().unlockedPageRewardIndexes, page);
}

bool CardCollection::IsPageClaimed(int page) {
  // The first call for a page answers false and records it, later ones answer true, so a caller
  // can give the rewards once. To look without recording, use AreRewardsUnlocked.
  if (AreRewardsUnlocked(page)) return true;
  ProgressRecord::Change().unlockedPageRewardIndexes.push_back(page);
  return false;
}
