#pragma once

#include <string>
#include <vector>

#include "engine/reflection/Markers.h"

// What all games of the family keep together, in CommonSave.json. The names of the fields are the keys in the
// file, which older games and siblings read too: they never change. An app is named by its identifier, a tag
// by the name of its asset.

// The room that the next game of the family is to open.
struct AppNavGoToRoomInfo {
  std::string roomName;
  float startLocation = 0;  // of the camera, in widths of the room; negative: the room's own start
};

struct BuildVersionInfo {
  static constexpr const char* kDefaultBuildVersion = "0";  // none recorded

  std::string bundleId;
  std::string buildNumber = kDefaultBuildVersion;  // decimal
};

struct DailyGiftInfo {
  std::string bundleId;
  int currentIndex = -1;  // -1: no gift taken yet
  int giftTimer = 0;      // a day, counted from 1970
};

struct SkinBoughtInfo {
  std::string skinTag;
  std::string goToRoom;
  std::string bundleId;
};

struct SkinStateInfo {
  bool HasTag(const std::string& tag) const;
  std::string Selected() const;  // "" for none

  std::string key;
  std::vector<std::string> skinTags;
  int _selectedIndex = 0;
};

struct FlatLightRoomAmbientInfo {
  std::string roomName;
  float roomAmbient = 0;
};

struct UnlockedDraggableStatus {
  std::string bundleId;
  std::string keyTag;
  bool delivered = false;
};

// An errand that a vehicle is on, and the app that it drives to.
struct ShareableVehicleTaskInfo {
  std::string taskId;
  std::string bundleId;
};

enum class ScreenType {
  None = 0,
  Apps = 1,
  Contacts = 2,
  Mixed = 3,
  Home = 4,
  InstalledGames = 5,
  Tooltips = 6,
  Pizza = 7,
  GoToStore = 8,
};

// An errand that the phone offers.
struct ShareableVehicleTaskInfoJSON {
  std::string taskId;
  std::string bundleId;
  ScreenType gotoScreenType = ScreenType::None;
  bool showIntermediaryScreen = false;
};

struct PhoneMiniGameHighscoresInfo {
  std::string taskId;
  int highscore = 0;
};

struct STORED CommonData {
  std::int64_t DeleteAllIndex = 0;  // counts resets of the whole family
  std::int64_t SaveIndex = 0;       // counts writes of rooms, whoever made them
  std::string JsonSharingVersion;   // of the game that wrote the file last
  AppNavGoToRoomInfo GoToRoomInfo;
  std::vector<BuildVersionInfo> buildVersionInfos;
  std::vector<DailyGiftInfo> dailyGiftIndexes;
  bool IsDayTime = true;
  int weatherStateIndex = 0;
  std::vector<SkinBoughtInfo> boughtSkins;
  std::vector<FlatLightRoomAmbientInfo> roomAmbients;
  std::vector<SkinStateInfo> skinStateInfos;
  std::vector<std::string> gotSkinsFromGames;
  std::vector<std::string> roomsWithSkins;
  std::vector<UnlockedDraggableStatus> unlockedDraggablesStatus;
  std::vector<ShareableVehicleTaskInfo> shareableVehicleTasksInfos;
  std::vector<ShareableVehicleTaskInfo> phoneTasksInfo;  // siblings expect the key; always written empty
  std::vector<ShareableVehicleTaskInfoJSON> savedPhoneTaskInfos;
  std::vector<std::string> phoneTaskVehiclesCalled;
  std::vector<PhoneMiniGameHighscoresInfo> phoneMiniGameHighscoresInfo;
  std::string metroDestinationBundleId;
};
