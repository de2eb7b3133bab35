/*
 * Starts a game with three managers, for saves, money and features, and compares the logged errors
 * with an expected list at the end. Begin makes new managers and points the fields at them, so a
 * pointer taken before a Restart does not lead to the managers that run after it.
 */
#pragma once

#include <gmock/gmock.h>

#include "engine/objects/Copy.h"
#include "framework/rooms/CurrencyManager.h"
#include "framework/shell/ManagerRunner.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "tests/TestGame.h"
#include "tests/game/progress/actors/Helpers.h"

// Somebody who earns things, in a game without rooms.
class Player : public testing::Test {
 protected:
  Player() { Begin(); }
  // Order and number count too: a test that provokes errors has to list them before it ends.
  void TearDown() override { EXPECT_THAT(game.Errors(), testing::ElementsAreArray(expectedErrors)); }

  void Begin() {
    SceneObject* managers = SceneObject::CreateTemplate("managers");
    managers->Add<ManagerRunner>()->uniqueManagers = {saves = MakeAsset<SaveManager>(),
                                                      money = MakeAsset<CurrencyManager>(),
                                                      features = MakeAsset<NewFeaturesManager>()};
    BringToLife(managers);
  }
  // As if the battery were empty: only what is on disk remains.
  void Restart() {
    game.Step();
    game.Restart(TestGame::Ending::Killed);
    Begin();
  }
  auto& Record() { return saves->freemiumFeatureJsonData; }

  TestGame game{{.content = "content"}};
  std::vector<std::string> expectedErrors;
  SaveManager* saves = nullptr;
  CurrencyManager* money = nullptr;
  NewFeaturesManager* features = nullptr;
};
