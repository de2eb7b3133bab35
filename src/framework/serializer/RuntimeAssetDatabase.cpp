/*
 * Pairs live objects with numbers and keeps the list of assets that several games share through
 * one locked file. A negative number is a place in that list, so the list may only grow at its end
 * and must agree with the file. The file is locked first; MakeReady then reads it once before
 * anything is added. New entries go into the list and a queue, HasNews hands the queue to the
 * file, and SaveCounters or ReadDiskAsset writes it. Letting go of the file keeps the list and the
 * numbers in memory, and the next reading compares them with what is stored then.
 */
#include "framework/serializer/RuntimeAssetDatabase.h"

#include <algorithm>
#include <random>
#include <stdexcept>

#include "engine/log/Border.h"
#include "engine/maths/Lists.h"
#include "engine/scenes/Resources.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/FileInterfaceSandbox.h"
#include "framework/files/Scribe.h"
#include "framework/serializer/AssetEncoders.h"
#include "framework/serializer/SerializationReader.h"
#include "framework/serializer/SerializationWriter.h"

// --- the lock ---

bool FileLock::Lock(const std::string& path) {
  // Outside the try, so a file that cannot be opened throws to the caller. Only a failed Lock
  // means that another one has it, and _lockFile stays empty then.
  auto file = AppFileInterface::FileInterface()->CreateLockFile(path);
  try {
    file->Lock();
  } catch (const IOException&) {
    return false;
  }
  _lockFile = std::move(file);
  return true;
}

void FileLock::Unlock() {
  if (!_lockFile) return;
  // Emptied before the calls, so IsLocked() is false even if one of them throws.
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
  // The lock comes before the file is opened. IsLocked() of the database asks for _file alone, so
  // a lock kept after a failed opening would be held without anybody knowing; it is given back
  // before the exception goes on.
  if (!_fileLock.Lock(_lockFile)) return false;
  try {
    _file = std::make_shared<AssetFile>(_databaseFile);
  } catch (const std::exception&) {
    _fileLock.Unlock();
    throw;
  }
  Log::Information("Locked database file!");
  return true;
}

// The lock goes in any case, or the other games would wait for ever.
void RuntimeAssetDatabase::UnlockDatabaseFile() {
  // If the file was replaced, LetGoIfReplaced has already let go without writing, and the counters
  // of the old save stay out of the new one.
  if (!IsLocked() || LetGoIfReplaced()) return;
  Guarded("closing the asset database", nullptr, [this] {
    SaveCounters();
    _file->Close();
  });
  LetGo();
}

bool RuntimeAssetDatabase::LetGoIfReplaced() {
  // Before the first reading nothing in memory stems from this file, so there is nothing to
  // protect it from.
  if (!IsLocked() || !_isRead) return false;
  Scribe::Finish();
  if (!_file->IsReplaced()) return false;
  Log::Warning("Somebody has copied another save over this one");
  LetGo();
  return true;
}

void RuntimeAssetDatabase::LetGo() {
  // With _isRead and _mark reset, the next locking reads the file again and draws a new mark.
  // _list stays, as TakeOver needs it for its comparison.
  _file = nullptr;
  _isRead = false;
  _mark = 0;
  _fileLock.Unlock();
}

// Whoever locks the file may come to use it before anybody has asked for the changes. What others have
// written since must not be lost then.
bool RuntimeAssetDatabase::MakeReady() {
  if (IsLocked() && !_isRead) LoadChanges();
  return IsLocked();
}

bool RuntimeAssetDatabase::HasNews() {
  // The exchange empties the queue, so each entry is handed over once. The answer comes from the
  // file and is therefore still true for earlier news that has not been written.
  _file->Add(std::exchange(_newAssets, {}), _list.objectCounter);
  return !_file->IsWritten();
}

void RuntimeAssetDatabase::SaveCounters() {
  // MakeReady has to come first: reading replaces the list and clears the queue, and only then may
  // news be added to the file.
  if (!MakeReady() || !HasNews()) return;
  const auto files = AppFileInterface::FileInterface();
  auto* save = dynamic_cast<FileInterfaceSandbox*>(files.get());
  // The lambda holds its own share of the file, which thus outlives a LetGo that comes before the
  // writing.
  save ? save->DoFirst([file = _file] { file->Write(); }) : _file->Write();
}

void RuntimeAssetDatabase::LoadChanges() {
  Scribe::Finish();
  TakeOver(_file->Read());
}

void RuntimeAssetDatabase::TakeOver(AssetList saved) {
  const auto hash = &AssetMetadata::assetHash;
  // True if the old list is the beginning of the saved one, also when it is empty. From A, B to A,
  // B, C all numbers keep their meaning and the loaded objects move over by place. From A, B to A,
  // C the number -2 would suddenly name C, so whatever was remembered under negative numbers is
  // dropped; positive ones stay.
  if (std::ranges::mismatch(_list.assets, saved.assets, {}, hash, hash).in1 == _list.assets.end()) {
    for (std::size_t i = 0; i < _list.assets.size(); ++i) saved.assets[i].loaded = _list.assets[i].loaded;
  } else {  // some could not be written, as on a full disk, and their numbers are free
    _localAssets.Clear();
    _loadedContainers.clear();
    atlasSprites.Clear();
    _instanceToIdentifier.RemoveItems([](int, std::int32_t identifier) { return identifier < 0; });
  }
  // Entries still waiting have no place in the list that is taken over now.
  _newAssets.clear();
  // Live objects may have numbers that could not be written.
  saved.objectCounter = std::max(saved.objectCounter, _list.objectCounter);
  _list = std::move(saved);
  _isRead = true;
}

void RuntimeAssetDatabase::DeleteExistingDataAndReset() {
  if (!IsLocked()) return Log::Error("Could not DeleteExistingDataAndReset because not locked!");
  Scribe::Finish();
  _file->Clear();
  // Has to happen before LoadChanges, or TakeOver would carry the old counter into the emptied
  // file.
  Reset();
  LoadChanges();
}

void RuntimeAssetDatabase::Reset() {
  _instanceToIdentifier.Clear();
  _localAssets.Clear();
  _loadedContainers.clear();
  atlasSprites.Clear();
  _list = {};
  _newAssets.clear();
  _isRead = false;
}

// --- its own ---

// Older games of the family take it for an asset that they do not have.
std::int32_t RuntimeAssetDatabase::Mark() {
  if (!MakeReady()) throw std::logic_error("another game may be using the asset database");
  // Looked up again because a reset or a new reading may have taken the mark out of the list.
  if (_mark && HasMark(_mark)) return _mark;
  std::random_device random;  // two saves may have begun in the same way
  // The shift leaves 0 to 2^30 - 1, so the mark lies between -2 and -1073741825 and never meets
  // kFirstMark.
  _mark = kFirstMark - 1 - std::int32_t(random() >> 2);
  // kFirstMark is appended only where it is not listed yet; the new mark comes behind it, since a
  // later place means a newer mark.
  for (const std::int32_t mark : {kFirstMark, _mark}) {
    if (!HasMark(mark)) Append({AssetMetadata::kNoData, mark, "a mark", {}});
  }
  return _mark;
}

int RuntimeAssetDatabase::PlaceOfMark(std::int32_t mark) const {
  return IndexOf(_list.assets, mark, &AssetMetadata::assetHash);
}

void RuntimeAssetDatabase::CountAsGiven(std::int32_t identifier) {
  constexpr std::int32_t kMostInOneGame = 1 << 20;
  // With a counter of 100, 1048676 is still accepted and 1048677 is ignored. HasGiven is asked
  // first, so the difference is above 0.
  if (HasGiven(identifier) || identifier - _list.objectCounter > kMostInOneGame) return;
  _list.objectCounter = identifier;
}

// --- live objects ---

std::int32_t RuntimeAssetDatabase::GetIdentifier(int instanceId) {
  if (const std::int32_t* known = _instanceToIdentifier.Find(instanceId)) return *known;
  Object* object = Object::ById(instanceId);
  // Without the lock, even an asset from content gets a positive number here, as a new list entry
  // could not be made.
  const std::int32_t hash = object && MakeReady() ? Resources::NumberOf(object) : 0;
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
  // The table is keyed the other way round, so this walks through it. Several instances can share
  // a number; a destroyed one yields null and the search goes on.
  _instanceToIdentifier.Foreach([&](int instanceId, std::int32_t known) {
    if (known == identifier) found = Object::ById(instanceId);
    return found;
  });
  return found;
}

void RuntimeAssetDatabase::CleanInstancesCache() {
  _instanceToIdentifier.RemoveItems([](int instanceId, std::int32_t) { return !Object::ById(instanceId); });
  atlasSprites.RemoveItems([](std::int32_t, const OriginalData& original) { return !original.sprite; });
}

// --- assets that come with the game ---

void RuntimeAssetDatabase::LoadContainerDatas(const ResourcesContainer& container) {
  if (ContainerWasLoaded(container.InstanceId())) return;
  for (const auto& [asset, hash] : container.Entries) {
    if (asset) AddLocalAsset(asset, hash);
  }
  SaveCounters();
  // Noted last: if something above throws, the next call tries the container again, and entries
  // already listed are found by their hash.
  _loadedContainers.insert(container.InstanceId());
}

std::int32_t RuntimeAssetDatabase::AddLocalAsset(Object* asset, std::int32_t hash) {
  MakeReady();
  const auto entry = std::ranges::find(_list.assets, hash, &AssetMetadata::assetHash);
  // Worked out before appending, which makes the iterator invalid. Place 0 gives -1; a hash
  // missing from three entries gives -4, and AppendEntry then fills place 3.
  const auto identifier = -std::int32_t(entry - _list.assets.begin()) - 1;
  if (entry == _list.assets.end()) AppendEntry(asset, hash);
  // The first living object stays the one for this number. Others with the same hash get the
  // number too but do not displace it.
  if (const Ref<Object>* known = _localAssets.Find(identifier); !known || !*known) {
    _localAssets.Set(identifier, asset);
  }
  AddExistingIdentifier(asset->InstanceId(), identifier);
  return identifier;
}

void RuntimeAssetDatabase::AppendEntry(Object* asset, std::int32_t hash) {
  if (!IsLocked()) throw std::logic_error("another game may be using the asset database");
  NewAsset added{AssetMetadata::kNoData, hash, std::string(asset->Name()), {}};
  // The kind is set only after Prepare has succeeded, so a failure there leaves kNoData. The entry
  // is appended even without data, because the number already counts on its place.
  Guarded("storing an asset for other games", asset, [&] {
    auto* texture = As<Texture2D>(asset);
    auto* clip = As<AudioClip>(asset);
    if (texture && TextureEncoder::CanSerialize(*texture)) {
      added.data.emplace(TextureEncoder::Prepare(*texture));
      added.kind = AssetMetadata::kTexture;
    } else if (clip && AudioClipEncoder::CanSerialize(*clip)) {
      added.data.emplace(AudioClipEncoder::Prepare(*clip));
      added.kind = AssetMetadata::kAudioClip;
    }
  });
  Append(std::move(added));
}

void RuntimeAssetDatabase::Append(NewAsset added) {
  // Both lists grow together and in the same order, so that a place here is the place in the file.
  _list.assets.emplace_back().assetHash = added.assetHash;
  _newAssets.push_back(std::move(added));
}

bool RuntimeAssetDatabase::IsLocalAsset(std::int32_t identifier) {
  return GetLocalAsset(identifier) != nullptr;
}

Object* RuntimeAssetDatabase::GetLocalAsset(std::int32_t identifier) {
  if (identifier >= 0) return nullptr;
  // A destroyed object counts as none and is looked up again by its hash.
  if (const Ref<Object>* asset = _localAssets.Find(identifier); asset && *asset) return *asset;
  const AssetMetadata* entry = FindEntry(identifier);
  Object* asset = entry ? Resources::FindNumber(entry->assetHash) : nullptr;
  if (asset) AddLocalAsset(asset, entry->assetHash);
  return asset;
}

// --- pictures and sounds of other games ---

const AssetMetadata* RuntimeAssetDatabase::FindEntry(std::int32_t identifier) const {
  // In 64 bits, because the lowest 32-bit number has no positive counterpart. -1 gives place 0,
  // while 5 gives -6 and so no entry.
  const std::int64_t place = -std::int64_t{identifier} - 1;
  return place >= 0 && place < Count(_list.assets) ? &_list.assets[place] : nullptr;
}

Object* RuntimeAssetDatabase::GetCachedAsset(std::int32_t identifier) const {
  const AssetMetadata* entry = FindEntry(identifier);
  return entry ? entry->loaded.Get() : nullptr;
}

void RuntimeAssetDatabase::SetCachedAsset(std::int32_t identifier, Object* asset) {
  if (FindEntry(identifier)) _list.assets[-identifier - 1].loaded = asset;
}

Object* RuntimeAssetDatabase::GetCachedDiskAsset(std::int32_t identifier) {
  if (Object* known = GetCachedAsset(identifier)) return known;
  Object* asset = ReadDiskAsset(identifier);
  if (!asset) return nullptr;
  // Registered under the old number, so that saving the object again refers to the same entry.
  AddExistingIdentifier(asset->InstanceId(), identifier);
  SetCachedAsset(identifier, asset);
  return asset;
}

Object* RuntimeAssetDatabase::ReadDiskAsset(std::int32_t identifier) {
  if (!MakeReady() || !FindEntry(identifier)) return nullptr;
  // The entry may be so new that the file does not have it yet, so news is written before the
  // reading.
  if (HasNews()) {
    Scribe::Finish();
    _file->Write();
  }
  return _file->ReadAsset(std::size_t(-identifier - 1));
}
