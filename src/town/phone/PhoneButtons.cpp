/*
 * Turns taps on the phone's buttons into tasks, trips to other games and changes of screen. A task
 * button stores its task id in PhoneUI, then runs the task or opens a screen for it. A game button
 * takes the started task from PhoneSystemManager and directs it to its game. Both act after a
 * delay through Invoke, so a task button checks its state again in RunTask. How things stand with
 * a game is asked of GamesData anew each time.
 */
#include "town/phone/PhoneButtons.h"

#include "engine/tween/Tweens.h"
#include "framework/services/GamesData.h"
#include "framework/shell/CoreAppConnectionHandler.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"
#include "town/phone/PhoneUI.h"
#include "town/phone/TaskSelectionScreen.h"

namespace {

constexpr float kScaleAdded = 0.1f;
constexpr float kTweenDuration = 0.25f;  // seconds
constexpr float kActionDelay = 0.25f;    // seconds, for the tap to be seen
constexpr char kPizzaTask[] = "pizza_vehicle";
constexpr char kSantaTaskId[] = "santa_sleigh_vehicle";
constexpr char kHomeGame[] = "nimbra.home";

// The running game counts as available even if it is not published; another has to be both
// published and installed.
bool IsAvailable(int gameId) {
  const GamesData* games = GamesData::Start();
  return games->IsActiveGame(gameId) || (games->IsAppPublished(gameId) && games->IsAppInstalled(gameId));
}
// This is not the opposite of IsAvailable: an unpublished game that is not running fails both.
bool IsToBeGot(int gameId) {
  const GamesData* games = GamesData::Start();
  return !games->IsActiveGame(gameId) && games->IsAppPublished(gameId) && !games->IsAppInstalled(gameId);
}

}  // namespace

// --- what all have ---

PhoneSystemUIButton::~PhoneSystemUIButton() = default;

Ref<PhoneSystemManager> PhoneSystemUIButton::Manager() { return Find<PhoneSystemManager>(); }
Ref<PhoneUI> PhoneSystemUIButton::Phone() { return Manager()->phoneUI; }

void PhoneSystemUIButton::OnPointerClick(const PointerEvent&) {
  const Vector3 strength{kScaleAdded, kScaleAdded, kScaleAdded};
  // A punch that is still running is ended first, so that quick taps do not pile up on the scale.
  Tweens::Kill(transform, true);
  Tweens::PunchScale(transform, strength, kTweenDuration);
  SoundManager::Play(tapAudioClip, {.is3D = false, .target = transform});
}

// The flag does not hold back taps by itself; TaskSelectUIButton tests it when it is tapped.
void PhoneSystemUIButton::SetIsEnabled(bool enabled) {
  isEnabled = enabled;
  ShowIconState(enabled);
}

void PhoneSystemUIButton::ShowIconState(bool enabled) {
  if (!icon) return Debug::LogWarning("Icon not set on ", object);
  icon->color.a = enabled ? 1 : kDisabledAlpha;
}

void PhoneSystemUIButton::ShowAsUsable() {
  if (lockedIcon) {
    lockedIcon->SetEnabled(false);
  } else {
    Debug::LogWarning("Locked icon not set on ", object);
  }
  ShowIconState(true);
}

void PhoneSystemUIButton::EnableNotificationIcon() {
  if (!notificationImage) return;
  notificationImage->SetEnabled(true);
  // The mark is set on a hidden button too, but without the sound.
  if (object->IsActiveInHierarchy()) SoundManager::Play(notificationAudioClip, {.is3D = false});
}

void PhoneSystemUIButton::DisableNotificationIcon() {
  if (notificationImage) notificationImage->SetEnabled(false);
}

void PhoneSystemUIButton::SetIconSprite(Sprite* sprite) {
  // A null sprite, which a failed icon load gives, leaves the present picture in place.
  if (icon && sprite) icon->sprite = sprite;
}

void PhoneSystemUIButton::SetIconsBasedOnInstallStatus(int gameId) {
  if (gameId == 0 || IsAvailable(gameId)) {
    ShowAsUsable();
  } else {
    object->SetActive(false);
  }
}

// --- tasks ---

void TaskSelectUIButton::SetTaskInfo(ShareableVehicleTaskInfoJSON info) {
  _taskInfo = std::move(info);
  SetStateBasedOnDiskStatus();
}

void TaskSelectUIButton::SetStateBasedOnDiskStatus() {
  SetIconsBasedOnInstallStatus(GamesData::Start()->GetGameIdFromIdentifier(_taskInfo.bundleId));
  // Being active is tested first, so a task under way is disabled even if it is on disk. If
  // neither holds, the button keeps the state it had.
  if (Manager()->IsTaskActiveInJson(_taskInfo.taskId)) {
    Disable();
  } else if (Manager()->IsTaskOnDisk(_taskInfo.taskId)) {
    Enable();
  }
}

bool TaskSelectUIButton::ShouldBeDisabled() const {
  // Any started task blocks the button, not only its own.
  return Manager()->IsTaskActiveInJson(_taskInfo.taskId) || Manager()->CurrentlyStartedTask;
}

void TaskSelectUIButton::OnPointerClick(const PointerEvent&) {
  const int gameId = GamesData::Start()->GetGameIdFromIdentifier(_taskInfo.bundleId);
  if (gameId) {
    const bool isOthers = !GamesData::Start()->IsActiveGame(gameId) && IsAvailable(gameId);
    if (isOthers && !CoreAppConnectionHandler::IsCoreApp() && CoreAppConnectionHandler::TryToShowPopup(true))
      return;
    // This comes before the test of isEnabled, so even a disabled button leads to the parental
    // control when its game is still to be got.
    if (IsToBeGot(gameId)) return GamesData::Start()->ShowParentalControl(gameId);
  }
  if (ShouldBeDisabled()) return Disable();
  if (!isEnabled) return;
  auto* save = Find<SaveManager>();
  // The task counts as called from the tap on, even if RunTask turns it down after the delay.
  if (!save->PhoneTaskWasCalledAtLeastOnce(_taskInfo.taskId)) {
    DisableNotificationIcon();
    Phone()->OnNotificationTapped();
    save->AddTaskToCalledList(_taskInfo.taskId);
  }
  Invoke(&TaskSelectUIButton::RunTask, kActionDelay);
}

void TaskSelectUIButton::RunTask() {
  if (ShouldBeDisabled()) return Disable();  // a second finger was quicker
  // Without the task on disk, its game is opened instead, if published, and the phone's current
  // task stays as it was.
  if (!Manager()->IsTaskOnDisk(_taskInfo.taskId)) {
    GamesData* games = GamesData::Start();
    const int gameId = games->GetGameIdFromIdentifier(_taskInfo.bundleId);
    if (games->IsAppPublished(gameId)) games->OpenApp(gameId);
    return;
  }
  const Ref<PhoneUI> phone = Phone();
  // The id has to be set before either branch, as RunCurrentTask is not told which task to run.
  phone->SetCurrentTaskId(_taskInfo.taskId);
  // With an intermediary screen the task is not run here; the button only opens that screen.
  if (_taskInfo.showIntermediaryScreen) {
    phone->ShowCustomScreen(_taskInfo.gotoScreenType);
  } else {
    phone->Hide();
    phone->RunCurrentTask("", this);
    if (_taskInfo.gotoScreenType != ScreenType::None) phone->ShowCustomScreen(_taskInfo.gotoScreenType);
  }
  Disable();
}

// --- other games ---

void AppSelectUIButton::OnStart() {
  // The running game needs no button to itself. Returning here also keeps the icon from being
  // fetched for an object that is gone.
  if (GamesData::Start()->IsActiveGame(gameId)) return DestroyNow(object);
  SetIconsBasedOnInstallStatus(gameId);
  LoadIcon();
}

void AppSelectUIButton::SetIconsBasedOnInstallStatus(int game) {
  // Unlike in the base class, a published game stays visible when it is not installed, because a
  // tap on it can lead to the parental control.
  object->SetActive(game == 0 || GamesData::Start()->IsAppPublished(game));
  if (object->IsActive()) ShowAsUsable();
}

Task<> AppSelectUIButton::LoadIcon() { SetIconSprite(co_await _appIconLoader.LoadIconAsync(gameId)); }

void AppSelectUIButton::OnPointerClick(const PointerEvent& event) {
  if (IsToBeGot(gameId)) return GamesData::Start()->ShowParentalControl(gameId);
  if (!GamesData::Start()->IsAppInstalled(gameId)) return;
  // The punch and the sound come only after the checks, so a tap that ends above gives neither.
  PhoneSystemUIButton::OnPointerClick(event);
  Invoke(&AppSelectUIButton::SetupPhoneUI, kActionDelay);
}

void AppSelectUIButton::SetupPhoneUI() {
  const Ref<PhoneSystemManager> manager = Manager();
  if (!manager->CurrentlyStartedTask) {
    Debug::LogWarningFormat(
        "{0} Can not start null task! Searching on scene for active task. Icon bundle id {1}", Class().name,
        gameId);
    manager->SearchVehicleTaskOnSaveScene();
  }
  // The task is read only now, since the search above may have found one.
  IShareableTask* task = manager->CurrentlyStartedTask;
  if (auto* vehicle = As<ShareableVehicleTaskBase>(task)) {
    // A vehicle is given its game before it sets off; other tasks get the id through Execute.
    vehicle->SetGameId(gameId);
    vehicle->StartLeaveTheSceneProcess();
  } else if (task) {
    task->Execute(gameId);
  } else {
    Debug::LogWarningFormat("{0} Could not find task on scene...", Class().name);
  }
  // The screen is reset and the phone hidden even when no task was found.
  Phone()->ShowDefaultScreen();
  Phone()->object->SetActive(false);
}

// --- screens ---

void BackUIButton::OnPointerClick(const PointerEvent& event) {
  PhoneSystemUIButton::OnPointerClick(event);
  const Ref<PhoneUI> phone = Phone();
  const PhoneScreen* screen = phone->ActiveScreen();
  // The list of installed games closes the phone like a default screen does, instead of going back
  // to the first one.
  if (!screen || screen->isDefaultScreen || screen->screenType == ScreenType::InstalledGames) {
    phone->Hide();
  } else {
    phone->ShowFirstScreen();
  }
}

void HomeUIButton::OnPointerClick(const PointerEvent& event) {
  PhoneSystemUIButton::OnPointerClick(event);
  Phone()->ShowDefaultScreen();
}

void CustomScreenUIButton::OnPointerClick(const PointerEvent& event) {
  PhoneSystemUIButton::OnPointerClick(event);
  if (!screenInfo) return Debug::LogWarning("Custom screen button has no screen defined!", object);
  Phone()->ShowCustomScreen(screenInfo->screenType);
}

void ContactsButton::SetContactsScreenReference() {
  // Inactive objects are searched too, since the contacts screen may be closed at this time. Its
  // buttons may also come later, so the mark is worked out again when they are created.
  screenInfo = Phone()->object->GetBelow<ContactsScreen>(Inactive::Include);
  if (auto* contacts = As<ContactsScreen>(screenInfo.Get())) {
    contacts->OnButtonsCreated += {this, &ContactsButton::ShowNotification};
  }
}

bool ContactsButton::ShouldHaveNotificationActive() const {
  const auto* contacts = As<ContactsScreen>(screenInfo.Get());
  if (!contacts) return false;
  const Ref<PhoneUI> phone = Phone();
  // One contact with a notification is enough for the mark.
  return std::ranges::any_of(contacts->TaskButtons(), [&](const TaskSelectUIButton* button) {
    return phone->HasNotification(button->TaskInfo().taskId);
  });
}

void ContactsButton::ShowNotification() {
  ShouldHaveNotificationActive() ? EnableNotificationIcon() : DisableNotificationIcon();
}

void ContactsButton::OnPointerClick(const PointerEvent& event) {
  CustomScreenUIButton::OnPointerClick(event);
  // Opening the contacts clears the mark at once, whatever PhoneUI still holds; the next
  // ShowNotification can bring it back.
  DisableNotificationIcon();
}

// --- errands of their own ---

void PizzaSelectUIButton::OnPointerClick(const PointerEvent& event) {
  PhoneSystemUIButton::OnPointerClick(event);
  const Ref<PhoneUI> phone = Phone();
  phone->SetCurrentTaskId(kPizzaTask);
  phone->RunCurrentTask("", this);
  phone->ShowDefaultScreen();
  phone->Hide();
}

void SantaButton::OnPointerClick(const PointerEvent& event) {
  PhoneSystemUIButton::OnPointerClick(event);
  // The event is sent before the task is run, so the tap is reported whatever comes of the run.
  _analyticsEventPipe.InvokeCustomEvent("phone", "task", kSantaTaskId);
  const Ref<PhoneUI> phone = Phone();
  phone->SetCurrentTaskId(kSantaTaskId);
  phone->RunCurrentTask(kHomeGame, this);
  phone->Hide();
}
