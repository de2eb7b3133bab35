/*
 * Passes each request for a pop-up to the right one, after making its own object active. OnCreate
 * keeps the first manager through all scenes, lets later ones go, and then settles which hub app
 * pop-ups are in use before it hides them. CloseWindowInFront does not hide a window itself: it
 * presses a control that leads back, so that the listeners of that control run too.
 */
#include "framework/screens/UIScreenManager.h"

#include "engine/device/Device.h"
#include "engine/objects/Scene.h"
#include "framework/screens/EasyTap.h"
#include "framework/utility/Debug.h"

void UIScreenManager::OnCreate() {
  UIObject::OnCreate();
  // A later manager returns here, before it could replace Instance or touch any pop-ups.
  if (*Instance) return Destroy(object);  // the game began anew
  *Instance = this;
  Scenes::Survive(object);
  ChooseCoreAppPopups();
  HideCoreAppPopups();
}

void UIScreenManager::ChooseCoreAppPopups() {
  if (Device::Get().app.find("fairvale") != std::string::npos) {
    BigPopupCoreApp = FairvaleBigPopupCoreApp;
    PopupCoreApp = FairvalePopupCoreApp;
    return;
  }
  if (FairvaleBigPopupCoreApp) Destroy(FairvaleBigPopupCoreApp->object);
  if (FairvalePopupCoreApp) Destroy(FairvalePopupCoreApp->object);
  if (!BigPopupCoreApp) Debug::LogError("BigPopupCoreApp is null");
  if (!PopupCoreApp) Debug::LogError("PopupCoreApp is null");
}

void UIScreenManager::ShowMessage(const std::string& key) {
  CheckActive();
  PopupMessage->SetMessage(key);
  PopupMessage->Show();
}

void UIScreenManager::ShowNoSpacePopup(std::function<void()> cancelCallback) {
  CheckActive();
  PopupNoSpace->Show(std::move(cancelCallback));
}

void UIScreenManager::ShowSmallCoreAppPopup(const std::string& message,
                                            std::function<void()> cancelCallback) {
  CheckActive();
  PopupCoreApp->Show(message, std::move(cancelCallback));
  _analyticsEventPipe.InvokeCustomEvent("popup_battery_optimization_shown");
}

void UIScreenManager::ShowBigCoreAppPopup(bool isRedirectingToStore, const std::string& message,
                                          std::function<void()> cancelCallback,
                                          std::function<void()> goToStoreCallback) {
  CheckActive();
  BigPopupCoreApp->Show(isRedirectingToStore, message, std::move(cancelCallback),
                        std::move(goToStoreCallback));
}

bool UIScreenManager::CloseWindowInFront() {
  // Its cross comes late, so that it gets read. The back key does not wait for that.
  if (IsBigCoreAppPopupShown()) BigPopupCoreApp->exitButton->object->SetActive(true);
  // Gathered after the exit button is switched on, so that its tap can be among them.
  const auto ways = Scenes::All<EasyTap>();
  // Two passes over the whole list: a tap behind a window wins over one on a button, wherever they
  // stand in it. Within a pass the first match is pressed, and false means that there was none.
  for (const auto leadsBack : {&EasyTap::IsBehindWindow, &EasyTap::IsOnButton}) {
    const auto way = std::ranges::find_if(ways, leadsBack);
    if (way != ways.end()) return (*way)->Press(), true;
  }
  return false;
}

bool UIScreenManager::HideCoreAppPopups() {
  bool wasShown = false;
  for (UIPopup* popup :
       {static_cast<UIPopup*>(BigPopupCoreApp.Get()), static_cast<UIPopup*>(PopupCoreApp.Get())}) {
    // Both are gone through, and only those that were open count, so the result tells whether
    // anything was closed.
    if (!popup || popup->IsHidden()) continue;
    popup->Hide();
    wasShown = true;
  }
  return wasShown;
}
