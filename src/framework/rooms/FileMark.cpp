#include "framework/rooms/FileMark.h"

#include <algorithm>
#include <cstring>
#include <vector>

#include "engine/maths/Lists.h"
#include "engine/objects/SceneObject.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/Stream.h"
#include "framework/rooms/RoomFiles.h"
#include "framework/rooms/SaveManager.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/serializer/SerializationMappings.h"
#include "framework/serializer/SerializationWriter.h"

namespace {

bool IsRoom(const std::string& path) { return path.ends_with(SaveManager::RoomExtension); }

// The mark stands there twice: one wrong bit makes none of anything else, nor another one of it. Among the
// numbers of a list it is the only one below 0, in a stream of things the content of one that was struck out.
SerializationWriter Content(const std::string& path, std::int32_t mark) {
  const std::int32_t content[] = {mark, mark};
  SerializationWriter writer;
  if (!IsRoom(path) && !RoomFiles::IsList(path)) {
    writer.Write(std::int32_t{0});
    writer.Write(SerializationMappings::GetObjectSerializer(ClassOf<SceneObject>::info)->typeId);
    writer.Write(std::int32_t{sizeof content});
  }
  writer.Write(content);
  return writer;
}

// A room begins with a list of what stands in it by itself, which has the mark. The list's length comes
// first.
std::int64_t EndIn(const std::string& path, Stream& stream) {
  if (!IsRoom(path)) return stream.Length();
  std::uint8_t bytes[sizeof(std::int32_t)] = {};
  std::int32_t length;
  stream.Seek(0);
  stream.Read(bytes);
  std::memcpy(&length, bytes, sizeof length);
  return std::clamp(std::int64_t{sizeof length} + length, std::int64_t{0}, stream.Length());
}

// Other rooms may have sent something since, which stands behind the list.
void AddToRoom(const std::string& path, std::span<const std::uint8_t> mark) {
  std::vector<std::uint8_t> bytes = RoomFiles::Read(path);
  const auto end = bytes.begin() + EndIn(path, *AppFileInterface::FileInterface()->OpenFile(path));
  if (FileMark::Of(path)) {
    std::ranges::copy(mark, end - Count(mark));
  } else {
    const std::int32_t length = std::int32_t(end - bytes.begin()) - sizeof length + Count(mark);
    bytes.insert(end, mark.begin(), mark.end());
    std::memcpy(bytes.data(), &length, sizeof length);
  }
  RoomFiles::Write(path, bytes);
}

}  // namespace

void FileMark::Add(const std::string& path, RuntimeAssetDatabase& database) {
  if (!database.IsLocked()) return;  // nothing is kept of what a child does without the save
  SerializationWriter mark = Content(path, database.Mark());
  database.SaveCounters();  // or the mark would tell of a stranger after a crash
  if (IsRoom(path)) return AddToRoom(path, mark.Content());
  const auto stream = AppFileInterface::FileInterface()->OpenFile(path);
  stream->Seek(0, SeekOrigin::End);
  mark.FlushContent(*stream);
  stream->Dispose();
}

std::int32_t FileMark::Of(const std::string& path) {
  std::vector<std::uint8_t> bytes(std::size_t(Content(path, 0).Length()));
  const auto stream = AppFileInterface::FileInterface()->OpenFile(path);
  const std::int64_t start = EndIn(path, *stream) - Count(bytes);
  if (start < 0) return 0;
  stream->Seek(start);
  stream->Read(bytes);
  std::int32_t mark;
  std::memcpy(&mark, &bytes[bytes.size() - sizeof mark], sizeof mark);
  return mark < -1 && std::ranges::equal(bytes, Content(path, mark).Content()) ? mark : 0;
}
