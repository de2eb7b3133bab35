#include "town/phone/VehicleNavigatorUIButton.h"

#include "engine/controls/Image.h"
#include "engine/tween/Tweens.h"
#include "framework/services/GamesData.h"
#include "framework/shell/CoreAppConnectionHandler.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "town/phone/PhoneButtons.h"
#include "town/phone/PhoneUI.h"

namespace {

using NavigateMode = ShareableVehicleTaskBase::NavigateToOtherAppsMode;

constexpr float kButtonScale = 0.4f;   // from which it grows
constexpr float kGrowDuration = 0.5f;  // seconds

// From games that are not on the device a child gets no further than the question for grown-ups.
bool IsAnotherGameHere() {
  const GamesData* games = GamesData::Instance();
  return games && std::ranges::any_of(games->GameInfos(), [&](const GameInfo& game) {
           const std::string& name = game.BundleIdentifier;
           return !games->IsActiveGame(name) && games->IsAppInstalled(games->GetGameIdFromIdentifier(name));
         });
}

}  // namespace

void VehicleNavigatorUIButton::OnStart() {
  if (!goToPhoneInstalledAppsScreenButton || !cancelVehicleTaskButton) {
    return Debug::LogWarning(
        std::string(Class().name) + " Must have references to go to phone & cancel vehicle buttons!", object);
  }
  _phoneSystemManager = Find<PhoneSystemManager>();
  if (!_phoneSystemManager || !_phoneSystemManager->phoneUI) return;
  _phoneSystemManager->phoneUI->OnTaskStarted += {this, &VehicleNavigatorUIButton::WatchVehicle};
  goToPhoneInstalledAppsScreenButton->onClick += {this, &VehicleNavigatorUIButton::Travel};
  cancelVehicleTaskButton->onClick += {this, &VehicleNavigatorUIButton::CancelTrip};
  Hide();
}

void VehicleNavigatorUIButton::WatchVehicle(IShareableTask* task) {
  if (auto* vehicle = As<ShareableVehicleTaskBase>(task)) {
    vehicle->OnExecuteEnded -= {this, &VehicleNavigatorUIButton::OfferTrip};
    vehicle->OnExecuteEnded += {this, &VehicleNavigatorUIButton::OfferTrip};
  }
}

void VehicleNavigatorUIButton::OfferTrip(ShareableVehicleTaskBase* vehicle) {
  Show(vehicle->navigateToOtherAppsMode != NavigateMode::None);
}

void VehicleNavigatorUIButton::Show(bool showNavigation) {
  const Room* room = CurrentRoom();
  if (!room || room->RoomType != Room::RoomTypes::Entrance || !goToPhoneInstalledAppsScreenButton) return;
  showNavigation = showNavigation && IsAnotherGameHere();
  object->SetActive(true);
  Tweens::Kill(transform);
  transform->SetLocalScale({kButtonScale, kButtonScale, 1});
  Tweens::Scale(transform, 1, kGrowDuration);
  goToPhoneInstalledAppsScreenButton->interactable = showNavigation;
  if (auto* image = goToPhoneInstalledAppsScreenButton->Get<Image>()) {
    image->color.a = showNavigation ? 1 : kDisabledAlpha;
  }
  if (_phoneSystemManager) _phoneSystemManager->DisablePhoneButton();
}

ShareableVehicleTaskBase* VehicleNavigatorUIButton::FindWaitingVehicleOnScene() {
  const std::vector<ShareableVehicleTaskBase*> vehicles = Scenes::All<ShareableVehicleTaskBase>();
  return First(vehicles, &ShareableVehicleTaskBase::VehicleState, ShareableVehicleTaskBase::State::Wait);
}

void VehicleNavigatorUIButton::Travel() {
  if (!CoreAppConnectionHandler::IsCoreApp() && CoreAppConnectionHandler::TryToShowPopup(true)) return;
  ShareableVehicleTaskBase* vehicle = FindWaitingVehicleOnScene();
  if (!vehicle) return;
  ListenForEnd(vehicle);
  SoundManager::Play(navigateSound, {.is3D = false});
  if (vehicle->navigateToOtherAppsMode == NavigateMode::None) {
    vehicle->StartLeaveTheSceneProcess();
  } else if (vehicle->navigateToOtherAppsMode == NavigateMode::AfterSceneUI) {
    _phoneSystemManager->ShowPhoneUI();
    _phoneSystemManager->phoneUI->ShowCustomScreen(ScreenType::InstalledGames);
  }
}

void VehicleNavigatorUIButton::CancelTrip() {
  ShareableVehicleTaskBase* vehicle = FindWaitingVehicleOnScene();
  if (!vehicle) return;
  ListenForEnd(vehicle);
  vehicle->Cancel();
  vehicle->StartLeaveTheSceneProcess();
  if (_phoneSystemManager->phoneUI->IsVisible()) _phoneSystemManager->phoneUI->ShowDefaultScreen();
  _phoneSystemManager->EndActiveTask();
  SoundManager::Play(cancelSound, {.is3D = false});
  Hide();
}

void VehicleNavigatorUIButton::ListenForEnd(ShareableVehicleTaskBase* vehicle) {
  vehicle->OnTaskEnded -= {this, &VehicleNavigatorUIButton::EndTrip};
  vehicle->OnTaskEnded += {this, &VehicleNavigatorUIButton::EndTrip};
}

void VehicleNavigatorUIButton::EndTrip(ShareableVehicleTaskBase* vehicle) {
  vehicle->OnTaskEnded -= {this, &VehicleNavigatorUIButton::EndTrip};
  _phoneSystemManager->EnablePhoneButton();
  Hide();
}
