#pragma once

#include <functional>
#include <map>
#include <memory>
#include <optional>

#include "engine/maths/AnimationCurve.h"
#include "engine/objects/Routine.h"
#include "framework/identity/RuntimeSceneReference.h"
#include "framework/rooms/RoomTooltip.h"
#include "framework/shell/MenuManagerBase.h"

class RoomManager;
class RoomSaver;
class SaveManager;

enum class EnvironmentType { Indoors = 0, Outdoors = 1, None = 2 };

// A place where the child plays, as designers set it up: a scene that always looks the same, and one in which
// everything stays as it was left. Lengths are in world units.
class Room : public DataAsset {
 public:
  Room();
  ~Room() override;

  enum class RoomTypes { Default = 0, MainMenu = 1, Entrance = 2, MiniGame = 3 };

  float LeftLimit = 0, RightLimit = 0;  // of what the camera shows
  float LowerLimit = 0, UpperLimit = 7.65f;
  float CameraPositionInRoom = 0.5f;  // at the start, in widths of the room
  // The same as a place, which stays where it is when the room grows. It goes before the other one.
  NOT_STORED std::optional<float> cameraStart;
  MenuPreset menuPreset = MenuPreset::GamePlay;
  RoomTypes RoomType = RoomTypes::Default;
  EnvironmentType environmentType = EnvironmentType::Indoors;
  bool disableSlide = false;
  bool enableVerticalSlide = false;
  RuntimeSceneReference SaveHierarchy;
  RuntimeSceneReference StaticHierarchy;
  ObjectPath ContainerNoRef;  // a ResourcesContainer, for assets that are no files in content
  RoomTooltip tooltips;
  bool useCurvesForCameraMovement = false;
  AnimationCurve cameraMoveCurve;

  // People and things live there: it is neither the menu nor a little game.
  bool IsInhabited() const { return RoomType == RoomTypes::Default || RoomType == RoomTypes::Entrance; }

  void CheckContent() const;

  // Names the room's files.
  int RoomIdentifier() const;

  // A place for a part of the way through the room, as which starts of the camera are kept, and back.
  virtual float PositionAt(float part) const { return LeftLimit + (RightLimit - LeftLimit) * part; }
  virtual float PartAt(float position) const { return (position - LeftLimit) / (RightLimit - LeftLimit); }

  // --- for the room manager ---
  virtual void InitializeRoom(RoomManager* roomManager);
  Routine Load(Component* host);
  void LetTravellersIn();  // once it is loaded; a second time there are none
  // The last load found that its files cannot be read now, and left them alone. The menu needs none.
  bool IsUnreadable() const { return _isUnreadable && RoomType != RoomTypes::MainMenu; }
  void SaveChanges();  // throws, and then nothing has changed on the disk
  // The same in two steps, see RoomSaver.
  void BeginSaving();
  void EndSaving();
  void Unload();

  // What stays as the child leaves it. nullptr while the room is not loaded.
  Scene* SaveScene() const { return IsLoaded() ? _saveScene : nullptr; }
  bool IsLoaded() const { return _saveScene && _saveScene->isLoaded; }
  ::RoomSaver& RoomSaver() const { return *_roomSaver; }

  // Things that were removed here but belong into another room. They go back there with the next save.
  void AddToDestroyList(int runtimeId, SceneObject* object);
  void RemoveFromDestroyList(int runtimeId) { _itemsToRestore.erase(runtimeId); }
  bool IsInDestroyList(int runtimeId) const { return _itemsToRestore.contains(runtimeId); }
  bool IsInDestroyList(const SceneObject* object) const;

 private:
  Routine LoadRoomContainer(Component* host);
  bool Read(const std::function<void()>& work);
  void BeginAnew();

  std::unique_ptr<::RoomSaver> _roomSaver;
  Ref<RoomManager> _roomManager;
  Ref<SaveManager> _saveManager;
  Scene* _saveScene = nullptr;
  bool _isUnreadable = false;
  std::map<int, Ref<SceneObject>> _itemsToRestore;
};

// That is played or being loaded. nullptr while there is none.
Room* CurrentRoom();
