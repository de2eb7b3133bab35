#pragma once

#include "engine/objects/Event.h"
#include "engine/objects/SceneObject.h"
#include "framework/rooms/SaveRecords.h"

class PhoneSystemManager;
class PhoneUI;

// What the phone shows at a time. Several may be of one kind, and are shown together.
class PhoneScreen : public Component {
 public:
  ScreenType screenType = ScreenType::None;
  bool isDefaultScreen = false;  // when the phone is taken out

  Event<> OnShow, OnHide;

  virtual void Init(PhoneUI* phoneUI, PhoneSystemManager* phoneSystemManager);
  virtual void Show(const std::string& taskId);  // the task that the phone is about, or ""
  virtual void Hide();

  // For screens with buttons that call something.
  virtual void ShowNotifications() {}
  virtual void EnableButtons() {}
  virtual void EnableButton(const std::string& /*taskId*/) {}

 protected:
  Ref<PhoneUI> phoneUI;
  Ref<PhoneSystemManager> phoneSystemManager;
};
