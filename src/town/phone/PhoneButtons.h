#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/controls/Image.h"
#include "engine/controls/Pointer.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "town/phone/AppIconLoader.h"
#include "town/phone/PhoneScreen.h"

inline constexpr float kDisabledAlpha = 0.5f;  // of the picture of what cannot be pressed

// A button on the phone. It jumps a little below the finger.
class PhoneSystemUIButton : public Component, public IPointerClick {
 public:
  ~PhoneSystemUIButton() override = 0;

  Ref<AudioClip> tapAudioClip, notificationAudioClip;
  MAYBE Ref<Image> icon;  // pale while the button is disabled
  MAYBE Ref<Image> lockedIcon;
  MAYBE Ref<Image> notificationImage;  // the mark of something new

  void OnPointerClick(const PointerEvent& event) override;

  void Enable() { SetIsEnabled(true); }
  void Disable() { SetIsEnabled(false); }
  void EnableNotificationIcon();
  void DisableNotificationIcon();
  void SetIconSprite(Sprite* sprite);
  // One whose game is missing is not there.
  virtual void SetIconsBasedOnInstallStatus(int gameId);

 protected:
  // Both throw where there is none.
  static Ref<PhoneSystemManager> Manager();
  static Ref<PhoneUI> Phone();
  void ShowAsUsable();

  bool isEnabled = true;

 private:
  void SetIsEnabled(bool enabled);
  void ShowIconState(bool enabled);
};

// Calls what it stands for.
class TaskSelectUIButton : public PhoneSystemUIButton {
 public:
  const ShareableVehicleTaskInfoJSON& TaskInfo() const { return _taskInfo; }
  void SetTaskInfo(ShareableVehicleTaskInfoJSON info);

  void OnPointerClick(const PointerEvent& event) override;
  void SetStateBasedOnDiskStatus();

 private:
  bool ShouldBeDisabled() const;
  void RunTask();

  ShareableVehicleTaskInfoJSON _taskInfo;
};

// Sends the waiting vehicle to another game of the family.
class AppSelectUIButton : public PhoneSystemUIButton {
 public:
  NOT_STORED int gameId = 0;

  void OnPointerClick(const PointerEvent& event) override;
  void SetIconsBasedOnInstallStatus(int gameId) override;

 private:
  void OnStart() override;
  void SetupPhoneUI();
  Task<> LoadIcon();

  AppIconLoader _appIconLoader;
};

class BackUIButton : public PhoneSystemUIButton {
 public:
  void OnPointerClick(const PointerEvent& event) override;
};

class HomeUIButton : public PhoneSystemUIButton {
 public:
  void OnPointerClick(const PointerEvent& event) override;
};

class CustomScreenUIButton : public PhoneSystemUIButton {
 public:
  MAYBE Ref<PhoneScreen> screenInfo;  // all screens of its kind are shown

  void OnPointerClick(const PointerEvent& event) override;
};

// Leads to the contacts, and has a mark as long as one of them does.
class ContactsButton : public CustomScreenUIButton {
 public:
  void SetContactsScreenReference();
  void OnPointerClick(const PointerEvent& event) override;

 private:
  bool ShouldHaveNotificationActive() const;
  void ShowNotification();
};

class PizzaSelectUIButton : public PhoneSystemUIButton {
 public:
  NOT_STORED int index = 0;  // which pizza is brought

  void OnPointerClick(const PointerEvent& event) override;
};

class SantaButton : public PhoneSystemUIButton {
 public:
  void OnPointerClick(const PointerEvent& event) override;

 private:
  AnalyticsEventPipe _analyticsEventPipe;
};
