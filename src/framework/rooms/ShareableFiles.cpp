/*
 * Reads and writes the files of things that travel: a short head that can be read alone, then the
 * objects themselves. ReadHeads yields the heads from which a caller picks, and Load brings the
 * picked thing to life; Save writes head and objects through one SerializationTree. Nothing is
 * kept here between calls. Failures while reading end in Attempt, which logs them and leaves the
 * answer empty, while Save and Orphan let exceptions through to the caller.
 */
#include "framework/rooms/ShareableFiles.h"

#include <algorithm>

#include "engine/device/Device.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/Stream.h"
#include "framework/rooms/FileMark.h"
#include "framework/serializer/AssetEncoders.h"
#include "framework/serializer/HierarchySerializer.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/services/CrashReportingService.h"
#include "framework/utility/Debug.h"

namespace ShareableFiles {
namespace {

// Five fields of four bytes: room, identifier, category, favorite and, at offset 16, the length of
// the tag. Save writes them in this order.
constexpr std::int32_t kFixedHead = 20;  // bytes, up to the tag
constexpr const char* kNoTag = "None";

// Negative values mark what is no character: -3, -2 or kNoCategory. A character without a provider
// is logged and gets 0, so it still counts as a character.
std::int32_t CategoryOf(const Shareable& shareable) {
  switch (shareable.ShareOptions) {
    case ShareableFlags::PhoneCalledShareable:
      return -3;
    case ShareableFlags::ItemToTransfer:
      return -2;
    case ShareableFlags::Character:
      if (const auto* provider = shareable.Get<IShareableCategoryProvider>()) {
        return provider->GetShareableCategory();
      }
      Debug::LogError("No IShareableCategoryProvider", &shareable);
      return 0;
    default:
      return kNoCategory;
  }
}

// Reads in two steps, because the length of the tag is known only after the fixed part. With a
// length of 4, the first step reads 20 bytes, the buffer grows to 24 and the second step reads the
// last 4.
Head ParseHead(const std::string& path) {
  const auto stream = AppFileInterface::FileInterface()->OpenFile(path);
  std::vector<std::uint8_t> bytes(kFixedHead);
  const auto readTo = [&](std::size_t from) {
    if (stream->Read(std::span(bytes).subspan(from)) != bytes.size() - from) {
      throw std::out_of_range("the file ends in its head");
    }
  };
  readTo(0);
  SerializationReader reader(bytes);
  reader.SetPosition(kFixedHead - 4);
  const std::int32_t tagLength = reader.ReadInt();
  // Checked before the resize, so that a damaged length cannot ask for more memory than the file
  // has bytes. A negative one adds none.
  if (tagLength > stream->Length() - kFixedHead) throw std::out_of_range("the file ends in its tag");
  bytes.resize(std::size_t(kFixedHead + std::max(tagLength, 0)));
  readTo(kFixedHead);

  reader = SerializationReader(bytes);
  Head head{.path = path, .room = reader.ReadInt(), .identifier = reader.ReadInt()};
  head.category = reader.ReadInt();
  head.favorite = reader.Read<std::uint32_t>();
  head.tag = reader.ReadStringField();
  return head;
}

// One file that cannot be read keeps nobody from the others.
template <class Work>
void Attempt(const std::string& path, Work&& work) {
  try {
    work();
  } catch (const std::exception& exception) {
    // Only std::out_of_range means damage and moves the file away. After other exceptions, such as
    // a failed opening, it stays where it is for another try.
    if (const auto* damage = dynamic_cast<const std::out_of_range*>(&exception)) {
      RoomFiles::SetAside(path, *damage);
    }
    CrashReportingService::LogException(std::runtime_error(std::string("$$$ ") + exception.what()));
  }
}

}  // namespace

std::string PathOf(const std::string& folder, const std::string& fileName) {
  if (IsPlainName(fileName)) return std::filesystem::path(folder) / fileName;
  Debug::LogErrorCat("This is no name for a file: ", fileName);
  return {};
}

// --- reading ---

bool HasHead(const std::string& path) {
  return path.ends_with(ShareableExtension) || path.ends_with(TaskExtension);
}

void SkipHead(SerializationReader& reader) {
  reader.SetPosition(kFixedHead - 4);
  reader.ReadStringField();
}

std::optional<Head> ReadHead(const std::string& path) {
  std::optional<Head> head;
  Attempt(path, [&] { head = ParseHead(path); });
  return head;
}

std::vector<Head> ReadHeads(const std::string& folder, const char* extension) {
  std::vector<Head> heads;
  for (const std::string& path : AppFileInterface::FileInterface()->GetFiles(folder, extension)) {
    if (auto head = ReadHead(path)) heads.push_back(std::move(*head));
  }
  return heads;
}

std::optional<LoadedShareableData> Load(const Head& head, RuntimeAssetDatabase& database) {
  std::optional<LoadedShareableData> loaded;
  Attempt(head.path, [&] {
    auto bytes = FileInterfaceExtensions::ReadAllBytes(*AppFileInterface::FileInterface(), head.path);
    SerializationReader reader(bytes);
    SkipHead(reader);
    DeserializationTree tree(reader, database);
    SceneObject* root = tree.LoadObject(head.identifier, HierarchySerializer::LoadComponentsWithoutUnlinked);
    if (!root) throw std::out_of_range("the thing itself is not in the file");
    // What happens to a damaged thing depends on whether there is another copy. With a room in the
    // head, the room's file holds it too, so this one is destroyed and its file set aside. With
    // room 0 this is all there is: what could be read stays alive, and the bytes are kept as a
    // copy.
    if (tree.IsDamaged()) {
      if (head.room != 0) {
        DestroyNow(root);
        throw std::out_of_range("part of it is damaged, and its room has all of it");
      }
      RoomFiles::KeepCopy(head.path, bytes);
    }
    loaded = {.RootSceneObject = root, .WriterGameIdentifier = head.room, .OriginalFile = head.path};
    for (const ObjectDeserializeData& record : tree.Records()) {
      auto* object = As<SceneObject>(record.deserialized.Get());
      if (const auto* component = As<Component>(record.deserialized.Get())) object = component->object;
      if (!object) continue;
      // Holders are noted as they hung in the file. The root gets 0, whatever it hangs below in
      // the scene.
      const Transform* holder = object == root ? nullptr : object->transform->Parent();
      loaded->parts[record.runtimeIdentifier] = {
          object, holder ? database.GetIdentifier(holder->object->InstanceId()) : 0};
    }
    root->SetActive(true);
  });
  return loaded;
}

Texture2D* LoadTexture(const std::string& path) {
  Texture2D* texture = nullptr;
  Attempt(path, [&] {
    const auto stream = AppFileInterface::FileInterface()->OpenFile(path);
    texture = TextureEncoder::Deserialize(*stream);
  });
  return texture;
}

// --- writing ---

void Save(const Shareable& shareable, std::int32_t room, const std::string& folder, SerializationTree& tree) {
  SceneObject* object = shareable.object;
  const std::int32_t identifier = tree.GetAssetDatabase().GetIdentifier(object->InstanceId());
  const std::string path = PathOf(folder, shareable.NameAndExtensionOnDisk(identifier));
  if (path.empty()) return;
  // The tree's writer is shared by all that is saved with it, so leftovers would end up in front
  // of this head.
  tree.writer.Clear();
  tree.writer.Write(room);
  tree.writer.Write(identifier);
  tree.writer.Write(CategoryOf(shareable));
  tree.writer.Write(shareable.Favorite());
  tree.writer.WriteString(shareable.shareableTag ? shareable.shareableTag->name : kNoTag);
  const auto stream = AppFileInterface::FileInterface()->CreateFile(path);
  tree.writer.FlushContent(*stream);

  auto* events = object->Get<IShareableSaveEvents>();
  if (events) events->BeforeSave();
  tree.WriteObject(*stream, object, true);
  if (events) events->AfterSave();
  stream->Dispose();
  FileMark::Add(path, tree.GetAssetDatabase());
}

// Overwrites just the room at the start of the file and leaves the rest as it is. From then on
// Load treats the file as the only copy and keeps even a damaged thing.
void Orphan(const std::string& path) {
  const auto stream = AppFileInterface::FileInterface()->OpenFile(path);
  SerializationWriter room;
  room.Write(std::int32_t{0});
  room.FlushContent(*stream);
  stream->Dispose();
}

// For 1234.share, a set with 1234 deletes the file, while one with only the number of a part
// strikes out that part and writes the file anew. A task whose own number is in the set stays
// untouched, parts included.
void DeleteIdentifiers(const std::string& path, const RoomFiles::Identifiers& identifiers) {
  const auto files = AppFileInterface::FileInterface();
  if (!files->FileExists(path)) return;
  auto bytes = FileInterfaceExtensions::ReadAllBytes(*files, path);
  try {
    SerializationReader reader(bytes);
    reader.ReadInt();
    const bool isThingGone = identifiers.contains(reader.ReadInt());
    if (isThingGone && !path.ends_with(TaskExtension)) return files->DeleteFile(path);
    SkipHead(reader);
    const auto isRemoved = [&](std::int32_t identifier) { return identifiers.contains(identifier); };
    if (isThingGone || !DeserializationTree::RemoveObjects(reader, isRemoved)) return;
  } catch (const std::out_of_range& damage) {
    return RoomFiles::SetAside(path, damage);
  }
  RoomFiles::Write(path, bytes);
}

}  // namespace ShareableFiles
