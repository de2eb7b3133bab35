/*
 * Shows a journey before the room changes. Navigate gathers the held items, stops touches and
 * moves the camera to the animation; after four seconds TransferAndGoToRoom collects the
 * travellers, calls Rest to undo all that, and leaves through GoOut. A save in between also calls
 * Rest, which cancels the journey.
 */
#include "sights/travel/NavigatorWithAnimation.h"

#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/navigation/GoToSpawnPoint.h"
#include "framework/navigation/WayOut.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/MainCameraController.h"
#include "town/characters/CharacterController.h"
#include "town/menus/MenuManager.h"

namespace {

// Adds a traveller, and before her whoever lies in her arms.
void AddWithHands(SocketHandlerBase* traveller, std::vector<Ref<IInput>>& all) {
  if (const auto* person = traveller->Get<CharacterController>()) {
    for (Socket* hand : {person->socketData.handLeft.Get(), person->socketData.handRight.Get()}) {
      // Goes down hand by hand: a toy held by a held baby is added first, then the baby, then her
      // holder.
      if (hand && hand->Count() > 0) AddWithHands(hand->ElementAt(0), all);
    }
  }
  all.push_back(traveller->Get<Draggable>());
}

}  // namespace

void NavigatorWithAnimation::OnStart() {
  RoomNavigator::OnStart();
  BeforeSave({this, &NavigatorWithAnimation::Rest});
}

void NavigatorWithAnimation::OpenByFinger() {
  TapAnimation();
  Navigate();
}

void NavigatorWithAnimation::Navigate() {
  // Until Rest clears the flag, further calls do nothing.
  if (std::exchange(animationIsInProgress, true)) return;
  TakeHeldItems();
  _noTouches = inputManager->SwitchOff();
  MainCameraController& camera = roomManager->GameCameraController();
  // Read before the camera moves away, since Rest needs it for the way back.
  _cameraHeight = camera.WorldPosition().y;
  camera.FreeMoveCamera(animationCameraPosition);
  if (auto* menus = Find<MenuManager>()) {
    menus->ChangeToDisabled();
    menus->SetActiveBottomRightButtons(false);
  }
  travelAnimator->Play("Start");
  Invoke(&NavigatorWithAnimation::TransferAndGoToRoom, TravelDurationConstant);
}

void NavigatorWithAnimation::TransferAndGoToRoom() {
  // A copy, because Rest clears the transfer list before the callback below needs it.
  std::vector<Ref<IInput>> travellers = savedInputs;
  for (const Socket* seat : transferingSockets) {
    for (SocketHandlerBase* one : GuestsOf(*seat)) AddWithHands(one, travellers);
  }
  Rest();
  GoOut(destinationGameId, roomName, roomPosition, [this, travellers] {
    for (IInput* one : travellers) {
      auto* item = dynamic_cast<Draggable*>(one);
      auto* handler = item ? item->Get<SocketHandlerBase>() : nullptr;
      // A traveller still in a socket is taken out of it before the transfer.
      if (handler && handler->InSocket()) handler->DiscardFromCurrentSocket(true);
    }
    TransferItems(roomManager->CurrentRoom(), roomName, travellers);
  });
}

// Whoever puts the game away on the way is back at its start, with all that she had.
void NavigatorWithAnimation::Rest() {
  // Each save calls this, so without a journey under way it must leave camera and menus alone.
  if (!std::exchange(animationIsInProgress, false)) return;
  ClearItemsTransferList();
  CancelInvokes();
  _noTouches.Dispose();
  MainCameraController& camera = roomManager->GameCameraController();
  const Vector2 home{transform->Position().x, _cameraHeight};
  camera.FreeMoveCamera(home);
  camera.MoveCamera(home, true, false);  // within the room
  if (auto* menus = Find<MenuManager>()) {
    menus->SetActiveBottomRightButtons(true);
    menus->ChangeToGamePlay();
  }
  travelAnimator->Play("Stop");
}
