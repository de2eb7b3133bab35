#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

#include "engine/device/Device.h"
#include "engine/objects/Copy.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/rooms/Shareable.h"
#include "tests/Visits.h"
#include "tests/town/phone/actors/TestCar.h"
#include "town/phone/AppStatusController.h"
#include "town/phone/PhoneButtons.h"
#include "town/phone/PhoneUI.h"
#include "town/phone/TaskSelectionScreen.h"
#include "town/phone/VehicleNavigatorUIButton.h"

using testing::IsEmpty;

namespace {

// The sample town, whose phone offers cars too.
struct PhoneTest : testing::Test {
  PhoneTest() {
    OpenRoom("MainMenu");
    game.WaitUntil([] { return Find<PhoneSystemManager>(); });
    const Ref<Sprite> icon = phone().GetDataTasks().front().Icon;
    phone().data = MakeAsset<PhoneSystemManagerData>();
    for (const char* name : {"taxi", "bus"}) phone().data->tasks.push_back(Offer(name, icon));
    Arrive(game, "MainMenu");
  }

  static PhoneTaskInfo Offer(const char* name, Sprite* icon) {
    SceneObject* car = SceneObject::CreateTemplate(name);
    car->Add<ShareableTask>()->shareableTag = MakeAsset<ShareableTag>(name);
    car->Add<TestCar>();
    return {.Template = car,
            .Icon = icon,
            .BannerIcon = nullptr,
            .taskId = name,
            .screenType = ScreenType::Apps,
            .showIntermediaryScreen = false};
  }

  // Another game of the family.
  static void InstallHarbour() {
    std::filesystem::create_directories(Device::Get().installedApps);
    std::ofstream(Device::Get().installedApps / "harbour.json") << R"({"command": ["/bin/true"]})";
  }

  static PhoneSystemManager& phone() { return *Find<PhoneSystemManager>(); }
  static SaveManager& save() { return *Find<SaveManager>(); }
  static std::string Running() {
    const IShareableTask* task = phone().CurrentlyStartedTask;
    return task ? ShareableTag::ToString(task->TaskId()) : "";
  }

  TestGame game{{.content = "content"}};
};

TEST_F(PhoneTest, TasksArePublishedOnceAndCalledFromAnyRoom) {
  EXPECT_TRUE(phone().IsTaskOnDisk("taxi"));
  EXPECT_EQ(save().GetPhoneTasks().size(), 2u);
  EXPECT_TRUE(phone().LoadTaskSprite("taxi"));
  GoTo(game, "Kitchen");
  GoTo(game, "MainMenu");
  EXPECT_EQ(save().GetPhoneTasks().size(), 2u);

  GoTo(game, "Kitchen");
  phone().phoneUI->SetCurrentTaskId("taxi");
  EXPECT_EQ(phone().phoneUI->RunCurrentTask("", nullptr), nullptr);
  EXPECT_TRUE(phone().HasScheduledTask());
  Arrive(game, "Town");
  EXPECT_EQ(Running(), "taxi");
  EXPECT_FALSE(phone().HasScheduledTask());

  // It waits in the street until it is sent away, and is found again there.
  GoTo(game, "Kitchen");
  EXPECT_EQ(Running(), "");
  GoTo(game, "Town");
  EXPECT_EQ(Running(), "taxi");
  EXPECT_THAT(game.Errors(), IsEmpty());
}

// They reach the disk together some frames later, and must not bring back what the records were before.
TEST_F(PhoneTest, NothingIsLostWhileTasksArePublished) {
  const Ref<Sprite> icon = phone().GetDataTasks().front().Icon;
  for (const char* name : {"tram", "van", "tractor", "digger", "ferry", "train"}) {
    phone().data->tasks.push_back(Offer(name, icon));
  }
  GoTo(game, "Kitchen");
  save().SetIsDaytime(false);
  game.Wait(1);
  game.Restart(TestGame::Ending::Killed);
  Enter(game, "MainMenu");
  EXPECT_FALSE(save().commonJson.IsDayTime);
  EXPECT_TRUE(phone().IsTaskOnDisk("train"));
}

TEST_F(PhoneTest, PeopleGoWithTheirGame) {
  GoTo(game, "Kitchen");
  game.Find("ben")->Add<AppStatusController>()->appInfoData = Resources::Load<AppInfo>("Family");
  GoTo(game, "Town");
  const auto visitors = [](RoomSaver& saver) {
    const auto people = saver.LoadCharacters(Resources::Load<CharacterTag>("BenMaleChild"));
    saver.EndLoadedShareables();
    return people.size();
  };
  InstallHarbour();
  EXPECT_EQ(visitors(CurrentRoom()->RoomSaver()), 1u);
  std::filesystem::remove_all(Device::Get().installedApps);
  EXPECT_EQ(visitors(CurrentRoom()->RoomSaver()), 0u);
  InstallHarbour();
  EXPECT_EQ(visitors(CurrentRoom()->RoomSaver()), 0u) << "for good";
}

TEST_F(PhoneTest, WhatOtherGamesSendComesOneAfterTheOther) {
  // Other games write these records: a name that is none, and a task that nobody has.
  for (const char* id : {"../../taxi", "ghost", "taxi", "bus"}) {
    phone().AddTaskInfoToJsonQueue(id, Device::Get().app);
  }
  phone().AddTaskInfoToJsonQueue("taxi", "harbour");
  GoTo(game, "Town");
  EXPECT_EQ(Running(), "taxi");
  phone().EndJsonTask("taxi", Device::Get().app);  // as cars do when they have arrived
  game.Get<TestCar>("taxi")->StartLeaveTheSceneProcess();
  EXPECT_EQ(Running(), "bus");
  phone().EndJsonTask("bus", Device::Get().app);
  game.Get<TestCar>("bus")->StartLeaveTheSceneProcess();
  EXPECT_EQ(Running(), "");
  EXPECT_EQ(save().commonJson.shareableVehicleTasksInfos.size(), 1u) << "that is on its way to the harbour";
}

TEST_F(PhoneTest, AWaitingCarIsSentToAnotherGameOrAway) {
  InstallHarbour();
  GoTo(game, "Town");
  PhoneUI& panel = *phone().phoneUI;
  const VehicleNavigatorUIButton& buttons = *panel.vehicleNavigationUI;
  const auto arrive = [&] {
    panel.SetCurrentTaskId("taxi");
    panel.RunCurrentTask("", nullptr);
    EXPECT_FALSE(buttons.object->IsActive());
    auto* taxi = game.Get<TestCar>("taxi");
    taxi->Arrive();
    game.Wait(1);
    EXPECT_TRUE(buttons.object->IsActive());
    return taxi;
  };
  TestCar* taxi = arrive();
  game.Tap(buttons.goToPhoneInstalledAppsScreenButton->object);
  game.Wait(1);
  EXPECT_EQ(panel.ActiveScreen()->screenType, ScreenType::InstalledGames);
  game.Tap("harbourButton");
  game.Wait(1);
  EXPECT_EQ(taxi->GameId(), 2);
  EXPECT_FALSE(panel.IsVisible());
  EXPECT_FALSE(buttons.object->IsActive());

  EXPECT_EQ(arrive(), taxi);
  game.Tap(buttons.cancelVehicleTaskButton->object);
  EXPECT_EQ(taxi->VehicleState(), ShareableVehicleTaskBase::State::Cancel);
  EXPECT_EQ(Running(), "");
  EXPECT_FALSE(buttons.object->IsActive());
  EXPECT_THAT(game.Errors(), IsEmpty());
}

// Another phone: one screen leads to the contacts, which other games may add to at any time.
TEST_F(PhoneTest, ContactsAppearWithTheFirstOffer) {
  const auto add = [](const char* name, SceneObject* parent) {
    SceneObject* made = SceneObject::CreateTemplate(name, parent ? parent->transform : nullptr);
    made->Add<RectTransform>();
    return made;
  };
  SceneObject* button = add("button", nullptr);
  auto* task = button->Add<TaskSelectUIButton>();
  task->icon = task->lockedIcon = task->notificationImage = button->Add<Image>();
  SceneObject* toContacts = add("toContacts", nullptr);
  toContacts->Add<ContactsButton>();

  SceneObject* made = add("otherPhone", nullptr);
  auto* panel = made->Add<PhoneUI>();
  panel->taskButtonTemplate = button;
  panel->vehicleNavigationUI = phone().phoneUI->vehicleNavigationUI;
  panel->backButton = add("back", made);
  panel->notificationTaskIds = {"ferry"};
  auto* mixed = add("mixed", made)->Add<MixedScreen>();
  mixed->isDefaultScreen = true;
  mixed->screenType = ScreenType::Mixed;
  mixed->buttonsParent = mixed->transform;
  mixed->contactsScreenReference = toContacts;
  auto* contacts = add("contacts", made)->Add<ContactsScreen>();
  contacts->screenType = ScreenType::Contacts;
  contacts->iconsParent = contacts->object;
  contacts->contactsButtonTemplate = button;
  BringToLife(made, game.Find("phoneCanvas")->transform);
  const Ref<PhoneUI> other = phone().phoneUI;
  ASSERT_EQ(other->Name(), "otherPhone");
  EXPECT_FALSE(Scenes::FindObject("toContacts(Clone)"));

  for (const char* offer : {"ferry", "ghostship"}) {
    save().SavePhoneTask({offer, "", ScreenType::Contacts, false}, false);
  }
  ASSERT_TRUE(phone().IsTaskOnDisk("taxi"));
  const std::filesystem::path tasks = save().GetSharablesPath();
  std::filesystem::copy_file(tasks / "taxi.task", tasks / "ferry.task");
  game.Pause();
  game.Resume();
  game.Wait(1);
  phone().ShowPhoneUI();
  game.Find("toContacts(Clone)")->Get<ContactsButton>()->OnPointerClick({});
  EXPECT_EQ(other->ActiveScreen()->screenType, ScreenType::Contacts);
  EXPECT_TRUE(game.Find("contacts/ferryButton"));
  EXPECT_FALSE(Scenes::FindObject("ghostshipButton")) << "of which there is nothing";
  EXPECT_FALSE(game.Find("mixed", Inactive::Include)->IsActive());
}

TEST_F(PhoneTest, WhatCannotBeHadStartsNothing) {
  GoTo(game, "Town");
  for (const auto& file : std::filesystem::recursive_directory_iterator(game.data)) {
    if (file.path().filename() == "taxi.task") std::filesystem::resize_file(file.path(), 10);
  }
  EXPECT_EQ(phone().StartTask("taxi", ""), nullptr);
  EXPECT_EQ(phone().StartTask("tram", ""), nullptr);
  EXPECT_EQ(Running(), "");
}

TEST_F(PhoneTest, APhoneThatIsTakenOutAgainStays) {
  phone().ShowPhoneUI();
  phone().HidePhoneUI();
  game.Wait(0.2f);
  phone().ShowPhoneUI();
  game.Wait(0.5f);
  EXPECT_TRUE(phone().IsPhoneVisible());
  phone().HidePhoneUI();
  game.Wait(0.5f);
  EXPECT_FALSE(phone().IsPhoneVisible());
}

}  // namespace
