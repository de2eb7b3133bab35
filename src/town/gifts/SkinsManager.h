#pragma once

#include "framework/rooms/RoomManager.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "town/gifts/DailyGiftUnbox.h"
#include "town/gifts/SkinController.h"
#include "town/gifts/SkinTruckBoxInfo.h"
#include "town/gifts/SkinsManagerData.h"

class Skin;

// New looks for what stands in rooms. A button of the menu shows a brush on each thing that has several, and
// a tap on one opens a chooser. What everything looks like stands in the save of the family.
class SkinsManager : public ManagerBase {
 public:
  MAYBE NOT_STORED Ref<SkinsManagerData> data;
  MAYBE NOT_STORED Ref<SkinController> skinController;  // a template, as all that follow
  MAYBE NOT_STORED Ref<DailyGiftUnbox> dailyGiftUnbox, truckSkinUnbox, boughtSkinsUnbox;

  int Order() const override { return ManagerOrder::SKINS_MANAGER; }
  void HandleStart(ManagerRunner* runner) override;

  // Of content: throws when there is no such look, or one without a picture for each part of a thing.
  static void CheckLook(const SkinTag* tag, std::size_t parts = 1);

  // Opens the chooser of a thing, or closes it when it stands there.
  void ToggleController(Skin* skin);
  void HideController();

  // Unpacks a box that a truck has brought, in the room where its looks go.
  void GoToRoomAndCollectSkins(const SkinTruckBoxInfo& box);
  bool IsOnTheWay() const { return _visit.IsRunning(); }  // to where something is unpacked

  // There is something to see, until a child has looked for it.
  void AddAndSaveLastReceivedSkin(const SkinTag* tag);
  void ActivateAndAnimateNewSkinNotification();

 private:
  void VisitRoomOfGift();
  void UnpackGift();
  void Unpack(const DailyGiftUnbox* unbox, Sprite* box, const std::vector<Ref<Sprite>>& icons,
              const std::function<void()>& unpacked);
  void GiveSkin(SkinTag* tag);
  void GiveSkins(const SkinTruckBoxInfo& box);
  std::vector<Skin*> Things() const;  // of the room

  void SetupSkinsMenuButton(const ManagerRunner& runner);
  void ShowButton(Room* room);
  void GiveEarlierGifts();
  void ToggleSkinButtons();
  void SetOnSceneSkinButtonsState(bool active);  // the brushes of the room
  void ChooseSkin(const SkinTag* tag);
  void ShowMenuButtonState();

  Ref<ButtonBase> _menuSkinsButton;
  bool _isShowingSkinIcons = false;
  Ref<SkinController> _controller;  // while it is open
  Ref<Skin> _skinItem;              // whose chooser that is
  RoutineHandle _visit;
  AnalyticsEventPipe _analytics;
};
