/*
 * Turns arbitrary bytes into input for the game's readers and runs each in a short-lived game.
 * FuzzTargets hands out a table of Try instances; Try waits for the serializers, makes the world,
 * calls its reader, then ends the game and removes the temporary folder. Readers that need a file
 * get it through TemporaryFile, which has one path per process, so a later call replaces what an
 * earlier one wrote. Two exceptions, out_of_range and invalid_argument, count as a refusal; others
 * leave Try.
 */
#include "tests/framework/fuzz/targets/FuzzTargets.h"

#include <unistd.h>

#include <filesystem>
#include <stdexcept>

#include "engine/drawing/Sprite.h"
#include "engine/log/Border.h"
#include "engine/objects/World.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/SimpleFileInterface.h"
#include "framework/files/Stream.h"
#include "framework/serializer/AssetEncoders.h"
#include "framework/serializer/AtlassBuilder.h"
#include "framework/serializer/HierarchySerializer.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "tests/framework/fuzz/targets/OutsideTargets.h"
#include "tests/framework/serializer/actors/Actors.h"

namespace {

std::filesystem::path TemporaryFolder() {
  // The process number keeps fuzzers that run side by side out of each other's files.
  return std::filesystem::temp_directory_path() / ("fuzzed-" + std::to_string(getpid()));
}

std::string TemporaryFile(std::span<const std::uint8_t> bytes) {
  std::filesystem::create_directories(TemporaryFolder());
  const std::string path = TemporaryFolder() / "file";
  // Opening with "w" empties the file, so nothing of a longer earlier input is left behind the new
  // bytes.
  Stream(path, "w+b").Write(bytes);
  return path;
}

// The fields of one component, behind a head that is in order.
void ReadFields(std::span<const std::uint8_t> bytes) {
  constexpr std::int32_t kObject = 1, kTransform = 2, kCake = 3, kTransformKey = 7;
  SerializationWriter writer;
  // Lays down one object: identifier, type, length, a zero byte and the rest. The tracked length
  // is filled in at the end, so it fits however many bytes the rest takes.
  const auto write = [&writer](std::int32_t identifier, const ClassInfo& type, auto&& writeRest) {
    writer.Write(identifier);
    writer.Write(SerializationMappings::GetObjectSerializer(type)->typeId);
    const std::int32_t start = writer.BeginLengthTracker();
    writer.Write(std::uint8_t{0});  // all of it follows
    writeRest();
    writer.EndLengthTracker(start);
  };
  // The identifiers run from 1 to 3, so the last one is also the number of objects.
  writer.Write(kCake);  // the count
  write(kObject, ClassOf<SceneObject>::info, [&] {
    writer.Write(1);  // its size
    writer.WriteString("box");
    writer.WriteField(kTransformKey, kTransform);
  });
  write(kTransform, ClassOf<Transform>::info, [&] {
    writer.Write(kObject);
    writer.Write(0);  // children
    for (float value : {0, 0, 0, 1, 1, 1, 0, 0, 0, 1}) writer.Write(value);
  });
  write(kCake, ClassOf<Cake>::info, [&] {
    writer.Write(kObject);
    // The bytes go in as they are, while the head and the length around them are right. Damage is
    // thus confined to the fields of this component.
    writer.WriteBytes(bytes.data(), bytes.size());
  });
  std::vector<std::uint8_t> stream(writer.Content().begin(), writer.Content().end());
  SerializationReader reader(stream);
  RuntimeAssetDatabase database("", "");
  DeserializationTree(reader, database)
      .LoadObject(kObject, HierarchySerializer::LoadComponentsWithoutUnlinked);
}

std::unique_ptr<RuntimeAssetDatabase> OpenDatabase(std::span<const std::uint8_t> bytes) {
  const std::string path = TemporaryFile(bytes);
  AppFileInterface::SetFileInterface(std::make_shared<SimpleFileInterface>(TemporaryFolder()));
  auto database = std::make_unique<RuntimeAssetDatabase>(path, path + ".lock");
  // The database is handed back with this lock still in place. Callers that add assets do so first
  // and unlock afterwards.
  database->TryLockDatabaseFile();
  database->LoadChanges();
  return database;
}

// What another game has left: a sprite, a sound, another sprite and the texture of both, numbers -1 to -4.
const std::vector<std::uint8_t>& AssetsOfAnotherGame() {
  // Built once per process and kept as plain bytes, which do not depend on the game they were made
  // in.
  static const std::vector<std::uint8_t> bytes = [] {
    auto database = OpenDatabase({});
    Texture2D* texture = Texture2D::Create(40, 20);
    Object* const assets[] = {Sprite::Create(texture), AudioClip::Create(4, 1, 8000), Sprite::Create(texture),
                              texture};
    for (std::int32_t i = 0; i < std::ssize(assets); ++i) database->AddLocalAsset(assets[i], i + 1);
    database->UnlockDatabaseFile();
    Stream stream(TemporaryFolder() / "file", "rb");
    return StreamInterfaceExtensions::ReadAllBytes(stream);
  }();
  return bytes;
}

// A whole room, in which a child then plays on.
void ReadHierarchies(std::span<const std::uint8_t> bytes) {
  // The argument is worked out before OpenDatabase begins, so on the first call the other game's
  // file is written, read back and done with before the same path is filled again.
  const auto database = OpenDatabase(AssetsOfAnotherGame());
  std::vector<std::uint8_t> stream(bytes.begin(), bytes.end());
  SerializationReader reader(stream);
  {
    // The builder lives for this block alone and is gone before the frames are stepped.
    const AtlassBuilder atlases(64, 64);
    std::vector<SceneObject*> unlinked;
    HierarchySerializer::DeserializeSceneObjects(reader, *database, &unlinked);
  }
  // Lets the loaded objects run for a few frames, as damage may show up only when they are used.
  for (int i = 0; i < 3; ++i) FrameLoop::Step();
  reader.SetPosition(0);
  // Picks the odd identifiers. For -1 the remainder is -1, which counts as true as well.
  HierarchySerializer::RemoveIdentifiersFromSceneObjects(reader, [](std::int32_t one) { return one % 2; });
}

// The file that all games of the family share, with the pictures and sounds in it.
void ReadDatabases(std::span<const std::uint8_t> bytes) {
  const auto database = OpenDatabase(bytes);
  // Asks for -1 to -19 whether or not the file names them, so missing numbers are tried too.
  for (std::int32_t identifier = -1; identifier > -20; --identifier) {
    Guarded("a stored asset", nullptr, [&] { database->GetCachedDiskAsset(identifier); });
  }
  // Adds to a database that was read from damaged bytes, so that writing is tried as well as
  // reading.
  database->AddLocalAsset(Texture2D::Create(2, 2), 7);
  database->UnlockDatabaseFile();
}

void ReadTextures(std::span<const std::uint8_t> bytes) {
  Stream stream(TemporaryFile(bytes), "rb");
  TextureEncoder::Deserialize(stream);
}

void ReadSounds(std::span<const std::uint8_t> bytes) {
  Stream stream(TemporaryFile(bytes), "rb");
  AudioClipEncoder::Deserialize(stream);
}

// In a game of its own.
template <void (*read)(std::span<const std::uint8_t>)>
void Try(std::span<const std::uint8_t> bytes) {
  SerializationMappings::WaitUntilInitialized();
  World::Get();  // takes everything down in the end
  try {
    read(bytes);
  } catch (const std::out_of_range&) {      // it is damaged
  } catch (const std::invalid_argument&) {  // nothing in the game could be like that
  }
  // The game goes first, and then the folder that its database file lies in.
  EndGame();
  std::filesystem::remove_all(TemporaryFolder());
}

}  // namespace

std::span<const FuzzTarget> FuzzTargets() {
  // Static, so the span stays valid after the return.
  static constexpr FuzzTarget all[] = {
      {"fields", Try<ReadFields>},
      {"hierarchies", Try<ReadHierarchies>},
      {"databases", Try<ReadDatabases>},
      {"textures", Try<ReadTextures>},
      {"sounds", Try<ReadSounds>},
      {"pictures", Try<OutsideTargets::ReadPictures>},
      {"records", Try<OutsideTargets::ReadRecords>},
      {"travellers", Try<OutsideTargets::ReadTravellers>},
      {"requests", Try<OutsideTargets::ReadRequests>},
  };
  return all;
}
