#include "framework/serializer/RuntimeAssetDatabase.h"

#include <algorithm>
#include <array>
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

constexpr std::size_t kCountersSize = 8;  // bytes
// No child has ever made so many things. Counting on from a damaged number must not end in negative ones.
constexpr std::int32_t kMostObjects = 0x7000'0000;
enum EntryKind : std::uint8_t { kNoData = 0, kTexture = 1, kAudioClip = 2 };

template <Plain T>
T ReadFrom(FileInterface::Stream& stream) {
  T value{};
  if (stream.Read({reinterpret_cast<std::uint8_t*>(&value), sizeof value}) != sizeof value) {
    throw std::out_of_range("the asset database ends inside of an entry");
  }
  return value;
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
    const auto files = AppFileInterface::FileInterface();
    _dataStream =
        files->FileExists(_databaseFile) ? files->OpenFile(_databaseFile) : files->CreateFile(_databaseFile);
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
  SerializationWriter counters;
  counters.Write(_objectCounter);
  counters.Write(-static_cast<std::int32_t>(_metadata.size()));
  WriteNewEntries();
  _dataStream->Flush();  // first what they count
  _dataStream->Seek(0);
  counters.FlushContent(*_dataStream);
  _dataStream->Flush();
  _savedObjectCounter = _objectCounter;
  _savedAssets = _metadata.size();
}

void RuntimeAssetDatabase::SaveCounters() {
  if (!IsReady()) return;
  if (_objectCounter != _savedObjectCounter || _metadata.size() != _savedAssets) WriteCounters();
}

void RuntimeAssetDatabase::LoadChanges() {
  _dataStream->Seek(0);
  if (_dataStream->Length() == 0) {  // a new save
    _dataStream->Write(std::array<std::uint8_t, kCountersSize>{});
    _dataStream->Seek(0);
  }
  _savedObjectCounter = ReadFrom<std::int32_t>(*_dataStream);
  const std::int64_t count = -std::int64_t{ReadFrom<std::int32_t>(*_dataStream)};
  if (_savedObjectCounter < 0 || _savedObjectCounter > kMostObjects || count < 0)
    throw std::out_of_range("the asset database has wrong counters");
  ReadEntries(count);
  // Live objects may have numbers that could not be written.
  _objectCounter = std::max(_objectCounter, _savedObjectCounter);
  _isRead = true;
}

// Whatever lies behind the announced entries was cut short while it was written, and will be overwritten.
void RuntimeAssetDatabase::ReadEntries(std::int64_t count) {
  std::vector<AssetMetadata> entries;
  for (std::int64_t i = 0; i < count; ++i) {
    AssetMetadata entry;
    entry.kind = ReadFrom<std::uint8_t>(*_dataStream);
    entry.assetHash = ReadFrom<std::int32_t>(*_dataStream);
    if (entry.kind != kNoData) entry.dataSize = ReadFrom<std::int32_t>(*_dataStream);
    entry.streamPosition = _dataStream->Position();
    if (entry.dataSize < 0 || entry.streamPosition + entry.dataSize > _dataStream->Length()) {
      throw std::out_of_range("the asset database ends inside of an entry");
    }
    _dataStream->Seek(entry.streamPosition + entry.dataSize);
    entries.push_back(entry);
  }
  _end = _dataStream->Position();
  const auto hash = &AssetMetadata::assetHash;
  if (std::ranges::mismatch(_metadata, entries, {}, hash, hash).in1 == _metadata.end()) {
    for (std::size_t i = 0; i < _metadata.size(); ++i) entries[i].loaded = _metadata[i].loaded;
  } else {  // some could not be written, as on a full disk, and their numbers are free
    _localAssets.Clear();
    _loadedContainers.clear();
    atlassSprites.Clear();
    _instanceToIdentifier.RemoveItems([](int, std::int32_t identifier) { return identifier < 0; });
  }
  _metadata = std::move(entries);
  _newEntries.clear();
  _savedAssets = _metadata.size();
}

void RuntimeAssetDatabase::DeleteExistingDataAndReset() {
  if (!IsLocked()) return Log::Error("Could not DeleteExistingDataAndReset because not locked!");
  _dataStream->SetLength(0);
  Reset();
  LoadChanges();
}

void RuntimeAssetDatabase::Reset() {
  _instanceToIdentifier.Clear();
  _localAssets.Clear();
  _loadedContainers.clear();
  atlassSprites.Clear();
  _metadata.clear();
  _newEntries.clear();
  _objectCounter = 0;
  _isRead = false;
}

// --- live objects ---

std::int32_t RuntimeAssetDatabase::GetIdentifier(int instanceId) {
  if (const std::int32_t* known = _instanceToIdentifier.Find(instanceId)) return *known;
  Object* object = Object::ById(instanceId);
  const std::int32_t hash = object && IsReady() ? Resources::NumberOf(object) : 0;
  if (hash) return AddLocalAsset(object, hash);
  _instanceToIdentifier.Insert(instanceId, ++_objectCounter);
  return _objectCounter;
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
  const auto entry = std::ranges::find(_metadata, hash, &AssetMetadata::assetHash);
  const auto identifier = -static_cast<std::int32_t>(entry - _metadata.begin()) - 1;
  if (entry == _metadata.end()) AppendEntry(asset, hash);
  if (const Ref<Object>* known = _localAssets.Find(identifier); !known || !*known) {
    _localAssets.Set(identifier, asset);
  }
  AddExistingIdentifier(asset->InstanceId(), identifier);
  return identifier;
}

// The entry counts only once the counters say so, and is written with them.
void RuntimeAssetDatabase::AppendEntry(Object* asset, std::int32_t hash) {
  if (!IsLocked()) throw std::logic_error("another game may be using the asset database");
  AssetMetadata entry{kNoData, hash, 0, 0, {}};
  NewEntry added{asset, {}};
  Guarded("storing an asset for other games", asset, [&] {
    auto* texture = As<Texture2D>(asset);
    auto* clip = As<AudioClip>(asset);
    if (texture && TextureEncoder::CanSerialize(*texture)) {
      added.data.emplace(TextureEncoder::Prepare(*texture));
      entry.kind = kTexture;
    } else if (clip && AudioClipEncoder::CanSerialize(*clip)) {
      added.data.emplace(AudioClipEncoder::Prepare(*clip));
      entry.kind = kAudioClip;
    }
  });
  _newEntries.push_back(std::move(added));
  _metadata.push_back(entry);
}

// What cannot be written stays for the next time.
void RuntimeAssetDatabase::WriteNewEntries() {
  // Other games go on at the end of the file: nothing that was cut short may stay there.
  if (!_newEntries.empty() && _dataStream->Length() > _end) _dataStream->SetLength(_end);
  while (!_newEntries.empty()) {
    const NewEntry& added = _newEntries.front();
    AssetMetadata& entry = _metadata[_metadata.size() - _newEntries.size()];
    std::span<const std::uint8_t> data;
    const bool isKnown = Guarded("storing an asset for other games", added.asset.Get(), [&] {
      if (added.data) data = added.data->Get();
    });
    if (!isKnown) entry.kind = kNoData;  // but its name
    entry.dataSize = static_cast<std::int32_t>(data.size());
    SerializationWriter head;
    head.Write(entry.kind);
    head.Write(entry.assetHash);
    if (entry.kind != kNoData) head.Write(entry.dataSize);
    _dataStream->Seek(_end);
    head.FlushContent(*_dataStream);
    entry.streamPosition = _dataStream->Position();
    _dataStream->Write(data);
    _end = entry.streamPosition + entry.dataSize;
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

const RuntimeAssetDatabase::AssetMetadata* RuntimeAssetDatabase::FindEntry(std::int32_t identifier) const {
  const std::int64_t place = -std::int64_t{identifier} - 1;
  return place >= 0 && place < std::ssize(_metadata) ? &_metadata[static_cast<std::size_t>(place)] : nullptr;
}

Object* RuntimeAssetDatabase::GetCachedAsset(std::int32_t identifier) const {
  const AssetMetadata* entry = FindEntry(identifier);
  return entry ? entry->loaded.Get() : nullptr;
}

void RuntimeAssetDatabase::SetCachedAsset(std::int32_t identifier, Object* asset) {
  if (FindEntry(identifier)) _metadata[static_cast<std::size_t>(-identifier - 1)].loaded = asset;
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
  _dataStream->Seek(entry->streamPosition);
  switch (entry->kind) {
    case kTexture:
      return TextureEncoder::Deserialize(*_dataStream);
    case kAudioClip:
      return AudioClipEncoder::Deserialize(*_dataStream);
    default:
      throw std::out_of_range("the asset database holds something unknown");
  }
}

}  // namespace FastSerializer
