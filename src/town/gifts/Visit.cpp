#include "town/gifts/Visit.h"

#include "framework/rooms/RoomManager.h"
#include "framework/shell/ManagerRunner.h"

namespace {

Routine GoAndDo(ManagerRunner*, Ref<Room> room, std::function<void()> there) {
  const Ref<RoomManager> rooms = Find<RoomManager>();
  const auto isThere = [&] { return rooms->CurrentRoom() == room && !rooms->IsLoadingRoom(); };
  // Where the room begins, and not at the door: there a child sees the present.
  if (!isThere()) rooms->SaveUnloadAndGoToRoom(room, room->CameraPositionInRoom);
  co_await Until(isThere);
  there();
}

}  // namespace

RoutineHandle Visit(Room* room, std::function<void()> there) {
  auto* runner = ManagerRunner::FindManagerRunner();
  return runner->Start(GoAndDo(runner, room, std::move(there)));
}
