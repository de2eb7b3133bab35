/*
 * Checks what Device learns from the system and what it does to the disk: language, folders and
 * their rights, ids, and other apps. The tests work on real folders, environment variables and
 * processes. A device is first pointed at a test folder with KeepFoldersIn and, where a running
 * game is needed, handed to Device::Use. GameState::End then finishes that game before the folder
 * is deleted.
 */
#include "engine/device/Device.h"

#include <gmock/gmock.h>

#include <chrono>
#include <cstdlib>
#include <fstream>
#include <thread>
#include <vector>

#include "engine/time/PerGame.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/support/Heard.h"

using testing::ElementsAre;

namespace {

TEST(DeviceTest, NamesTheLanguageOfTheSystem) {
  const struct {
    const char *locale, *language;
  } cases[] = {{"de_AT.UTF-8", "German"},
               {"zh_TW.UTF-8", "ChineseTraditional"},
               {"zh_CN", "ChineseSimplified"},
               {"zh", "Chinese"},
               {"sr_RS@latin", "SerboCroatian"},
               {"C.UTF-8", "English"},
               {"", "English"},
               {"fil_PH", "Unknown"},
               {"eo", "Unknown"}};
  const char* before = std::getenv("LC_ALL");
  // Copied, because setenv may invalidate what getenv has returned.
  const std::string kept = before ? before : "";
  // An empty LC_ALL counts as not set, and these two would then decide the language in its place.
  unsetenv("LC_MESSAGES");
  unsetenv("LANG");
  for (const auto& [locale, language] : cases) {
    setenv("LC_ALL", locale, 1);
    EXPECT_EQ(Device().language, language) << locale;
  }
  setenv("LC_ALL", kept.c_str(), 1);
}

TEST(DeviceTest, LetsAChildPlayWhereNothingCanBeWritten) {
  const TestFolder folder;
  const Heard log;
  // A file stands where the folder should be. That stops even root, whom missing rights would not
  // stop.
  std::ofstream(folder / "home") << "no folder";
  auto device = std::make_unique<Device>();
  device->KeepFoldersIn(folder / "home");
  Device::Use(std::move(device));
  EXPECT_GT(Device::Get().FreeStorage(), 0);
  EXPECT_THAT(log.Lines(), ElementsAre(testing::HasSubstr("Nothing will be saved")));
  // The device has moved to a substitute folder, which exists as long as the game and is gone
  // after its end.
  const auto instead = Device::Get().files.parent_path();
  EXPECT_TRUE(std::filesystem::is_directory(instead));
  GameState::End();
  EXPECT_FALSE(exists(instead));
}

// "sudo cp -r" to the account of a second child.
TEST(DeviceTest, LetsAChildPlayWhereSomeOfTheSaveIsSomebodyElses) {
  namespace fs = std::filesystem;
  constexpr uid_t kNobody = 65534;
  const TestFolder folder;
  const Heard log;
  auto device = std::make_unique<Device>();
  device->KeepFoldersIn(folder.path);
  const fs::path files = device->files, closed = files / "rooms";
  fs::create_directories(closed);
  // Opens the way from the save up to the test folder, which mkdtemp gives to its owner alone.
  // Otherwise the other user would be stopped there and not at "rooms".
  for (fs::path one = files; one != folder.path.parent_path(); one = one.parent_path()) {
    fs::permissions(one, fs::perms::all);
  }
  // Without rights even the owner cannot look inside, so the test also works for a user who is not
  // root.
  fs::permissions(closed, fs::perms::none);
  const uid_t user = geteuid();
  ASSERT_EQ(seteuid(user ? user : kNobody), 0);  // root may look everywhere
  Device::Use(std::move(device));
  // Back to the first user, who is needed to open the closed folder again. Without that, the test
  // folder could not be cleared away.
  EXPECT_EQ(seteuid(user), 0);
  EXPECT_THAT(log.Lines(), ElementsAre(testing::HasSubstr("Nothing will be saved")));
  EXPECT_NE(Device::Get().files, files);
  GameState::End();
  fs::permissions(closed, fs::perms::all);
}

// Somebody may play in a folder that has others of the same names.
TEST(DeviceTest, KeepsItsFoldersForTheirOwnerAndLeavesThoseOfOthersAlone) {
  namespace fs = std::filesystem;
  const TestFolder folder;
  auto made = std::make_unique<Device>();
  made->KeepFoldersIn(folder.path);
  const fs::path files = made->files, letters = files / "letters",
                 pictures = made->persistentData / "pictures";
  const fs::path elsewhere = folder.path / "elsewhere";
  const auto copied = fs::perms(0555);  // from a read-only disk
  for (const fs::path& one : {letters, pictures, elsewhere}) fs::create_directories(one);
  fs::create_directory_symlink(elsewhere, made->persistentData / "link");
  // The rights are taken away last, since nothing could be created in these folders afterwards.
  for (const fs::path& one : {letters, files, pictures, elsewhere}) fs::permissions(one, copied);
  Device::Use(std::move(made));
  const Device& device = Device::Get();
  device.Id();
  const auto rightsOf = [](const fs::path& one) { return fs::status(one).permissions(); };
  for (const auto& one : {device.temporaryCache, device.installedApps}) {
    EXPECT_EQ(rightsOf(one), fs::perms::owner_all) << one;
  }
  // The owner gets the right to write back and the others keep what they had: 0555 | 0700 = 0755.
  for (const auto& one : {files, pictures}) EXPECT_EQ(rightsOf(one), copied | fs::perms::owner_all) << one;
  // What lies below "files" keeps its rights, and so does a folder that is reached only through a
  // link.
  for (const auto& one : {letters, elsewhere}) EXPECT_EQ(rightsOf(one), copied) << one;
  GameState::End();
}

TEST(DeviceTest, OpensOnlyPages) {
  struct Browser : Device {
    // Takes the place of the real browser, so the test sees which addresses get through and starts
    // nothing.
    bool Open(const std::string& address) override {
      opened.push_back(address);
      return true;
    }
    std::vector<std::string> opened;
  } browser;
  // The first three pass, whatever the case of their letters. The rest have another scheme or
  // none, look like an option, or contain a space or a line break.
  for (const char* address : {"https://example.org/a?b=c&d", "HTTP://example.org", "market://details?id=a.b",
                              "file:///etc/passwd", "javascript:alert(1)", "--help", "http", "", "://x",
                              "https://example.org/ --help", "https://example.org/\n"}) {
    browser.OpenAddress(address);
  }
  EXPECT_THAT(browser.opened,
              ElementsAre("https://example.org/a?b=c&d", "HTTP://example.org", "market://details?id=a.b"));
}

TEST(DeviceTest, AppsFindAndStartEachOther) {
  TestFolder folder;
  Device device("own.app");
  device.KeepFoldersIn(folder.path);
  EXPECT_FALSE(device.IsInstalled("own.app"));
  device.Install();
  // Installing twice does no harm.
  device.Install();
  EXPECT_TRUE(device.IsInstalled("own.app"));

  // The manifest names a program of the same file name as the running one, in a folder that does
  // not exist. The file name is enough to recognize it.
  const std::string program = std::filesystem::read_symlink("/proc/self/exe").filename();
  std::ofstream(device.installedApps / "moved.app.json")
      << R"({"command": ["/old folder/)" << program << "\"]}";
  EXPECT_TRUE(device.IsInstalled("moved.app"))
      << "it is this program, too, whose folder has another name now";

  const auto started = folder.path / "started";
  const auto manifest = device.installedApps / "other.app.json";
  std::ofstream(manifest) << R"({"command": ["/no/program"]})";
  // A manifest alone does not help if its program cannot be started.
  EXPECT_FALSE(device.OpenApp("other.app"));
  std::ofstream(manifest) << R"({"command": ["/bin/touch", ")" << started.string() << R"("]})";
  EXPECT_TRUE(device.OpenApp("other.app"));
  // OpenApp does not wait for the program, so the file may take a while to appear: up to 500 times
  // 10 ms, which is 5 seconds.
  for (int i = 0; i < 500 && !exists(started); ++i)
    std::this_thread::sleep_for(std::chrono::milliseconds(10));
  EXPECT_TRUE(exists(started));
  // A name is not a path. Those that lead elsewhere are refused, and so is one without a manifest.
  for (const char* name : {"", ".", "..", "../installed/other.app", "/bin/true", "missing.app"}) {
    EXPECT_FALSE(device.OpenApp(name)) << name;
  }
}

TEST(DeviceTest, KeepsItsIdForTheWholeFamily) {
  TestFolder folder, elsewhere;
  // Makes a new Device for every question, so equal ids can only come from what is kept in the
  // folder.
  const auto idOf = [](const char* app, const TestFolder& where) {
    Device device(app);
    device.KeepFoldersIn(where.path);
    return device.Id();
  };
  const std::string id = idOf("one", folder);
  EXPECT_EQ(id.size(), 32u);
  EXPECT_EQ(idOf("other", folder), id);
  EXPECT_NE(idOf("one", elsewhere), id);
}

TEST(DeviceTest, AppsHaveFoldersOfTheirOwn) {
  TestFolder folder;
  const auto make = [&](const char* app) {
    auto device = std::make_unique<Device>(app);
    device->KeepFoldersIn(folder.path);
    return device;
  };
  const auto one = make("one"), other = make("other");
  EXPECT_NE(one->files, other->files);
  EXPECT_NE(one->persistentData, other->persistentData);
  EXPECT_NE(one->temporaryCache, other->temporaryCache);
  // This one is shared, or apps could not find each other.
  EXPECT_EQ(one->installedApps, other->installedApps);
  EXPECT_GT(one->memory, 100);

  Device::Use(make("one"));
  EXPECT_TRUE(exists(Device::Get().files));
  EXPECT_TRUE(exists(Device::Get().persistentData));
  EXPECT_GT(Device::Get().FreeStorage(), 0);
  GameState::End();
}

// On a stick, as a backup, or for a second child. Older versions had "files" for all apps in a chosen folder.
TEST(DeviceTest, FindsTheSavesInEachCopyOfItsFolder) {
  // With both folders present, the usual place prefers "town/files" and a chosen folder prefers
  // "files". With one of them present, that one is opened in both cases, and with none it is
  // "town/files".
  const struct {
    std::vector<const char*> saves;
    const char *usual, *chosen;  // which of them an app opens at its usual place, and in a chosen folder
  } cases[] = {{{}, "town/files", "town/files"},
               {{"town/files"}, "town/files", "town/files"},
               {{"files"}, "files", "files"},
               {{"files", "town/files"}, "town/files", "files"}};
  const char* before = std::getenv("XDG_DATA_HOME");
  const std::string kept = before ? before : "";
  for (const auto& [saves, usual, chosen] : cases) {
    const TestFolder home;
    const std::filesystem::path family = home / "town-games";
    for (const char* one : saves) std::filesystem::create_directories(family / one);
    // Has to be set before the Device is made, as its constructor already decides on the usual
    // place.
    setenv("XDG_DATA_HOME", home.path.c_str(), 1);
    Device device("town");
    EXPECT_EQ(device.files, family / usual) << testing::PrintToString(saves);
    device.KeepFoldersIn(family);
    EXPECT_EQ(device.files, family / chosen) << testing::PrintToString(saves);
  }
  setenv("XDG_DATA_HOME", kept.c_str(), 1);
}

}  // namespace
