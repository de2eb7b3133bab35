#include "engine/device/Cloud.h"

#include <gmock/gmock.h>

#include <fstream>

#include "engine/device/Device.h"
#include "engine/log/Log.h"
#include "engine/time/PerGame.h"
#include "tests/engine/device/TestFolder.h"

using testing::ElementsAre;

namespace {

struct CloudTest : testing::Test {
  CloudTest() {
    auto device = std::make_unique<Device>();
    device->KeepFoldersIn(folder.path);
    Device::Use(std::move(device));
  }
  ~CloudTest() override { GameState::End(); }

  static Cloud::FetchStatus Fetch(const std::string& text) {
    std::ofstream(Device::Get().persistentData / "remoteConfig.json") << text;
    return Cloud::Get().FetchConfiguration().Result();
  }

  TestFolder folder;
};

TEST_F(CloudTest, ADesktopReadsItsSettingsFromAFile) {
  Cloud& cloud = Cloud::Get();
  EXPECT_EQ(cloud.CheckDependencies().Result(), "");
  EXPECT_EQ(cloud.FetchConfiguration().Result(), Cloud::FetchStatus::Success) << "nobody needs the file";
  EXPECT_EQ(Fetch(R"({"hosting": "{\"url\": \"here\"}"})"), Cloud::FetchStatus::Success);
  EXPECT_EQ(cloud.ConfigurationText("hosting"), "");
  cloud.ActivateConfiguration();
  EXPECT_EQ(cloud.ConfigurationText("hosting"), R"({"url": "here"})");
  EXPECT_EQ(cloud.ConfigurationText("other"), "");
  for (const char* damaged : {"{", R"({"hosting": 1})", "[]", ""}) {
    EXPECT_EQ(Fetch(damaged), Cloud::FetchStatus::Failure) << damaged;
    EXPECT_EQ(cloud.ConfigurationText("hosting"), R"({"url": "here"})");
  }
}

TEST_F(CloudTest, ADesktopWritesEventsToItsLogOnceTheyAreWanted) {
  std::vector<std::string> log;
  const auto before = Log::SetListener([&](const Log::Entry& entry) { log.push_back(entry.text); });
  Cloud::Get().SendEvent("lost", {});
  Cloud::Get().CollectEvents(true);
  Cloud::Get().SendEvent("screen_view", {{"room_name", "Kitchen"}, {"visits", "2"}});
  Log::SetListener(before);
  EXPECT_THAT(log, ElementsAre("Event: screen_view room_name=Kitchen visits=2"));
}

}  // namespace
