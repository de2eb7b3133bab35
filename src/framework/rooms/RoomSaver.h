#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/objects/Scene.h"
#include "framework/events/Interogation.h"

namespace FastSerializer {
class RuntimeAssetDatabase;
}

namespace Framework::Core {

class Room;
namespace Managers {
class RoomManager;
class SaveManager;
}  // namespace Managers

// Writes one room to the disk and brings it back. Things may arrive in it from other rooms and games: it asks
// who knows their place, and sends home what nobody claims.
class RoomSaver {
 public:
  RoomSaver(Managers::SaveManager* saveManager, Managers::RoomManager* roomManager, int roomIdentifier);

  // Asked for each object that has come from elsewhere, with its number in saves and whether this room is its
  // home. Whoever answers true has taken care of it.
  Interogation<SceneObject*, int, bool> handledUnlinked;

  bool IsRoomSaved() const;
  // All or nothing: when it throws, the files are as they were.
  void Save(const Scene& scene);
  // Into a new scene. nullptr when the file is damaged: then the room begins anew.
  Scene* LoadFromDisk(const std::string& sceneName);
  // What was sent here before the room was first saved.
  void LoadUnlinked(Scene* scene);

  // Takes an object out of the save wherever it is, puts it into that of another room, and ends it here.
  void MoveSceneObjectToRoom(SceneObject* object, const std::string& roomName);
  void MoveSceneObjectToRoom(SceneObject* object, const Room& room);
  // The same for whichever room is its home. What has none is gone.
  void RestoreToInitialRoom(SceneObject* object, int identifier);

 private:
  void HandleUnlinkedObjects(const std::vector<SceneObject*>& objects);
  std::optional<std::string> FindHome(int identifier) const;  // the file of its room
  void Move(SceneObject* object, const std::string& roomFile);
  std::string FilePath(const char* extension) const;
  FastSerializer::RuntimeAssetDatabase& AssetDatabase() const;

  Ref<Managers::SaveManager> _saveManager;
  Ref<Managers::RoomManager> _roomManager;
  int _roomIdentifier;
  int _loads = 0;
  std::string _loadedUnlinked;  // its file, until the room is saved with what was in it
};

}  // namespace Framework::Core
