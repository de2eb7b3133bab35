#pragma once

#include <climits>
#include <future>
#include <optional>
#include <string>
#include <vector>

#include "engine/drawing/Texture2D.h"
#include "engine/objects/Scene.h"
#include "framework/events/Interogation.h"
#include "framework/rooms/ShareableFiles.h"

class Room;
class RoomManager;
class RuntimeAssetDatabase;
class SaveManager;
class SerializationTree;

// Writes one room to the disk and brings it back. Things may arrive in it from other rooms and games: it asks
// who knows their place, and sends home what nobody claims.
class RoomSaver {
 public:
  RoomSaver(SaveManager* saveManager, RoomManager* roomManager, int roomIdentifier);

  // Asked for each object that has come from elsewhere, with its number in saves and whether this room is its
  // home. Whoever answers true has taken care of it.
  Interogation<SceneObject*, int, bool> handledUnlinked;

  bool IsRoomSaved() const;  // throws when the save cannot be read now, as LoadFromDisk does
  // All or nothing: when it throws, the files are as they were.
  void Save(const Scene& scene);
  // In two steps, since the disk takes its time: what is there now will be saved when the second one is over.
  // Until then that would wait.
  void BeginSave(const Scene& scene);
  void EndSave(const Scene& scene);
  // Into a new scene. nullptr when the file is damaged: then the room begins anew.
  Scene* LoadFromDisk(const std::string& sceneName);
  // The room begins anew at the next load; a copy of what was in it is kept.
  void SetAside(const std::exception& reason);
  // Where the file is gone that it had: its things get the numbers that they had.
  void BeginAnew();
  // What was sent here since the room was last saved, unless it is there already.
  void LoadUnlinked(Scene* scene);
  // Where the room goes without having been saved with it.
  void ForgetUnlinked() { _loadedUnlinked.clear(); }

  // Takes an object out of the save wherever it is, puts it into that of another room, and ends it here.
  void MoveSceneObjectToRoom(SceneObject* object, const std::string& roomName);
  void MoveSceneObjectToRoom(SceneObject* object, const Room& room);
  // The same for whichever room is its home. What has none is gone.
  void RestoreToInitialRoom(SceneObject* object, int identifier);

  // --- things that travel, from their files (Shareable.h) ---
  // Whichever room or game wrote them, they land active in the active scene. What stands in this room when it
  // is saved belongs to it from then on; the rest ends with the room, and its file stays. What is in the game
  // already is not loaded again.
  SceneObject* LoadShareable(const ShareableTag* tag);  // the last one; nullptr for none
  SceneObject* LoadCharacter(const std::string& tag);   // the same
  SceneObject* LoadCharacter(const CharacterTag* tag) { return LoadCharacter(ShareableTag::ToString(tag)); }
  std::vector<SceneObject*> LoadCharacters(const CharacterTag* tag = nullptr);  // nullptr: all of them
  // With `loadFavorites` those of all categories that carry the mark. Whoever has time asks for a few at
  // once, until none is left.
  std::vector<SceneObject*> LoadCharactersForCategory(int category, bool loadFavorites, int most = INT_MAX);
  SceneObject* LoadShareableTask(const std::string& taskId);  // the one in the game, when there is one
  std::vector<SceneObject*> LoadShareableTasks();
  Texture2D* LoadShareableTaskTexture(const std::string& taskId);
  std::vector<Texture2D*> LoadShareableTasksTextures();

  // At once, while the child plays. Nothing for one that lies in another.
  void SaveShareableToDisk(SceneObject* object);
  void SaveTextureToDisk(Texture2D* texture);
  void SaveTextureToDisk(const std::string& name, std::span<const std::uint8_t> encoded);
  void DeleteShareableFile(SceneObject* object);

  void EndLoadedShareables();  // that the room has not taken over

 private:
  using Heads = std::vector<ShareableFiles::Head>;
  template <class Filter>
  Heads FindShareables(const char* extension, const char* complaint, const Filter& isWanted) const;
  SceneObject* Load(const ShareableFiles::Head& head);
  SceneObject* LoadLast(const Heads& heads);
  std::vector<SceneObject*> LoadAll(const Heads& heads, int most = INT_MAX);
  void TakeOverFavorites() const;
  std::vector<std::string> OwnShareableFiles() const;
  void TakeOverShareables(const Scene& scene) const;
  void ForgetTakenOver(const Scene& scene);
  void SaveShareables(SceneObject* object, bool isFirstSave, SerializationTree& tree) const;

  void KeepGuests() const;
  void EndBeginningAnew(const Scene& scene);
  void SendHomeOrForget(const std::vector<SceneObject*>& objects);
  std::optional<std::string> FindHome(int identifier) const;  // the file of its room
  void Move(SceneObject* object, const std::string& roomFile);
  std::string FilePath(const char* extension) const;
  RuntimeAssetDatabase& AssetDatabase() const;

  Ref<SaveManager> _saveManager;
  Ref<RoomManager> _roomManager;
  int _roomIdentifier;
  int _loads = 0;
  std::shared_future<void> _saving;
  std::string _loadedUnlinked;  // its file, until the room is saved with what was in it
  std::vector<ShareableFiles::LoadedShareableData> _loadedShareables;
};
