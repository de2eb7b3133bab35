#pragma once

#include "engine/controls/Button.h"
#include "framework/screens/UIObject.h"

// Invites to install the hub app of the family.
class UIBigPopupCoreApp : public UIPopup {
 public:
  Ref<Button> goToStoreButton, exitButton;

  using UIPopup::Show;
  void Show(bool isRedirectingToStore, const std::string& message, std::function<void()> cancelCallback,
            std::function<void()> goToStoreCallback);

 private:
  void ShowExit();
  void Swell();
  void Shrink();

  TweenHandle _pulse;
};

// The hub app is there, but does not answer.
class UISmallPopupCoreApp : public UIPopup {
 public:
  Ref<Button> exitButton;

  using UIPopup::Show;
  void Show(const std::string& message, std::function<void()> cancelCallback);
};

class UIPopupNoSpace : public UIPopup {
 public:
  Ref<Button> Exit;

  using UIPopup::Show;
  void Show(std::function<void()> cancelCallback);

 private:
  void OnUpdate() override;
};
