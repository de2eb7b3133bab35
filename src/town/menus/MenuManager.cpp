#include "town/menus/MenuManager.h"

#include <algorithm>

#include "engine/controls/Image.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/PhoneSystemManagerBase.h"
#include "framework/shell/sound/SoundManagerData.h"
#include "framework/utility/Debug.h"
#include "town/menus/MenuCharacter.h"
#include "town/menus/MenuCollectLater.h"
#include "town/menus/MenuMain.h"
#include "town/menus/MenuPrivacyPolicy.h"
#include "town/menus/MenuReset.h"

namespace {

constexpr float kMusicFade = 1;  // seconds
constexpr float kDisabledPhoneAlpha = 0.5f;

void SetShown(BaseMenuItem* item, bool isShown) {
  if (item) isShown ? item->Show() : item->Hide();
}

// Of a button of the bar. nullptr when there is none.
Image* PictureOf(const Component* button) {
  return button ? button->object->GetBelow<Image>(Inactive::Include) : nullptr;
}

void SetPicture(const Component* button, Sprite* sprite) {
  if (Image* image = PictureOf(button)) image->sprite = sprite;
}

}  // namespace

// --- start ---

void MenuManager::HandleAwake(ManagerRunner* runner) {
  runner->FillManager(_saveManager);
  if (runner->FillManager(_environmentManager)) {
    _environmentManager->onDaytimeChanging += {this, &MenuManager::ShowDayTime};
    _environmentManager->OnWeatherChanged += {this, [this](WeatherState weather) { ShowWeather(weather); }};
  }
  if (runner->FillManager(_roomManager)) {
    _roomManager->OnBeforeRoomLoaded += {this, &MenuManager::ChangeToDisabled};
    _roomManager->OnRoomLoaded += {this, &MenuManager::RoomLoaded};
  }
  runner->OnFocus += {this, &MenuManager::OnFocus};
}

void MenuManager::HandleStart(ManagerRunner*) {
  FindMenus();
  if (menuManagerData) {
    menuManagerData->SetupMainMenu(menuMain, this);
    SetShown(menuMain, false);
    menuManagerData->SetupResetMenu(menuReset, resetButton);
    menuManagerData->SetupCharacterMenu(menuCharacter);
  } else {
    Debug::LogError("<color=red>No <b>MenuManager</b> Data was given to the Menu Manager!</color>");
  }
  if (menuCharacter) menuCharacter->Init(this);
  TellOthers();
  if (_roomManager) {
    MainCameraController& camera = _roomManager->GameCameraController();
    camera.OnCameraTweenStarted += {this, &MenuManager::ChangeToDisabled};
    camera.OnCameraTweenEnded += {this, &MenuManager::ChangeToGamePlay};
  }

  const SoundManager* sounds = SoundManager::GetSoundManager();
  const SoundManagerData* clips = sounds ? sounds->soundManagerData.Get() : nullptr;
  if (clips && SoundManager::Play(clips->gameStartSound, {.is3D = false})) return PlayMainMusic(0);
  Debug::LogWarningCat(Class().name, " no game start sound defined!");
}

void MenuManager::FindMenus() {
  menuMain = Scenes::Get<MenuMain>();
  menuReset = Scenes::Get<MenuReset>();
  menuPrivacyPolicy = Scenes::Get<MenuPrivacyPolicy>();
  menuCharacter = Scenes::Get<MenuCharacter>();
  menuCollectLater = Scenes::Get<MenuCollectLater>();
}

void MenuManager::TellOthers() {
  if (menuReset) {
    menuReset->OnResetBegin += {this, [this] { OnResetBegin(); }};
    menuReset->OnResetInterrupted += {this, [this] { OnResetInterrupted(); }};
    menuReset->OnResetEnd += {this, [this] { OnResetEnd(); }};
    menuReset->OnResetEnd += {this, &MenuManager::StopMainMusic};
  }
  if (menuCharacter) {
    menuCharacter->OnOpened += {this, [this](int category) { OnCharacterMenuOpened(category); }};
    menuCharacter->OnClosed += {this, [this](int category) { OnCharacterMenuClosed(category); }};
  }
}

// --- music ---

void MenuManager::PlayMainMusic(float delay) {
  if (_mainMusicController && _mainMusicController->IsPlaying()) return;
  const SoundManager* sounds = SoundManager::GetSoundManager();
  if (!sounds || !sounds->soundManagerData) return;
  _mainMusicController = SoundManager::Play(sounds->soundManagerData->gameMainMusic,
                                            {.delay = delay, .loop = true, .is3D = false});
}

void MenuManager::StopMainMusic() {
  if (!_mainMusicController) return;
  _mainMusicController->Stop();
  Destroy(_mainMusicController->object);
  _mainMusicController = nullptr;
}

// --- rooms ---

void MenuManager::RoomLoaded(Room* room) {
  if (room->RoomType == Room::RoomTypes::MainMenu) {
    PlayMainMusic(0);
  } else {
    if (_mainMusicController && _mainMusicController->IsPlaying()) {
      _mainMusicController->DestroyWhenFinished = true;
      _mainMusicController->FadeOut(kMusicFade);
      _mainMusicController = nullptr;  // whoever is back before its end hears it from the beginning
    }
    if (room->RoomType == Room::RoomTypes::Entrance) ShowPhoneNews();
  }
  if (_saveManager && !_saveManager->uniqueJson.queuedTaskId.empty()) DisablePhoneButton();
  ChangeMenuToPreset(room->menuPreset);
}

void MenuManager::OnFocus() {
  if (_roomManager && _roomManager->CurrentRoom())
    ChangeMenuToPreset(_roomManager->CurrentRoom()->menuPreset);
}

void MenuManager::ChangeMenuToPreset(MenuPreset preset) {
  switch (preset) {
    case MenuPreset::GamePlay:
      return ChangeToGamePlay();
    case MenuPreset::ResetOnly:
      return ChangeToResetOnly();
    case MenuPreset::OptionsOnly:
      return ChangeToOptionsOnly();
    case MenuPreset::Disabled:
      return ChangeToDisabled();
  }
  Debug::LogWarningFormat("{0} {1} not defined!", Class().name, int(preset));
}

void MenuManager::ShowTitleButtons(bool isShown) {
  SetShown(menuReset, isShown);
  SetShown(menuPrivacyPolicy, isShown);
}

// While it can still be seen: a hidden bar stays as it is.
void MenuManager::FoldMenuMain() {
  if (menuMain) menuMain->Close(0, true, true);
}

void MenuManager::ChangeToDisabled() {
  ShowTitleButtons(false);
  SetShown(menuCollectLater, false);
  FoldMenuMain();
  SetShown(menuMain, false);
}

void MenuManager::ChangeToGamePlay() {
  ShowTitleButtons(false);
  if (menuCollectLater && menuCollectLater->WasShown) menuCollectLater->Show();
  if (!menuMain) return;
  menuMain->Show();
  menuMain->Enable();
  if (menuMain->IsOpen()) menuMain->Open();
}

void MenuManager::ChangeToOptionsOnly() {
  ShowTitleButtons(false);
  SetShown(menuCollectLater, false);
  SetShown(menuMain, true);
  if (menuMain) menuMain->Disable();
}

void MenuManager::ChangeToResetOnly() {
  ShowTitleButtons(true);
  SetShown(menuCollectLater, false);
  if (menuCharacter) menuCharacter->HideInstant(true);
  if (menuMain) menuMain->Enable();
  FoldMenuMain();
  SetShown(menuMain, false);
}

void MenuManager::SaveAndHideAll() {
  SaveMenusState();
  ShowTitleButtons(false);
  SetShown(menuCollectLater, false);
}

void MenuManager::SaveMenusState() { _wasResetShown = menuReset && menuReset->object->IsActive(); }

void MenuManager::LoadMenusStates() {
  if (menuReset) menuReset->object->SetActive(_wasResetShown);
}

void MenuManager::SetActiveBottomRightButtons(bool active) {
  if (menuCollectLater) menuCollectLater->transform->Parent()->object->SetActive(active);
}

// --- the bar's pictures ---

void MenuManager::ShowDayTime() {
  if (!menuMain || !menuManagerData) return;
  SetPicture(menuMain->dayNightButton,
             _environmentManager->IsDaytime() ? menuManagerData->darkSprite : menuManagerData->lightSprite);
}

void MenuManager::ShowWeather(WeatherState weather) {
  if (!menuMain || !menuManagerData) return;
  const auto& sprites = menuManagerData->weatherSprites;
  const auto index = std::size_t(weather);
  if (index < sprites.size()) SetPicture(menuMain->weatherButton, sprites[index]);
}

// --- the phone's button ---

void MenuManager::ShowPhoneNews() {
  const auto* phone = Find<PhoneSystemManagerBase>();
  if (!phone || !_saveManager || !_saveManager->uniqueJson.showMainMenuPhoneNotification) return;
  const auto wasCalled = [this](const std::string& id) {
    return _saveManager->PhoneTaskWasCalledAtLeastOnce(id);
  };
  if (!std::ranges::all_of(phone->NotificationTaskIds(), wasCalled)) ShowPhoneNotification();
}

void MenuManager::ShowPhoneNotification() {
  if (menuMain && menuManagerData) {
    SetPicture(menuMain->phoneSystemButton, menuManagerData->phoneSystemNotificationSprite);
  }
}

void MenuManager::HidePhoneNotification() {
  if (menuMain && menuManagerData)
    SetPicture(menuMain->phoneSystemButton, menuManagerData->phoneSystemSprite);
  if (_saveManager) _saveManager->SetShowMainMenuPhoneNotification(false);
}

void MenuManager::SetPhoneButton(bool isOn) {
  if (!menuMain || !menuMain->phoneSystemButton) return;
  menuMain->phoneSystemButton->SetEnabled(isOn);
  if (Image* image = PictureOf(menuMain->phoneSystemButton)) image->color.a = isOn ? 1 : kDisabledPhoneAlpha;
}
