#include "framework/rooms/FileMark.h"

#include <algorithm>
#include <cstring>
#include <vector>

#include "engine/maths/Lists.h"
#include "engine/objects/SceneObject.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/Stream.h"
#include "framework/rooms/RoomFiles.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/serializer/SerializationMappings.h"
#include "framework/serializer/SerializationWriter.h"

namespace {

// The mark stands there twice: one wrong bit makes none of anything else, nor another one of it. Among the
// numbers of a list it is the only one below 0, in a stream of things the content of one that was struck out.
SerializationWriter End(const std::string& path, std::int32_t mark) {
  const std::int32_t content[] = {mark, mark};
  SerializationWriter end;
  if (!RoomFiles::IsList(path)) {
    end.Write(std::int32_t{0});
    end.Write(SerializationMappings::GetObjectSerializer(ClassOf<SceneObject>::info)->typeId);
    end.Write(std::int32_t{sizeof content});
  }
  end.Write(content);
  return end;
}

}  // namespace

void FileMark::Add(const std::string& path, RuntimeAssetDatabase& database) {
  if (!database.IsLocked()) return;  // nothing is kept of what a child does without the save
  SerializationWriter end = End(path, database.Mark());
  database.SaveCounters();  // or the mark would tell of a stranger after a crash
  const auto stream = AppFileInterface::FileInterface()->OpenFile(path);
  stream->Seek(0, SeekOrigin::End);
  end.FlushContent(*stream);
  stream->Dispose();
}

std::int32_t FileMark::Of(const std::string& path) {
  std::vector<std::uint8_t> end(std::size_t(End(path, 0).Length()));
  const auto stream = AppFileInterface::FileInterface()->OpenFile(path);
  if (stream->Length() < Count(end)) return 0;
  stream->Seek(-Count(end), SeekOrigin::End);
  stream->Read(end);
  std::int32_t mark;
  std::memcpy(&mark, &end[end.size() - sizeof mark], sizeof mark);
  return mark < 0 && std::ranges::equal(end, End(path, mark).Content()) ? mark : 0;
}
