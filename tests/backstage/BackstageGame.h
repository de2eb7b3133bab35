/*
 * Puts a game on the sample town's content for the tests here, whose Begin settles the kind of
 * build and starts the backstage before any room is entered.
 */
#pragma once

#include <gmock/gmock.h>

#include "backstage/Backstage.h"
#include "engine/controls/Text.h"
#include "engine/device/Device.h"
#include "tests/Visits.h"

// The sample town as whoever builds it plays it.
class BackstageGame : public testing::Test {
 protected:
  void Begin(const std::string& room, bool isDevelopmentBuild = true) {
    Device::Get().isDevelopmentBuild = isDevelopmentBuild;
    Backstage::Begin();
    Enter(game, room);
  }
  std::string Written(const char* name) const { return game.Get<Text>(name)->text; }

  TestGame game{{.content = "content"}};
};
