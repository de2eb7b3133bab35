#include "town/phone/TaskSelectionScreen.h"

#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "framework/services/GamesData.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/utility/Debug.h"
#include "town/phone/PhoneUI.h"

TaskSelectionScreen::~TaskSelectionScreen() = default;

void TaskSelectionScreen::Init(PhoneUI* ui, PhoneSystemManager* manager) {
  PhoneScreen::Init(ui, manager);
  ManagerRunner::FindManagerRunner()->OnFocus += {this, &TaskSelectionScreen::RebuildAfterPause};
  SetupTaskButtons();
}

// --- its buttons ---

const SceneObject* TaskSelectionScreen::ButtonTemplate() const { return phoneUI->taskButtonTemplate; }

void TaskSelectionScreen::SetupTaskButtons() {
  const GamesData* games = GamesData::Start();
  for (const PhoneTaskInfo& task : phoneSystemManager->GetDataTasks()) {
    if (task.screenType != screenType) continue;
    if (task.targetGameId && task.limitToTargetGame && !games->IsActiveGame(task.targetGameId)) continue;
    MakeButton({task.taskId, games->GetIdentifierFromGameId(task.targetGameId), task.gotoScreenType,
                task.showIntermediaryScreen});
  }
  for (const ShareableVehicleTaskInfoJSON& task : phoneSystemManager->GetJsonTasks()) {
    Trace("@@@@@11111 ", task.taskId);
    if (task.gotoScreenType != screenType) continue;
    Trace("@@@@@22222 ", task.taskId);
    const auto isItsButton = [&](const auto& button) { return button->TaskInfo().taskId == task.taskId; };
    if (std::ranges::any_of(_taskButtons, isItsButton)) continue;
    Trace("@@@@@3333 ", task.taskId);
    MakeButton(task);
  }
  OnButtonsCreated();
}

// What can neither be called nor seen has none.
void TaskSelectionScreen::MakeButton(const ShareableVehicleTaskInfoJSON& task) {
  Sprite* picture = phoneSystemManager->LoadTaskSprite(task.taskId);
  if (!picture && !phoneSystemManager->IsTaskOnDisk(task.taskId)) return;
  SceneObject* made = Copy(ButtonTemplate(), ButtonsParent());
  made->name = task.taskId + "Button";
  auto* button = made->Get<TaskSelectUIButton>();
  button->SetTaskInfo(task);
  button->SetIconSprite(picture);
  _taskButtons.push_back(button);
}

void TaskSelectionScreen::DestroyButtons() {
  for (TaskSelectUIButton* button : std::exchange(_taskButtons, {})) Destroy(button->object);
}

void TaskSelectionScreen::Rebuild() {
  DestroyButtons();
  SetupTaskButtons();
  TaskSelectionScreen::RebuildAfterPause();
}

void TaskSelectionScreen::RebuildAfterPause() {
  RefreshButtons();
  ShowNotifications();
}

void TaskSelectionScreen::RefreshButtons() {
  for (TaskSelectUIButton* button : _taskButtons) button->SetStateBasedOnDiskStatus();
}

// --- shown and hidden ---

void TaskSelectionScreen::Show(const std::string& taskId) {
  PhoneScreen::Show(taskId);
  for (TaskSelectUIButton* button : _taskButtons) {
    button->object->SetActive(true);
    // Before there was a room, nobody could read the pictures that other games have left.
    if (button->icon && !button->icon->sprite) {
      button->SetIconSprite(phoneSystemManager->LoadTaskSprite(button->TaskInfo().taskId));
    }
  }
  RefreshButtons();
}

void TaskSelectionScreen::Hide() {
  PhoneScreen::Hide();
  for (TaskSelectUIButton* button : _taskButtons) button->object->SetActive(false);
}

void TaskSelectionScreen::ShowNotifications() {
  for (TaskSelectUIButton* button : _taskButtons) {
    if (phoneUI->HasNotification(button->TaskInfo().taskId)) button->EnableNotificationIcon();
  }
}

void TaskSelectionScreen::EnableButtons() {
  for (TaskSelectUIButton* button : _taskButtons) button->Enable();
}

void TaskSelectionScreen::EnableButton(const std::string& taskId) {
  for (TaskSelectUIButton* button : _taskButtons) {
    if (button->TaskInfo().taskId == taskId) button->Enable();
  }
}

// --- kinds ---

void ContactsScreen::Show(const std::string& taskId) {
  TaskSelectionScreen::Show(taskId);
  if (phoneUI->backButton) phoneUI->backButton->SetActive(true);
}

void MixedScreen::SetupTaskButtons() {
  TaskSelectionScreen::SetupTaskButtons();
  const auto offers = phoneSystemManager->GetJsonTasks();
  const bool hasContacts =
      Contains(offers, ScreenType::Contacts, &ShareableVehicleTaskInfoJSON::gotoScreenType);
  if (phoneUI->showContactsButton && contactsScreenReference && hasContacts) {
    _gotoContactsButton = Copy(contactsScreenReference, buttonsParent);
    _gotoContactsButton->Get<ContactsButton>()->SetContactsScreenReference();
  }
  if (phoneUI->showSantaButton && santaButtonTemplate) {
    _santaButton = Copy(santaButtonTemplate, buttonsParent);
  }
}

void MixedScreen::Trace(const char* step, const std::string& taskId) const { Debug::LogCat(step, taskId); }

void MixedScreen::DestroyButtons() {
  TaskSelectionScreen::DestroyButtons();
  Destroy(_gotoContactsButton);
  Destroy(_santaButton);
}

void MixedScreen::Show(const std::string& taskId) {
  TaskSelectionScreen::Show(taskId);
  if (_gotoContactsButton) _gotoContactsButton->SetActive(true);
}

void MixedScreen::Hide() {
  TaskSelectionScreen::Hide();
  if (_gotoContactsButton) _gotoContactsButton->SetActive(false);
}
