#include <gmock/gmock.h>

#include "engine/physics/BoxCollider2D.h"
#include "framework/reactions/ManagerEvents.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/ManagerRunner.h"
#include "tests/TestGame.h"
#include "tests/framework/reactions/actors/Managers.h"
#include "tests/framework/reactions/actors/Notebook.h"

namespace {

class ManagerEventsTest : public testing::Test {
 protected:
  ManagerEventsTest() {
    SceneObject* managers = SceneObject::CreateTemplate("managers");
    managers->Add<ManagerRunner>()->uniqueManagers = {MakeAsset<InputManager>(), menus, sky};
    BringToLife(managers);
    game.Step();
    listener = SceneObject::Create("listener")->Add<ManagerEvents>();
  }

  TestGame game;
  Menus* menus = MakeAsset<Menus>();
  Sky* sky = MakeAsset<Sky>();
  Notebook* book = SceneObject::Create("book")->Add<Notebook>();
  ManagerEvents* listener;
};

TEST_F(ManagerEventsTest, FingersMeetThingsOrMissThem) {
  SceneObject* thing = SceneObject::Create("thing");
  thing->Add<BoxCollider2D>();
  using enum ManagerEvents::InputModule::Type;
  listener->inputModules.resize(5);
  const std::pair<ManagerEvents::InputModule::Type, Transform*> modules[] = {{Anywhere, nullptr},
                                                                             {OnMe, thing->transform},
                                                                             {NotOnMe, thing->transform},
                                                                             {OnMe, nullptr},
                                                                             {NotOnMe, nullptr}};
  for (std::size_t i = 0; i < 5; ++i) {
    listener->inputModules[i].type = modules[i].first;
    listener->inputModules[i].me = modules[i].second;
    book->Listen(listener->inputModules[i].events1, std::to_string(i));
    book->Listen(listener->inputModules[i].events2, "up" + std::to_string(i));
  }
  game.Press({0, 0});
  EXPECT_EQ(book->Take(), "0 1 4 ");
  game.Move({3, 0});
  game.Release();
  EXPECT_EQ(book->Take(), "up0 up2 up3 ");
  listener->SetEnabled(false);
  game.Press({0, 0});
  EXPECT_EQ(book->Take(), "");
}

TEST_F(ManagerEventsTest, MenusTellTheirCategory) {
  using enum ManagerEvents::MenuModule::Type;
  listener->menuModules.resize(4);
  const std::pair<ManagerEvents::MenuModule::Type, int> modules[] = {
      {Main, -1}, {Reset, 7}, {Character, -1}, {Character, 2}};
  for (std::size_t i = 0; i < 4; ++i) {
    listener->menuModules[i].type = modules[i].first;
    listener->menuModules[i].characterMenuIndex = modules[i].second;
    book->Listen(listener->menuModules[i].events1, std::to_string(i) + "a");
    book->Listen(listener->menuModules[i].events2, std::to_string(i) + "b");
    book->Listen(listener->menuModules[i].events3, std::to_string(i) + "c");
  }
  menus->OnResetBegin();
  menus->OnResetInterrupted();
  menus->OnResetEnd();
  EXPECT_EQ(book->Take(), "1a 1b 1c ");
  menus->OnCharacterMenuOpened(2);
  menus->OnCharacterMenuClosed(1);
  EXPECT_EQ(book->Take(), "2a 3a 2b ");
}

TEST_F(ManagerEventsTest, DayAndWeatherAreHeardWhileDisabled) {
  using enum EnvironmentManagerBase::WeatherState;
  ManagerEvents::EnvironmentModule& module = listener->environmentModules.emplace_back();
  const std::pair<FrameworkEvent*, const char*> events[] = {{&module.events1, "day"},
                                                            {&module.events2, "night"},
                                                            {&module.events3, "sun"},
                                                            {&module.events4, "rain"},
                                                            {&module.events5, "snow"}};
  for (const auto& [event, note] : events) book->Listen(*event, note);
  listener->SetEnabled(false);
  sky->onDaytimeChanging(false);
  sky->onDaytimeChanging(true);
  for (const bool isRoomLoad : {false, true}) {
    for (const auto weather : {sunny, rain, snow}) sky->OnWeatherChanged(weather, isRoomLoad);
  }
  EXPECT_EQ(book->Take(), "night day sun rain snow rain snow ");
}

}  // namespace
