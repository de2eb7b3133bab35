#include "town/phone/PhoneUI.h"

#include "engine/maths/Lists.h"
#include "engine/tween/Tweens.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"
#include "town/phone/PhoneButtons.h"
#include "town/phone/PhoneScreens.h"
#include "town/phone/VehicleNavigatorUIButton.h"

namespace {

constexpr float kHideDelay = 0.25f;  // seconds, for a tap on the phone to be seen
constexpr float kShowScale = 1.2f;
constexpr float kShowDuration = 0.5f;  // seconds

}  // namespace

void PhoneUI::OnCreate() {
  _phoneSystemManager = Find<PhoneSystemManager>();
  auto* rooms = Find<RoomManager>();
  if (!vehicleNavigationUI) {
    return Debug::LogErrorCat(Class().name, " Missing vehicle navigation UI reference!");
  }
  if (!_phoneSystemManager || !rooms) return;
  _phoneSystemManager->phoneUI = this;
  rooms->OnBeforeRoomLoaded += {this, &PhoneUI::PrepareForRoom};
  for (PhoneScreen* screen : object->AllBelow<PhoneScreen>(Inactive::Include)) {
    _phoneScreens.push_back(screen);
    screen->Init(this, _phoneSystemManager);
    screen->object->SetActive(screen->isDefaultScreen);  // nobody looks yet: no marks, and no sound for them
  }
  if (backgroundUIButton) backgroundUIButton->onClick += {this, &PhoneUI::Hide};
}

// --- out and away ---

void PhoneUI::Show() {
  CancelInvoke(&PhoneUI::FinishHiding);
  Play(showAudioClip);
  object->SetActive(true);
  Tweens::Kill(transform);
  transform->SetLocalScale({kShowScale, kShowScale, 1});
  Tweens::Scale(transform, 1, kShowDuration);
  if (!_phoneSystemManager->CurrentlyStartedTask) ShowDefaultScreen();
  OnShown();
}

void PhoneUI::Hide() {
  if (IsVisible() && !IsInvoking(&PhoneUI::FinishHiding)) Invoke(&PhoneUI::FinishHiding, kHideDelay);
}

void PhoneUI::FinishHiding() {
  OnHid();
  object->SetActive(false);
}

void PhoneUI::PrepareForRoom(Room* room) {
  if (room->RoomType != Room::RoomTypes::Entrance) {
    HideOnSceneNavigationUI();
    Hide();
  }
  for (PhoneScreen* screen : _phoneScreens) screen->EnableButtons();
}

void PhoneUI::Play(AudioClip* clip) { SoundManager::Play(clip, {.is3D = false, .target = transform}); }

// --- screens ---

template <class Condition>
void PhoneUI::ShowScreens(const Condition& isShown) {
  for (PhoneScreen* screen : _phoneScreens) {
    if (!isShown(screen)) {
      screen->Hide();
      continue;
    }
    screen->Show(_currentTaskId);
    screen->ShowNotifications();
    _activeScreen = screen;
  }
}

void PhoneUI::ShowDefaultScreen() {
  EnableButton(_currentTaskId);
  ShowScreens([](const PhoneScreen* screen) { return screen->isDefaultScreen; });
  if (backButton) backButton->SetActive(true);
}

void PhoneUI::ShowFirstScreen() {
  if (_phoneSystemManager->CurrentlyStartedTask) {
    ShowCustomScreen(ScreenType::InstalledGames);
  } else {
    ShowDefaultScreen();
  }
}

void PhoneUI::ShowCustomScreen(ScreenType screenType) {
  ShowScreens([&](const PhoneScreen* screen) { return screen->screenType == screenType; });
}

void PhoneUI::ShowTooltipScreen(const std::string& tooltipText) {
  auto* tooltips = object->GetBelow<TooltipsScreen>(Inactive::Include);
  if (tooltips) tooltips->ShowTooltip(tooltipText);
  ShowScreens([&](const PhoneScreen* screen) { return screen == tooltips; });
  if (backButton) backButton->SetActive(true);
}

void PhoneUI::ShowGoToStoreScreen(int gameId) {
  auto* store = object->GetBelow<GoToStoreScreen>(Inactive::Include);
  if (store) store->SetGame(gameId);
  const auto games = object->AllBelow<AppSelectUIButton>(Inactive::Include);
  const bool isOffered = Contains(games, gameId, &AppSelectUIButton::gameId);
  ShowScreens([&](const PhoneScreen* screen) { return isOffered && screen == store; });
}

// --- tasks ---

IShareableTask* PhoneUI::RunCurrentTask(const std::string& bundleId, PhoneSystemUIButton* button) {
  _lastPressedTaskButton = button;
  Play(startTaskAudioClip);
  const Room* room = CurrentRoom();
  if (!room || room->RoomType != Room::RoomTypes::Entrance) {
    _phoneSystemManager->PrepareTask(_currentTaskId);
    Find<RoomManager>()->SaveUnloadAndGoToEntrance();
    return nullptr;
  }
  IShareableTask* task = _phoneSystemManager->StartTask(_currentTaskId, bundleId);
  if (task) OnTaskStarted(task);
  HideOnSceneNavigationUI();
  return task;
}

void PhoneUI::SetActiveTask(IShareableTask* task) { _currentTaskId = ShareableTag::ToString(task->TaskId()); }

void PhoneUI::EnableButton(const std::string& taskId) {
  for (PhoneScreen* screen : _phoneScreens) screen->EnableButton(taskId);
}

bool PhoneUI::HasNotification(const std::string& taskId) const {
  return Contains(notificationTaskIds, taskId) && !Find<SaveManager>()->PhoneTaskWasCalledAtLeastOnce(taskId);
}

void PhoneUI::ShowOnSceneNavigationUI(bool showNavigation) { vehicleNavigationUI->Show(showNavigation); }
void PhoneUI::HideOnSceneNavigationUI() { vehicleNavigationUI->Hide(); }
