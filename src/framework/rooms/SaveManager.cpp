#include "framework/rooms/SaveManager.h"

#include <filesystem>
#include <functional>
#include <map>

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
#include "framework/utility/TextExtensions.h"

namespace {

using namespace FileInterfaceExtensions;

constexpr const char* kCommonSaveFileName = "CommonSave.json";
constexpr const char* kFreemiumFeaturesSaveFileName = "FreemiumFeaturesData.json";
constexpr const char* kRoomsFolderName = "Rooms";
constexpr const char* kSharableObjectsFolderName = "SharableObjects";
// What a reset of the save leaves alone.
constexpr std::string_view kIgnoredExtensions[] = {".json", ".asset", ".numbers", ".lock", ".damaged"};

// What this game knows of a record.
struct Known {
  explicit Known(const std::string& path) : copies(path) {}
  // Whoever reads it meanwhile does not wait for the disk.
  bool IsBeingWritten() const {
    return writing.valid() && writing.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
  }

  TwoCopies copies;
  std::string json;      // the last one: newer games may have written more into it than this one knows
  bool hasNews = false;  // of another game, since the last UpdateSaveIndex
  std::shared_future<void> writing;
};
PerGame<std::map<std::string, std::shared_ptr<Known>>> records;

std::shared_ptr<Known>& Record(const std::string& path) {
  std::shared_ptr<Known>& known = (*records)[path];
  if (!known) known = std::make_shared<Known>(path);
  return known;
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

// A record counts whether or not a room can be saved, so it is never part of that.
TwoCopies::Disk On(std::shared_ptr<IFileInterface> files) {
  if (const auto* save = dynamic_cast<FileInterfaceSandbox*>(files.get())) files = save->Original();
  const auto read = [files](const std::string& path) {
    if (!files->FileExists(path)) return std::string();
    std::string text = ReadAllText(*files, path);
    if (text.empty()) Debug::LogErrorCat("A save file is empty: ", path);
    return text;
  };
  const auto replace = [files](const std::string& path, const std::string& source) {
    if (files->FileExists(source)) files->ReplaceFile(path, source);
  };
  return {read, std::bind_front(&WriteAllText, std::ref(*files)), replace};
}

void Write(const std::shared_ptr<Known>& record) {
  const auto write = [record, disk = On(AppFileInterface::ForScribe()), text = record->json] {
    record->copies.Write(text, disk);
  };
  record->writing = Scribe::Begin([write] { Guarded("writing a record", nullptr, write); });
}

std::string ProgressPath(const SaveManager& saves) {
  return Join(saves.GetGamePath(), kFreemiumFeaturesSaveFileName);
}
std::string UniquePath(const SaveManager& saves) {
  return Join(saves.GetGamePath(), saves.SaveInfo().UniqueSaveFileName);
}

// False when it has to be written anew. What the disk does not give now leaves the one in memory as it is.
template <class Data>
bool Read(const std::string& path, Data& data) {
  Known& record = *Record(path);
  if (record.IsBeingWritten()) {
    Json::Read(record.json, data);
    return true;
  }
  std::string text;
  const auto read = [&] { text = record.copies.Read(On(AppFileInterface::FileInterface())); };
  if (!Guarded("reading a record", nullptr, read)) return true;
  try {
    Json::Read(text, data);
    record.hasNews |= !text.starts_with(record.json);  // behind its own text a game finds the checksum
    record.json = text;
    return !record.copies.IsBehind();
  } catch (const std::runtime_error& error) {
    Debug::LogErrorCat("Nothing of ", path, " can be used: ", error);
    return false;
  }
}

template <class Data>
void Save(const std::string& path, Data& data) {
  const auto record = Record(path);
  if (record->copies.IsOutOfReach()) Read(path, data);  // what the disk has counts, once it gives it
  record->json = Json::WriteOver(record->json, data);
  Write(record);
}

// Only whether two are the same ever matters, so the highest is followed by the lowest.
std::int64_t Next(std::int64_t index) { return std::int64_t(std::uint64_t(index) + 1); }

bool EndsIn(std::string_view path, std::string_view extension) {
  return path.size() >= extension.size() &&
         std::ranges::equal(path.substr(path.size() - extension.size()), extension,
                            [](unsigned char a, unsigned char b) { return std::tolower(a) == b; });
}

}  // namespace

void SaveManager::HandleAwake(ManagerRunner*) {
  _hasProgress = false;
  AllowWriting(Device::Get().files / GetRuntimeSharingVersion());
  AndroidSaveDataHandler::CopySaveFiles(GetRuntimeSharingVersion(), kCommonSaveFileName);
  LoadRecords();
}

// It may go on with another save, that of the hub app or its own.
void SaveManager::HandleReloadGame() { _isCommonChanged = _isUniqueChanged = _isProgressChanged = false; }

// --- records ---

// What has changed and is not written yet counts. So does what is in memory when a record cannot be read: it
// must not keep the game from starting.
void SaveManager::LoadCommon() {
  if (_isCommonChanged || Read(GetCommonPath(), commonJson)) return;
  if (Record(GetCommonPath())->json.empty() && !RoomFiles::Saved(GetRoomsPath()).empty()) {
    Debug::LogErrorCat("There are rooms, but what they share is lost: ", GetCommonPath());
  }
  SaveCommon();
}
void SaveManager::LoadUnique() {
  if (!_isUniqueChanged && !Read(UniquePath(*this), uniqueJson)) SaveUnique();
}
// Once it was read, progress stays as it is in memory unless another game has written it since.
void SaveManager::LoadFreemiumFeatureJson() {
  if (_isProgressChanged) return;
  const auto record = Record(ProgressPath(*this));
  const std::string known = std::exchange(_hasProgress, true) ? record->json : "";
  FreemiumFeatureData read = freemiumFeatureJsonData;
  if (!Read(ProgressPath(*this), read)) SaveFreemiumFeatureJson();
  if (known.empty() || !record->json.starts_with(known)) freemiumFeatureJsonData = std::move(read);
}

void SaveManager::LoadRecords() {
  LoadFreemiumFeatureJson();
  LoadUnique();
  LoadCommon();
}

void SaveManager::SaveNow() {
  if (_isCommonChanged) {
    commonJson.JsonSharingVersion = SharingVersion();
    commonJson.phoneTasksInfo.clear();
    Save(GetCommonPath(), commonJson);
  }
  if (_isUniqueChanged) Save(UniquePath(*this), uniqueJson);
  if (_isProgressChanged) Save(ProgressPath(*this), freemiumFeatureJsonData);
  _isCommonChanged = _isUniqueChanged = _isProgressChanged = false;
}

void SaveManager::SaveAgain() {
  if (Record(ProgressPath(*this))->copies.IsOutOfReach()) LoadFreemiumFeatureJson();
  for (const auto& [path, record] : *records) {
    const bool isHere = PathBelow(AppFileInterface::ForScribe()->RootPath(), path).has_value();
    const bool isKnown = !record->IsBeingWritten() && !record->json.empty();
    if (isHere && isKnown && record->copies.IsBehind()) Write(record);
  }
}

std::string SaveManager::ReadCustom(const std::string& key,
                                    const std::function<void(const std::string&)>& read) const {
  return Attempt([&] {
    const std::string path = GetCustomPath(key);
    const std::string text = Record(path)->copies.Read(On(AppFileInterface::FileInterface()));
    if (text.empty()) throw std::runtime_error("there is no " + path);
    read(text);
  });
}
void SaveManager::WriteCustom(const std::string& key, const std::string& text) const {
  const auto record = Record(GetCustomPath(key));
  record->json = text;
  record->copies.Write(text, On(AppFileInterface::FileInterface()));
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
  const std::string_view name = EnumOf<SharingInfo::GameGroups>::info.NameOf(int(group));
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

void SaveManager::UpdateSaveIndex() {
  _currentSaveIndex = commonJson.SaveIndex;
  for (const auto& [path, record] : *records) record->hasNews = false;
}

// One that was killed may have written records, and no room any more.
bool SaveManager::SaveFilesModified() {
  LoadRecords();
  return commonJson.SaveIndex != _currentSaveIndex ||
         std::ranges::any_of(*records, [](const auto& known) { return known.second->hasNews; });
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
  const auto recorded = ToNumber<std::int64_t>(JsonBuildVersion());
  const auto running = ToNumber<std::int64_t>(BuildVersion());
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
