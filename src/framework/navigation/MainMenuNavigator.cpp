#include "framework/navigation/MainMenuNavigator.h"

#include "framework/shell/CoreAppConnectionHandler.h"
#include "framework/utility/Debug.h"

void MainMenuNavigator::OnCreate() {
  RoomNavigator::OnCreate();
  if (!roomManager) return;
  managerRunner->FillManager(saveManager);
  roomManager->OnRoomLoaded += {this, &MainMenuNavigator::ShowInMainMenu};
  roomManager->OnBeforeReset += {this, &MainMenuNavigator::HideForReset};
  roomManager->OnAfterReset += {this, &MainMenuNavigator::LeadToEntrance};
  // Whoever has closed an invitation to the hub wants to play.
  *CoreAppConnectionHandler::PopUpDisappeared += {this, [this] { LoadRoom(); }};
  ShowInMainMenu();
}

void MainMenuNavigator::OnStart() {
  RoomNavigator::OnStart();
  if (roomManager) ChooseRoom();
}

void MainMenuNavigator::ShowInMainMenu() { object->SetActive(roomManager->IsInMainMenu()); }

void MainMenuNavigator::LeadToEntrance() {
  saveManager->SetGoToRoomInfo("", 0);
  goToRoom = roomManager->FindRoom(Room::RoomTypes::Entrance);
  object->SetActive(true);
}

void MainMenuNavigator::ChooseRoom() {
  const AppNavGoToRoomInfo wanted = saveManager->commonJson.GoToRoomInfo;
  std::string name = saveManager->LastLoadedRoom();
  if (!wanted.roomName.empty()) {
    saveManager->SetGoToRoomInfo("", wanted.startLocation);
    if (roomManager->FindRoom(wanted.roomName)) {
      name = wanted.roomName;
      startLocation = wanted.startLocation;
    }
  } else if (!name.empty() && roomManager->LastLocationPercentage()) {
    startLocation = *roomManager->LastLocationPercentage();
  }
  if (name.empty()) goToRoom = nullptr;  // the first game begins at the entrance
  if (Room* room = roomManager->FindRoom(name)) goToRoom = room;
  if (!goToRoom || goToRoom->RoomType == Room::RoomTypes::MiniGame) {
    goToRoom = roomManager->FindRoom(Room::RoomTypes::Entrance);
  }
  if (!goToRoom) {
    Debug::LogWarningFormat(
        "{0} No Entrance type room found and no room with name {1}. Main menu navigator will not work!",
        Class().name, name);
  }
}
