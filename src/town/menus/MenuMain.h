#pragma once

#include "engine/maths/Lists.h"
#include "town/contextmenus/ContextMenu.h"
#include "town/contextmenus/ContextMenuUIButton.h"
#include "town/menus/BaseMenuItem.h"

class MenuManager;
class Room;

// The menu bar: a round button at the edge of the screen that unfolds all others. Those lie below its first
// child, in the order of the modules of the ContextMenu beside it; the round one is its last child.
//
//   0 to 6  people, in the order of their categories      11  presents: wired in the scene
//   7       favourites                                    12  day and night
//   8       the way to the entrance                       13  weather
//   9       the way to the main menu                      14  the phone
class MenuMain : public BaseMenuItem {
 public:
  static constexpr int kCharacterButtonCount = 8;
  static constexpr int kEntranceButtonIndex = 8;

  Event<> OnMenuOpen, OnMenuClose;  // as soon as the first button flies

  MAYBE Ref<ContextMenuUIButton> entranceButton, goToMainMenuButton;
  Ref<ContextMenuUIButton> giftButton;
  MAYBE Ref<ContextMenuUIButton> dayNightButton, weatherButton, phoneSystemButton;

  void Init(MenuManager* menuManager);

  void Open() { _contextMenu->Open(); }
  void Close(float duration, bool force, bool silent) { _contextMenu->Close(duration, force, silent); }
  bool IsOpen() const { return _contextMenu->isOpen; }

  // Disabled it stays visible, but does not unfold.
  void Enable() override { _contextMenu->SetEnabled(true); }
  void Disable() override;

  void ResetAutoClose() { _contextMenu->ResetAutoClose(); }

  int GetModuleIndex(const ContextMenuBase* button) const;  // -1 when it is not in the menu
  ContextMenuModule& GetModuleAt(int index) { return _contextMenu->modules[index]; }
  int ModulesCount() const { return Count(_contextMenu->modules); }

 private:
  // Without a receiver the button is not there.
  template <class T>
  void Wire(ContextMenuUIButton* button, T* receiver, void (T::*onTap)());
  void LeaveOut(const ContextMenuBase* button);
  void OfferWayOut(Room* room);
  void TogglePhone();

  Ref<ContextMenu> _contextMenu;
  Ref<MenuManager> _menuManager;
};
