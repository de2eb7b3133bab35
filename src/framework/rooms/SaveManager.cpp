#include "framework/rooms/SaveManager.h"

#include <charconv>
#include <filesystem>
#include <functional>
#include <set>

#include "engine/device/Device.h"
#include "engine/device/TwoCopies.h"
#include "engine/log/Border.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/Commit.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/FileInterfaceSandbox.h"
#include "framework/files/Scribe.h"
#include "framework/files/Stream.h"
#include "framework/rooms/AndroidSaveDataHandler.h"
#include "framework/rooms/RoomFiles.h"
#include "framework/utility/Debug.h"

namespace {

using namespace FileInterfaceExtensions;

constexpr const char* kCommonSaveFileName = "CommonSave.json";
constexpr const char* kFreemiumFeaturesSaveFileName = "FreemiumFeaturesData.json";
constexpr const char* kRoomsFolderName = "Rooms";
constexpr const char* kSharableObjectsFolderName = "SharableObjects";
// What a reset of the save leaves alone.
constexpr std::string_view kIgnoredExtensions[] = {".json", ".asset", ".numbers", ".lock", ".damaged"};

// Records that could not be read. What is written in their place may know less than they do, so they are
// kept.
PerGame<std::set<std::string>> unread;

// The last text of each record: newer games may have written more into it than this one knows.
PerGame<std::map<std::string, std::string>> texts;

// Records on their way to the disk: whoever reads one meanwhile does not wait for that.
PerGame<std::map<std::string, std::shared_future<void>>> writings;

bool IsBeingWritten(const std::string& path) {
  const auto known = writings->find(path);
  return known != writings->end() &&
         known->second.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
}

std::string Join(const std::string& folder, const std::string& name) {
  return std::filesystem::path(folder) / name;
}

std::string Folder(const std::string& path) {
  const auto files = AppFileInterface::ForScribe();
  const auto create = [&] { files->CreateDirectory(path); };
  if (!files->DirectoryExists(path)) Guarded("making a folder of the save", nullptr, create);
  return path;
}

std::string PathOfDamaged(const std::string& path) {
  return std::filesystem::path(path).replace_extension(".damaged.json");
}

TwoCopies::Found ReadCopies(const std::string& path) {
  const auto files = AppFileInterface::FileInterface();
  const TwoCopies::Found found = TwoCopies::Read(path, [&](const std::string& copy) {
    if (!files->FileExists(copy)) return std::string();
    std::string text = ReadAllText(*files, copy);
    if (text.empty()) Debug::LogErrorCat("A save file is empty: ", copy);
    return text;
  });
  unread->erase(path);
  if (found.isDamaged) {
    unread->insert(path);
    Debug::LogErrorCat("A save file is damaged and kept as ", PathOfDamaged(path));
  }
  return found;
}

// The work of it, for any thread.
std::function<void()> Writing(const std::shared_ptr<IFileInterface>& files, const std::string& path,
                              const std::string& text) {
  const bool isDamaged = unread->erase(path) > 0;
  return [files, path, isDamaged, text] {
    if (isDamaged) files->ReplaceFile(PathOfDamaged(path), path);
    TwoCopies::Write(path, text, std::bind_front(&WriteAllText, std::ref(*files)));
  };
}

// Within a save it is part of that.
template <class Record>
void Save(const std::string& path, const Record& record) {
  const auto files = AppFileInterface::ForScribe();
  std::string& text = (*texts)[path];
  text = Json::WriteOver(text, record);
  const auto write = Writing(files, path, text);
  if (std::dynamic_pointer_cast<FileInterfaceSandbox>(files)) return write();
  (*writings)[path] = Scribe::Begin([write] { Guarded("writing a record", nullptr, write); });
}

std::string ProgressPath(const SaveManager& saves) {
  return Join(saves.GetGamePath(), kFreemiumFeaturesSaveFileName);
}
std::string UniquePath(const SaveManager& saves) {
  return Join(saves.GetGamePath(), saves.SaveInfo().UniqueSaveFileName);
}

// False if there is none that can be used: then it has to be written anew.
template <class Record>
bool Read(const std::string& path, Record& record) {
  if (IsBeingWritten(path)) {
    Json::Read((*texts)[path], record);
    return true;
  }
  try {
    const TwoCopies::Found found = ReadCopies(path);
    Json::Read(found.text, record);
    (*texts)[path] = found.text;
    return found.isWhole;
  } catch (const IOException& failure) {
    unread->insert(path);
    Debug::LogErrorCat("A save file cannot be read now: ", failure);
    return true;
  } catch (const std::runtime_error& error) {
    Debug::LogErrorCat("Nothing of ", path, " can be used: ", error);
    return false;
  }
}

// A record that cannot be read must not keep the game from starting: the record in memory counts, and the
// damaged file is kept beside the new one for whoever can mend it.
template <class Record>
void Load(const std::string& path, Record& record) {
  if (!Read(path, record)) Guarded("writing a record anew", nullptr, [&] { Save(path, record); });
}

// Nothing for a text that is no whole number.
std::optional<std::int64_t> Decimal(std::string_view text) {
  std::int64_t number;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}

// Only whether two are the same ever matters, so the highest is followed by the lowest.
std::int64_t Next(std::int64_t index) {
  return static_cast<std::int64_t>(static_cast<std::uint64_t>(index) + 1);
}

bool EndsIn(std::string_view path, std::string_view extension) {
  return path.size() >= extension.size() &&
         std::ranges::equal(path.substr(path.size() - extension.size()), extension,
                            [](unsigned char a, unsigned char b) { return std::tolower(a) == b; });
}

}  // namespace

void SaveManager::HandleAwake(ManagerRunner*) {
  AndroidSaveDataHandler::CopySaveFiles(GetRuntimeSharingVersion(), kCommonSaveFileName);
  // Whoever reads one record waits for the others that are being written, so nothing is written in between.
  const bool hasProgress = Read(ProgressPath(*this), freemiumFeatureJsonData);
  const bool hasUnique = Read(UniquePath(*this), uniqueJson);
  LoadCommon();
  if (!hasProgress) SaveFreemiumFeatureJson();
  if (!hasUnique) SaveUnique();
}

// --- records ---

void SaveManager::LoadCommon() {
  SaveNow();
  const std::string path = GetCommonPath();
  if (!IsBeingWritten(path) && !AppFileInterface::FileInterface()->FileExists(path) &&
      ReadCopies(path).text.empty() && !RoomFiles::Saved(GetRoomsPath()).empty()) {
    Debug::LogErrorCat("There are rooms, but what they share is lost: ", path);
  }
  Load(path, commonJson);
}
void SaveManager::LoadUnique() { Load(UniquePath(*this), uniqueJson); }
void SaveManager::LoadFreemiumFeatureJson() {
  SaveNow();
  Load(ProgressPath(*this), freemiumFeatureJsonData);
}

void SaveManager::SaveNow() {
  if (_isCommonChanged) SaveCommon();
  if (_isProgressChanged) SaveFreemiumFeatureJson();
}

void SaveManager::SaveCommon() {
  _isCommonChanged = false;
  commonJson.JsonSharingVersion = SharingVersion();
  commonJson.phoneTasksInfo.clear();
  Save(GetCommonPath(), commonJson);
}
void SaveManager::SaveUnique() { Save(UniquePath(*this), uniqueJson); }
void SaveManager::SaveFreemiumFeatureJson() {
  _isProgressChanged = false;
  Save(ProgressPath(*this), freemiumFeatureJsonData);
}

std::string SaveManager::ReadCustom(const std::string& key,
                                    const std::function<void(const std::string&)>& read) const {
  return Attempt([&] {
    const std::string path = GetCustomPath(key);
    const std::string text = ReadCopies(path).text;
    if (text.empty()) throw std::runtime_error("there is no " + path);
    read(text);
  });
}
void SaveManager::WriteCustom(const std::string& key, const std::string& text) const {
  Writing(AppFileInterface::FileInterface(), GetCustomPath(key), text)();
}

std::string SaveManager::Attempt(const std::function<void()>& work) {
  try {
    work();
    return {};
  } catch (const std::exception& exception) {
    return exception.what();
  }
}

// --- places ---

SharingInfo::SaveInfo SaveManager::SaveInfo() const {
  const auto* info = SharingInfo ? SharingInfo->GetSaveInfoWithIndex(CurrentListIndex) : nullptr;
  return info ? *info : SharingInfo::SaveInfo();
}

std::string SaveManager::SharingVersion() const {
  return SharingInfo ? SharingInfo->SharingVersion : "0.0.1";
}

std::string SaveManager::GetRuntimeSharingVersion() const {
  if (Device::Get().platform == Device::Platform::Iphone) return SharingVersion();
  const auto group = SharingInfo ? SharingInfo->GameGroup : SharingInfo::GameGroups::Nimbra;
  const std::string_view name = EnumOf<SharingInfo::GameGroups>::info.NameOf(static_cast<int>(group));
  return std::string(name) + "-" + SharingVersion();
}

std::string SaveManager::GetRootPath() const {
  return Folder(Join(AppFileInterface::ForScribe()->RootPath(), GetRuntimeSharingVersion()));
}
std::string SaveManager::GetGamePath() const { return Folder(Join(GetRootPath(), SaveInfo().GameName)); }
std::string SaveManager::GetRoomsPath() const { return Folder(Join(GetRootPath(), kRoomsFolderName)); }
std::string SaveManager::GetSharablesPath() const {
  return Folder(Join(GetRootPath(), kSharableObjectsFolderName));
}
std::string SaveManager::GetCommonPath() const { return Join(GetRootPath(), kCommonSaveFileName); }
// Beside the game's folder, not in it: games have kept them there from the beginning.
std::string SaveManager::GetCustomPath(const std::string& key) const { return GetGamePath() + key + ".json"; }

std::string SaveManager::GetRoomFilePath(int roomIdentifier, const char* extension) const {
  return Join(GetRoomsPath(), std::to_string(roomIdentifier) + extension);
}

// --- the other games ---

void SaveManager::IncrementSaveIndex() {
  commonJson.SaveIndex = Next(commonJson.SaveIndex);
  SaveCommon();
  UpdateSaveIndex();
}

bool SaveManager::SaveFilesModified() {
  LoadCommon();
  return commonJson.SaveIndex != _currentSaveIndex;
}

void SaveManager::IncrementResetIndex() {
  commonJson.DeleteAllIndex = Next(commonJson.DeleteAllIndex);
  uniqueJson.savedPhoneTaskInfos.clear();
  SaveCommon();
  UpdateResetIndex();
}

void SaveManager::UpdateResetIndex() {
  uniqueJson.DeleteAllIndex = commonJson.DeleteAllIndex;
  SaveUnique();
}

bool SaveManager::GamesReseted() {
  LoadUnique();
  LoadCommon();
  return uniqueJson.DeleteAllIndex != commonJson.DeleteAllIndex;
}

void SaveManager::SetGoToRoomInfo(std::string roomName, float startLocation) {
  commonJson.GoToRoomInfo = {std::move(roomName), startLocation};
  SaveCommon();
}

// --- versions ---

std::string SaveManager::BuildVersion() const { return SaveInfo().BuildVersion; }

std::string SaveManager::JsonBuildVersion() const {
  const auto info =
      std::ranges::find(commonJson.buildVersionInfos, Device::Get().app, &BuildVersionInfo::bundleId);
  return info == commonJson.buildVersionInfos.end() ? BuildVersionInfo::kDefaultBuildVersion
                                                    : info->buildNumber;
}

void SaveManager::SetJsonBuildVersion(const std::string& version) {
  auto& infos = commonJson.buildVersionInfos;
  const auto info = std::ranges::find(infos, Device::Get().app, &BuildVersionInfo::bundleId);
  (info == infos.end() ? infos.emplace_back(Device::Get().app) : *info).buildNumber = version;
  SaveCommon();
}

bool SaveManager::ShouldDeleteSave() const {
  const auto recorded = Decimal(JsonBuildVersion());
  const auto running = Decimal(BuildVersion());
  return recorded && running && *recorded != 0 && *recorded < *running;
}

// All files at once, so that a reset that is cut off is finished at the next start. A full disk has no room
// for the list of them: then they go one by one.
void SaveManager::DeleteSaveFiles() {
  const auto files = AppFileInterface::FileInterface();
  const std::string root = Join(files->RootPath(), GetRuntimeSharingVersion());
  if (files->DirectoryExists(root)) {
    auto paths = files->GetFiles(root, {}, SearchOption::AllDirectories);
    std::erase_if(paths, [](const std::string& path) {
      const auto isEnd = [&](std::string_view extension) { return EndsIn(path, extension); };
      return std::ranges::any_of(kIgnoredExtensions, isEnd);
    });
    const auto deleteAll = [&] {
      Commit commit(*files);
      for (const std::string& path : paths) commit.DeleteFile(path);
      commit.Finish();
    };
    if (!Guarded("deleting the save", nullptr, deleteAll)) {
      for (const std::string& path : paths) {
        const std::string failure = Attempt([&] { files->DeleteFile(path); });
        if (!failure.empty()) Debug::LogWarningCat("Could not delete ", path, " ", failure);
      }
    }
  } else {
    Debug::LogWarningCat("##", Class().name, " Can not delete save. Directory doesn't exist: ", root);
  }
  SetLastLoadedRoom("");
}
