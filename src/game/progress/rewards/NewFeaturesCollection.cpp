// What the player has collected: cards, packs, and the prizes of albums, pages, levels and bags.

#include "framework/rooms/CurrencyManager.h"
#include "framework/rooms/RecordEntries.h"
#include "framework/rooms/SaveManager.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "game/progress/rewards/AlbumManagerBase.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/progress/rewards/OrvelPassRewards.h"

namespace {

using States = AlbumData::AlbumStates;
using Reward = OrvelPassRewardDataHolder::Reward;

// Refers to the live record, not a copy, and asks for no save.
const SaveManager::FreemiumFeatureData& Record() { return Find<SaveManager>()->freemiumFeatureJsonData; }

// To be changed: it is written at the end of the frame.
SaveManager::FreemiumFeatureData& ChangedRecord() {
  // The save is asked for before the caller has changed anything, which works because writing
  // waits. Call it only where something may change, since a save is requested either way.
  auto* saves = Find<SaveManager>();
  saves->SaveFreemiumFeatureJsonSoon();
  return saves->freemiumFeatureJsonData;
}

}  // namespace

// --- which cards there are ---

void NewFeaturesManager::SortCards(const CardElementsHolder* cards, const AlbumIdentifier* album) {
  // Gathers the cards of one album by identifier, passing over empty entries. The first card with
  // an identifier keeps it; a different one with the same identifier is reported and left out.
  // Meeting the same card again does nothing.
  for (CardElementData* card : cards->cardElementDatas) {
    if (!card || card->albumIdentifier != album) continue;
    const auto [known, isNew] = _cards.try_emplace(card->identifier, card);
    if (known->second != card) {
      Debug::LogErrorFormat("card {0} and card {1} have the same Identifier", card->name,
                            known->second->name);
    } else if (isNew && card->Rarity() == AlbumElement::RarityType::NONE) {
      // Such a card stays known and can be given exactly, but GetRandomCardByRarity passes it
      // over.
      Debug::LogErrorCat("Please set the rarity of ", card->name);
    }
  }
}

// --- drawing them ---

AlbumManagerBase* NewFeaturesManager::Albums() {
  // Sought on first need and then kept. As long as none is found, each call looks again, and
  // callers have to expect nullptr.
  if (!_albumManager) _albumManager = Scenes::Get<AlbumManagerBase>(Inactive::Include);
  return _albumManager;
}

// The last one that is open, else the last one.
const AlbumIdentifier* NewFeaturesManager::ActiveAlbum() {
  const AlbumDataHolder* albums = Albums() ? Albums()->GetDataHolder() : nullptr;
  if (!albums || albums->albumDatas.empty()) return nullptr;
  // Starts with the last album as the answer for the case that none is open. With three albums of
  // which 0 and 1 are open, the loop stops at 1; with none open, 2 remains.
  int active = int(albums->albumDatas.size()) - 1;
  for (int i = active; i >= 0; --i) {
    if (AlbumState(albums, i) != States::ACVTIVE) continue;
    active = i;
    break;
  }
  return albums->albumDatas[std::size_t(active)]->albumIdentifier;
}

// Draws from the active album in three steps of preference: cards of the rarity that this pack has
// not had, then any of that rarity, then any card with a rarity at all. If the album has A and B
// of the rarity and the pack already gave A, B comes next; a third draw picks from A and B again.
NewFeaturesManager::DrawnCard NewFeaturesManager::GetRandomCardByRarity(AlbumElement::RarityType rarity,
                                                                        bool firstCard) {
  // The cards of the pack are remembered from call to call, so the first draw of each pack has to
  // say so. Otherwise cards of the pack before would still count as repeats.
  if (firstCard) _currentCardsInPack.clear();
  const AlbumIdentifier* album = ActiveAlbum();
  std::vector<CardElementData*> all, rare, others;
  for (const auto& [identifier, card] : _cards) {
    if (card->albumIdentifier != album || card->Rarity() == AlbumElement::RarityType::NONE) continue;
    all.push_back(card);
    if (card->Rarity() != rarity) continue;
    rare.push_back(card);
    if (!std::ranges::count(_currentCardsInPack, card)) others.push_back(card);
  }
  return Draw(Random::Pick(!others.empty() ? others : !rare.empty() ? rare : all));
}

// The given card is remembered as part of the pack, too, so a random draw after it avoids it where
// it can.
NewFeaturesManager::DrawnCard NewFeaturesManager::GetExactCard(CardElementData* card, bool firstCard) {
  if (firstCard) _currentCardsInPack.clear();
  return Draw(card);
}

NewFeaturesManager::DrawnCard NewFeaturesManager::Draw(CardElementData* card) {
  if (!card) return {};
  _currentCardsInPack.push_back(card);
  // Has to be asked before the card is entered below, or every new card would be reported as
  // known. A known card is not entered again, so drawing repeats does not lengthen the waiting
  // list.
  const bool isKnown = IsPlaced(card) || std::ranges::count(Record().unUsedCardIndexes, card->identifier);
  if (!isKnown) ChangedRecord().unUsedCardIndexes.push_back(card->identifier);
  return {card, isKnown};
}

// --- what becomes of them ---

std::vector<CardElementData*> NewFeaturesManager::GetUnUsedCards() const {
  std::vector<CardElementData*> cards;
  // Keeps the order in which the cards were entered. An identifier without a card among those
  // sorted in is passed over here but stays in the record.
  for (const int identifier : Record().unUsedCardIndexes) {
    const auto card = _cards.find(identifier);
    if (card != _cards.end()) cards.push_back(card->second);
  }
  return cards;
}

std::vector<CardElementData*> NewFeaturesManager::GetPlacedCards(const CardElementsHolder* cards) const {
  std::vector<CardElementData*> placed;
  // The outer loop runs over the record, so the result is in the order of placing, not in that of
  // the holder. Placed cards that the holder lacks are left out.
  for (const int identifier : Record().placedCardIndexes) {
    for (CardElementData* card : cards->cardElementDatas) {
      if (card && card->identifier == identifier) placed.push_back(card);
    }
  }
  return placed;
}

bool NewFeaturesManager::IsPlaced(const CardElementData* card) const {
  return std::ranges::count(Record().placedCardIndexes, card->identifier);
}

void NewFeaturesManager::CardUsed(CardElementData* card) {
  // Place only reports a card that is already placed. Going there first leaves the waiting list as
  // it is.
  if (IsPlaced(card)) return Place(card);
  // Erasing is also the test: when nothing was removed, the card was not waiting, and it is
  // reported instead of placed.
  if (std::erase(ChangedRecord().unUsedCardIndexes, card->identifier) == 0) {
    return Debug::LogErrorCat("Card should be in unUsedCards, but it's not ", card->name);
  }
  Place(card);
}

// A bought card need not have waited among the unused ones, so the check of CardUsed does not
// apply.
void NewFeaturesManager::CardBought(CardElementData* card) { Place(card); }

void NewFeaturesManager::Place(CardElementData* card) {
  if (IsPlaced(card)) return Debug::LogErrorCat("Card is already in used list ", card->name);
  // Entered before the event, so that listeners who ask IsPlaced already get true.
  ChangedRecord().placedCardIndexes.push_back(card->identifier);
  OnStickerPlaced(card);
}

void NewFeaturesManager::AddDuplicateToCurrency(const CardElementData* card) {
  // A card without info is worth 0 stars, and that amount is passed on and reported as well.
  const int stars = card->cardInfoData ? card->cardInfoData->starCount : 0;
  Find<CurrencyManager>()->AddStars(stars, false);
  ReportEarned(_analytics, Currency::Star, stars, "duplicate_sticker");
}

Task<> NewFeaturesManager::StickerStartedDragging(Ref<CardElementData> card) {
  // Listeners hear of the drag only when the album manager has finished its change of album.
  // Without a manager they hear of it at once.
  if (Albums()) co_await Albums()->ActivateCorectAlbum(card);
  OnStickerDragStart(card);
}

// --- packs ---

std::vector<PackInfoData*> NewFeaturesManager::GetSavedPackInfoDatas() const {
  std::vector<PackInfoData*> packs;
  if (!packInfoTypes) return packs;
  // The record holds packs as places in packInfoTypes, so moving entries in that list would turn
  // saved packs into other kinds. Places that lead to no kind are passed over.
  for (const int index : Record().savedPackTypeIndexes) {
    const auto* kind = At(packInfoTypes->packInfoDatas, index);
    if (kind && *kind) packs.push_back(*kind);
  }
  return packs;
}

void NewFeaturesManager::AddPack(const PackInfoData* kind, int count) {
  const auto& kinds = packInfoTypes->packInfoDatas;
  const auto found = std::ranges::find(kinds, kind);
  if (found == kinds.end()) return Debug::LogErrorCat("This pack is not among the packInfoTypes: ", kind);
  auto& packs = ChangedRecord().savedPackTypeIndexes;
  // A negative count becomes 0 before the conversion, which would otherwise make it a huge number.
  // Three packs of the kind at place 2 append 2, 2, 2.
  packs.insert(packs.end(), std::size_t(std::max(count, 0)), int(found - kinds.begin()));
}

bool NewFeaturesManager::TakePack(const PackInfoData* kind) {
  const auto& kinds = packInfoTypes->packInfoDatas;
  auto& packs = ChangedRecord().savedPackTypeIndexes;
  // A kind that is not in the list yields the size of the list, a place AddPack never enters. Of
  // several equal packs the first one found, thus the oldest, is taken.
  const auto found = std::ranges::find(packs, int(std::ranges::find(kinds, kind) - kinds.begin()));
  if (found == packs.end()) return false;
  packs.erase(found);
  return true;
}

// --- albums and pages ---

States NewFeaturesManager::AlbumState(const AlbumDataHolder* albums, int album) const {
  const auto* data = At(albums->albumDatas, album);
  // The designers' state serves as the fallback for an album that the record has no entry for; an
  // album without data falls back to INACTIVE.
  const States atFirst = data && *data ? (*data)->albumStates : States::INACTIVE;
  return States(EntryAt(Record().albumCompletionState, album, int(atFirst)));
}

void NewFeaturesManager::SetAlbumState(const AlbumDataHolder* albums, int album, States state) {
  const auto atFirst = [&](int i) { return int(AlbumState(albums, i)); };
  SetEntryAt(ChangedRecord().albumCompletionState, album, int(state), atFirst);
}

bool NewFeaturesManager::AreRewardsUnlocked(int page) const {
  return std::ranges::count(Record().unlockedPageRewardIndexes, page);
}

// Asks and claims in one go: the first call for a page enters it and returns false, later ones
// return true. To ask without claiming, use AreRewardsUnlocked.
bool NewFeaturesManager::IsPageClaimed(int page) {
  if (AreRewardsUnlocked(page)) return true;
  ChangedRecord().unlockedPageRewardIndexes.push_back(page);
  return false;
}

// --- the pass ---

Reward NewFeaturesManager::Level(const PassTrack& track, int level) const {
  // Puts a level together in layers: the designers' reward, then the rule for the common row, then
  // what the record says. A level beyond the list starts from an empty Reward.
  const Reward* atFirst = At(track.prizes->Rewards, level);
  Reward reward = atFirst ? *atFirst : Reward();
  // Has to stand before the record is read, so that a recorded access state still wins over it.
  if (!track.isVip) reward.RewardAccessState = RewardState::RewardAccessibility::UNLOCKED;
  const auto& record = Record();
  const auto& states = track.isVip ? record.orvelPassVipRewardsState : record.orvelPassCommonRewardsState;
  const auto& access =
      track.isVip ? record.orvelPassVipRewardsAccessState : record.orvelPassCommonRewardsAccessState;
  reward.RewardState = RewardState::RewardStates(EntryAt(states, level, int(reward.RewardState)));
  reward.RewardAccessState =
      RewardState::RewardAccessibility(EntryAt(access, level, int(reward.RewardAccessState)));
  return reward;
}

void NewFeaturesManager::SetLevel(const PassTrack& track, int level, const Reward& state) {
  auto& record = ChangedRecord();
  auto& states = track.isVip ? record.orvelPassVipRewardsState : record.orvelPassCommonRewardsState;
  auto& access =
      track.isVip ? record.orvelPassVipRewardsAccessState : record.orvelPassCommonRewardsAccessState;
  // Only the state and the access of the given reward are stored, each in its own list by level.
  // Its other fields always come from the designers' list.
  SetEntryAt(states, level, int(state.RewardState), [&](int i) { return int(Level(track, i).RewardState); });
  SetEntryAt(access, level, int(state.RewardAccessState),
             [&](int i) { return int(Level(track, i).RewardAccessState); });
}

void NewFeaturesManager::ResetPassProgress() {
  auto& record = ChangedRecord();
  for (auto* list : {&record.orvelPassCommonRewardsState, &record.orvelPassCommonRewardsAccessState,
                     &record.orvelPassVipRewardsState, &record.orvelPassVipRewardsAccessState}) {
    // With its lists empty, Level falls back to what designers have set, so nothing has to be
    // written for each level.
    list->clear();
  }
  auto* currencies = Find<CurrencyManager>();
  // Adds the present amount with its sign turned: with 40 diamonds it adds -40.
  currencies->AddDiamonds(-currencies->GetDiamonds());
}

// --- bags of the gift store ---

bool NewFeaturesManager::IsBagClaimed(int bag) const {
  const auto* atFirst = giftStoreRewardData ? At(giftStoreRewardData->Rewards, bag) : nullptr;
  // Without a holder or an entry for this bag, the fallback is that it is not claimed.
  return EntryAt(Record().giftStoreRewards, bag, atFirst && atFirst->isClaimed);
}

void NewFeaturesManager::ClaimBag(int bag) {
  SetEntryAt(ChangedRecord().giftStoreRewards, bag, true, [&](int i) { return IsBagClaimed(i); });
}
