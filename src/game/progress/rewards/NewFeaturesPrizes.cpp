// What the player has earned: packs, and prizes of the pass and of the gift store.

#include "framework/rooms/CurrencyManager.h"
#include "framework/rooms/RecordEntries.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/progress/rewards/OrvelPassRewards.h"
#include "game/progress/rewards/ProgressRecord.h"

using Reward = OrvelPassRewardDataHolder::Reward;
using Record = SaveManager::FreemiumFeatureData;

namespace {

// Resetting the pass and returning to one both go through these lists. A list of the pass that is
// missing here would outlive a reset and not come back with an earlier pass.
constexpr std::vector<int> Record::*kPassLists[] = {
    &Record::orvelPassCommonRewardsState, &Record::orvelPassCommonRewardsAccessState,
    &Record::orvelPassVipRewardsState, &Record::orvelPassVipRewardsAccessState};

// The type follows the record handed in: a constant one from Get gives a list to read, the one
// from Change a list to write. Level and SetLevel can thus share the choice of row.
auto& StatesIn(auto& record, const PassTrack& track) {
  return track.isVip ? record.orvelPassVipRewardsState : record.orvelPassCommonRewardsState;
}
auto& AccessIn(auto& record, const PassTrack& track) {
  return track.isVip ? record.orvelPassVipRewardsAccessState : record.orvelPassCommonRewardsAccessState;
}

}  // namespace

// --- packs ---

std::vector<PackInfoData*> NewFeaturesManager::GetSavedPackInfoDatas() const {
  std::vector<PackInfoData*> packs;
  for (const int index : ProgressRecord::Get().savedPackTypeIndexes) {
    const auto* kind = At(packInfoTypes->packInfoDatas, index);
    if (kind) packs.push_back(*kind);
  }
  return packs;
}

void NewFeaturesManager::AddPack(const PackInfoData* kind, int count) {
  const int index = IndexOf(packInfoTypes->packInfoDatas, kind);
  // Stands before Change, so an unknown kind leaves the record untouched.
  if (index < 0) return Debug::LogErrorCat("This pack is not among the packInfoTypes: ", kind);
  auto& packs = ProgressRecord::Change().savedPackTypeIndexes;
  packs.insert(packs.end(), std::size_t(std::max(count, 0)), index);
}

bool NewFeaturesManager::TakePack(const PackInfoData* kind) {
  auto& packs = ProgressRecord::Change().savedPackTypeIndexes;
  // An unknown kind has a negative index, which AddPack never stores, so nothing is found and
  // false is returned.
  const auto found = std::ranges::find(packs, IndexOf(packInfoTypes->packInfoDatas, kind));
  if (found == packs.end()) return false;
  packs.erase(found);
  return true;
}

// --- the pass ---

Reward NewFeaturesManager::Level(const PassTrack& track, int level) const {
  const Reward* atFirst = At(track.prizes->Rewards, level);
  Reward reward = atFirst ? *atFirst : Reward();
  // Only a starting value: an access state in the record replaces it below.
  if (!track.isVip) reward.RewardAccessState = RewardState::RewardAccessibility::UNLOCKED;
  const auto& record = ProgressRecord::Get();
  reward.RewardState =
      RewardState::RewardStates(EntryAt(StatesIn(record, track), level, int(reward.RewardState)));
  reward.RewardAccessState = RewardState::RewardAccessibility(
      EntryAt(AccessIn(record, track), level, int(reward.RewardAccessState)));
  return reward;
}

void NewFeaturesManager::SetLevel(const PassTrack& track, int level, const Reward& state) {
  auto& record = ProgressRecord::Change();
  // State and access are kept in two lists, and both are written at each call. A caller who wants
  // to change one should start from what Level returns, or the other is overwritten.
  SetEntryAt(StatesIn(record, track), level, int(state.RewardState),
             [&](int i) { return int(Level(track, i).RewardState); });
  SetEntryAt(AccessIn(record, track), level, int(state.RewardAccessState),
             [&](int i) { return int(Level(track, i).RewardAccessState); });
}

void NewFeaturesManager::ResetPassProgress() {
  Record& record = ProgressRecord::Change();
  for (const auto list : kPassLists) (record.*list).clear();
  auto* currencies = Find<CurrencyManager>();
  currencies->AddDiamonds(-currencies->GetDiamonds());
}

// Writes the whole record, cards and packs included, although ReturnToPass takes only the lists of
// the pass and the diamonds from it.
std::string NewFeaturesManager::PassProgress() const { return Json::Write(ProgressRecord::Get()); }

void NewFeaturesManager::ReturnToPass(const std::string& progress) {
  // Read into a record of its own, so that cards, packs and bags in the live one stay as they are
  // now.
  Record before;
  Json::Read(progress, before);
  Record& record = ProgressRecord::Change();
  for (const auto list : kPassLists) record.*list = before.*list;
  // Adds to the present diamonds instead of replacing them: 30 in the text and 12 now ask for 42
  // in total. Calling this twice would add the 30 twice.
  Find<CurrencyManager>()->AddDiamonds(before.diamondCurrency);
}

// --- bags of the gift store ---

bool NewFeaturesManager::IsBagClaimed(int bag) const {
  const auto* atFirst = At(giftStoreRewardData->Rewards, bag);
  return EntryAt(ProgressRecord::Get().giftStoreRewards, bag, atFirst && atFirst->isClaimed);
}

void NewFeaturesManager::ClaimBag(int bag) {
  // The function handed over answers for other bags as IsBagClaimed does, from the record or else
  // from the designers.
  SetEntryAt(ProgressRecord::Change().giftStoreRewards, bag, true, [&](int i) { return IsBagClaimed(i); });
}
