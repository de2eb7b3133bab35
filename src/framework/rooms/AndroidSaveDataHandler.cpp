/*
 * Copies a whole save folder between the storages of related apps when the destination has none
 * yet. CopySaveFiles picks the direction: the hub app searches the other games for the newest
 * save, any other game offers its own to the hub. Both ways first ask HasSave about the
 * destination and end in CopyShareContents, which locks the source, copies into a sandbox and
 * finishes it at the very end.
 */
#include "framework/rooms/AndroidSaveDataHandler.h"

#include "engine/device/Device.h"
#include "engine/log/Border.h"
#include "engine/time/Time.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/FileInterfaceConnection.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/FileInterfaceSandbox.h"
#include "framework/rooms/SaveManager.h"
#include "framework/shell/CoreAppConnectionHandler.h"
#include "framework/shell/GameInformations.h"
#include "framework/utility/Debug.h"

namespace AndroidSaveDataHandler {
namespace {

constexpr std::string_view kLock = ".lock";  // of whoever plays with the save now
// Counts for each lock by itself: three that hang can hold up the copy for 15 seconds.
constexpr std::chrono::seconds kLongestSave(5);

// Rooms without the record that they share are a save too, a damaged one: nothing may be written over them.
bool HasSave(IFileInterface& files, const std::string& version, const std::string& save) {
  // `save` already begins with a slash and contains the version, whereas `version` is the bare
  // folder name.
  const std::string folder = files.RootPath() + '/' + version;
  return files.FileExists(files.RootPath() + save) ||
         (files.DirectoryExists(folder) &&
          !files.GetFiles(folder, SaveManager::RoomExtension, SearchOption::AllDirectories).empty());
}

// All of it, or nothing: half a save would pass for a whole one for ever.
void CopyShareContents(IFileInterface& from, const std::shared_ptr<IFileInterface>& to,
                       const std::string& version) {
  const double start = Time::RealNow();
  FileInterfaceSandbox stage(to);
  const std::string source = from.RootPath() + '/' + version;
  // Swaps the root and keeps the rest: with the roots /a and /b, /a/1/x becomes /b/1/x. The path
  // has to begin with the source's root.
  const auto target = [&](const std::string& path) {
    return to->RootPath() + path.substr(from.RootPath().size());
  };
  // Whoever has been played until now still saves. What hangs is copied as it is.
  std::vector<std::unique_ptr<ILockFile>> locks;
  // The lock objects stay in the vector until the function returns, so they outlive the copying
  // below.
  for (const auto& file : from.GetFiles(source, kLock, SearchOption::AllDirectories)) {
    ILockFile& lock = *locks.emplace_back(from.CreateLockFile(file));
    Guarded("waiting for a save", nullptr, [&] { FileInterfaceExtensions::WaitAndLock(lock, kLongestSave); });
  }
  // Folders come before files, so each file finds its place and empty folders are brought along
  // too.
  stage.CreateDirectory(target(source));
  for (const auto& folder : from.GetDirectories(source, {}, SearchOption::AllDirectories)) {
    stage.CreateDirectory(target(folder));
  }
  for (const auto& file : from.GetFiles(source, {}, SearchOption::AllDirectories)) {
    // Locks belong to whoever uses the source and mean nothing in the copy.
    if (file.ends_with(kLock)) continue;
    const auto copy = stage.CreateFile(target(file));
    from.OpenFile(file)->CopyTo(*copy);
    copy->Dispose();
  }
  // Has to stay behind the last file: an exception above leaves the function before the stage is
  // finished.
  stage.Finish();
  Debug::LogFormat("Copied in {0} milliseconds.", (Time::RealNow() - start) * 1000);
}

// From whoever was played last.
void CopySaveFromOthers(const std::shared_ptr<IFileInterface>& own, const std::string& version,
                        const std::string& save) {
  if (HasSave(*own, version, save)) return;
  std::shared_ptr<AndroidCoreAppFileInterface> latest;
  // The lowest value there is, so the first save found can win.
  std::int64_t lastModified = std::numeric_limits<std::int64_t>::min();
  const auto others = FileInterfaceConnection::GetOthers();
  for (const auto& other : others) {
    Log::Information("Found other service with package name:" + other->PackageName);
    Guarded("asking another game for its save", nullptr, [&] {
      const auto& files = other->FileInterface;
      const std::string path = files->RootPath() + save;
      // Only a strictly newer save replaces the last find: of the times 100, 300 and 200 the
      // second wins, and of two equal ones the first. The `return` leaves just this lambda, and
      // the loop goes on.
      if (!files->FileExists(path) || files->LastModified(path) <= lastModified) return;
      lastModified = files->LastModified(path);
      latest = files;
    });
  }
  if (!latest) return Log::Information("No latest file interface!");
  Log::Information("Copying files from:" + latest->PackageName + " to local save");
  CopyShareContents(*latest, own, version);
}

void CopyLocalSaveToCore(const std::shared_ptr<IFileInterface>& hub, const std::string& version,
                         const std::string& save) {
  if (HasSave(*hub, version, save)) return;
  SimpleFileInterface own(Device::Get().files);
  // Stricter than HasSave: rooms without the shared record block a copy to the hub, but are not
  // themselves worth copying there.
  if (!own.FileExists(own.RootPath() + save)) return;
  Log::Information("Copying files from to local save to core app!");
  CopyShareContents(own, hub, version);
}

}  // namespace

void CopySaveFiles(const std::string& version, const std::string& saveFileName) {
  if (!GameInformations::Instance()) return;  // a game without a family
  const auto files = AppFileInterface::FileInterface();
  const std::string save = '/' + version + '/' + saveFileName;
  // `files` is the destination both ways: the hub's own storage in the hub app, the hub's storage
  // seen from any other game.
  Guarded("bringing the save along", nullptr, [&] {
    (CoreAppConnectionHandler::IsCoreApp() ? CopySaveFromOthers : CopyLocalSaveToCore)(files, version, save);
  });
}

}  // namespace AndroidSaveDataHandler
