/*
 * Gives the game one place to ask for its messages and pop-ups, in part through ScreenManagerBase.
 * Plain messages share one pop-up and differ only in their key, while those with callbacks have
 * pop-ups of their own. OnCreate settles what the two hub app references point to, so the other
 * methods need not know the family.
 */
#pragma once

#include "engine/objects/SceneObject.h"
#include "framework/screens/UICoreAppPopups.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "framework/shell/ScreenManagerBase.h"

// Has the pop-ups of the whole game, from the loading scene on. There is one, however often the game begins
// anew.
class UIScreenManager : public UIObject, public ScreenManagerBase {
 public:
  Ref<UIPopupMessage> PopupMessage;
  Ref<UIPopupNoSpace> PopupNoSpace;
  // OnCreate may replace this and the next one by the Fairvale pair below, so they should not be
  // kept elsewhere before that.
  Ref<UIBigPopupCoreApp> BigPopupCoreApp;
  Ref<UISmallPopupCoreApp> PopupCoreApp;
  // For the games of the other family.
  Ref<UIBigPopupCoreApp> FairvaleBigPopupCoreApp;
  Ref<UISmallPopupCoreApp> FairvalePopupCoreApp;

  void ShowNoInternetConnectionPopup() { ShowMessage("error_messages_no_internet"); }

  void ShowNoSpacePopup(std::function<void()> cancelCallback) override;
  void ShowNothingSavedPopup() override { ShowMessage("nothing_saved"); }
  void ShowSmallCoreAppPopup(const std::string& message, std::function<void()> cancelCallback) override;
  void ShowBigCoreAppPopup(bool isRedirectingToStore, const std::string& message,
                           std::function<void()> cancelCallback,
                           std::function<void()> goToStoreCallback) override;
  bool IsBigCoreAppPopupShown() const override { return BigPopupCoreApp && !BigPopupCoreApp->IsHidden(); }
  bool HideCoreAppPopups() override;
  bool CloseWindowInFront() override;

 private:
  void OnCreate() override;
  void ShowMessage(const std::string& key);
  void CheckActive() { object->SetActive(true); }
  void ChooseCoreAppPopups();

  AnalyticsEventPipe _analyticsEventPipe;
};
