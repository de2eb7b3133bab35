#pragma once

#include "engine/controls/Pointer.h"
#include "engine/controls/RectTransform.h"
#include "engine/controls/Text.h"
#include "engine/tween/Tween.h"

class Room;
class RoomManager;

// Something on the screen that shows and hides itself: hidden it has no size.
class UIObject : public Component {
 public:
  bool HideOnStart = false;
  bool HideWhenFocusLost = false;
  bool ShowWhenFocusGained = false;    // in a main menu, together with the next one
  bool HideWhenNotInMainMenu = false;  // when a main menu is left

  Event<> HideEvent, ShowEvent;

  virtual void Show();
  virtual void Hide();
  bool IsHidden() const;
  ::RectTransform* RectTransform() const { return static_cast<::RectTransform*>(transform); }

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnFocus(bool focused) override;

  RUNTIME Vector3 DefaultScale;

 private:
  void FindRooms();
  void HideWithMainMenu(Room* room);

  Ref<::RoomManager> RoomManager;
};

class UIPopup : public UIObject {
 public:
  Ref<Text> Message;

  // The key of a text, where there is a LocalizedText for it.
  virtual void SetMessage(const std::string& message);
};

class UIPopupMessage : public UIPopup {};

// Wobbles under a tap, and answers it then.
class UIClickable : public UIObject, public IPointerClick {
 public:
  bool shakeOnTap = true;
  float ShakeDuration = 0.1f;  // seconds
  float ShakeStrenght = 0.1f;  // of its size

  void OnPointerClick(const PointerEvent&) override {}

 protected:
  // Of two quick taps only the second one counts.
  virtual void OnClick(std::function<void()> callback);

 private:
  TweenHandle _tweener;
};

class UICloseButton : public UIClickable {
 public:
  Ref<UIObject> Target;

  void OnPointerClick(const PointerEvent& event) override;
};
