#include "sights/streets/BubbleRoomHelper.h"

#include "engine/drawing/Camera.h"
#include "engine/input/Keys.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/InputManager.h"
#include "town/gifts/DailyGiftManager.h"
#include "town/menus/MenuManager.h"

void BubbleRoomHelper::OnStart() {
  BeforeSave({this, &BubbleRoomHelper::CloseAtOnce});
  if (auto* gifts = Find<DailyGiftManager>()) gifts->OnWindowShow += {this, &BubbleRoomHelper::CloseAtOnce};
}

void BubbleRoomHelper::OnUpdate() {
  if (Keys::IsHeld(Key::Back)) CloseBook();
}

void BubbleRoomHelper::DisableInputs() { _noTouches = Find<InputManager>()->SwitchOff(); }

void BubbleRoomHelper::SetupBook() {
  Find<MenuManager>()->ChangeToDisabled();
  CenterBook();
  _noTouches = {};
}

void BubbleRoomHelper::CenterBook() {
  const Vector3 middle = Camera::Main()->transform->Position();
  bigBook->SetPosition({middle.x, middle.y, bigBook->Position().z});
}

void BubbleRoomHelper::CloseBook() {
  if (!bigBook->object->IsActive()) return;
  smallBook->Revert();
  bigBook->object->SetActive(false);
  Find<MenuManager>()->ChangeToGamePlay();
}

void BubbleRoomHelper::CloseAtOnce() {
  if (!bigBook->object->IsActive() && !smallBook->IsRunning()) return;
  smallBook->ResetAnimation(true);
  bigBook->object->SetActive(false);
  Find<MenuManager>()->ChangeToGamePlay();
  _noTouches = {};  // it may have been about to open
}
