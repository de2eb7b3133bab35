#include "framework/navigation/RoomUnlinkedHandler.h"

#include "engine/physics/Rigidbody2D.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/utility/Debug.h"

void RoomUnlinkedHandler::OnCreate() {
  roomManager = Find<RoomManager>();
  if (!roomManager) return Debug::LogError("No room manager!", this);
  roomManager->OnRoomsInitialized += {this, &RoomUnlinkedHandler::ListenToRooms};
  roomManager->OnRoomLoaded += {this, &RoomUnlinkedHandler::HandleLoadedRoom};
}

void RoomUnlinkedHandler::ListenToRooms() {
  for (Room* room : roomManager->Rooms) {
    if (!room || !IsFor(room)) continue;
    room->RoomSaver().handledUnlinked.AddListener({this, &RoomUnlinkedHandler::HandleUnlinked}, Priority());
  }
}

void RoomUnlinkedHandler::LetFall(const SceneObject* item) {
  if (auto* body = item->Get<Rigidbody2D>()) body->bodyType = BodyType::Dynamic;
}

void RoomUnlinkedHandler::Complain(const SceneObject* item) const {
  Debug::LogErrorCat(Class().name, "## No spawn point for ", item);
}
