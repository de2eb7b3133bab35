#pragma once

#include "framework/rooms/RoomManager.h"
#include "sights/streets/MermaidBubbleSpecialRoom.h"
#include "sights/travel/StreetPopUpHandler.h"
#include "town/phone/AppStatusController.h"

// Bubbles that stand for games of the family. That of this game leads to the bubble room, another one into
// its game, or it tells of the game when that is not on the device.
class BubbleRoomAppHandler : public Component {
 public:
  struct ButtonInfo {
    Ref<Clickable> clickable;
    Ref<AppStatusController> controller;
    std::string goToRoomName;  // in that game
    float startLocation = 0;   // of the camera there, in widths of the room
  };

  MAYBE Ref<Canvas> canvas;
  Ref<SceneObject> popUpWindow;
  StreetPopUpHandler::PopupAnimationProperties PopupAnimation;
  MAYBE Ref<SceneObject> roomNavigatorReference;
  std::vector<ButtonInfo> infos;

  static MermaidBubbleSpecialRoom* SearchForBubbleRoom(const RoomManager* roomManager);

 private:
  void OnStart() override;
  void OpenGame(UpInputData tap);
  void SetupAndGoToRoom(MermaidBubbleSpecialRoom* room);
};
