/*
 * Carries one room between its scene and its files, and things from this room's save into that of
 * another. A save runs through BeginSave, which writes into a stage, and EndSave, which waits for
 * the disk and then drops the notes on what was taken over. A load goes the other way:
 * LoadFromDisk fills a new scene, LoadUnlinked adds what was sent here, and both hand over what
 * has found no place to SendHomeOrForget. A damaged room file leads through SetAside to BeginAnew,
 * and the next BeginSave ends that state.
 */
#include "framework/rooms/RoomSaver.h"

#include <filesystem>

#include "engine/log/Border.h"
#include "engine/reflection/Hash.h"
#include "engine/time/Rest.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/Commit.h"
#include "framework/files/Scribe.h"
#include "framework/files/Stream.h"
#include "framework/rooms/FileMark.h"
#include "framework/rooms/Room.h"
#include "framework/rooms/RoomFiles.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/SaveManager.h"
#include "framework/rooms/SaveStage.h"
#include "framework/serializer/AtlassBuilder.h"
#include "framework/serializer/HierarchySerializer.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/utility/Debug.h"

namespace {

constexpr int kAtlasSize = 2048;  // pixels

// New objects land in this scene while it lives.
class ActiveScene {
 public:
  // The former scene is noted before the new one becomes active, and comes back in the destructor
  // also when loading throws. A copy would put it back a second time, hence none can be made.
  explicit ActiveScene(Scene* scene) : _before(Scenes::Active()) { Scenes::SetActive(scene); }
  ~ActiveScene() { Scenes::SetActive(_before); }
  ActiveScene(const ActiveScene&) = delete;
  ActiveScene& operator=(const ActiveScene&) = delete;

 private:
  Scene* _before;
};

}  // namespace

RoomSaver::RoomSaver(SaveManager* saveManager, RoomManager* roomManager, int roomIdentifier)
    : _saveManager(saveManager), _roomManager(roomManager), _roomIdentifier(roomIdentifier) {}

std::string RoomSaver::FilePath(const char* extension) const {
  return _saveManager->GetRoomFilePath(_roomIdentifier, extension);
}

RuntimeAssetDatabase& RoomSaver::AssetDatabase() const { return _roomManager->AssetDatabase(); }

bool RoomSaver::IsRoomSaved() const {
  // What an earlier commit has left pending is finished first, so that the answer counts it.
  Commit::FinishPending(*AppFileInterface::FileInterface());
  return AppFileInterface::FileInterface()->FileExists(FilePath(SaveManager::RoomExtension));
}

void RoomSaver::Save(const Scene& scene) {
  BeginSave(scene);
  EndSave(scene);
}

// Needs the scene as BeginSave wrote it: ForgetTakenOver looks at what stands there now, and would
// also forget a thing that came in since and is not yet in this room's file.
void RoomSaver::EndSave(const Scene& scene) {
  if (!_saving.valid()) return;  // it was saved once more meanwhile
  // The future is taken out before the wait, which throws what went wrong while writing. After a
  // failure _saving is empty, but _loadedUnlinked and the loaded shareables are still noted, so
  // the next save handles them again.
  std::exchange(_saving, {}).get();
  _loadedUnlinked.clear();
  ForgetTakenOver(scene);
}

void RoomSaver::BeginSave(const Scene& scene) {
  Commit::FinishPending(*AppFileInterface::FileInterface());
  // Comes before the look for the identifiers file, since it may put that file back. Where it
  // does, this is no first save.
  EndBeginningAnew(scene);
  const std::string identifiers = FilePath(SaveManager::InitialIdentifiersExtension);
  const bool isFirstSave = !AppFileInterface::FileInterface()->FileExists(identifiers);
  bool isHomeUnknown = isFirstSave;
  if (!isFirstSave) {
    Guarded("looking who is at home", nullptr,
            [&] { isHomeUnknown = RoomFiles::AreInitialIdentifiersDamaged(identifiers); });
  }
  const auto oldShareables = OwnShareableFiles();  // before the stage, which copies each file that is opened

  SaveStage stage;
  const auto files = AppFileInterface::FileInterface();
  if (isHomeUnknown) RoomFiles::SaveInitialIdentifiers(identifiers, scene, AssetDatabase());
  for (const std::string& path : oldShareables) {
    // This room's files go before SaveShareables writes those of the things that still stand here;
    // otherwise what has left would keep a file in the room's name.
    isFirstSave ? ShareableFiles::Orphan(path) : files->DeleteFile(path);
  }
  const Rest::Pose pose;
  // Must come before SaveShareables. Files are named after the number of their thing, so a new one
  // can have the path of the one that it was loaded from, and the numbers would be struck out of
  // what was just written.
  TakeOverShareables(scene);
  SerializationWriter writer;
  SerializationTree tree(writer, AssetDatabase());
  for (SceneObject* root : scene.Roots()) SaveShareables(root, isFirstSave, tree);
  const auto stream = files->CreateFile(FilePath(SaveManager::RoomExtension));
  HierarchySerializer::SerializeSceneObjects(*stream, writer, AssetDatabase(), scene.Roots());
  stream->Dispose();
  FileMark::Add(FilePath(SaveManager::RoomExtension), AssetDatabase());
  // What it held stands in the scene and is in the room's file by now. Both changes belong to one
  // stage; if the old file outlived the new one's arrival, the next load would bring its things
  // twice.
  if (!_loadedUnlinked.empty()) files->DeleteFile(_loadedUnlinked);
  _saving = stage.FinishLater();
}

Scene* RoomSaver::LoadFromDisk(const std::string& sceneName) {
  const std::string path = FilePath(SaveManager::RoomExtension);
  // For the name "Kitchen", the first load makes "KitchenLoad(0)" and the third "KitchenLoad(2)",
  // so a new scene is not confused with one that this saver loaded earlier.
  Scene* scene = Scenes::Create(sceneName + "Load(" + std::to_string(_loads++) + ")");
  std::vector<SceneObject*> unlinked;
  const ActiveScene active(scene);
  try {
    auto bytes = RoomFiles::Read(path);
    SerializationReader reader(bytes);
    const AtlassBuilder atlases(kAtlasSize, kAtlasSize);
    const auto loaded = HierarchySerializer::DeserializeSceneObjects(reader, AssetDatabase(), &unlinked);
    // The next save writes only what has reached the scene, so the bytes are kept before the
    // unread rest is lost.
    if (!loaded.isWhole) RoomFiles::KeepCopy(path, bytes);
  } catch (const std::out_of_range& damage) {
    // Only out_of_range counts as damage. Other exceptions go on to the caller and leave the file
    // in its place, as it may be readable later.
    Scenes::Unload(scene);
    SetAside(damage);
    return nullptr;
  } catch (...) {
    Scenes::Unload(scene);  // or its things would stand in every other room
    throw;
  }
  TakeOverFavorites();
  SendHomeOrForget(unlinked);
  return scene;
}

void RoomSaver::SetAside(const std::exception& reason) {
  const auto files = AppFileInterface::FileInterface();
  // The room's own file comes first. The appended one is set aside here only when there is no room
  // file.
  for (const char* extension : {SaveManager::RoomExtension, SaveManager::RoomAppendedObjectsExtension}) {
    if (!files->FileExists(FilePath(extension))) continue;
    Guarded("sending things home", nullptr,
            [&] { RoomFiles::SendHome(FilePath(extension), AssetDatabase()); });
    RoomFiles::SetAside(FilePath(extension), reason);
    break;  // the other one is not to blame
  }
  BeginAnew();
}

void RoomSaver::BeginAnew() {
  const auto files = AppFileInterface::FileInterface();
  const std::string identifiers = FilePath(SaveManager::InitialIdentifiersExtension);
  if (!files->FileExists(identifiers)) return;
  Guarded("keeping the guests of a lost room", nullptr, [this] { KeepGuests(); });
  // Moves the identifiers file away under another extension. With it gone, the room would count as
  // never saved; EndBeginningAnew decides at the next save whether it comes back.
  files->ReplaceFile(FilePath(RoomFiles::BeforeExtension), identifiers);
}

// Whoever could not be sent home has nothing but a file of her own, which would go with the room's next save.
void RoomSaver::KeepGuests() const {
  const auto standing = RoomFiles::Standing(_saveManager->GetRoomsPath());
  const auto heads =
      ShareableFiles::ReadHeads(_saveManager->GetSharablesPath(), ShareableFiles::ShareableExtension);
  SaveStage stage;
  for (const ShareableFiles::Head& head : heads) {
    // Number 7 with this room in its head is orphaned if 7 stands in none of the rooms' files; if
    // it stands in one, its file is left alone.
    const bool isLost = head.room == _roomIdentifier && !standing.contains(head.identifier);
    if (isLost) ShareableFiles::Orphan(head.path);
  }
  stage.Finish();
}

// Its things have new numbers where the old ones do not fit.
void RoomSaver::EndBeginningAnew(const Scene& scene) {
  const auto files = AppFileInterface::FileInterface();
  const std::string before = FilePath(RoomFiles::BeforeExtension);
  if (!files->FileExists(before)) return;
  // Without the old room file, the new things must take the old numbers. Should that throw, isSame
  // stays false and the room is treated as changed.
  bool isSame = files->FileExists(FilePath(SaveManager::RoomExtension));  // the old one is back
  if (!isSame) {
    Guarded("beginning a room anew", nullptr,
            [&] { isSame = RoomFiles::TakeInitialIdentifiers(before, scene, AssetDatabase()); });
  }
  if (isSame) return files->ReplaceFile(FilePath(SaveManager::InitialIdentifiersExtension), before);
  Debug::LogWarning("The room has changed: what had left it may be there twice");
  files->DeleteFile(before);
}

void RoomSaver::LoadUnlinked(Scene* scene) {
  const std::string path = FilePath(SaveManager::RoomAppendedObjectsExtension);
  const auto files = AppFileInterface::FileInterface();
  // A path in _loadedUnlinked means that the things are in the scene but not yet saved with it;
  // reading the file again would double them.
  if (!_loadedUnlinked.empty() || !files->FileExists(path)) return;
  const ActiveScene active(scene);
  std::vector<SceneObject*> unlinked;
  try {
    auto bytes = RoomFiles::Read(path);
    SerializationReader reader(bytes);
    const AtlassBuilder atlases(kAtlasSize, kAtlasSize);
    DeserializationTree tree(reader, AssetDatabase());
    tree.LoadObjects(
        {}, [&](DeserializationTree&) { HierarchySerializer::LoadComponents(tree, &unlinked, false); });
    if (!tree.IsWhole()) RoomFiles::KeepCopy(path, bytes);
  } catch (const std::out_of_range& damage) {
    // Only this file is set aside. The room itself goes on, unlike after damage in LoadFromDisk.
    return RoomFiles::SetAside(path, damage);
  }
  _loadedUnlinked = path;
  SendHomeOrForget(unlinked);
}

void RoomSaver::SendHomeOrForget(const std::vector<SceneObject*>& objects) {
  if (objects.empty()) return;
  RoomFiles::Identifiers ownIdentifiers;
  Guarded("looking who is at home", nullptr, [&] {
    ownIdentifiers = RoomFiles::LoadInitialIdentifiers(FilePath(SaveManager::InitialIdentifiersExtension));
  });
  // Handlers and Move may end objects, also some further down the list. The references turn empty
  // then, where plain pointers would dangle.
  for (const Ref<SceneObject> object : std::vector<Ref<SceneObject>>(objects.begin(), objects.end())) {
    if (!object) continue;
    const int identifier = AssetDatabase().GetIdentifier(object.InstanceId());
    const bool isHome = ownIdentifiers.contains(identifier);
    if (handledUnlinked.AnyTrue(object, identifier, isHome)) continue;
    if (isHome) {
      Debug::LogErrorCat("RoomSaver Unlinked SceneObject original from this game was not handled: ",
                         object.Get());
    } else {
      Guarded("sending a thing home", object.Get(), [&] {
        if (const auto home = FindHome(identifier)) Move(object, *home);
      });
    }  // What was made while playing has no home: it stays, as does what cannot be sent there now.
  }
}

// --- to other rooms ---

void RoomSaver::MoveSceneObjectToRoom(SceneObject* object, const std::string& roomName) {
  Move(object, _saveManager->GetRoomFilePath(GetInt32Hash(roomName)));
}

void RoomSaver::MoveSceneObjectToRoom(SceneObject* object, const Room& room) {
  Move(object, _saveManager->GetRoomFilePath(room.RoomIdentifier()));
}

void RoomSaver::RestoreToInitialRoom(SceneObject* object, int identifier) {
  if (!object->IsSaved()) return;
  const auto home = FindHome(identifier);
  // An empty home never equals a path, so things without one get past this line and are destroyed
  // below.
  if (home == FilePath(SaveManager::RoomExtension)) return;  // it is written with this room
  if (home) {
    Move(object, *home);
  } else {
    DestroyNow(object);
  }
}

std::optional<std::string> RoomSaver::FindHome(int identifier) const {
  auto path = RoomFiles::GetInitialIdentifiersFileFromIdentifier(_saveManager->GetRoomsPath(), identifier);
  // A room's files differ in their extension, so the file that lists the number leads to the one
  // that holds the room.
  if (path) path = std::filesystem::path(*path).replace_extension(SaveManager::RoomExtension);
  return path;
}

void RoomSaver::Move(SceneObject* object, const std::string& roomFile) {
  std::vector<std::string> shareables = OwnShareableFiles();
  // The object may also be in the file that it was loaded from, which can belong to another room
  // and is then missing among this room's own.
  for (const auto& loaded : _loadedShareables) shareables.push_back(loaded.OriginalFile);
  RoomFiles::MoveSceneObject(object, roomFile, shareables, AssetDatabase());
  // Done while the objects still live, as their place in the hierarchy is needed. Left in the
  // list, an ended part whose holder stands here would count as taken over, and the next save
  // would strike it from its writer's room, perhaps the very one it was sent to.
  for (auto& loaded : _loadedShareables) {
    std::erase_if(loaded.parts, [&](const auto& one) {
      return one.second.object && one.second.object->transform->IsBelow(object->transform);
    });
  }
  DestroyNow(object);
}
