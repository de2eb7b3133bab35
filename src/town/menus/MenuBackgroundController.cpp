#include "town/menus/MenuBackgroundController.h"

#include "framework/rooms/Room.h"
#include "framework/rooms/RoomManager.h"
#include "town/toys/Paralax.h"

void MenuBackgroundController::OnStart() {
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnRoomLoaded += {this, &MenuBackgroundController::ShowAtTitle};
  }
}

void MenuBackgroundController::ShowAtTitle(Room* room) {
  if (!menuParalax) menuParalax = Scenes::Get<Paralax>();
  if (menuParalax) menuParalax->object->SetActive(room->RoomType == Room::RoomTypes::MainMenu);
}
