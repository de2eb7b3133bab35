#include "framework/rooms/Visit.h"

#include "framework/rooms/RoomManager.h"
#include "framework/shell/ManagerRunner.h"

Routine GoTo(Component*, Ref<Room> room) {
  const Ref<RoomManager> rooms = Find<RoomManager>();
  const auto isThere = [&] { return rooms->CurrentRoom() == room && !rooms->IsLoadingRoom(); };
  // Where the room begins, and not at the door: there a child sees what it is there for.
  if (!isThere()) rooms->SaveUnloadAndGoToRoom(room, room->CameraPositionInRoom);
  co_await Until(isThere);
}

static Routine GoAndDo(ManagerRunner* runner, Ref<Room> room, std::function<void()> there) {
  co_await GoTo(runner, room);
  there();
}

RoutineHandle Visit(Room* room, std::function<void()> there) {
  auto* runner = ManagerRunner::FindManagerRunner();
  return runner->Start(GoAndDo(runner, room, std::move(there)));
}
