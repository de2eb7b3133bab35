/*
 * Follows settings from memory to disk and back. A restart is played by ending the game and
 * installing a new Device on the same folder, so whatever is still known afterwards was read from
 * disk. The tests also damage, hide or block the files between two starts to see which values
 * survive.
 */
#include "engine/device/Settings.h"

#include <gmock/gmock.h>

#include <fstream>
#include <sstream>

#include "engine/device/Device.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/MainThread.h"
#include "engine/time/PerGame.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/support/Heard.h"

using testing::HasSubstr;

namespace {

class SettingsTest : public testing::Test {
 protected:
  void SetUp() override { StartGame(); }
  void TearDown() override { GameState::End(); }

  void StartGame() {
    // The old game ends first, so it no longer writes when the new one reads the same folder.
    GameState::End();
    auto device = std::make_unique<Device>();
    device->KeepFoldersIn(folder.path);
    Device::Use(std::move(device));
    file = Device::Get().persistentData / "settings.json";
  }

  std::string OnDisk() const {
    std::stringstream text;
    text << std::ifstream(file).rdbuf();
    return text.str();
  }

  TestFolder folder;
  std::filesystem::path file;
};

TEST_F(SettingsTest, KeepsValuesFromOneStartToTheNext) {
  EXPECT_FALSE(Settings::Has("HIGHSCORE"));
  EXPECT_EQ(Settings::GetInt("HIGHSCORE", -1), -1);
  Settings::SetInt("HIGHSCORE", -2147483648);
  Settings::SetText("roomName", "Küche \"1\"\n");
  Settings::SetText("", "an empty key");
  Settings::SetInt("gone", 1);
  Settings::Delete("gone");
  Settings::Delete("never there");
  StartGame();
  EXPECT_EQ(Settings::GetInt("HIGHSCORE"), -2147483648);
  EXPECT_EQ(Settings::GetText("roomName"), "Küche \"1\"\n");
  EXPECT_EQ(Settings::GetText(""), "an empty key");
  EXPECT_FALSE(Settings::Has("gone"));
  // A value of the other type counts as missing, so the default is returned.
  EXPECT_EQ(Settings::GetText("HIGHSCORE", "a number"), "a number");
  EXPECT_EQ(Settings::GetInt("roomName", 5), 5);
}

TEST_F(SettingsTest, AreOnDiskAtOnceOrWhenTheFrameEnds) {
  Settings::SetText("when", "paused");
  // Outside a frame, a change is on disk when the call returns.
  EXPECT_THAT(OnDisk(), HasSubstr("paused"));
  FrameLoop::Add(Phase::Update, [] {
    Settings::SetText("when", "first");
    Settings::Flush();
    // Changed after the flush, and the next one later still in the same frame. Both must get to
    // disk at its end, through a worker.
    Settings::SetText("then", "second");
  });
  FrameLoop::Add(Phase::LateUpdate, [] { Settings::SetText("last", "third"); });
  FrameLoop::Step();
  Workers::WaitUntilIdle();
  EXPECT_THAT(OnDisk(), AllOf(HasSubstr("first"), HasSubstr("second"), HasSubstr("third")));
}

TEST_F(SettingsTest, SetADamagedFileAside) {
  Settings::SetInt("HIGHSCORE", 7);
  // The closing brace is missing, as if writing had been interrupted.
  std::ofstream(file) << "{\"HIGHSCORE\": 7";
  const Heard log;
  StartGame();
  EXPECT_EQ(Settings::GetInt("HIGHSCORE"), 7) << "there is a second copy";
  EXPECT_THAT(log.Lines(), ElementsAre(HasSubstr("damaged")));
  GameState::End();
  EXPECT_TRUE(std::filesystem::exists(file.parent_path() / "settings.damaged.json"));
  EXPECT_THAT(OnDisk(), HasSubstr("HIGHSCORE")) << "there are two again";

  // Now both copies are cut short. The game begins with default values, and can save again.
  for (const auto& copy : std::filesystem::directory_iterator(file.parent_path())) {
    std::filesystem::resize_file(copy, 10);
  }
  StartGame();
  EXPECT_EQ(Settings::GetInt("HIGHSCORE"), 0);
  Settings::SetInt("HIGHSCORE", 8);
  StartGame();
  EXPECT_EQ(Settings::GetInt("HIGHSCORE"), 8);
}

TEST_F(SettingsTest, OutliveADiskThatComesLateAndIsFullForAWhile) {
  Settings::SetInt("HIGHSCORE", 7);
  Settings::SetText("language", "English");
  GameState::End();
  const Heard log;
  const std::filesystem::path there = file.parent_path(), away = folder / "away";
  std::filesystem::rename(there, away);
  // A folder in the place of the file makes reading fail, which is different from a file that is
  // not there.
  std::filesystem::create_directories(file);  // which cannot be read
  StartGame();
  Settings::SetText("language", "German");
  std::filesystem::remove(file);
  // Removes only an empty folder, so this would throw if the game had written anything here in the
  // meantime.
  std::filesystem::remove(there);
  std::filesystem::rename(away, there);
  Settings::Flush();
  // The number comes from the disk that has returned, while the language changed in the meantime
  // wins over the "English" stored there.
  EXPECT_EQ(Settings::GetInt("HIGHSCORE"), 7);
  EXPECT_EQ(Settings::GetText("language"), "German");

  // A new text is first written under this name, so a folder there makes saving fail. The next
  // flush tries again.
  std::filesystem::create_directory(file.string() + ".new");  // no file can be written there
  Settings::SetInt("HIGHSCORE", 8);
  std::filesystem::remove(file.string() + ".new");
  Settings::Flush();
  EXPECT_THAT(OnDisk(), AllOf(HasSubstr("8"), HasSubstr("German")));
}

}  // namespace
