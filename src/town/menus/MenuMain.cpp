#include "town/menus/MenuMain.h"

#include "framework/rooms/RoomManager.h"
#include "framework/shell/PhoneSystemManagerBase.h"
#include "framework/utility/Debug.h"
#include "town/menus/MenuCharacter.h"
#include "town/menus/MenuManager.h"
#include "town/weather/EnvironmentManager.h"

void MenuMain::Init(MenuManager* menuManager) {
  _menuManager = menuManager;
  _contextMenu = Get<ContextMenu>();
  _contextMenu->OnMenuOpen += {this, [this] { OnMenuOpen(); }};
  _contextMenu->OnMenuClose += {this, [this] { OnMenuClose(); }};

  const auto buttons = transform->Child(0)->object->AllBelow<ContextMenuUIButton>(Inactive::Include).size();
  if (int(buttons) != ModulesCount()) {
    Debug::LogErrorFormat(
        "Didn't find the same number of buttons for MenuCharacter ({0}) as specified in its ContextMenu "
        "({1}) "
        "for Characters!",
        buttons, ModulesCount());
  }
  MenuCharacter* strip = menuManager->menuCharacter;
  for (int i = 0; i < std::min(kCharacterButtonCount, ModulesCount()); ++i) {
    ContextMenuBase* button = GetModuleAt(i).interactionBase;
    if (!strip) LeaveOut(button);
    if (button && strip) button->OnTap += {strip, [strip, i] { strip->Show(i, false); }};
  }
  auto* rooms = Find<RoomManager>();
  if (rooms) rooms->OnRoomLoaded += {this, &MenuMain::OfferWayOut};
  Wire(entranceButton, rooms, &RoomManager::SaveUnloadAndGoToEntrance);
  Wire(goToMainMenuButton, rooms, &RoomManager::SaveUnloadAndGoToMainMenu);
  auto* environment = Find<EnvironmentManager>();
  Wire(dayNightButton, environment, &EnvironmentManager::SwapDayTime);
  Wire(weatherButton, environment && environment->enableWeather ? environment : nullptr,
       &EnvironmentManager::StartNextWeather);
  Wire(phoneSystemButton, Find<PhoneSystemManagerBase>() ? this : nullptr, &MenuMain::TogglePhone);
  if (giftButton->tapped.listeners.empty()) LeaveOut(giftButton);
}

template <class T>
void MenuMain::Wire(ContextMenuUIButton* button, T* receiver, void (T::*onTap)()) {
  if (!button) return;
  if (!receiver) return LeaveOut(button);
  button->OnTap += {receiver, onTap};
}

void MenuMain::LeaveOut(const ContextMenuBase* button) {
  const int index = GetModuleIndex(button);
  if (index >= 0) GetModuleAt(index).enabled = GetModuleAt(index).active = false;
}

void MenuMain::Disable() {
  Close(0, true, false);
  _contextMenu->SetEnabled(false);
}

int MenuMain::GetModuleIndex(const ContextMenuBase* button) const {
  return IndexOf(_contextMenu->modules, button, &ContextMenuModule::interactionBase);
}

void MenuMain::OfferWayOut(Room* room) {
  const bool isElsewhere = room->RoomType != Room::RoomTypes::Entrance;
  _contextMenu->ChangeButtonState(kEntranceButtonIndex, isElsewhere, isElsewhere);
}

void MenuMain::TogglePhone() {
  auto* phone = Find<PhoneSystemManagerBase>();
  if (phone->IsPhoneVisible()) return phone->HidePhoneUI();
  phone->ShowPhoneUI();
  _menuManager->HidePhoneNotification();
}
