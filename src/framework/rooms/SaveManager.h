#pragma once

#include <functional>

#include "engine/json/Json.h"
#include "framework/identity/ShareableTag.h"
#include "framework/rooms/SaveRecords.h"
#include "framework/rooms/SharingInfo.h"
#include "framework/shell/ManagerBase.h"
#include "framework/utility/SerializableDictionary.h"

class ManagerRunner;

// Knows where everything lies in the save, and keeps three records of it as JSON: what the family of games
// shares, what this game remembers, and how far the player has got.
//
// The records are plain data: read them, change them, then call the Save of that record. What is more than
// that has an operation here, which does so itself. Whatever a frame has changed is written when it ends, all
// at once: a prize is never on the disk without the note that it was given.
class SaveManager : public ManagerBase {
 public:
  enum class PowerupType {
    BubbleRainbow = 0,
    BubbleBee = 1,
    BubbleDecrement = 2,
    PopItRainbow = 3,
    PopItBomb = 4,
    PopItSound = 5,
    Add5Moves = 6,
    AddBranch = 7,
    BirdsSound = 8,
  };

  // GameData.json: of this game alone.
  struct STORED UniqueData {
    std::string LastRoomName;         // "" before anything was played
    std::int64_t DeleteAllIndex = 0;  // of the resets that this game knows of
    bool showMainMenuPhoneNotification = false;
    std::string queuedTaskId;
    std::vector<ShareableVehicleTaskInfoJSON> savedPhoneTaskInfos;
  };

  // FreemiumFeaturesData.json: the player's progress in this game.
  struct STORED FreemiumFeatureData {
    class STORED PowerUpCountDictionary : public SerializableDictionary<PowerupType, int> {};
    class STORED MiniGameProgressesDictionary : public SerializableDictionary<std::string, int> {};

    int heartCurrency = 0;
    int starCurrency = 0;
    int fuelCurrency = 0;
    int diamondCurrency = 0;
    std::vector<int> placedCardIndexes;
    std::vector<int> unUsedCardIndexes;
    std::vector<int> savedPackTypeIndexes;
    std::vector<int> unlockedPageRewardIndexes;
    std::vector<int> orvelPassCommonRewardsState;
    std::vector<int> orvelPassVipRewardsState;
    std::vector<int> orvelPassCommonRewardsAccessState;
    std::vector<int> orvelPassVipRewardsAccessState;
    std::vector<int> miniGameLockState;
    std::vector<int> albumCompletionState;
    std::vector<bool> giftStoreRewards;
    PowerUpCountDictionary powerupCount;
    MiniGameProgressesDictionary miniGameProgresses;
    std::vector<Ref<SkinTag>> claimedSkinTags;  // and not applied yet
  };

  NOT_STORED bool saveEnabled = false;  // off: rooms begin anew at each visit
  NOT_STORED Ref<::SharingInfo> SharingInfo;
  NOT_STORED int CurrentListIndex = 0;  // of this game among those

  static constexpr const char* RoomExtension = ".room";
  static constexpr const char* InitialIdentifiersExtension = ".ids";
  static constexpr const char* RoomAppendedObjectsExtension = ".append";

  RUNTIME CommonData commonJson;
  RUNTIME UniqueData uniqueJson;
  RUNTIME FreemiumFeatureData freemiumFeatureJsonData;

  int Order() const override { return ManagerOrder::SAVE_MANAGER; }
  void HandleAwake(ManagerRunner* runner) override;
  void HandleLateUpdate(ManagerRunner*) override { SaveNow(); }
  void HandleReloadGame() override;

  // --- the records: read over what is in memory, or write as a whole when this frame ends ---
  void LoadCommon();
  void LoadUnique();
  void LoadFreemiumFeatureJson();
  void LoadRecords();  // all of them: other games may have written
  void SaveCommon() { _isCommonChanged = true; }
  void SaveUnique() { _isUniqueChanged = true; }
  void SaveFreemiumFeatureJson() { _isProgressChanged = true; }
  void SaveNow();    // where that may never come
  void SaveAgain();  // what the disk has refused: there may be space again
  // A record of somebody else's, at once. These answer what went wrong, or "".
  template <class Record>
  std::string LoadCustomJson(const std::string& key, Record& record) const {
    return ReadCustom(key, [&](const std::string& text) { Json::Read(text, record); });
  }
  template <class Record>
  std::string SaveCustomJson(const std::string& key, const Record& record) const {
    return Attempt([&] { WriteCustom(key, Json::Write(record)); });
  }

  // --- the places: folders exist once somebody has asked for them ---
  std::string GetRuntimeSharingVersion() const;  // name of the save's folder: "Nimbra-0.0.1"
  std::string GetRootPath() const;
  std::string GetGamePath() const;  // of this game alone
  std::string GetRoomsPath() const;
  std::string GetSharablesPath() const;
  std::string GetRoomFilePath(int roomIdentifier, const char* extension = RoomExtension) const;

  // --- the other games of the family ---
  // Each write of a room is counted, so that a game that comes back notices that another one has played.
  void IncrementSaveIndex();
  void UpdateSaveIndex();
  // Whether others have written rooms or records since this game did, or took over what they wrote. Reads the
  // records.
  bool SaveFilesModified();
  void IncrementResetIndex();
  void UpdateResetIndex();
  bool GamesReseted();
  // Where the next game goes when it is started or comes back.
  void SetGoToRoomInfo(std::string roomName, float startLocation);

  // --- versions ---
  std::string JsonBuildVersion() const;  // that this app recorded; "0" for none
  void SetJsonBuildVersion(const std::string& version);
  std::string BuildVersion() const;
  bool ShouldDeleteSave() const;  // this app is newer than what it recorded
  // All rooms and what travels between them. Records, and what they know, stay.
  void DeleteSaveFiles();

  // --- this game ---
  std::string LastLoadedRoom();
  void SetLastLoadedRoom(std::string roomName);
  void SetShowMainMenuPhoneNotification(bool isShown);

  // --- surroundings ---
  void SetIsDaytime(bool isDaytime);
  void SetWeatherStateIndex(int state);
  bool IsRoomAmbientInJson(const std::string& roomName) const;
  float GetJsonRoomAmbient(const std::string& roomName) const;  // 0 when there is none
  void SetJsonRoomAmbient(const FlatLightRoomAmbientInfo& info);
  void DeleteJsonRoomAmbient(const std::string& roomName);

  // --- daily gift ---
  int DailyGiftIndex();
  void SetDailyGiftIndex(int index);
  int DailyGiftTimer() const;
  void SetDailyGiftTimer(int day);
  void AutoSetDailyGiftTimer();  // to today
  static int Today();            // UTC

  // --- skins ---
  // Looks belong to things by their name.
  const SkinStateInfo* GetSkinState(const std::string& thing) const;  // nullptr: it has none yet
  void AddSkin(const std::string& thing, const std::string& tag);
  void SelectSkin(const std::string& thing, const std::string& tag);  // it wears that one now
  bool IsSkinBought(const std::string& tag) const;
  bool IsSkinDelivered(const std::string& tag) const;
  void BuySkin(const SkinBoughtInfo& info);
  void DeleteJsonSkin(const std::string& tag);
  void ResetBoughtSkins();
  bool ReceivedSkinsFromGame(const std::string& bundleId) const;
  void AddBundleIdForReceivedGifts(const std::string& bundleId);
  bool RemoveBundleIdForReceivedGifts(const std::string& bundleId);
  bool ReceivedSkinsInRoom(const std::string& room) const;
  void AddRoomNameForReceivedSkins(const std::string& room);
  void AddClaimedSkinTags(const std::vector<Ref<SkinTag>>& tags);
  void RemoveClaimedSkinTag(const SkinTag* tag);

  // --- items acquired in the world ---
  void UnlockDraggable(const std::string& keyTag);
  void SetDeliveredStatus(const std::string& keyTag, bool delivered);
  bool IsDraggableBought(const std::string& keyTag) const;
  bool IsDraggableDelivered(const std::string& keyTag) const;
  void ResetUnlockedDraggables();

  // --- phone and its vehicles ---
  void SavePhoneTask(const ShareableVehicleTaskInfoJSON& task, bool limitToTargetGame);
  std::vector<ShareableVehicleTaskInfoJSON> GetPhoneTasks() const;
  bool PhoneTaskExistsInJson(const std::string& taskId) const;
  void RemovePhoneTask(const std::string& taskId);
  void DeletePhoneTasks();
  void SetQueuedTaskId(std::string taskId);  // "" for none
  void SaveVehicleTaskInfo(const std::string& taskId, const std::string& bundleId);
  void EndShareableTask(const std::string& taskId, const std::string& bundleId);
  void RemoveVehicleTaskInfo(const std::string& taskId);                        // whichever app it drives to
  std::vector<ShareableVehicleTaskInfo> GetShareableVehicleTasksInfos() const;  // that drive to this app
  const ShareableVehicleTaskInfo* GetNextTaskForCurrentGame() const;            // nullptr when there is none
  bool PhoneTaskIsActive(const std::string& taskId) const;
  void AddTaskToCalledList(const std::string& taskId);
  void RemoveTaskToCalledList(const std::string& taskId);
  bool PhoneTaskWasCalledAtLeastOnce(const std::string& taskId) const;
  int GetMiniGameHighScore(const std::string& taskId) const;
  void SetMiniGameHighScore(const std::string& taskId, int score);
  std::string MetroDestinationBundleId();
  void SetMetroDestinationBundleId(std::string bundleId);

  // --- progress ---
  int GetPowerupCount(PowerupType type) const;
  void AddPowerUp(PowerupType type, int amount);
  int GetMiniGameProgress(const std::string& name) const;
  void SaveMiniGameProgress(const std::string& name, int progress);
  ::SharingInfo::SaveInfo SaveInfo() const;  // of this game

 private:
  static std::string Attempt(const std::function<void()>& work);  // what went wrong
  std::string ReadCustom(const std::string& key, const std::function<void(const std::string&)>& read) const;
  void WriteCustom(const std::string& key, const std::string& text) const;
  std::string GetCustomPath(const std::string& key) const;
  std::string SharingVersion() const;
  std::string GetCommonPath() const;

  std::int64_t _currentSaveIndex = 0;
  bool _isCommonChanged = false, _isUniqueChanged = false, _isProgressChanged = false;  // and not written yet
  bool _hasProgress = false;  // it was read
};
