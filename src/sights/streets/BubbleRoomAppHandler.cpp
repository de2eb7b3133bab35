#include "sights/streets/BubbleRoomAppHandler.h"

#include "engine/device/Device.h"
#include "framework/navigation/RoomNavigator.h"
#include "framework/navigation/WayOut.h"
#include "framework/services/GamesData.h"
#include "framework/utility/Debug.h"

namespace {

constexpr float kMiddle = 0.5f;  // of the bubble room

float GetCameraPosition(const MermaidBubbleSpecialRoom& room, const std::string& game) {
  const auto start = std::ranges::find(room.starts, game, &MermaidBubbleSpecialRoom::Start::game);
  return start == room.starts.end() ? kMiddle : start->location;
}

}  // namespace

void BubbleRoomAppHandler::OnStart() {
  for (const ButtonInfo& info : infos) {
    info.clickable->onPointerTap += {this, &BubbleRoomAppHandler::OpenGame};
  }
}

MermaidBubbleSpecialRoom* BubbleRoomAppHandler::SearchForBubbleRoom(const RoomManager* roomManager) {
  for (Room* room : roomManager->Rooms) {
    auto* bubbles = As<MermaidBubbleSpecialRoom>(room);
    if (bubbles && bubbles->hasSpecialBook) return bubbles;
  }
  return nullptr;
}

void BubbleRoomAppHandler::OpenGame(UpInputData tap) {
  const auto* tapped = dynamic_cast<Clickable*>(tap.target.Get());
  const auto info =
      std::ranges::find_if(infos, [&](const auto& one) { return one.clickable.Get() == tapped; });
  if (info == infos.end()) return;
  const std::string game = info->controller->BundleId();
  Debug::LogInfo("Is active game? Identifier (" + Device::Get().app + ") == " + game);
  if (GamesData::Start()->IsActiveGame(game)) {
    MermaidBubbleSpecialRoom* room = SearchForBubbleRoom(Find<RoomManager>());
    return room ? SetupAndGoToRoom(room) : Debug::LogInfo("## Bubble type room was not found.");
  }
  // Where that game cannot be opened the child stays here, and a window tells of it.
  if (GoOut(info->controller->GameId(), info->goToRoomName, info->startLocation)) {
    return Debug::LogInfo(game + " -> Opening app");
  }
  if (OpenStreetPopUp(popUpWindow, canvas, tap.worldPosition, info->controller, PopupAnimation)) {
    Debug::LogInfo(game + " -> show popup");
  }
}

void BubbleRoomAppHandler::SetupAndGoToRoom(MermaidBubbleSpecialRoom* room) {
  auto* navigator = roomNavigatorReference ? roomNavigatorReference->Get<RoomNavigator>() : nullptr;
  if (!navigator) {
    return Debug::LogWarning(
        "## Room Navigator reference is null, please disable the Clickable object or add a reference to Room "
        "Navigator.");
  }
  navigator->goToRoom = room;
  navigator->startLocation = GetCameraPosition(*room, Device::Get().app);
  navigator->LoadRoom();
}
