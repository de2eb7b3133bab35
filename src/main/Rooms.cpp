#include "main/Rooms.h"

#include "engine/scenes/Resources.h"
#include "framework/rooms/RoomManager.h"

void OpenRoom(const std::string& name) {
  using namespace Framework::Core;
  auto* room = Resources::Load<Room>(name);
  if (!room) throw std::invalid_argument("no room is called " + name);
  Resources::Load<Managers::RoomManager>("RoomManager")->StartRoom = room;
  Scenes::Load("loading");
}
