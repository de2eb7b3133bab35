#include "framework/navigation/WayOut.h"

#include "engine/time/Rest.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/SaveManager.h"
#include "framework/services/GamesData.h"

bool GoOut(int gameId, const std::string& roomName, float startLocation,
           const std::function<void()>& beforeLeaving) {
  const GamesData* games = GamesData::Start();
  if (games->IsActiveGame(gameId)) {
    auto* rooms = Find<RoomManager>();
    Room* room = rooms->FindRoom(roomName);
    return room && rooms->SaveUnloadAndGoToRoom(room, startLocation, beforeLeaving);
  }
  if (Rest::IsComing()) return false;  // the child has put the game away meanwhile
  if (!games->IsAppInstalled(gameId)) return false;
  auto* save = Find<SaveManager>();
  save->SetGoToRoomInfo(roomName, startLocation);
  if (!games->OpenApp(gameId)) {
    save->SetGoToRoomInfo("", startLocation);
    return false;
  }
  if (beforeLeaving) beforeLeaving();
  return true;
}
