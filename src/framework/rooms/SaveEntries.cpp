// What the save manager does with single entries of its records.

#include <algorithm>

#include "engine/device/Device.h"
#include "framework/rooms/RecordEntries.h"
#include "framework/rooms/SaveManager.h"
#include "framework/utility/Days.h"
#include "framework/utility/ListExtensions.h"

bool SkinStateInfo::HasTag(const std::string& tag) const { return Contains(skinTags, tag); }
std::string SkinStateInfo::Selected() const {
  const std::string* tag = At(skinTags, _selectedIndex);
  return tag ? *tag : "";
}

namespace {

const std::string& ThisApp() { return Device::Get().app; }

}  // namespace

// --- this game ---

std::string SaveManager::LastLoadedRoom() {
  LoadUnique();
  return uniqueJson.LastRoomName;
}
void SaveManager::SetLastLoadedRoom(std::string roomName) {
  uniqueJson.LastRoomName = std::move(roomName);
  SaveUnique();
}
void SaveManager::SetShowMainMenuPhoneNotification(bool isShown) {
  uniqueJson.showMainMenuPhoneNotification = isShown;
  SaveUnique();
}

// --- surroundings ---

void SaveManager::SetIsDaytime(bool isDaytime) {
  commonJson.IsDayTime = isDaytime;
  SaveCommon();
}
void SaveManager::SetWeatherStateIndex(int state) {
  commonJson.weatherStateIndex = state;
  SaveCommon();
}

bool SaveManager::IsRoomAmbientInJson(const std::string& roomName) const {
  return First(commonJson.roomAmbients, &FlatLightRoomAmbientInfo::roomName, roomName);
}
float SaveManager::GetJsonRoomAmbient(const std::string& roomName) const {
  const auto* info = First(commonJson.roomAmbients, &FlatLightRoomAmbientInfo::roomName, roomName);
  return info ? info->roomAmbient : 0;
}
void SaveManager::SetJsonRoomAmbient(const FlatLightRoomAmbientInfo& info) {
  const std::string& room = info.roomName;
  if (IsRoomAmbientInJson(room) && GetJsonRoomAmbient(room) == info.roomAmbient) return;
  DeleteJsonRoomAmbient(room);
  commonJson.roomAmbients.push_back(info);
}
void SaveManager::DeleteJsonRoomAmbient(const std::string& roomName) {
  Erase(commonJson.roomAmbients, &FlatLightRoomAmbientInfo::roomName, roomName);
  SaveCommon();
}

// --- daily gift ---

int SaveManager::DailyGiftIndex() {
  LoadCommon();
  auto& gifts = commonJson.dailyGiftIndexes;
  if (const auto* gift = First(gifts, &DailyGiftInfo::bundleId, ThisApp())) return gift->currentIndex;
  return gifts.emplace_back(ThisApp()).currentIndex;
}
void SaveManager::SetDailyGiftIndex(int index) {
  auto& gifts = commonJson.dailyGiftIndexes;
  if (!First(gifts, &DailyGiftInfo::bundleId, ThisApp())) gifts.emplace_back(ThisApp());
  for (DailyGiftInfo& gift : gifts) {
    if (gift.bundleId == ThisApp()) gift.currentIndex = index;
  }
  SaveCommon();
}

int SaveManager::DailyGiftTimer() const {
  const auto* gift = First(commonJson.dailyGiftIndexes, &DailyGiftInfo::bundleId, ThisApp());
  return gift ? gift->giftTimer : 0;
}
void SaveManager::SetDailyGiftTimer(int day) {
  auto* gift = First(commonJson.dailyGiftIndexes, &DailyGiftInfo::bundleId, ThisApp());
  if (!gift) return;
  gift->giftTimer = day;
  SaveCommon();
}
void SaveManager::AutoSetDailyGiftTimer() { SetDailyGiftTimer(Today()); }
int SaveManager::Today() { return Days::Of(Date::Utc()); }

// --- skins ---

const SkinStateInfo* SaveManager::GetSkinState(const std::string& thing) const {
  return First(commonJson.skinStateInfos, &SkinStateInfo::key, thing);
}
void SaveManager::AddSkin(const std::string& thing, const std::string& tag) {
  auto* state = First(commonJson.skinStateInfos, &SkinStateInfo::key, thing);
  if (!state) state = &commonJson.skinStateInfos.emplace_back(thing);
  if (state->HasTag(tag)) return;
  state->skinTags.push_back(tag);
  SaveCommon();
}
void SaveManager::SelectSkin(const std::string& thing, const std::string& tag) {
  AddSkin(thing, tag);
  auto* state = First(commonJson.skinStateInfos, &SkinStateInfo::key, thing);
  if (state->Selected() == tag) return;
  state->_selectedIndex = IndexOf(state->skinTags, tag);
  SaveCommon();
}

bool SaveManager::IsSkinBought(const std::string& tag) const {
  return First(commonJson.boughtSkins, &SkinBoughtInfo::skinTag, tag) || IsSkinDelivered(tag);
}
bool SaveManager::IsSkinDelivered(const std::string& tag) const {
  return std::ranges::any_of(commonJson.skinStateInfos, [&](const auto& info) { return info.HasTag(tag); });
}

void SaveManager::BuySkin(const SkinBoughtInfo& info) {
  if (IsSkinBought(info.skinTag)) return;
  commonJson.boughtSkins.push_back(info);
  SaveCommon();
}
void SaveManager::DeleteJsonSkin(const std::string& tag) {
  Erase(commonJson.boughtSkins, &SkinBoughtInfo::skinTag, tag);
  SaveCommon();
}
void SaveManager::ResetBoughtSkins() {
  commonJson.boughtSkins.clear();
  commonJson.gotSkinsFromGames.clear();
  SaveCommon();
}

bool SaveManager::ReceivedSkinsFromGame(const std::string& bundleId) const {
  return Contains(commonJson.gotSkinsFromGames, bundleId);
}
void SaveManager::AddBundleIdForReceivedGifts(const std::string& bundleId) {
  AddOnce(commonJson.gotSkinsFromGames, bundleId);
  SaveCommon();
}
bool SaveManager::RemoveBundleIdForReceivedGifts(const std::string& bundleId) {
  const auto found = std::ranges::find(commonJson.gotSkinsFromGames, bundleId);
  if (found == commonJson.gotSkinsFromGames.end()) return false;
  commonJson.gotSkinsFromGames.erase(found);
  SaveCommon();
  return true;
}

bool SaveManager::ReceivedSkinsInRoom(const std::string& room) const {
  return Contains(commonJson.roomsWithSkins, room);
}
void SaveManager::AddRoomNameForReceivedSkins(const std::string& room) {
  if (ReceivedSkinsInRoom(room)) return;
  commonJson.roomsWithSkins.push_back(room);
  SaveCommon();
}

void SaveManager::AddClaimedSkinTags(const std::vector<Ref<SkinTag>>& tags) {
  auto& claimed = freemiumFeatureJsonData.claimedSkinTags;
  claimed.insert(claimed.end(), tags.begin(), tags.end());
  SaveFreemiumFeatureJson();
}
void SaveManager::RemoveClaimedSkinTag(const SkinTag* tag) {
  auto& claimed = freemiumFeatureJsonData.claimedSkinTags;
  const auto found = std::ranges::find(claimed, tag);
  if (found != claimed.end()) claimed.erase(found);
  SaveFreemiumFeatureJson();
}

// --- items acquired in the world ---

void SaveManager::UnlockDraggable(const std::string& keyTag) {
  commonJson.unlockedDraggablesStatus.push_back({ThisApp(), keyTag, false});
  SaveCommon();
}
void SaveManager::SetDeliveredStatus(const std::string& keyTag, bool delivered) {
  for (UnlockedDraggableStatus& status : commonJson.unlockedDraggablesStatus) {
    if (status.keyTag == keyTag) status.delivered = delivered;
  }
  SaveCommon();
}
bool SaveManager::IsDraggableBought(const std::string& keyTag) const {
  return First(commonJson.unlockedDraggablesStatus, &UnlockedDraggableStatus::keyTag, keyTag);
}
bool SaveManager::IsDraggableDelivered(const std::string& keyTag) const {
  const auto* status = First(commonJson.unlockedDraggablesStatus, &UnlockedDraggableStatus::keyTag, keyTag);
  return status && status->delivered;
}
void SaveManager::ResetUnlockedDraggables() {
  commonJson.unlockedDraggablesStatus.clear();
  SaveCommon();
}

// --- phone and its vehicles ---

void SaveManager::SavePhoneTask(const ShareableVehicleTaskInfoJSON& task, bool limitToTargetGame) {
  auto& tasks = limitToTargetGame ? uniqueJson.savedPhoneTaskInfos : commonJson.savedPhoneTaskInfos;
  if (First(tasks, &ShareableVehicleTaskInfoJSON::taskId, task.taskId)) return;
  tasks.push_back(task);
  limitToTargetGame ? SaveUnique() : SaveCommon();
}

std::vector<ShareableVehicleTaskInfoJSON> SaveManager::GetPhoneTasks() const {
  std::vector<ShareableVehicleTaskInfoJSON> tasks = commonJson.savedPhoneTaskInfos;
  const auto& own = uniqueJson.savedPhoneTaskInfos;
  tasks.insert(tasks.end(), own.begin(), own.end());
  return tasks;
}

bool SaveManager::PhoneTaskExistsInJson(const std::string& taskId) const {
  return First(commonJson.savedPhoneTaskInfos, &ShareableVehicleTaskInfoJSON::taskId, taskId);
}
void SaveManager::RemovePhoneTask(const std::string& taskId) {
  Erase(commonJson.savedPhoneTaskInfos, &ShareableVehicleTaskInfoJSON::taskId, taskId);
  SaveCommon();
}
void SaveManager::DeletePhoneTasks() {
  commonJson.savedPhoneTaskInfos.clear();
  commonJson.shareableVehicleTasksInfos.clear();
  SaveCommon();
  uniqueJson.savedPhoneTaskInfos.clear();
  SaveUnique();
}
void SaveManager::SetQueuedTaskId(std::string taskId) {
  uniqueJson.queuedTaskId = std::move(taskId);
  SaveUnique();
}

void SaveManager::SaveVehicleTaskInfo(const std::string& taskId, const std::string& bundleId) {
  commonJson.shareableVehicleTasksInfos.push_back({taskId, bundleId});
  AddTaskToCalledList(taskId);
}
void SaveManager::EndShareableTask(const std::string& taskId, const std::string& bundleId) {
  std::erase_if(commonJson.shareableVehicleTasksInfos,
                [&](const auto& task) { return task.taskId == taskId && task.bundleId == bundleId; });
  SaveCommon();
}
void SaveManager::RemoveVehicleTaskInfo(const std::string& taskId) {
  Erase(commonJson.shareableVehicleTasksInfos, &ShareableVehicleTaskInfo::taskId, taskId);
  SaveCommon();
}

std::vector<ShareableVehicleTaskInfo> SaveManager::GetShareableVehicleTasksInfos() const {
  std::vector<ShareableVehicleTaskInfo> tasks;
  std::ranges::copy_if(commonJson.shareableVehicleTasksInfos, std::back_inserter(tasks),
                       [](const auto& task) { return task.bundleId == ThisApp(); });
  return tasks;
}
const ShareableVehicleTaskInfo* SaveManager::GetNextTaskForCurrentGame() const {
  return First(commonJson.shareableVehicleTasksInfos, &ShareableVehicleTaskInfo::bundleId, ThisApp());
}
bool SaveManager::PhoneTaskIsActive(const std::string& taskId) const {
  return First(commonJson.shareableVehicleTasksInfos, &ShareableVehicleTaskInfo::taskId, taskId);
}

void SaveManager::AddTaskToCalledList(const std::string& taskId) {
  AddOnce(commonJson.phoneTaskVehiclesCalled, taskId);
  SaveCommon();
}
void SaveManager::RemoveTaskToCalledList(const std::string& taskId) {
  std::erase(commonJson.phoneTaskVehiclesCalled, taskId);
  SaveCommon();
}
bool SaveManager::PhoneTaskWasCalledAtLeastOnce(const std::string& taskId) const {
  return Contains(commonJson.phoneTaskVehiclesCalled, taskId);
}

int SaveManager::GetMiniGameHighScore(const std::string& taskId) const {
  const auto* info =
      First(commonJson.phoneMiniGameHighscoresInfo, &PhoneMiniGameHighscoresInfo::taskId, taskId);
  return info ? info->highscore : 0;
}
void SaveManager::SetMiniGameHighScore(const std::string& taskId, int score) {
  auto& scores = commonJson.phoneMiniGameHighscoresInfo;
  if (auto* info = First(scores, &PhoneMiniGameHighscoresInfo::taskId, taskId)) {
    info->highscore = score;
  } else {
    scores.push_back({taskId, score});
  }
  SaveCommon();
}

std::string SaveManager::MetroDestinationBundleId() {
  LoadCommon();
  return commonJson.metroDestinationBundleId;
}
void SaveManager::SetMetroDestinationBundleId(std::string bundleId) {
  commonJson.metroDestinationBundleId = std::move(bundleId);
  SaveCommon();
}

// --- progress ---

int SaveManager::GetPowerupCount(PowerupType type) const {
  return ValueOf(freemiumFeatureJsonData.powerupCount, type);
}
void SaveManager::AddPowerUp(PowerupType type, int amount) {
  const auto [count, isNew] = freemiumFeatureJsonData.powerupCount.try_emplace(type, amount);
  if (!isNew) count->second = Counted(std::int64_t{count->second} + amount);
  SaveFreemiumFeatureJson();
}

int SaveManager::GetMiniGameProgress(const std::string& name) const {
  return ValueOf(freemiumFeatureJsonData.miniGameProgresses, name);
}
void SaveManager::SaveMiniGameProgress(const std::string& name, int progress) {
  freemiumFeatureJsonData.miniGameProgresses[name] = progress;
  SaveFreemiumFeatureJson();
}
