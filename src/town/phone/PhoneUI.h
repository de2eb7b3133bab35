#pragma once

#include "engine/controls/Button.h"
#include "town/phone/PhoneScreen.h"
#include "town/phone/PhoneSystemManager.h"

class PhoneSystemUIButton;
class VehicleNavigatorUIButton;

// The phone that the child takes out. It has several screens below it, which it shows by turns. It stands in
// the main scene behind the managers, active: they put it away.
class PhoneUI : public Component {
 public:
  NOT_STORED Ref<SceneObject> taskButtonTemplate;  // with a TaskSelectUIButton
  MAYBE NOT_STORED Ref<SceneObject> backButton;
  MAYBE NOT_STORED Ref<Button> backgroundUIButton;                     // all around the phone: puts it away
  MAYBE NOT_STORED Ref<VehicleNavigatorUIButton> vehicleNavigationUI;  // no phone works without it
  NOT_STORED Ref<AudioClip> showAudioClip, startTaskAudioClip;
  NOT_STORED bool showContactsButton = true;  // on a MixedScreen, as the next one
  NOT_STORED bool showSantaButton = false;
  NOT_STORED std::vector<std::string> notificationTaskIds;  // carry a mark until the child has called them

  Event<> OnShown;
  Event<> OnHid;  // it is still there: ask IsVisible
  Event<> OnNotificationTapped;
  Event<IShareableTask*> OnTaskStarted;

  void Show();
  void Hide();  // in a moment, as after a tap
  bool IsVisible() const { return object->IsActive(); }

  void ShowDefaultScreen();
  void ShowFirstScreen();  // the family's games while something runs, otherwise the default one
  void ShowCustomScreen(ScreenType screenType);
  void ShowTooltipScreen(const std::string& tooltipText);
  void ShowGoToStoreScreen(int gameId);
  const std::vector<Ref<PhoneScreen>>& PhoneScreens() const { return _phoneScreens; }
  PhoneScreen* ActiveScreen() const { return _activeScreen; }  // the last one that was shown

  // The one that was set last. In other rooms than the entrance the child goes there first, and nullptr comes
  // back. So it does when the task cannot be had.
  IShareableTask* RunCurrentTask(const std::string& bundleId, PhoneSystemUIButton* button);
  void SetCurrentTaskId(const std::string& taskId) { _currentTaskId = taskId; }
  void SetActiveTask(IShareableTask* task);  // it runs
  PhoneSystemUIButton* LastPressedTaskButton() const { return _lastPressedTaskButton; }
  void EnableButton(const std::string& taskId);  // it can be called again
  bool HasNotification(const std::string& taskId) const;

  void DispatchNotificationEvents() { OnNotificationTapped(); }
  void ShowOnSceneNavigationUI(bool showNavigation);
  void HideOnSceneNavigationUI();

 private:
  void OnCreate() override;
  void PrepareForRoom(Room* room);
  void FinishHiding();
  template <class Condition>
  void ShowScreens(const Condition& isShown);
  void Play(AudioClip* clip);

  Ref<PhoneSystemManager> _phoneSystemManager;
  std::vector<Ref<PhoneScreen>> _phoneScreens;
  Ref<PhoneScreen> _activeScreen;
  Ref<PhoneSystemUIButton> _lastPressedTaskButton;
  std::string _currentTaskId;
};
