#include <gmock/gmock.h>

#include "engine/device/Device.h"
#include "engine/log/Log.h"
#include "engine/objects/Copy.h"
#include "engine/objects/World.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/Scribe.h"
#include "framework/files/SimpleFileInterface.h"
#include "framework/files/Stream.h"
#include "framework/rooms/CurrencyManager.h"
#include "framework/rooms/SaveStage.h"
#include "framework/shell/ManagerRunner.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/support/FaultyDisk.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

class SaveManagerTest : public testing::Test {
 protected:
  SaveManagerTest() { Begin(); }
  ~SaveManagerTest() override {
    Log::SetListener({});
    EndGame();
  }

  void Begin() {
    Log::SetListener([this](const Log::Entry& entry) {
      if (entry.kind >= Log::Kind::Warning) complaints.push_back(entry.text);
    });
    AppFileInterface::SetFileInterface(std::make_shared<SimpleFileInterface>(folder.path));
    SceneObject* object = SceneObject::CreateTemplate("managers");
    auto* runner = object->Add<ManagerRunner>();
    runner->uniqueManagers = {saves = MakeAsset<SaveManager>(), money = MakeAsset<CurrencyManager>()};
    Copy(object);
    saves->SaveNow();  // the first frame ends
  }
  // As if the process had been killed: nothing is written any more.
  void Restart() {
    EndGame();
    Begin();
  }

  static auto& Files() { return *AppFileInterface::FileInterface(); }
  // Without the checksum.
  std::string Read(const std::string& name) const {
    const std::string text = FileInterfaceExtensions::ReadAllText(Files(), folder / name);
    return text.substr(0, text.find('\n'));
  }
  void Write(const std::string& name, const std::string& text) const {
    FileInterfaceExtensions::WriteAllText(Files(), folder / name, text);
  }

  TestFolder folder;
  SaveManager* saves = nullptr;
  CurrencyManager* money = nullptr;
  std::vector<std::string> complaints;
};

TEST_F(SaveManagerTest, SavesWithinASaveTakeEffectWithIt) {
  const auto write = [&](const char* name, bool finishes) {
    SaveStage stage;
    {
      SaveStage part;
      Write(name, "text");
      part.Finish();
    }
    if (finishes) stage.Finish();
  };
  write("kept", true);
  write("given up", false);
  EXPECT_EQ(Read("kept"), "text");
  EXPECT_FALSE(Files().FileExists(folder / "given up"));
}

TEST_F(SaveManagerTest, ProgressSurvivesAKill) {
  int heard = 0;
  money->OnStarCurrencyChanged += {money, [&] { heard = money->GetStars(); }};
  money->AddCurrency(CurrencyManager::CurrenyType::Star, 5);
  money->AddStars(1, false);
  money->AddHearts(30);
  money->AddHearts(-100);
  money->AddCurrency(static_cast<CurrencyManager::CurrenyType>(7), 3);
  EXPECT_EQ(heard, 5) << "counters on the screen read the amount when they hear of it";
  saves->SaveNow();  // the frame ends
  Restart();
  EXPECT_EQ(money->GetStars(), 6);
  EXPECT_EQ(money->GetHearts(), 0);
  EXPECT_EQ(money->GetFuel(), 0);
  EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(SaveManagerTest, WritesInACopyFromAReadOnlyDisk) {
  const std::filesystem::path rooms = saves->GetRoomsPath(), letters = folder.path / "letters";
  const auto copied = std::filesystem::perms(0555);
  std::filesystem::create_directory(letters);
  for (const auto& one : {rooms, letters}) std::filesystem::permissions(one, copied);
  EndGame();
  Device::Get().files = folder.path;
  Begin();
  EXPECT_EQ(std::filesystem::status(rooms).permissions(), copied | std::filesystem::perms::owner_all);
  EXPECT_EQ(std::filesystem::status(letters).permissions(), copied) << "the game has not made it";
}

TEST_F(SaveManagerTest, NobodyHasMoreThanAMillionOrLessThanNothing) {
  constexpr int kLowest = std::numeric_limits<int>::min(), kHighest = std::numeric_limits<int>::max();
  const struct {
    int recorded, added, amount;
  } cases[] = {{kHighest, 5, 1'000'000}, {kHighest, 0, 1'000'000}, {kLowest, 0, 0},        {kLowest, 5, 5},
               {7, kLowest, 0},          {7, kHighest, 1'000'000}, {kHighest, -1, 999'999}};
  for (const auto& [recorded, added, amount] : cases) {
    saves->freemiumFeatureJsonData.starCurrency = recorded;
    if (added != 0) money->AddStars(added, true);
    EXPECT_EQ(money->GetStars(), amount) << recorded << " and " << added;
  }
}

// Other games read these files.
TEST_F(SaveManagerTest, KeysStandInTheirOrder) {
  EXPECT_EQ(
      Read("Nimbra-0.0.1/CommonSave.json"),
      R"({"DeleteAllIndex":0,"SaveIndex":0,"JsonSharingVersion":"0.0.1","GoToRoomInfo":{"roomName":"",)"
      R"("startLocation":0.0},"buildVersionInfos":[],"dailyGiftIndexes":[],"IsDayTime":true,)"
      R"("weatherStateIndex":0,"boughtSkins":[],"roomAmbients":[],"skinStateInfos":[],)"
      R"("gotSkinsFromGames":[],"roomsWithSkins":[],"unlockedDraggablesStatus":[],)"
      R"("shareableVehicleTasksInfos":[],"phoneTasksInfo":[],"savedPhoneTaskInfos":[],)"
      R"("phoneTaskVehiclesCalled":[],"phoneMiniGameHighscoresInfo":[],"metroDestinationBundleId":""})");
  EXPECT_EQ(Read("Nimbra-0.0.1/TempName/GameData.json"),
            R"({"LastRoomName":"","DeleteAllIndex":0,"showMainMenuPhoneNotification":false,)"
            R"("queuedTaskId":"","savedPhoneTaskInfos":[]})");
  saves->AddPowerUp(SaveManager::PowerupType::PopItBomb, 2);
  saves->SaveNow();
  EXPECT_EQ(
      Read("Nimbra-0.0.1/TempName/FreemiumFeaturesData.json"),
      R"({"heartCurrency":0,"starCurrency":0,"fuelCurrency":0,"diamondCurrency":0,"placedCardIndexes":[],)"
      R"("unUsedCardIndexes":[],"savedPackTypeIndexes":[],"unlockedPageRewardIndexes":[],)"
      R"("orvelPassCommonRewardsState":[],"orvelPassVipRewardsState":[],)"
      R"("orvelPassCommonRewardsAccessState":[],"orvelPassVipRewardsAccessState":[],)"
      R"("miniGameLockState":[],"albumCompletionState":[],"giftStoreRewards":[],)"
      R"("powerupCount":{"m_keys":[4],"m_values":[2]},"miniGameProgresses":{"m_keys":[],"m_values":[]},)"
      R"("claimedSkinTags":[]})");
}

TEST_F(SaveManagerTest, ReadsWhatIsStillOnItsWayToTheDisk) {
  Scribe::Finish();
  std::promise<void> disk;
  Scribe::Begin([isFree = disk.get_future().share()] { isFree.wait_for(std::chrono::seconds(10)); });
  saves->uniqueJson.LastRoomName = "Kitchen";
  saves->SaveUnique();
  saves->SaveNow();
  saves->uniqueJson.LastRoomName = "";
  const auto start = std::chrono::steady_clock::now();
  EXPECT_EQ(saves->LastLoadedRoom(), "Kitchen");
  EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(5)) << "the game stood still";
  disk.set_value();
  EXPECT_EQ(saves->LastLoadedRoom(), "Kitchen");
}

// Each record waits for its last one, which holds the record.
TEST_F(SaveManagerTest, NobodyHoldsWhatIsWritten) {
  auto held = std::make_shared<int>();
  const std::weak_ptr<int> seen = held;
  const auto written = Scribe::Begin([held = std::move(held)] {});
  written.wait();
  EXPECT_TRUE(seen.expired());
}

TEST_F(SaveManagerTest, StartsWithADamagedRecord) {
  const std::string path = "Nimbra-0.0.1/TempName/FreemiumFeaturesData.json";
  const std::string second = "Nimbra-0.0.1/TempName/FreemiumFeaturesData.copy.json";
  money->AddStars(5, true);
  saves->SaveNow();
  const std::string half = Read(path).substr(0, 40);
  Write(path, half);
  Restart();
  EXPECT_EQ(money->GetStars(), 5) << "there is a second copy";
  EXPECT_THAT(complaints, ElementsAre(HasSubstr("FreemiumFeaturesData.damaged.json")));
  EXPECT_EQ(Read("Nimbra-0.0.1/TempName/FreemiumFeaturesData.damaged.json"), half);

  Write(path, half);
  Write(second, half);
  saves->LoadFreemiumFeatureJson();
  EXPECT_EQ(money->GetStars(), 5) << "while playing, what is in memory counts";
  saves->SaveNow();
  Restart();
  EXPECT_EQ(money->GetStars(), 5);

  complaints.clear();
  Write(path, "");
  Write(second, half);
  Restart();
  EXPECT_EQ(money->GetStars(), 0);
  EXPECT_THAT(complaints, ElementsAre(HasSubstr("empty")));
}

TEST_F(SaveManagerTest, WhatTheDiskDoesNotGiveAtFirstIsThereLater) {
  money->AddStars(5, true);
  saves->SaveNow();
  Scribe::Finish();
  const auto isProgress = [](std::string_view, const std::string& path) {
    return path.find("FreemiumFeaturesData") != path.npos;
  };
  EndGame();
  {
    const FaultyDisk disk(isProgress);
    Begin();
    EXPECT_EQ(money->GetStars(), 0);
    money->AddStars(1, true);
    saves->SaveNow();
    Scribe::Finish();
  }
  saves->SaveAgain();
  EXPECT_EQ(money->GetStars(), 5);
  Restart();
  EXPECT_EQ(money->GetStars(), 5);
}

TEST_F(SaveManagerTest, WhatAFullDiskHasRefusedIsWrittenLater) {
  saves->IncrementSaveIndex();
  saves->SaveNow();
  Scribe::Finish();
  {
    const FaultyDisk disk([](std::string_view call, const std::string&) { return call == "write"; });
    money->AddStars(5, true);
    saves->IncrementSaveIndex();
    saves->SaveNow();
    EXPECT_FALSE(saves->SaveFilesModified()) << "no other game has written";
    SaveManager::FreemiumFeatureData::MiniGameProgressesDictionary tails;
    tails["blue"] = 3;
    EXPECT_NE(saves->SaveCustomJson("UsedTails", tails), "");
    Scribe::Finish();
  }
  saves->SaveAgain();
  Restart();
  EXPECT_EQ(money->GetStars(), 5);
  EXPECT_EQ(saves->commonJson.SaveIndex, 2);
  EXPECT_TRUE(Files().FileExists(folder / "Nimbra-0.0.1/TempNameUsedTails.json"));
}

// Of an older game, or one of the family that writes records once.
TEST_F(SaveManagerTest, ASaveWithoutSecondCopiesOpensAndGetsThem) {
  const std::string path = "Nimbra-0.0.1/TempName/FreemiumFeaturesData";
  Write(path + ".json", R"({"starCurrency":7})");
  Restart();
  EXPECT_EQ(money->GetStars(), 7);
  EXPECT_THAT(Read(path + ".copy.json"), HasSubstr(R"("starCurrency":7)"));
  EXPECT_THAT(complaints, IsEmpty());
}

// A newer game of the family plays with the same save.
TEST_F(SaveManagerTest, KeepsWhatOnlyANewerGameKnows) {
  constexpr char kNew[] = R"("pets": [{"name": "Böll", "age": 1.5}])";
  Write("Nimbra-0.0.1/CommonSave.json", std::string("{") + kNew + R"(, "SaveIndex": 4})");
  saves->LoadCommon();
  saves->IncrementSaveIndex();
  saves->SetIsDaytime(false);
  saves->SaveNow();
  saves->LoadCommon();
  EXPECT_EQ(saves->commonJson.SaveIndex, 5);
  EXPECT_THAT(Read("Nimbra-0.0.1/CommonSave.json"), HasSubstr(R"("pets":[{"name":"Böll","age":1.5}])"));
}

TEST_F(SaveManagerTest, TellsWhenRoomsHaveLostWhatTheyShare) {
  Write("Nimbra-0.0.1/Rooms/5.room", "");
  Files().DeleteFile(folder / "Nimbra-0.0.1/CommonSave.json");
  saves->LoadCommon();
  EXPECT_THAT(complaints, IsEmpty()) << "there is a second copy";
  saves->SaveNow();
  Files().DeleteFile(folder / "Nimbra-0.0.1/CommonSave.json");
  Files().DeleteFile(folder / "Nimbra-0.0.1/CommonSave.copy.json");
  saves->LoadCommon();
  EXPECT_THAT(complaints, testing::ElementsAre(HasSubstr("what they share is lost")));
}

TEST_F(SaveManagerTest, ReadsOverWhatIsInMemory) {
  saves->uniqueJson.queuedTaskId = "taxi";
  Write("Nimbra-0.0.1/TempName/GameData.json", R"({"LastRoomName":"Kitchen","of a later game":[1]})");
  EXPECT_EQ(saves->LastLoadedRoom(), "Kitchen") << "another part of the game may have written it";
  EXPECT_EQ(saves->uniqueJson.queuedTaskId, "taxi");
}

TEST_F(SaveManagerTest, GamesOfAFamilyNoticeEachOther) {
  auto* family = MakeAsset<SharingInfo>();
  family->GamesData.resize(2);
  family->GamesData[1].GameName = "Sibling";
  auto* sibling = MakeAsset<SaveManager>();
  sibling->SharingInfo = family;
  sibling->CurrentListIndex = 1;
  sibling->HandleAwake(nullptr);

  saves->IncrementSaveIndex();
  saves->SaveNow();
  EXPECT_FALSE(saves->SaveFilesModified());
  EXPECT_TRUE(sibling->SaveFilesModified());
  sibling->UpdateSaveIndex();
  EXPECT_FALSE(sibling->SaveFilesModified());
  EXPECT_FALSE(sibling->GamesReseted());

  sibling->SetGoToRoomInfo("Kitchen", 0.5f);
  sibling->IncrementResetIndex();
  sibling->SaveNow();
  EXPECT_FALSE(sibling->GamesReseted());
  EXPECT_TRUE(saves->GamesReseted());
  EXPECT_EQ(saves->commonJson.GoToRoomInfo.roomName, "Kitchen");
  saves->UpdateResetIndex();
  EXPECT_FALSE(saves->GamesReseted());
}

TEST_F(SaveManagerTest, ANewerAppBeginsAnew) {
  auto* family = MakeAsset<SharingInfo>();
  saves->SharingInfo = family;
  const struct {
    const char* recorded;
    const char* running;
    bool deletes;
  } cases[] = {{"9", "12", true},  {"12", "9", false},    {"12", "12", false},
               {"0", "12", false}, {"beta", "12", false}, {"9", "12b", false}};
  EXPECT_FALSE(saves->ShouldDeleteSave()) << "nothing is recorded";
  for (const auto& [recorded, running, deletes] : cases) {
    family->GamesData.resize(1);
    family->GamesData[0].BuildVersion = running;
    saves->SetJsonBuildVersion(recorded);
    EXPECT_EQ(saves->ShouldDeleteSave(), deletes) << recorded << " " << running;
  }
  EXPECT_EQ(saves->commonJson.buildVersionInfos.size(), 1u);
}

TEST_F(SaveManagerTest, AResetKeepsTheRecords) {
  saves->SetLastLoadedRoom("Kitchen");
  Write("Nimbra-0.0.1/x.JSON", "{}");
  for (const std::string& path :
       {saves->GetRoomFilePath(-5), saves->GetRoomFilePath(-5, SaveManager::InitialIdentifiersExtension),
        saves->GetSharablesPath() + "/7.share", saves->GetRootPath() + "/DiskAssets.lock",
        saves->GetRootPath() + "/DiskAssets.asset"}) {
    Files().CreateFile(path);
  }
  saves->DeleteSaveFiles();
  std::vector<std::string> left;
  for (const std::string& path : Files().GetFiles(saves->GetRootPath(), {}, SearchOption::AllDirectories)) {
    left.push_back(path.substr(saves->GetRootPath().size() + 1));
  }
  EXPECT_THAT(left, testing::UnorderedElementsAre(
                        "CommonSave.json", "CommonSave.copy.json", "DiskAssets.asset", "DiskAssets.lock",
                        "TempName/FreemiumFeaturesData.json", "TempName/FreemiumFeaturesData.copy.json",
                        "TempName/GameData.json", "TempName/GameData.copy.json", "x.JSON"));
  EXPECT_EQ(saves->LastLoadedRoom(), "");
}

TEST_F(SaveManagerTest, KeepsRecordsOfOthers) {
  SaveManager::FreemiumFeatureData::MiniGameProgressesDictionary tails;
  EXPECT_NE(saves->LoadCustomJson("UsedTails", tails), "") << "there is none yet";
  tails["blue"] = 3;
  EXPECT_EQ(saves->SaveCustomJson("UsedTails", tails), "");
  EXPECT_TRUE(Files().FileExists(folder / "Nimbra-0.0.1/TempNameUsedTails.json"));
  tails.clear();
  EXPECT_EQ(saves->LoadCustomJson("UsedTails", tails), "");
  EXPECT_EQ(tails["blue"], 3);

  Write("Nimbra-0.0.1/TempNameUsedTails.json", "{ \"m_keys\": [");
  tails.clear();
  EXPECT_EQ(saves->LoadCustomJson("UsedTails", tails), "");
  EXPECT_EQ(tails["blue"], 3) << "there is a second copy";
  Write("Nimbra-0.0.1/TempNameUsedTails.copy.json", "{ \"m_keys\": [");
  EXPECT_NE(saves->LoadCustomJson("UsedTails", tails), "");
  EXPECT_EQ(saves->SaveCustomJson("UsedTails", tails), "");
  EXPECT_EQ(Read("Nimbra-0.0.1/TempNameUsedTails.damaged.json"), "{ \"m_keys\": [");
}

TEST_F(SaveManagerTest, ChangesSingleEntries) {
  EXPECT_EQ(saves->DailyGiftIndex(), -1);
  saves->SetDailyGiftIndex(2);
  saves->SetDailyGiftTimer(20000);
  saves->UnlockDraggable("skateboard");
  saves->UnlockDraggable("skateboard");
  saves->SetDeliveredStatus("skateboard", true);
  saves->BuySkin({"gold", "Kitchen", "town"});
  saves->BuySkin({"gold", "Playroom", "town"});
  saves->AddSkin("sofa", "red");
  saves->SelectSkin("sofa", "blue");
  saves->SavePhoneTask({"taxi", "town"}, false);
  saves->SavePhoneTask({"taxi", "other"}, false);
  saves->SavePhoneTask({"taxi", "own"}, true);
  saves->SaveVehicleTaskInfo("taxi", "other");
  saves->SaveVehicleTaskInfo("bus", Device::Get().app);
  saves->SetMiniGameHighScore("snake", 9);
  saves->SetMiniGameHighScore("snake", 4);
  saves->AddPowerUp(SaveManager::PowerupType::BubbleBee, 2);
  saves->AddPowerUp(SaveManager::PowerupType::BubbleBee, -3);
  saves->AddPowerUp(SaveManager::PowerupType::PopItBomb, -3);
  saves->SaveMiniGameProgress("birds", 3);
  saves->SaveNow();
  Restart();
  EXPECT_EQ(saves->DailyGiftIndex(), 2);
  EXPECT_EQ(saves->DailyGiftTimer(), 20000);
  EXPECT_EQ(saves->commonJson.unlockedDraggablesStatus.size(), 2u);
  EXPECT_TRUE(saves->IsDraggableDelivered("skateboard"));
  EXPECT_FALSE(saves->IsDraggableBought("scooter"));
  EXPECT_EQ(saves->commonJson.boughtSkins.size(), 1u);
  EXPECT_TRUE(saves->IsSkinBought("red") && saves->IsSkinDelivered("red") && saves->IsSkinBought("gold"));
  EXPECT_FALSE(saves->IsSkinDelivered("gold"));
  EXPECT_EQ(saves->GetSkinState("sofa")->Selected(), "blue");
  const auto tasks = saves->GetPhoneTasks();
  ASSERT_EQ(tasks.size(), 2u);
  EXPECT_EQ(tasks[0].bundleId + tasks[1].bundleId, "townown");
  ASSERT_TRUE(saves->GetNextTaskForCurrentGame());
  EXPECT_EQ(saves->GetNextTaskForCurrentGame()->taskId, "bus");
  saves->EndShareableTask("taxi", "town");
  EXPECT_TRUE(saves->PhoneTaskIsActive("taxi"));
  saves->RemoveVehicleTaskInfo("taxi");
  EXPECT_FALSE(saves->PhoneTaskIsActive("taxi"));
  EXPECT_TRUE(saves->PhoneTaskWasCalledAtLeastOnce("taxi"));
  EXPECT_EQ(saves->GetMiniGameHighScore("snake"), 4);
  EXPECT_EQ(saves->GetPowerupCount(SaveManager::PowerupType::BubbleBee), 0);
  EXPECT_EQ(saves->GetPowerupCount(SaveManager::PowerupType::PopItBomb), -3);
  EXPECT_EQ(saves->GetMiniGameProgress("birds"), 3);
}

}  // namespace
