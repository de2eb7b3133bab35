#pragma once

#include <cstdint>
#include <deque>
#include <memory>
#include <optional>
#include <string>
#include <unordered_set>
#include <vector>

#include "engine/maths/Rect.h"
#include "engine/objects/DataAsset.h"
#include "engine/objects/Ref.h"
#include "engine/time/Ahead.h"
#include "framework/files/IFileInterface.h"
#include "framework/serializer/AssetFile.h"
#include "framework/serializer/IntDictionary.h"

// Assets that come with the game and may be saved as references. The hash names an asset in all games of the
// family.
class ResourcesContainer : public DataAsset {
 public:
  struct ContainerEntry {
    Ref<Object> Asset;
    std::int32_t Hash = 0;
  };
  std::vector<ContainerEntry> Entries;
};

// The lock that lets one game of the family at a time use the save.
class FileLock {
 public:
  bool Lock(const std::string& path);  // false while another one has it; throws when it cannot be opened
  void Unlock();
  bool IsLocked() const { return _lockFile != nullptr; }

 private:
  std::unique_ptr<ILockFile> _lockFile;
};

// Gives every stored object a number that is the same in all files of the save and in all games that share
// it, and remembers which live object has which. Positive numbers are counted up and never given twice;
// negative ones name assets that come with a game.
class RuntimeAssetDatabase {
 public:
  RuntimeAssetDatabase(std::string databaseFile, std::string lockFile);
  ~RuntimeAssetDatabase();

  // --- the file ---
  bool TryLockDatabaseFile();  // as FileLock
  void UnlockDatabaseFile();
  bool IsLocked() const { return _file != nullptr; }
  void LoadChanges();  // of other games
  // Whoever copies a save asks nobody for the lock. Then this one has to be read anew, and nothing may be
  // written.
  bool LetGoIfReplaced();
  // Numbers that a file is going to hold must never be given again, even after a crash: call it before the
  // file is written. Within a save they reach the disk on its way there.
  void SaveCounters();
  void DeleteExistingDataAndReset();
  void Reset();  // memory only

  // --- its own ---
  // By it other files show that their numbers are those of this one, see FileMark. Below 0, and another one
  // each time that the file is locked: older copies do not know what was saved since.
  std::int32_t Mark();
  bool HasMark(std::int32_t mark) const { return PlaceOfMark(mark) >= 0; }
  int PlaceOfMark(std::int32_t mark) const;  // newer ones come later; -1 for one that is not listed
  bool HasMarks() const { return HasMark(kFirstMark); }  // or only older games have written it
  bool HasGiven(std::int32_t identifier) const { return identifier <= _list.objectCounter; }
  void CountAsGiven(std::int32_t identifier);  // unless no game can have come that far: a wrong bit

  // --- live objects ---
  std::int32_t GetIdentifier(int instanceId);  // the next free one for an object that has none
  bool TryGetIdentifier(int instanceId, std::int32_t& identifier) const;
  void AddExistingIdentifier(int instanceId, std::int32_t identifier);
  bool ContainsObject(int instanceId) const { return _instanceToIdentifier.Contains(instanceId); }
  // A live object with this number, or nullptr.
  Object* FindObjectFromRuntimeIdentifier(std::int32_t identifier) const;
  void CleanInstancesCache();  // forgets what has been destroyed

  // --- assets that come with the game ---
  void LoadContainerDatas(const ResourcesContainer& container);
  bool ContainerWasLoaded(int containerInstanceId) const {
    return _loadedContainers.contains(containerInstanceId);
  }
  // Whatever is in content is known by itself. Containers add to it what is not, and names of their own.
  bool IsLocalAsset(std::int32_t identifier);
  Object* GetLocalAsset(std::int32_t identifier);
  std::int32_t AddLocalAsset(Object* asset, std::int32_t hash);  // the hash is its name in all games
  bool ContainsAnyData() const { return _localAssets.Count() > 0; }

  // --- pictures and sounds of other games ---
  // Made of what the file keeps of them; nullptr when that is nothing.
  Object* GetCachedDiskAsset(std::int32_t identifier);  // always the same one
  Object* ReadDiskAsset(std::int32_t identifier);       // a new one, which the caller destroys
  // What has been made for this number, while it lives.
  Object* GetCachedAsset(std::int32_t identifier) const;
  void SetCachedAsset(std::int32_t identifier, Object* asset);

  // Where a picture has come from that was drawn into an atlas: it is saved as if it were still there.
  struct OriginalData {
    Ref<Object> sprite;
    std::int32_t textureIdentifier = 0;
    Rect rect;
  };
  IntDictionary<OriginalData> atlasSprites;  // by the number of the sprite

 private:
  static constexpr std::int32_t kFirstMark = -1;

  void LetGo();
  bool MakeReady();  // reads what others have changed; false while the file is theirs
  bool HasNews();    // for the file
  void TakeOver(AssetList saved);
  void AppendEntry(Object* asset, std::int32_t hash);
  void Append(NewAsset added);
  const AssetMetadata* FindEntry(std::int32_t identifier) const;

  std::string _databaseFile;
  std::string _lockFile;
  FileLock _fileLock;
  std::shared_ptr<AssetFile> _file;  // open while it is locked
  bool _isRead = false;              // since it was locked
  std::int32_t _mark = 0;            // the same; 0 for none yet

  AssetList _list;
  std::deque<NewAsset> _newAssets;  // the last ones of the list

  IntDictionary<std::int32_t> _instanceToIdentifier;
  IntDictionary<Ref<Object>> _localAssets;
  std::unordered_set<int> _loadedContainers;
};
