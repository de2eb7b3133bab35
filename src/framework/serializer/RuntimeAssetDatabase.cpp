#include "framework/serializer/RuntimeAssetDatabase.h"

#include <algorithm>
#include <filesystem>
#include <stdexcept>

#include "engine/log/Border.h"
#include "engine/scenes/Resources.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/Stream.h"
#include "framework/serializer/AssetEncoders.h"
#include "framework/serializer/SerializationReader.h"
#include "framework/serializer/SerializationWriter.h"

namespace FastSerializer {

using FileInterface::AppFileInterface;

namespace {

// No child has ever made so many things. Counting on from a damaged number must not end in negative ones.
constexpr std::int32_t kMostObjects = 0x7000'0000;
constexpr const char* kListExtension = ".numbers";
constexpr std::size_t kAssetHead = 9;  // bytes, of an asset

std::unique_ptr<FileInterface::Stream> OpenOrCreate(const std::string& path) {
  const auto files = AppFileInterface::FileInterface();
  return files->FileExists(path) ? files->OpenFile(path) : files->CreateFile(path);
}

// So many bytes, or as many as there are.
std::vector<std::uint8_t> ReadAt(FileInterface::Stream& stream, std::int64_t position, std::size_t most) {
  std::vector<std::uint8_t> bytes(most);
  stream.Seek(position);
  bytes.resize(stream.Read(bytes));
  return bytes;
}

}  // namespace

// --- the lock ---

bool FileLock::Lock(const std::string& path) {
  auto file = AppFileInterface::FileInterface()->CreateLockFile(path);
  try {
    file->Lock();
  } catch (const FileInterface::IOException&) {
    return false;
  }
  _lockFile = std::move(file);
  return true;
}

void FileLock::Unlock() {
  if (!_lockFile) return;
  const auto file = std::move(_lockFile);
  file->Unlock();
  file->Dispose();
}

// --- the file ---

RuntimeAssetDatabase::RuntimeAssetDatabase(std::string databaseFile, std::string lockFile)
    : _databaseFile(std::move(databaseFile)), _lockFile(std::move(lockFile)) {}

RuntimeAssetDatabase::~RuntimeAssetDatabase() = default;

bool RuntimeAssetDatabase::TryLockDatabaseFile() {
  if (IsLocked()) {
    Log::Information("Database already locked!");
    return true;
  }
  if (!_fileLock.Lock(_lockFile)) return false;
  try {
    _listStream = OpenOrCreate(std::filesystem::path(_databaseFile).replace_extension(kListExtension));
    _dataStream = OpenOrCreate(_databaseFile);
  } catch (const std::exception&) {
    _fileLock.Unlock();
    throw;
  }
  Log::Information("Locked database file!");
  return true;
}

// The lock goes in any case, or the other games would wait for ever.
void RuntimeAssetDatabase::UnlockDatabaseFile() {
  if (!IsLocked()) return;
  try {
    SaveCounters();
    _dataStream->Dispose();
  } catch (const std::exception& exception) {
    Log::Exception(exception, "writing the asset database");
  }
  _dataStream = nullptr;
  _listStream = nullptr;
  _isRead = false;
  _fileLock.Unlock();
}

// Whoever locks the file may come to use it before anybody has asked for the changes. What others have
// written since must not be lost then.
bool RuntimeAssetDatabase::IsReady() {
  if (IsLocked() && !_isRead) LoadChanges();
  return IsLocked();
}

void RuntimeAssetDatabase::WriteCounters() {
  if (_list.assets.size() != _savedAssets) {
    WriteNewEntries();
    _dataStream->Flush();  // first what they count
  }
  SerializationWriter counters;
  counters.Write(_list.objectCounter);
  counters.Write(-static_cast<std::int32_t>(_list.assets.size()));
  _dataStream->Seek(0);
  counters.FlushContent(*_dataStream);
  _dataStream->Flush();
  _savedObjectCounter = _list.objectCounter;
  _savedAssets = _list.assets.size();
  WriteList();
}

// Cut off, it is worth nothing, but then the other file has all of it.
void RuntimeAssetDatabase::WriteList() {
  Guarded("listing the numbers of the save", nullptr, [this] {
    _listStream->SetLength(0);
    _listStream->Seek(0);
    _listStream->Write(_list.Packed());
  });
}

void RuntimeAssetDatabase::SaveCounters() {
  if (!IsReady()) return;
  if (_list.objectCounter != _savedObjectCounter || _list.assets.size() != _savedAssets) WriteCounters();
}

void RuntimeAssetDatabase::LoadChanges() {
  if (_dataStream->Length() == 0) {  // a new save
    SerializationWriter counters;
    counters.Write(std::int64_t{0});
    counters.FlushContent(*_dataStream);
  }
  const std::optional<AssetList> listed = ReadList();
  try {
    TakeOver(ReadOn(listed.value_or(AssetList())));
  } catch (const std::out_of_range& damage) {
    if (!listed) throw;
    Log::Warning(std::string("Pictures and sounds for other games are lost: ") + damage.what());
    TakeOver(*listed);
  }
  if (!listed) WriteList();
}

std::optional<AssetList> RuntimeAssetDatabase::ReadList() {
  if (_listStream->Length() == 0) return {};
  try {
    return AssetList::Unpack(FileInterface::StreamInterfaceExtensions::ReadAllBytes(*_listStream));
  } catch (const std::out_of_range& damage) {
    Log::Warning(std::string("The list of the save's numbers is made anew: ") + damage.what());
    return {};
  }
}

// Older games of the family know nothing of the list, so the file may go on behind it, or be all there is.
// Behind the assets that it announces lies what was cut short while it was written, and will be overwritten.
AssetList RuntimeAssetDatabase::ReadOn(AssetList known) {
  auto bytes = ReadAt(*_dataStream, 0, 2 * sizeof(std::int32_t));
  SerializationReader counters(bytes);
  const std::int32_t objectCounter = counters.ReadInt();
  const std::int64_t count = -std::int64_t{counters.ReadInt()};
  if (objectCounter < 0 || objectCounter > kMostObjects || count < 0)
    throw std::out_of_range("the asset database has wrong counters");
  known.objectCounter = std::max(known.objectCounter, objectCounter);
  while (std::ssize(known.assets) < count) {
    auto head = ReadAt(*_dataStream, known.End(), kAssetHead);
    SerializationReader reader(head);
    known.ReadHead(reader);
  }
  return known;
}

void RuntimeAssetDatabase::TakeOver(AssetList saved) {
  const auto hash = &AssetMetadata::assetHash;
  if (std::ranges::mismatch(_list.assets, saved.assets, {}, hash, hash).in1 == _list.assets.end()) {
    for (std::size_t i = 0; i < _list.assets.size(); ++i) saved.assets[i].loaded = _list.assets[i].loaded;
  } else {  // some could not be written, as on a full disk, and their numbers are free
    _localAssets.Clear();
    _loadedContainers.clear();
    atlassSprites.Clear();
    _instanceToIdentifier.RemoveItems([](int, std::int32_t identifier) { return identifier < 0; });
  }
  _end = saved.End();
  _newEntries.clear();
  _savedAssets = saved.assets.size();
  _savedObjectCounter = saved.objectCounter;
  // Live objects may have numbers that could not be written.
  saved.objectCounter = std::max(saved.objectCounter, _list.objectCounter);
  _list = std::move(saved);
  _isRead = true;
}

void RuntimeAssetDatabase::DeleteExistingDataAndReset() {
  if (!IsLocked()) return Log::Error("Could not DeleteExistingDataAndReset because not locked!");
  _listStream->SetLength(0);
  _dataStream->SetLength(0);
  Reset();
  LoadChanges();
}

void RuntimeAssetDatabase::Reset() {
  _instanceToIdentifier.Clear();
  _localAssets.Clear();
  _loadedContainers.clear();
  atlassSprites.Clear();
  _list = {};
  _newEntries.clear();
  _isRead = false;
}

// --- live objects ---

std::int32_t RuntimeAssetDatabase::GetIdentifier(int instanceId) {
  if (const std::int32_t* known = _instanceToIdentifier.Find(instanceId)) return *known;
  Object* object = Object::ById(instanceId);
  const std::int32_t hash = object && IsReady() ? Resources::NumberOf(object) : 0;
  if (hash) return AddLocalAsset(object, hash);
  _instanceToIdentifier.Insert(instanceId, ++_list.objectCounter);
  return _list.objectCounter;
}

bool RuntimeAssetDatabase::TryGetIdentifier(int instanceId, std::int32_t& identifier) const {
  const std::int32_t* known = _instanceToIdentifier.Find(instanceId);
  if (known) identifier = *known;
  return known;
}

void RuntimeAssetDatabase::AddExistingIdentifier(int instanceId, std::int32_t identifier) {
  _instanceToIdentifier.Set(instanceId, identifier);
}

Object* RuntimeAssetDatabase::FindObjectFromRuntimeIdentifier(std::int32_t identifier) const {
  Object* found = nullptr;
  _instanceToIdentifier.Foreach([&](int instanceId, std::int32_t known) {
    if (known == identifier) found = Object::ById(instanceId);
    return found;
  });
  return found;
}

void RuntimeAssetDatabase::CleanInstancesCache() {
  _instanceToIdentifier.RemoveItems([](int instanceId, std::int32_t) { return !Object::ById(instanceId); });
  atlassSprites.RemoveItems([](std::int32_t, const OriginalData& original) { return !original.sprite; });
}

// --- assets that come with the game ---

void RuntimeAssetDatabase::LoadContainerDatas(const ResourcesContainer& container) {
  if (ContainerWasLoaded(container.InstanceId())) return;
  for (const auto& [asset, hash] : container.Entries) {
    if (asset) AddLocalAsset(asset, hash);
  }
  SaveCounters();
  _loadedContainers.insert(container.InstanceId());
}

std::int32_t RuntimeAssetDatabase::AddLocalAsset(Object* asset, std::int32_t hash) {
  IsReady();
  const auto entry = std::ranges::find(_list.assets, hash, &AssetMetadata::assetHash);
  const auto identifier = -static_cast<std::int32_t>(entry - _list.assets.begin()) - 1;
  if (entry == _list.assets.end()) AppendEntry(asset, hash);
  if (const Ref<Object>* known = _localAssets.Find(identifier); !known || !*known) {
    _localAssets.Set(identifier, asset);
  }
  AddExistingIdentifier(asset->InstanceId(), identifier);
  return identifier;
}

// The entry counts only once the counters say so, and is written with them.
void RuntimeAssetDatabase::AppendEntry(Object* asset, std::int32_t hash) {
  if (!IsLocked()) throw std::logic_error("another game may be using the asset database");
  AssetMetadata entry{AssetMetadata::kNoData, hash, 0, 0, {}};
  NewEntry added{asset, {}};
  Guarded("storing an asset for other games", asset, [&] {
    auto* texture = As<Texture2D>(asset);
    auto* clip = As<AudioClip>(asset);
    if (texture && TextureEncoder::CanSerialize(*texture)) {
      added.data.emplace(TextureEncoder::Prepare(*texture));
      entry.kind = AssetMetadata::kTexture;
    } else if (clip && AudioClipEncoder::CanSerialize(*clip)) {
      added.data.emplace(AudioClipEncoder::Prepare(*clip));
      entry.kind = AssetMetadata::kAudioClip;
    }
  });
  _newEntries.push_back(std::move(added));
  _list.assets.push_back(entry);
}

// What cannot be written stays for the next time.
void RuntimeAssetDatabase::WriteNewEntries() {
  // Other games go on at the end of the file: nothing that was cut short may stay there.
  if (!_newEntries.empty() && _dataStream->Length() > _end) _dataStream->SetLength(_end);
  while (!_newEntries.empty()) {
    const NewEntry& added = _newEntries.front();
    AssetMetadata& entry = _list.assets[_list.assets.size() - _newEntries.size()];
    std::span<const std::uint8_t> data;
    const bool isKnown = Guarded("storing an asset for other games", added.asset.Get(), [&] {
      if (added.data) data = added.data->Get();
    });
    if (!isKnown) entry.kind = AssetMetadata::kNoData;  // but its name
    entry.dataSize = static_cast<std::int32_t>(data.size());
    SerializationWriter head;
    entry.WriteHead(head);
    _dataStream->Seek(_end);
    head.FlushContent(*_dataStream);
    entry.streamPosition = _dataStream->Position();
    _dataStream->Write(data);
    _end = entry.End();
    _newEntries.pop_front();
  }
}

bool RuntimeAssetDatabase::IsLocalAsset(std::int32_t identifier) {
  return GetLocalAsset(identifier) != nullptr;
}

Object* RuntimeAssetDatabase::GetLocalAsset(std::int32_t identifier) {
  if (identifier >= 0) return nullptr;
  if (const Ref<Object>* asset = _localAssets.Find(identifier); asset && *asset) return *asset;
  const AssetMetadata* entry = FindEntry(identifier);
  Object* asset = entry ? Resources::FindNumber(entry->assetHash) : nullptr;
  if (asset) AddLocalAsset(asset, entry->assetHash);
  return asset;
}

// --- pictures and sounds of other games ---

const AssetMetadata* RuntimeAssetDatabase::FindEntry(std::int32_t identifier) const {
  const std::int64_t place = -std::int64_t{identifier} - 1;
  return place >= 0 && place < std::ssize(_list.assets) ? &_list.assets[static_cast<std::size_t>(place)]
                                                        : nullptr;
}

Object* RuntimeAssetDatabase::GetCachedAsset(std::int32_t identifier) const {
  const AssetMetadata* entry = FindEntry(identifier);
  return entry ? entry->loaded.Get() : nullptr;
}

void RuntimeAssetDatabase::SetCachedAsset(std::int32_t identifier, Object* asset) {
  if (FindEntry(identifier)) _list.assets[static_cast<std::size_t>(-identifier - 1)].loaded = asset;
}

Object* RuntimeAssetDatabase::GetCachedDiskAsset(std::int32_t identifier) {
  if (Object* known = GetCachedAsset(identifier)) return known;
  Object* asset = ReadDiskAsset(identifier);
  if (!asset) return nullptr;
  AddExistingIdentifier(asset->InstanceId(), identifier);
  SetCachedAsset(identifier, asset);
  return asset;
}

Object* RuntimeAssetDatabase::ReadDiskAsset(std::int32_t identifier) {
  if (!IsReady()) return nullptr;
  WriteNewEntries();
  const AssetMetadata* entry = FindEntry(identifier);
  if (!entry || entry->dataSize == 0) return nullptr;
  Object* asset = nullptr;
  Guarded("reading what another game has brought along", nullptr, [&] {
    _dataStream->Seek(entry->streamPosition);
    if (entry->kind == AssetMetadata::kTexture) asset = TextureEncoder::Deserialize(*_dataStream);
    if (entry->kind == AssetMetadata::kAudioClip) asset = AudioClipEncoder::Deserialize(*_dataStream);
  });
  return asset;
}

}  // namespace FastSerializer
