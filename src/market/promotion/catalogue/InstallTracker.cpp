/*
 * Passes a recommendation from one game to another through a JSON file. At a tap,
 * AddInstallTrackEntry writes it among this game's files, under the name of the recommended one.
 * At its start, the other game calls TryGetInstallTrackEntry, which searches the files of the
 * other apps side by side and takes the first fresh record that it finds.
 */
#include "market/promotion/catalogue/InstallTracker.h"

#include <limits>

#include "engine/device/Device.h"
#include "engine/json/Json.h"
#include "engine/log/Border.h"
#include "engine/time/Date.h"
#include "framework/files/FileInterfaceConnection.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/SimpleFileInterface.h"

namespace {

constexpr char kFolderName[] = "/CrossPromoInstallTracker";
constexpr float kLongestSearch = 15;  // seconds
constexpr std::chrono::minutes kLongestWay{60};
// Other readers of the record expect this bit in its time.
constexpr std::int64_t kMark = std::numeric_limits<std::int64_t>::min();

// Writer and reader must arrive at the same path: the one passes the target's name, the other its
// own.
std::string FileFor(const IFileInterface& files, const std::string& app) {
  return files.RootPath() + kFolderName + '/' + app + ".json";
}

// The file is gone before its text is parsed, or a broken one would fail at every start.
std::optional<InstallTrackEntry> TakeEntry(IFileInterface& files) {
  const std::string path = FileFor(files, Device::Get().app);
  if (!files.FileExists(path)) return std::nullopt;
  const std::string text = FileInterfaceExtensions::ReadAllText(files, path);
  files.DeleteFile(path);
  InstallTrackEntry entry;
  Json::Read(text, entry);
  // An outdated record is deleted as well, but not answered.
  return entry.IsFresh() ? std::optional(entry) : std::nullopt;
}

Task<std::optional<InstallTrackEntry>> LookAt(std::string app, CancellationToken token) {
  const auto connection = co_await FileInterfaceConnection::TryCreateAsync(app, token);
  std::optional<InstallTrackEntry> entry;
  if (!connection) co_return entry;
  // An error in here leaves the entry empty, and the connection is still disposed of below.
  Guarded("looking for a recommendation", nullptr, [&] { entry = TakeEntry(*connection->FileInterface); });
  connection->Dispose();
  co_return entry;
}

}  // namespace

InstallTrackEntry::InstallTrackEntry(std::string target, const Customizer& place)
    : SenderApplication(Device::Get().app),
      TargetApplication(std::move(target)),
      Sender(place.FullPath()),
      Customizations(place.GetFullCustomizations()),
      _generateTime(Date::Utc().ticks | kMark) {}

// Takes the mark off before it compares. A record made at 10:00 is fresh until just before 11:00.
bool InstallTrackEntry::IsFresh() const { return Date{_generateTime & ~kMark} + kLongestWay > Date::Utc(); }

void AddInstallTrackEntry(const InstallTrackEntry& entry) {
  if (!IsPlainName(entry.TargetApplication)) return;  // it comes from the net, and names a file
  Guarded("a recommendation", nullptr, [&] {
    SimpleFileInterface files(Device::Get().files);
    // The folder has to be there before the file is written.
    files.CreateDirectory(files.RootPath() + kFolderName);
    FileInterfaceExtensions::WriteAllText(files, FileFor(files, entry.TargetApplication), Json::Write(entry));
  });
}

Task<std::optional<InstallTrackEntry>> TryGetInstallTrackEntry() {
  CancellationSource limit;
  limit.CancelAfter(kLongestSearch);
  std::vector<Task<std::optional<InstallTrackEntry>>> searches;
  for (const std::string& app : FileInterfaceConnection::GetOthersNames()) {
    if (app != Device::Get().app) searches.push_back(LookAt(app, limit));
  }
  const auto hasFound = [](const auto& search) {
    return search.Status() == TaskResult::Status::Done && search.Result();
  };
  // Ends the wait at the time limit, at the first find, or when no search is left running. Without
  // other apps the list is empty, and the last condition holds at once.
  const auto isOver = [&] {
    return limit.IsCancelled() || std::ranges::any_of(searches, hasFound) ||
           std::ranges::all_of(searches, [](const auto& search) { return search.IsOver(); });
  };
  co_await When(isOver);
  // Stops the searches that are still under way, as one record is enough.
  limit.Cancel();
  const auto found = std::ranges::find_if(searches, hasFound);
  if (found == searches.end()) co_return std::nullopt;
  co_return found->Result();
}
