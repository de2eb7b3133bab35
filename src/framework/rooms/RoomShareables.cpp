/*
 * Finds, loads and saves the things that have files of their own, and keeps track of whose they
 * are. Loading reads the heads of the files, filters them and passes the chosen ones to Load,
 * which notes each result in _loadedShareables. When the room is saved, TakeOverShareables strikes
 * from the old files what now stands here, SaveShareables writes new ones, and ForgetTakenOver
 * clears the notes once the disk is done. What is still noted when the room goes is ended by
 * EndLoadedShareables, while its file stays.
 */
#include <algorithm>
#include <map>

#include "engine/maths/Lists.h"
#include "framework/files/AppFileInterface.h"
#include "framework/rooms/IGameVisitor.h"
#include "framework/rooms/Room.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/rooms/SaveManager.h"
#include "framework/rooms/SaveStage.h"
#include "framework/serializer/AssetEncoders.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/serializer/SerializationTree.h"
#include "framework/services/CrashReportingService.h"
#include "framework/utility/Debug.h"

// The part of the saver that looks after things with files of their own.
namespace {

using ShareableFiles::Head;
using ShareableFiles::LoadedShareableData;

// A living object in any other scene does not count, nor does an empty reference.
bool IsIn(const Scene& scene, const SceneObject* object) { return object && object->scene == &scene; }

// What has ended goes with what held it.
bool IsTakenOver(const LoadedShareableData& loaded, std::int32_t identifier, const Scene& scene) {
  // Say 5 has ended and was held by 3. If 3 stands in the scene, 5 ended here and is taken over.
  // If 3 is no longer among the parts, an earlier save took it over, and 5 goes with it. If 3 has
  // ended too and has holder 0, nobody here vouches for either, and both stay in their old file.
  const auto part = loaded.parts.find(identifier);
  if (part == loaded.parts.end()) return true;  // with an earlier save
  const auto& [object, holder] = part->second;
  return object ? IsIn(scene, object) : holder && IsTakenOver(loaded, holder, scene);
}

// What the room has by now, and what has ended in it.
RoomFiles::Identifiers TakenOver(const LoadedShareableData& loaded, const Scene& scene) {
  RoomFiles::Identifiers identifiers;
  for (const auto& [identifier, part] : loaded.parts) {
    if (IsTakenOver(loaded, identifier, scene)) identifiers.insert(identifier);
  }
  return identifiers;
}

}  // namespace

// --- loading ---

template <class Filter>
RoomSaver::Heads RoomSaver::FindShareables(const char* extension, const char* complaint,
                                           const Filter& isWanted) const {
  // The heads are read from the disk at each call, so a file written or deleted a moment ago is
  // already accounted for.
  Heads heads = ShareableFiles::ReadHeads(_saveManager->GetSharablesPath(), extension);
  std::erase_if(heads, [&](const Head& head) {
    // Comes first, so that a thing already in the game is passed over without a complaint about
    // its tag. It also lets callers ask repeatedly: what the last call loaded is not found again.
    if (AssetDatabase().FindObjectFromRuntimeIdentifier(head.identifier)) return true;
    if (!head.tag && complaint) CrashReportingService::LogException(std::runtime_error(complaint));
    // isWanted runs only for heads that have a tag, so the filters need not check for it.
    return !head.tag || !isWanted(head);
  });
  return heads;
}

SceneObject* RoomSaver::Load(const Head& head) {
  auto loaded = ShareableFiles::Load(head, AssetDatabase());
  // The note is what later allows the thing to be taken over or ended with the room. A file that
  // yields nothing leaves no note.
  return loaded ? _loadedShareables.emplace_back(std::move(*loaded)).RootSceneObject.Get() : nullptr;
}

SceneObject* RoomSaver::LoadLast(const Heads& heads) {
  // Goes from the last head to the first, and falls back on an earlier one when a file cannot be
  // loaded.
  for (auto head = heads.rbegin(); head != heads.rend(); ++head) {
    if (SceneObject* object = Load(*head)) return object;
  }
  return nullptr;
}

std::vector<SceneObject*> RoomSaver::LoadAll(const Heads& heads, int most) {
  std::vector<SceneObject*> objects;
  for (const Head& head : heads) {
    // Counts what was loaded, not what was tried. With most = 3 and five heads of which the second
    // fails, the first, third and fourth are loaded and the fifth is not touched.
    if (Count(objects) == most) break;
    if (SceneObject* object = Load(head)) objects.push_back(object);
  }
  return objects;
}

SceneObject* RoomSaver::LoadShareable(const ShareableTag* tag) {
  return LoadLast(FindShareables(ShareableFiles::ShareableExtension, nullptr, [&](const Head& head) {
    // Takes category 0 and all below it; the characters of higher categories are left to the other
    // methods.
    return head.category < 1 && head.tag == ShareableTag::ToString(tag);
  }));
}

SceneObject* RoomSaver::LoadCharacter(const std::string& tag) {
  return LoadLast(FindShareables(
      ShareableFiles::ShareableExtension, "$$$ tag is null in in LoadCharacter",
      [&](const Head& head) { return head.category != ShareableFiles::kNoCategory && head.tag == tag; }));
}

std::vector<SceneObject*> RoomSaver::LoadCharacters(const CharacterTag* tag) {
  auto people = LoadAll(FindShareables(ShareableFiles::ShareableExtension, nullptr, [&](const Head& head) {
    return head.category >= 0 && (!tag || head.tag == tag->name);
  }));
  // Whether somebody is a visitor shows only on the loaded object, so everybody is loaded first
  // and sorted out afterwards.
  std::erase_if(people, [this](SceneObject* person) {
    const auto* visitor = person->Get<IGameVisitor>();
    if (!visitor || visitor->IsAppInstalled()) return false;
    Debug::LogCat("### Skipping - app not installed ", visitor->BundleId());
    // Comes before Destroy, because the file is found through the object's number. It also removes
    // the note, so EndLoadedShareables does not meet this person again.
    DeleteShareableFile(person);
    Destroy(person);
    return true;
  });
  return people;
}

std::vector<SceneObject*> RoomSaver::LoadCharactersForCategory(int category, bool loadFavorites, int most) {
  const auto isWanted = [&](const Head& head) {
    // The category is not looked at for favorites. The limit works in batches: with ten files and
    // most = 4, three calls bring 4, 4 and 2 as long as the loaded ones stay in the game, and a
    // fourth brings none.
    if (loadFavorites) return head.favorite != 0;
    return head.category != ShareableFiles::kNoCategory && head.category == category;
  };
  return LoadAll(FindShareables(ShareableFiles::ShareableExtension, nullptr, isWanted), most);
}

// The character menu may have marked somebody of this room while the child was in another one.
void RoomSaver::TakeOverFavorites() const {
  for (const Head& head :
       ShareableFiles::ReadHeads(_saveManager->GetSharablesPath(), ShareableFiles::ShareableExtension)) {
    if (head.room != _roomIdentifier) continue;
    // Works only after the room's objects have been loaded, since they are looked up by number.
    // Without this step the next save would write the mark from the room's file over the newer
    // one.
    const auto* object = As<SceneObject>(AssetDatabase().FindObjectFromRuntimeIdentifier(head.identifier));
    if (auto* shareable = object ? object->Get<Shareable>() : nullptr) shareable->SetFavorite(head.favorite);
  }
}

std::vector<SceneObject*> RoomSaver::LoadShareableTasks() {
  return LoadAll(FindShareables(ShareableFiles::TaskExtension, "$$$ saveTag is null in in LoadShareableTasks",
                                [](const Head& head) { return head.category <= 0; }));
}

SceneObject* RoomSaver::LoadShareableTask(const std::string& taskId) {
  const std::string path =
      ShareableFiles::PathOf(_saveManager->GetSharablesPath(), taskId + ShareableFiles::TaskExtension);
  // An empty path means that there is no file to look for under this name.
  if (path.empty()) return nullptr;
  const auto head = ShareableFiles::ReadHead(path);
  if (!head) return nullptr;
  // A second one of the same number would be saved as the first.
  auto* present = As<SceneObject>(AssetDatabase().FindObjectFromRuntimeIdentifier(head->identifier));
  // Returned even if its file has no tag, as nothing needs to be loaded.
  if (present) return present;
  if (head->tag) return Load(*head);
  CrashReportingService::LogException(std::runtime_error("$$$ saveTag is null in in LoadShareableTask"));
  return nullptr;
}

Texture2D* RoomSaver::LoadShareableTaskTexture(const std::string& taskId) {
  const std::string path =
      ShareableFiles::PathOf(_saveManager->GetSharablesPath(), taskId + ShareableFiles::TextureExtension);
  const auto files = AppFileInterface::FileInterface();
  if (path.empty() || !files->FileExists(path)) return nullptr;
  return ShareableFiles::LoadTexture(path);
}

std::vector<Texture2D*> RoomSaver::LoadShareableTasksTextures() {
  std::vector<Texture2D*> textures;
  for (const std::string& path : AppFileInterface::FileInterface()->GetFiles(
           _saveManager->GetSharablesPath(), ShareableFiles::TextureExtension)) {
    if (Texture2D* texture = ShareableFiles::LoadTexture(path)) textures.push_back(texture);
  }
  return textures;
}

void RoomSaver::EndLoadedShareables() {
  // The list is emptied before the first object ends, so nothing that runs meanwhile finds
  // half-ended entries. A root that is already gone is passed over.
  for (const auto& loaded : std::exchange(_loadedShareables, {})) {
    if (loaded.RootSceneObject) DestroyNow(loaded.RootSceneObject);
  }
}

// --- saving, each within one stage ---

std::vector<std::string> RoomSaver::OwnShareableFiles() const {
  std::vector<std::string> paths;
  for (const Head& head :
       ShareableFiles::ReadHeads(_saveManager->GetSharablesPath(), ShareableFiles::ShareableExtension)) {
    // The room in the head decides, not where the thing stands now. BeginSave deletes these files,
    // so a head must carry this room's number only when the room answers for the thing.
    if (head.room == _roomIdentifier) paths.push_back(head.path);
  }
  return paths;
}

// What came from the files of other rooms and stands in this one leaves them.
void RoomSaver::TakeOverShareables(const Scene& scene) const {
  // Collected by writer, so that each room's file is changed once: if two files from room 12 give
  // 3 and 4, and 9, that room loses 3, 4 and 9 together.
  std::map<std::int32_t, RoomFiles::Identifiers> byRoom;
  for (const LoadedShareableData& loaded : _loadedShareables) {
    const auto identifiers = TakenOver(loaded, scene);
    if (identifiers.empty()) continue;
    byRoom[loaded.WriterGameIdentifier].insert(identifiers.begin(), identifiers.end());
    // Only the numbers that are taken over go; parts that stand elsewhere remain in the old file.
    ShareableFiles::DeleteIdentifiers(loaded.OriginalFile, identifiers);
  }
  byRoom.erase(_roomIdentifier);  // whose file is being written anew
  for (const auto& [room, identifiers] : byRoom) {
    RoomFiles::DeleteIdentifiers(_saveManager->GetRoomFilePath(room), identifiers);
  }
}

void RoomSaver::ForgetTakenOver(const Scene& scene) {
  std::erase_if(_loadedShareables, [&](LoadedShareableData& loaded) {
    // All numbers are gathered before any part is erased, since IsTakenOver takes a missing holder
    // for one that was saved earlier. If 3 is taken over and 5 is not, the entry stays with 5
    // alone.
    const auto identifiers = TakenOver(loaded, scene);
    std::erase_if(loaded.parts, [&](const auto& part) { return identifiers.contains(part.first); });
    return loaded.parts.empty();
  });
}

// The outermost ones: others come along in their files. What designers have put into a room is the same in
// many of them, so it travels only once a child has been there; the main menu is saved no second time.
void RoomSaver::SaveShareables(SceneObject* object, bool isFirstSave, SerializationTree& tree) const {
  // Ends the whole branch: what lies under an unsaved object gets no file either.
  if (!SerializationTree::IsSaved(object)) return;
  const auto* shareable = object->Get<Shareable>();
  if (!shareable) {
    for (const Transform* child : object->transform->Children())
      SaveShareables(child->object, isFirstSave, tree);
    return;
  }
  // Compares for equality, so a thing with any further option does not wait. One that waits is
  // passed over with all that it holds.
  const bool waits = isFirstSave && shareable->ShareOptions == ShareableFlags::WriteToSharedFolder;
  if (waits && !_roomManager->IsInMainMenu()) return;
  ShareableFiles::Save(*shareable, _roomIdentifier, _saveManager->GetSharablesPath(), tree);
}

void RoomSaver::SaveShareableToDisk(SceneObject* object) {
  const auto* shareable = object->Get<Shareable>();
  const Transform* parent = object->transform->Parent();
  // One that lies in another shareable is written with that one's file. Inactive ones above it
  // count too.
  if (!shareable || (parent && parent->object->GetAbove<Shareable>(Inactive::Include))) return;
  // Until the room takes it over, the one that it comes from has it too.
  const auto loaded =
      std::ranges::find_if(_loadedShareables, [&](const auto& one) { return one.RootSceneObject == object; });
  // Something loaded from room 12 into room 7 is written with 12 until room 7 is saved. With 7 in
  // its head, a later save of room 7 would treat the file as its own and delete it, even if the
  // thing had not stayed.
  const std::int32_t room =
      loaded == _loadedShareables.end() ? _roomIdentifier : loaded->WriterGameIdentifier;
  const std::string folder = _saveManager->GetSharablesPath();
  SerializationWriter writer;
  SerializationTree tree(writer, AssetDatabase());
  SaveStage stage;
  ShareableFiles::Save(*shareable, room, folder, tree);
  stage.Finish();
}

void RoomSaver::SaveTextureToDisk(Texture2D* texture) {
  SaveTextureToDisk(texture->name, TextureEncoder::Prepare(*texture)());
}

void RoomSaver::SaveTextureToDisk(const std::string& name, std::span<const std::uint8_t> encoded) {
  const std::string path =
      ShareableFiles::PathOf(_saveManager->GetSharablesPath(), name + ShareableFiles::TextureExtension);
  // A name that gives no path is dropped without a word, before a stage is opened.
  if (path.empty()) return;
  SaveStage stage;
  RoomFiles::Write(path, encoded);
  stage.Finish();
}

void RoomSaver::DeleteShareableFile(SceneObject* object) {
  const std::int32_t identifier = AssetDatabase().GetIdentifier(object->InstanceId());
  const std::string path = ShareableFiles::PathOf(
      _saveManager->GetSharablesPath(), std::to_string(identifier) + ShareableFiles::ShareableExtension);
  const auto files = AppFileInterface::FileInterface();
  if (files->FileExists(path)) files->DeleteFile(path);
  // Otherwise the next save would try to strike numbers from a file that is gone. The object
  // itself lives on, and as EndLoadedShareables no longer knows it, the caller has to end it.
  std::erase_if(_loadedShareables, [&](const auto& loaded) { return loaded.OriginalFile == path; });
}
