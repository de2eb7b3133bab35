/*
 * Takes a room from its files or from content into the game, writes it back and unloads it.
 * InitializeRoom comes first, as the other steps need its RoomSaver and SaveManager. _saveScene is
 * the scene that gets saved, and most steps pass over it while it is not loaded. Load names the
 * room to Crashes, and a finished save makes Crashes forget it, so a room that keeps ending the
 * game can begin anew.
 */
#include "framework/rooms/Room.h"

#include <algorithm>
#include <cmath>

#include "engine/device/Crashes.h"
#include "engine/log/Border.h"
#include "engine/reflection/Hash.h"
#include "engine/scenes/Resources.h"
#include "framework/files/Scribe.h"
#include "framework/identity/SceneLoadUtils.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/rooms/SaveManager.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/utility/Debug.h"

namespace {

constexpr float kNarrowest = 0.001f;  // world units
constexpr int kMostCrashes = 2;       // in a row, until a room begins anew

}  // namespace

Room::Room() = default;
Room::~Room() = default;

// Whoever refers to a room that is not in the manager's list is the first to load it.
void Room::CheckContent() const {
  if (RightLimit <= LeftLimit)
    throw std::invalid_argument("its \"RightLimit\" is not above its \"LeftLimit\"");
  const auto* rooms = Find<RoomManager>();
  // Without a manager there is no list to compare with, and the room passes.
  if (!rooms || Contains(rooms->Rooms, this)) return;
  throw std::invalid_argument("nobody can go to " + name +
                              ": it is missing among the \"Rooms\" of RoomManager.json");
}

// Comes from the name alone, so a room that is renamed looks for other files.
int Room::RoomIdentifier() const { return GetInt32Hash(name); }

void Room::InitializeRoom(RoomManager* roomManager) {
  _roomManager = roomManager;
  if (!roomManager->GetManagerRunner()->FillManager(_saveManager)) {
    throw std::runtime_error("You cannot have a Room without a SaveManager!");
  }
  if (std::abs(LeftLimit - RightLimit) < kNarrowest) Debug::LogError("LeftLimit equals RightLimit", this);
  // Turned into a part of the width, as the camera expects it: place 10 between limits 0 and 40
  // becomes 0.25. It calls Room's own PartAt, even where a derived room overrides it.
  if (cameraStart) CameraPositionInRoom = Room::PartAt(*cameraStart);
  _roomSaver = std::make_unique<::RoomSaver>(_saveManager, roomManager, RoomIdentifier());
  _saveScene = nullptr;
  _itemsToRestore.clear();
}

// --- coming ---

Routine Room::Load(Component* host) {
  Crashes::SetLastWords(name);
  co_await Until([] { return !SceneLoadUtils::IsDoingWork(); });
  if (StaticHierarchy.IsAssigned() && !StaticHierarchy.Find()) {
    co_await SceneLoadUtils::LoadSceneAsync(StaticHierarchy.GetScenePath(), Scenes::Mode::Added);
  }
  if (IsLoaded() || !SaveHierarchy.IsAssigned()) co_return;

  const bool isMenu = RoomType == RoomTypes::MainMenu;
  const bool isSaving = _saveManager->saveEnabled;
  bool isSaved = false;
  const auto look = [&] {
    // Before IsRoomSaved is asked, so that the answer already takes into account that the files
    // were set aside.
    if (Crashes::Count(name) >= kMostCrashes) BeginAnew();
    isSaved = _roomSaver->IsRoomSaved();
    if (!isSaved) _roomSaver->BeginAnew();
  };
  // Ends without falling back to the scene from content, which would then be saved over files that
  // merely cannot be read now.
  if (isSaving && !Read(look)) co_return;
  // The menu's save scene is opened only to write it for the first time; otherwise the static one
  // is enough.
  if (isMenu && (!isSaving || isSaved)) co_return;

  // Before LoadFromDisk, so that the database has the container's assets by the time the room is
  // read.
  if (isSaving) co_await LoadRoomContainer(host);
  const auto load = [&] { _saveScene = _roomSaver->LoadFromDisk(SaveHierarchy.GetSceneName()); };
  if (isSaved && !Read(load)) co_return;
  // Either nothing was saved, or reading brought no loaded scene: now content's own scene is
  // taken, and written at once if saving is on.
  if (!IsLoaded()) {
    if (!SaveHierarchy.Find()) {
      co_await SceneLoadUtils::LoadSceneAsync(SaveHierarchy.GetScenePath(), Scenes::Mode::Added);
    }
    _saveScene = SaveHierarchy.Find();
    if (isSaving) co_await Scribe::Written(host);  // to open it and to save it is too much for one frame
    if (isSaving && IsLoaded()) {
      _roomSaver->BeginSave(*_saveScene);
      co_await Scribe::Written(host);
      // Asked again after each wait, since the room may have been unloaded in the meantime.
      if (IsLoaded()) _roomSaver->EndSave(*_saveScene);
    }
  }
}

void Room::LetTravellersIn() {
  const bool isMenu = RoomType == RoomTypes::MainMenu;
  if (_saveManager->saveEnabled && !isMenu && IsLoaded()) _roomSaver->LoadUnlinked(_saveScene);
}

// Whatever is in it, the child gets out.
void Room::BeginAnew() {
  // Set aside first: if that throws, the crashes stay counted and the next load tries again.
  _roomSaver->SetAside(std::runtime_error("the game has ended in this room again and again"));
  Crashes::Forget(name);
}

bool Room::Read(const std::function<void()>& work) {
  // Tells of the latest work only, so a later success clears it.
  _isUnreadable = !Guarded("reading a room", this, work);
  return !_isUnreadable;
}

Routine Room::LoadRoomContainer(Component*) {
  if (!ContainerNoRef.IsAssigned()) co_return;
  const std::string path = ContainerNoRef.TryGetPathInResources().value_or("");
  const Task<Ref<ResourcesContainer>> load = Resources::LoadLater<ResourcesContainer>(path);
  const Ref<ResourcesContainer> container = co_await load;
  if (!container) {
    // Not fatal: the room goes on loading without these assets.
    Debug::LogErrorFormat("{0} failed to load {1}!", ClassOf<ResourcesContainer>::info.name,
                          ContainerNoRef.Path());
    co_return;
  }
  _roomManager->AssetDatabase().LoadContainerDatas(*container);
}

// --- going ---

// Things go home before the room is written: wherever the process ends, each is in one of the files.
void Room::BeginSaving() {
  // Goes through a copy, because the loop erases from the map itself. Entries whose object is gone
  // are dropped as well.
  for (const auto& [identifier, object] : std::map(_itemsToRestore)) {
    const auto restore = [&] { _roomSaver->RestoreToInitialRoom(object, identifier); };
    // What cannot go home now stays, until the next save.
    if (!object || Guarded("sending a thing home", object.Get(), restore)) _itemsToRestore.erase(identifier);
  }
  if (IsLoaded()) _roomSaver->BeginSave(*_saveScene);
}

void Room::EndSaving() {
  if (IsLoaded()) _roomSaver->EndSave(*_saveScene);
  // Only after EndSave: if that throws, the crashes stay counted.
  Crashes::Forget(name);
}

void Room::SaveChanges() {
  BeginSaving();
  EndSaving();
}

void Room::Unload() {
  if (SceneLoadUtils::IsDoingWork()) Debug::LogError("Should not be loading scene here!", this);
  if (Scene* scene = StaticHierarchy.Find()) SceneLoadUtils::UnloadSceneAsync(scene);
  // The saver finishes with shared and unlinked things while the scene they may stand in is still
  // there.
  _roomSaver->EndLoadedShareables();
  _roomSaver->ForgetUnlinked();
  // Emptied before the unloading begins, so the room no longer counts as loaded while its scene is
  // still going.
  if (IsLoaded()) SceneLoadUtils::UnloadSceneAsync(std::exchange(_saveScene, nullptr));
}

// --- things of other rooms ---

void Room::AddToDestroyList(int runtimeId, SceneObject* object) {
  // A number that is already listed keeps its first object; emplace does not replace it.
  _itemsToRestore.emplace(runtimeId, object);
}

bool Room::IsInDestroyList(const SceneObject* object) const {
  // Looks through all entries, as the map is ordered by number and not by object.
  return std::ranges::any_of(_itemsToRestore, [&](const auto& item) { return item.second == object; });
}

Room* CurrentRoom() {
  const auto* rooms = Find<RoomManager>();
  return rooms ? rooms->CurrentRoom() : nullptr;
}
