#pragma once

#include <filesystem>
#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <system_error>
#include <vector>

#include "engine/maths/Rect.h"
#include "engine/objects/Task.h"

// The machine, its system and the app on it, as far as the game may know them. This one is a desktop; other
// machines, and tests, derive theirs and hand it in.
class Device {
 public:
  enum class Platform { Desktop, Android, Iphone };

  // `app` is the identifier of the running app, the same that other apps of the family know it by.
  explicit Device(std::string app = "town");
  virtual ~Device() = default;

  static Device& Get();
  static void Use(std::unique_ptr<Device> device);  // until the end of the game

  std::string app;
  std::string version = "1.0";
  std::string buildNumber = "1";
  bool isDevelopmentBuild = false;
  // They count as installed, and opening one succeeds and does nothing.
  std::set<std::string, std::less<>> pretendedApps;

  Platform platform = Platform::Desktop;
  int platformVersion = -1;  // where the platform counts them
  std::string language;      // "English", "ChineseSimplified", ... or "Unknown"
  int memory;                // MB

  // The window keeps the size and looks after the wish to stay awake.
  int screenWidth = 0, screenHeight = 0;  // pixels
  float dotsPerInch = 0;                  // 0 when unknown
  std::vector<Rect> cutouts;              // of the screen, in pixels: cameras lie there
  bool staysAwake = false;

  float tilt = 0;  // to the side: 0 is upright, 1 lies on its edge

  // The program ends after this frame, as if the player had closed the window.
  bool isQuitting = false;

  // Of this app alone. They exist.
  std::filesystem::path persistentData;
  std::filesystem::path temporaryCache;
  std::filesystem::path files;  // saves
  // Of all apps of the family.
  std::filesystem::path installedApps;  // a manifest for each, see Install
  std::filesystem::path runTime;        // sockets

  // Keeps everything below one folder instead, as it lies at its usual place: a copy of either serves as the
  // other one.
  void KeepFoldersIn(const std::filesystem::path& folder);

  // Opens a page in the browser, or in the store: http, https and market addresses only.
  bool OpenAddress(const std::string& address);

  // The store's question how people like the game: it is asked for, then shown. Both answer what went wrong,
  // or nothing.
  virtual Task<std::string> RequestReview();
  virtual Task<std::string> LaunchReview();

  // The same for all apps of the family, and nothing that others know the machine by.
  std::string Id() const;
  virtual int FreeStorage() const;                           // MB; more than enough where nobody can tell
  bool IsStorageLow() const { return FreeStorage() <= 99; }  // too little to save with
  virtual double SecondsAsleep() const;                      // since it was switched on, as with its lid shut
  virtual bool IsInternetReachable() const;
  virtual bool IsInstalled(std::string_view otherApp) const;
  virtual bool OpenApp(std::string_view otherApp);
  // Writes this app's manifest, by which the others find and start it: version, command, and whether it is
  // the hub, which keeps the files of the family.
  void Install(std::vector<std::string> arguments = {}, bool isHub = false);

 protected:
  virtual bool Open(const std::string& address);
};

// Makes a folder for this user alone: whoever can read a file can lock it, and keep a child out of her town.
// One that is there keeps the rights of others.
std::error_code MakeOwnFolder(const std::filesystem::path& folder);
// A copy from a read-only disk has folders that nobody may write, until now: this one, and those below.
void AllowWriting(const std::filesystem::path& folder);

// Of a file, not a path: safe to put below a folder, whoever has written it.
bool IsPlainName(std::string_view name);
