#include "framework/rooms/RoomFiles.h"

#include <cstring>
#include <filesystem>
#include <map>

#include "engine/log/Border.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/Stream.h"
#include "framework/rooms/FileMark.h"
#include "framework/rooms/SaveManager.h"
#include "framework/rooms/SaveStage.h"
#include "framework/rooms/ShareableFiles.h"
#include "framework/serializer/HierarchySerializer.h"
#include "framework/serializer/RecordSkipper.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/utility/Debug.h"

namespace RoomFiles {
namespace {

using namespace FileInterfaceExtensions;
using Bytes = std::vector<std::uint8_t>;

constexpr std::int64_t kLargestFile = 256 << 20;  // bytes

std::string WithExtension(const std::string& path, const char* extension) {
  return std::filesystem::path(path).replace_extension(extension);
}

// Of an object and all below it, as far as they have been in a file.
void AddIdentifiers(const SceneObject* object, const RuntimeAssetDatabase& database,
                    Identifiers& identifiers) {
  const auto add = [&](const Object* one) {
    std::int32_t identifier;
    if (database.TryGetIdentifier(one->InstanceId(), identifier)) identifiers.insert(identifier);
  };
  add(object);
  for (const Component* component : object->Components()) add(component);
  for (const Transform* child : object->transform->Children()) {
    AddIdentifiers(child->object, database, identifiers);
  }
}

// What can still be read of a file, whatever else is wrong with it.
struct Records {
  explicit Records(const std::string& path) : bytes(Read(path)) {
    SerializationReader reader(bytes);
    try {
      if (path.ends_with(SaveManager::RoomExtension)) reader.IgnoreField();  // the roots
      if (ShareableFiles::HasHead(path)) ShareableFiles::SkipHead(reader);
      for (RecordSkipper records(reader); const auto record = records.Next();) all.push_back(*record);
      isWhole = reader.Position() == reader.Size();
    } catch (const std::out_of_range&) {
      // The rest is missing.
    }
  }
  std::span<const std::uint8_t> BytesOf(const RecordSkipper::Record& record) const {
    std::int32_t length;
    std::memcpy(&length, &bytes[record.content], sizeof length);
    const std::size_t head = std::size_t(record.content - record.start) + sizeof length;
    return std::span(bytes).subspan(std::size_t(record.start), head + std::size_t(length));
  }

  Bytes bytes;
  std::vector<RecordSkipper::Record> all;
  bool isWhole = false;
};

// Strikes out records of a room's file. Answers whether it has changed. Where the end of its last record is
// missing, the start goes, too: what is written behind it would be taken for that end.
bool StrikeOut(const std::string& path, Bytes& bytes, const Identifiers& identifiers) {
  SerializationReader reader(bytes);
  const auto isRemoved = [&](std::int32_t identifier) { return identifiers.contains(identifier); };
  const bool hasRemoved = path.ends_with(SaveManager::RoomExtension)
                              ? HierarchySerializer::RemoveIdentifiersFromSceneObjects(reader, isRemoved)
                              : DeserializationTree::RemoveObjects(reader, isRemoved);
  if (reader.Position() == reader.Size()) return hasRemoved;
  KeepCopy(path, bytes);
  bytes.resize(std::size_t(reader.Position()));
  return true;
}

// The file as it will be without these objects; none when it has none of them. A damaged one is left alone:
// its room will refuse it.
std::optional<Bytes> FileWithout(const std::string& path, const Identifiers& identifiers) {
  try {
    Bytes bytes = Read(path);
    if (StrikeOut(path, bytes, identifiers)) return bytes;
  } catch (const std::exception& exception) {
    Debug::LogFrameworkError(path + ": " + exception.what());
  }
  return {};
}

std::map<std::string, Bytes> FilesWithout(const std::string& folder, const Identifiers& identifiers) {
  std::map<std::string, Bytes> changed;
  for (const std::string& path : Saved(folder)) {
    if (auto bytes = FileWithout(path, identifiers)) changed.emplace(path, std::move(*bytes));
  }
  return changed;
}

// A room that refuses its file would refuse what was sent there, too.
bool WillBeRead(const std::string& path) {
  if (!AppFileInterface::FileInterface()->FileExists(path)) return false;
  try {
    Bytes bytes = Read(path);
    StrikeOut(path, bytes, {});
    return true;
  } catch (const std::out_of_range&) {
    return false;
  }
}

struct AtEnd {
  std::string path;
  std::unique_ptr<Stream> stream;
  bool isNew;  // the count of its records comes first
};

AtEnd OpenAtEnd(const std::string& roomFile) {
  const auto files = AppFileInterface::FileInterface();
  std::string path = roomFile;
  bool isNew = !WillBeRead(path);
  if (isNew) {
    path = WithExtension(roomFile, SaveManager::RoomAppendedObjectsExtension);
    isNew = !WillBeRead(path);
  }
  if (isNew && files->FileExists(path)) SetAside(path, std::runtime_error("nothing can be added to it"));
  auto stream = isNew ? files->CreateFile(path) : files->OpenFile(path);
  stream->Seek(0, SeekOrigin::End);
  return {path, std::move(stream), isNew};
}

void Close(const AtEnd& end, RuntimeAssetDatabase& database) {
  end.stream->Dispose();
  FileMark::Add(end.path, database);
}

void AppendSceneObject(SceneObject* object, const std::string& roomFile, RuntimeAssetDatabase& database) {
  const AtEnd end = OpenAtEnd(roomFile);
  SerializationWriter writer;
  SerializationTree(writer, database).WriteObject(*end.stream, object, end.isNew);
  Close(end, database);
}

}  // namespace

std::vector<std::string> Saved(const std::string& folder) {
  const auto files = AppFileInterface::FileInterface();
  auto paths = files->GetFiles(folder, SaveManager::RoomExtension);
  const auto appended = files->GetFiles(folder, SaveManager::RoomAppendedObjectsExtension);
  paths.insert(paths.end(), appended.begin(), appended.end());
  return paths;
}

void MoveSceneObject(SceneObject* object, const std::string& roomFile,
                     std::span<const std::string> shareables, RuntimeAssetDatabase& database) {
  Identifiers identifiers;
  AddIdentifiers(object, database, identifiers);
  const auto changed = FilesWithout(std::filesystem::path(roomFile).parent_path(), identifiers);

  SaveStage stage;
  for (const auto& [path, bytes] : changed) Write(path, bytes);
  for (const std::string& path : shareables) ShareableFiles::DeleteIdentifiers(path, identifiers);
  AppendSceneObject(object, roomFile, database);
  stage.Finish();
}

void SendHome(const std::string& path, RuntimeAssetDatabase& database) {
  const Records records(path);
  SaveStage stage;
  for (const std::string& home : AppFileInterface::FileInterface()->GetFiles(
           std::filesystem::path(path).parent_path(), SaveManager::InitialIdentifiersExtension)) {
    if (home == WithExtension(path, SaveManager::InitialIdentifiersExtension)) continue;
    const Identifiers own = LoadInitialIdentifiers(home);
    SerializationWriter things;
    std::int32_t count = 0;
    for (const RecordSkipper::Record& record : records.all) {
      if (!own.contains(record.identifier)) continue;
      const std::span<const std::uint8_t> bytes = records.BytesOf(record);
      things.WriteBytes(bytes.data(), bytes.size());
      ++count;
    }
    if (count == 0) continue;
    const AtEnd end = OpenAtEnd(WithExtension(home, SaveManager::RoomExtension));
    SerializationWriter head;
    if (end.isNew) head.Write(count);
    head.FlushContent(*end.stream);
    things.FlushContent(*end.stream);
    Close(end, database);
  }
  stage.Finish();
}

Identifiers Standing(const std::string& folder) {
  Identifiers identifiers;
  for (const std::string& path : Saved(folder)) identifiers.merge(Look(path).things);
  return identifiers;
}

Content Look(const std::string& path) {
  if (IsList(path)) return {LoadInitialIdentifiers(path), !AreInitialIdentifiersDamaged(path)};
  const Records records(path);
  Identifiers things;
  for (const auto& record : records.all) {
    if (record.identifier > 0) things.insert(record.identifier);
  }
  return {std::move(things), records.isWhole};
}

bool IsList(const std::string& path) {
  return path.ends_with(SaveManager::InitialIdentifiersExtension) || path.ends_with(BeforeExtension);
}

void DeleteIdentifiers(const std::string& roomFile, const Identifiers& identifiers) {
  if (!AppFileInterface::FileInterface()->FileExists(roomFile)) return;
  if (const auto bytes = FileWithout(roomFile, identifiers)) Write(roomFile, *bytes);
}

// --- whose home it is ---

namespace {

std::vector<std::int32_t> Numbers(const std::string& path) {
  const Bytes bytes = Read(path);
  if (bytes.size() % sizeof(std::int32_t) != 0) {
    Debug::LogErrorCat("InitialIdentifiers file don t have a length multiple of 4! ", path);
  }
  std::vector<std::int32_t> numbers(bytes.size() / sizeof(std::int32_t));
  if (!numbers.empty()) std::memcpy(numbers.data(), bytes.data(), numbers.size() * sizeof(std::int32_t));
  std::erase_if(numbers, [](std::int32_t number) { return number < 0; });  // the mark
  return numbers;
}

// From the last object to the first, and so within each.
std::vector<Object*> InOrder(const Scene& scene) {
  std::vector<Component*> components;
  std::vector<Object*> all;
  const auto roots = scene.Roots();
  for (auto root = roots.rbegin(); root != roots.rend(); ++root) {
    (*root)->GetAllBelow(components, Inactive::Include);
    for (auto component = components.rbegin(); component != components.rend(); ++component) {
      SceneObject* object = (*component)->object;
      if (*component == object->transform) all.push_back(object);
      all.push_back(*component);
    }
  }
  return all;
}

}  // namespace

void SaveInitialIdentifiers(const std::string& path, const Scene& scene, RuntimeAssetDatabase& database) {
  Identifiers others = LoadInitialIdentifiers(path);
  SerializationWriter writer;
  for (const Object* one : InOrder(scene)) {
    const std::int32_t identifier = database.GetIdentifier(one->InstanceId());
    writer.Write(identifier);
    others.erase(identifier);
  }
  for (const std::int32_t identifier : others) writer.Write(identifier);
  Write(path, writer.Content());
  FileMark::Add(path, database);
}

Identifiers LoadInitialIdentifiers(const std::string& path) {
  const auto files = AppFileInterface::FileInterface();
  if (!files->FileExists(path)) return {};
  const auto numbers = Numbers(path);
  return {numbers.begin(), numbers.end()};
}

bool TakeInitialIdentifiers(const std::string& path, const Scene& scene, RuntimeAssetDatabase& database) {
  const std::vector<std::int32_t> numbers = Numbers(path);
  const std::vector<Object*> all = InOrder(scene);
  if (numbers.size() != all.size()) return false;
  const Identifiers saved = Standing(std::filesystem::path(path).parent_path());
  std::vector<Ref<SceneObject>> elsewhere;
  for (std::size_t i = 0; i < all.size(); ++i) {
    database.AddExistingIdentifier(all[i]->InstanceId(), numbers[i]);
    auto* object = saved.contains(numbers[i]) ? As<SceneObject>(all[i]) : nullptr;
    if (object) elsewhere.push_back(object);
  }
  for (SceneObject* object : Existing(elsewhere)) DestroyNow(object);
  return true;
}

bool AreInitialIdentifiersDamaged(const std::string& path) {
  const std::int64_t length = AppFileInterface::FileInterface()->OpenFile(path)->Length();
  if (length == 0) return !Look(WithExtension(path, SaveManager::RoomExtension)).things.empty();
  return length % std::int64_t{sizeof(std::int32_t)} != 0;
}

std::optional<std::string> GetInitialIdentifiersFileFromIdentifier(const std::string& folder,
                                                                   std::int32_t identifier) {
  bool isSure = true;
  for (const std::string& path :
       AppFileInterface::FileInterface()->GetFiles(folder, SaveManager::InitialIdentifiersExtension)) {
    try {
      if (LoadInitialIdentifiers(path).contains(identifier)) return path;
      if (AreInitialIdentifiersDamaged(path)) isSure = false;
    } catch (const IOException&) {
      Debug::LogErrorCat("Could not open InitialIdentifiers file ", path);
      isSure = false;
    }
  }
  if (!isSure) throw std::runtime_error("Nobody knows where its home is");
  return {};
}

std::vector<std::uint8_t> Read(const std::string& path) {
  const auto stream = AppFileInterface::FileInterface()->OpenFile(path);
  if (stream->Length() > kLargestFile) throw std::out_of_range("the file is too large for a room");
  return StreamInterfaceExtensions::ReadAllBytes(*stream);
}

void Write(const std::string& path, std::span<const std::uint8_t> bytes) {
  const auto stream = AppFileInterface::FileInterface()->CreateFile(path);
  stream->Write(bytes);
  stream->Dispose();
}

void SetAside(const std::string& path, const std::exception& damage) {
  const std::string kept = path + ".damaged";
  Debug::LogErrorCat("A file of the save is damaged and kept as ", kept, ": ", damage);
  AppFileInterface::FileInterface()->ReplaceFile(kept, path);
}

void KeepCopy(const std::string& path, std::span<const std::uint8_t> bytes) {
  const std::string kept = path + ".damaged";
  Debug::LogErrorCat("Some things in a file of the save are damaged. All of it is kept as ", kept);
  const auto write = [&] { WriteAllBytes(*AppFileInterface::FileInterface(), kept, bytes); };
  Guarded("keeping a damaged file", nullptr, write);
}

}  // namespace RoomFiles
