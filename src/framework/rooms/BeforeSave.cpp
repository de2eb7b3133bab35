#include "framework/rooms/BeforeSave.h"

#include "framework/rooms/RoomManager.h"

void BeforeSave(const Handler<void(Framework::Core::Room*)>& rest) {
  using namespace Framework::Core::Managers;
  const ManagerRunner* runner = ManagerRunner::FindManagerRunner();
  if (auto* rooms = runner ? runner->GetManager<RoomManager>() : nullptr) rooms->OnRoomBeforeSave += rest;
}
