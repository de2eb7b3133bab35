/*
 * Tries out the Cloud of a desktop, which reads its configuration from a file and writes its
 * events to the log. The fixture installs a Device with folders of its own, writes the file there
 * and fetches it. Fetched values take effect only when they are activated.
 */
#include "engine/device/Cloud.h"

#include <gmock/gmock.h>

#include <fstream>

#include "engine/device/Device.h"
#include "engine/time/PerGame.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/support/Heard.h"

using testing::ElementsAre;

namespace {

struct CloudTest : testing::Test {
  CloudTest() {
    auto device = std::make_unique<Device>();
    device->KeepFoldersIn(folder.path);
    Device::Use(std::move(device));
  }
  // The game ends before the member folder is destroyed, so the device is done with the files when
  // they are deleted.
  ~CloudTest() override { GameState::End(); }

  static Cloud::FetchStatus Fetch(const std::string& text) {
    // The stream is a temporary, closed at the end of this statement, so the whole text is on disk
    // before it is fetched.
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
  // Values have to be texts within an object. An empty file is a failure although a missing one is
  // not, and a failure leaves the active values alone.
  for (const char* damaged : {"{", R"({"hosting": 1})", "[]", ""}) {
    EXPECT_EQ(Fetch(damaged), Cloud::FetchStatus::Failure) << damaged;
    EXPECT_EQ(cloud.ConfigurationText("hosting"), R"({"url": "here"})");
  }
}

TEST_F(CloudTest, ADesktopWritesEventsToItsLogOnceTheyAreWanted) {
  const Heard log;
  Cloud::Get().SendEvent("lost", {});
  Cloud::Get().CollectEvents(true);
  Cloud::Get().SendEvent("screen_view", {{"room_name", "Kitchen"}, {"visits", "2"}});
  EXPECT_THAT(log.Lines(), ElementsAre("Event: screen_view room_name=Kitchen visits=2"));
}

}  // namespace
