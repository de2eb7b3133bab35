/*
 * Feeds arbitrary bytes to the scene reader in two ways. One wraps them as the fields of a Cake in
 * an otherwise orderly stream, so that they get as far as the field reader; the other takes them
 * as the whole stream. Try swallows std::out_of_range, while any other exception gets through to
 * the caller.
 */
#include "tests/framework/serializer/fuzz/targets/FuzzTargets.h"

#include <stdexcept>

#include "engine/objects/World.h"
#include "framework/serializer/HierarchySerializer.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "tests/framework/serializer/actors/Actors.h"

using namespace FastSerializer;

namespace {

// The fields of one component, behind a head that is in order.
void ReadFields(std::span<const std::uint8_t> bytes) {
  constexpr std::int32_t kObject = 1, kTransform = 2, kCake = 3, kTransformKey = 7;
  SerializationWriter writer;
  // Each record is an identifier, a type id, a length, a zero byte and the content. The length is
  // settled after the content is written, so it fits however many bytes come in.
  const auto write = [&writer](std::int32_t identifier, const ClassInfo& type, auto&& writeRest) {
    writer.Write(identifier);
    writer.Write(SerializationMappings::GetObjectSerializer(type)->typeId);
    const std::int32_t start = writer.BeginLengthTracker();
    writer.Write(std::uint8_t{0});  // all of it follows
    writeRest();
    writer.EndLengthTracker(start);
  };
  writer.Write(kCake);  // the count
  write(kObject, ClassOf<SceneObject>::info, [&] {
    writer.Write(1);  // its size
    writer.WriteString("box");
    writer.WriteField(kTransformKey, kTransform);
  });
  write(kTransform, ClassOf<Transform>::info, [&] {
    writer.Write(kObject);
    writer.Write(0);  // children
    // Declared float so that Write gets ten floats, not ints.
    for (float value : {0, 0, 0, 1, 1, 1, 0, 0, 0, 1}) writer.Write(value);
  });
  write(kCake, ClassOf<Cake>::info, [&] {
    writer.Write(kObject);
    writer.WriteBytes(bytes.data(), bytes.size());
  });
  std::vector<std::uint8_t> stream(writer.Content().begin(), writer.Content().end());
  SerializationReader reader(stream);
  RuntimeAssetDatabase database("", "");
  DeserializationTree(reader, database)
      .LoadObject(kObject, HierarchySerializer::LoadComponentsWithoutUnlinked);
}

// A whole room.
void ReadHierarchies(std::span<const std::uint8_t> bytes) {
  std::vector<std::uint8_t> stream(bytes.begin(), bytes.end());
  SerializationReader reader(stream);
  RuntimeAssetDatabase database("", "");
  std::vector<SceneObject*> unlinked;
  HierarchySerializer::DeserializeSceneObjects(reader, database, &unlinked);
  // Reached only if the first pass did not throw. The second goes over the same stream from its
  // start and picks the odd identifiers.
  reader.SetPosition(0);
  HierarchySerializer::RemoveIdentifiersFromSceneObjects(reader, [](std::int32_t one) { return one % 2; });
}

// In a game of its own.
template <void (*read)(std::span<const std::uint8_t>)>
void Try(std::span<const std::uint8_t> bytes) {
  SerializationMappings::WaitUntilInitialized();
  try {
    read(bytes);
  } catch (const std::out_of_range&) {
  }
  // Outside the try, so that a refused input ends its game as well.
  EndGame();
}

}  // namespace

std::span<const FuzzTarget> FuzzTargets() {
  // The span points into this array, which therefore has to be static.
  static constexpr FuzzTarget all[] = {
      {"fields", Try<ReadFields>},
      {"hierarchies", Try<ReadHierarchies>},
  };
  return all;
}
