#include "framework/rooms/Strangers.h"

#include <algorithm>
#include <filesystem>
#include <stdexcept>

#include "engine/log/Border.h"
#include "engine/maths/Lists.h"
#include "framework/files/AppFileInterface.h"
#include "framework/rooms/RoomFiles.h"
#include "framework/rooms/SaveManager.h"
#include "framework/rooms/ShareableFiles.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/utility/TextExtensions.h"

namespace {

const std::runtime_error kReason("the rest of the save is another one");

// Rooms of older games have no mark. All things of one that is newer than the save have numbers that nobody
// has given yet, but for a wrong bit.
bool IsStranger(const std::string& home, const RuntimeAssetDatabase& database) {
  if (const std::int32_t mark = RoomFiles::MarkOf(home)) return !database.HasMark(mark);
  const RoomFiles::Identifiers things = RoomFiles::LoadInitialIdentifiers(home);
  const auto isNew = [&](std::int32_t identifier) { return !database.HasGiven(identifier); };
  return std::ranges::count_if(things, isNew) > Count(things) / 2;
}

// What tells that it is a stranger goes last, for the case that the process is killed. What was sent to the
// room is of the present save: a room that somebody has entered has no such file.
void SetRoomAside(const std::string& home, const std::string& shareables) {
  for (const auto& head : ShareableFiles::ReadHeads(shareables, ShareableFiles::ShareableExtension)) {
    const bool isIts = std::to_string(head.room) == std::filesystem::path(home).stem();
    if (isIts) RoomFiles::SetAside(head.path, kReason);
  }
  const std::string room = std::filesystem::path(home).replace_extension(SaveManager::RoomExtension);
  if (AppFileInterface::FileInterface()->FileExists(room)) RoomFiles::SetAside(room, kReason);
  RoomFiles::SetAside(home, kReason);
}

}  // namespace

void Strangers::SetAside(const SaveManager& saves, const RuntimeAssetDatabase& database) {
  const auto files = AppFileInterface::FileInterface();
  const std::string shareables = saves.GetSharablesPath();
  for (const std::string& home :
       files->GetFiles(saves.GetRoomsPath(), SaveManager::InitialIdentifiersExtension)) {
    Guarded("looking whose room it is", nullptr, [&] {
      if (IsStranger(home, database)) SetRoomAside(home, shareables);
    });
  }
  // People whom she has met since, in rooms that the copy has, too. They are called by their numbers.
  for (const std::string& path : files->GetFiles(shareables, ShareableFiles::ShareableExtension)) {
    const auto number = ToNumber<std::int32_t>(std::filesystem::path(path).stem().string());
    if (number && !database.HasGiven(*number)) RoomFiles::SetAside(path, kReason);
  }
}
