/*
 * Starts the game in a named room and tells which room is being played. OpenRoom sets StartRoom
 * before it loads the scene, and an unknown name throws before either happens.
 */
#include "main/Rooms.h"

#include "engine/scenes/Resources.h"
#include "framework/rooms/RoomManager.h"

void OpenRoom(const std::string& name) {
  auto* room = Resources::Load<Room>(name);
  if (!room) throw std::invalid_argument("no room is called " + name);
  Resources::Load<RoomManager>("RoomManager")->StartRoom = room;
  Scenes::Load("loading");
}

// Gives nullptr while a room is still loading, and also when there is no RoomManager yet.
Room* PlayedRoom() {
  const auto* rooms = Find<RoomManager>();
  return rooms && !rooms->IsLoadingRoom() ? rooms->CurrentRoom() : nullptr;
}
