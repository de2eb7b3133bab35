#pragma once

#include "town/phone/PhoneButtons.h"
#include "town/phone/PhoneScreen.h"

// Has a button for each task of its kind: this game's first, then those that other games offer.
class TaskSelectionScreen : public PhoneScreen {
 public:
  ~TaskSelectionScreen() override = 0;

  Event<> OnButtonsCreated;

  void Init(PhoneUI* phoneUI, PhoneSystemManager* phoneSystemManager) override;
  void Show(const std::string& taskId) override;
  void Hide() override;
  void ShowNotifications() override;
  void EnableButtons() override;
  void EnableButton(const std::string& taskId) override;

  const std::vector<Ref<TaskSelectUIButton>>& TaskButtons() const { return _taskButtons; }

 protected:
  virtual const SceneObject* ButtonTemplate() const;  // the panel's unless they have their own
  virtual Transform* ButtonsParent() const { return transform; }
  virtual void SetupTaskButtons();
  virtual void DestroyButtons();
  virtual void Trace(const char* /*step*/, const std::string& /*taskId*/) const {}
  // The app is played again, and other games may have left something. Only some screens look for that.
  virtual void RebuildAfterPause();
  void Rebuild();

 private:
  void MakeButton(const ShareableVehicleTaskInfoJSON& task);
  void RefreshButtons();

  std::vector<Ref<TaskSelectUIButton>> _taskButtons;
};

class AppsScreen : public TaskSelectionScreen {};

class ContactsScreen : public TaskSelectionScreen {
 public:
  MAYBE Ref<SceneObject> iconsParent;
  MAYBE Ref<SceneObject> contactsButtonTemplate;

  void Show(const std::string& taskId) override;

 private:
  const SceneObject* ButtonTemplate() const override { return contactsButtonTemplate; }
  Transform* ButtonsParent() const override { return iconsParent->transform; }
  void RebuildAfterPause() override { Rebuild(); }
};

// Tasks, and the ways to the contacts and to Santa.
class MixedScreen : public TaskSelectionScreen {
 public:
  MAYBE NOT_STORED Ref<Transform> buttonsParent;
  MAYBE NOT_STORED Ref<SceneObject> contactsScreenReference;  // the template of a ContactsButton
  MAYBE NOT_STORED Ref<SceneObject> santaButtonTemplate;

  void Show(const std::string& taskId) override;
  void Hide() override;

 private:
  Transform* ButtonsParent() const override { return buttonsParent; }
  void SetupTaskButtons() override;
  void DestroyButtons() override;
  void Trace(const char* step, const std::string& taskId) const override;
  void RebuildAfterPause() override { Rebuild(); }

  Ref<SceneObject> _gotoContactsButton, _santaButton;
};
