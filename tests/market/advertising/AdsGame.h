#pragma once

#include <gmock/gmock.h>

#include "framework/shell/ManagerRunner.h"
#include "market/advertising/ads/AdSystem.h"
#include "tests/TestGame.h"

// What was asked of a kit, in its order.
using Calls = std::vector<std::string>;

// The sample town's content, and a kit that does what the test says.
template <class Kit>
struct AdsGame : testing::Test {
  AdsGame() {
    auto made = std::make_unique<Kit>();
    kit = made.get();
    Kit::Use(std::move(made));
  }

  // Starts the ad system, up to its first request.
  void Begin() {
    AdSystem::Instance().Initialize();
    game.Wait(0.5f);
  }
  template <class T>
  T* Ad() {
    const auto ads = AdSystem::Instance().Get<T>();
    return ads.empty() ? nullptr : ads.front();
  }

  TestGame game{{.content = "content"}};
  Kit* kit;
};
