/*
 * Starts the game in a room given by name, answers which room is in play, and moves its camera
 * sideways. OpenRoom leaves its choice in RoomManager and loads the scene "loading"; while
 * RoomManager says that it is loading a room, PlayedRoom gives nullptr and SlideTo does nothing.
 */
#include "backstage/Rooms.h"

#include "engine/scenes/Resources.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"

void OpenRoom(const std::string& name) {
  auto* room = Resources::Load<Room>(name);
  if (!room) {
    const std::string missing = Resources::Missing("assets/" + name);
    throw std::invalid_argument(missing.empty() ? name + " is no room" : missing);
  }
  auto* rooms = Resources::Load<RoomManager>("RoomManager");
  // A room can load and still not be listed, so both are checked before the start room is changed.
  if (!rooms->FindRoom(name))
    throw std::invalid_argument(name + " is missing among the \"Rooms\" of RoomManager.json");
  rooms->StartRoom = room;
  Scenes::Load("loading");
}

Room* PlayedRoom() {
  const auto* rooms = Find<RoomManager>();
  return rooms && !rooms->IsLoadingRoom() ? rooms->CurrentRoom() : nullptr;
}

void SlideTo(float x) {
  const Room* room = PlayedRoom();
  if (!room || room->disableSlide) return;
  MainCameraController& camera = Find<RoomManager>()->GameCameraController();
  camera.MoveCamera({x, camera.WorldPosition().y}, true, false);
}
