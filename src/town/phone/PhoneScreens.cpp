#include "town/phone/PhoneScreens.h"

#include "framework/shell/sound/SoundManager.h"
#include "town/phone/PhoneUI.h"

// --- games of the family ---

void InstalledGamesScreen::Init(PhoneUI* ui, PhoneSystemManager* manager) {
  PhoneScreen::Init(ui, manager);
  if (topBanner) topBanner->object->SetActive(false);
}

void InstalledGamesScreen::Show(const std::string& taskId) {
  PhoneScreen::Show(taskId);
  if (!topBanner) return;
  const auto tasks = phoneSystemManager->GetDataTasks();
  const auto found = std::ranges::find_if(
      tasks, [&](const PhoneTaskInfo& task) { return task.taskId == taskId && task.BannerIcon; });
  topBanner->object->SetActive(found != tasks.end());
  if (found != tasks.end()) topBanner->sprite = found->BannerIcon;
}

// --- one that has to be got first ---

void GoToStoreScreen::Show(const std::string& taskId) {
  PhoneScreen::Show(taskId);
  unlockText->SetEnabled(false);
  okText->SetEnabled(true);
  LoadIcon();
  button->onClick.RemoveAll();
  button->onClick += {this, &GoToStoreScreen::OpenStore};
}

Task<> GoToStoreScreen::LoadIcon() {
  const Ref<Sprite> sprite = co_await _iconLoader.LoadIconAsync(_gameId);
  if (sprite && gameIcon) gameIcon->sprite = sprite;
}

void GoToStoreScreen::OpenStore() {
  SoundManager::Play(audioClip, {.is3D = false, .target = transform});
  phoneUI->ShowFirstScreen();
}

// --- a text ---

void TooltipsScreen::ShowTooltip(const std::string& tooltipText) {
  if (auto* text = object->GetBelow<Text>(Inactive::Include)) text->text = tooltipText;
}
