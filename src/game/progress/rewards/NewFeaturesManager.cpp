/*
 * Ties the player's earnings to the rooms: when a room is about to load, its buttons are shown or
 * hidden, and once it is loaded, skins won for it are handed over. HandleAwake subscribes to both
 * events, loads the VIP state and gives the first spins. The rest leads to the album and pass
 * screens, plays films for a prize and starts VIP.
 */
#include "game/progress/rewards/NewFeaturesManager.h"

#include "framework/rooms/RoomManager.h"
#include "framework/services/ServicesManager.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/utility/Debug.h"
#include "game/progress/rewards/FreeSpins.h"
#include "game/progress/rewards/FuelMiniGameButtonController.h"
#include "game/progress/rewards/MenuOrvelPass.h"
#include "game/progress/rewards/MenuRightUpperCornerButtons.h"
#include "game/progress/rewards/NotificationPopupController.h"
#include "game/progress/rewards/OrvelPassRewards.h"
#include "market/advertising/places/RewardedAdHandler.h"
#include "town/gifts/SkinsManager.h"

namespace {

constexpr int kNoInternetWindow = 3;

}  // namespace

void NewFeaturesManager::HandleAwake(ManagerRunner*) {
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnBeforeRoomLoaded += {this, &NewFeaturesManager::ShowButtonsOf};
    rooms->OnRoomLoaded += {this, &NewFeaturesManager::GiveLooksOf};
  }
  ScreenWays::BeginElsewhere();
  _vip.Load();
  FreeSpins::GiveFirstSpins();
}

// --- rooms ---

void NewFeaturesManager::ShowButtonsOf(Room* room) {
  // The casts bring the different kinds of buttons to the one type the list needs. Any of them may
  // be missing, as each enters itself when its scene creates it.
  for (RoomButtons* buttons : {miniGameMenu.Get(), static_cast<RoomButtons*>(fuelButtonController.Get()),
                               static_cast<RoomButtons*>(rightUpperCornerButtons.Get()),
                               static_cast<RoomButtons*>(orvelPassMenu.Get())}) {
    if (!buttons) continue;
    ScreenWays::HasButtons(room) ? buttons->ShowButtons(true) : buttons->HideAtOnce();
  }
}

void NewFeaturesManager::GiveLooksOf(Room* room) {
  auto* skins = Find<SkinsManager>();
  const auto isHere = [&](const SkinRewardData* prize) { return prize->Room == room; };
  const auto last = std::find_if(skinRewardDatas.rbegin(), skinRewardDatas.rend(), isHere);
  // Leaves before anything is removed, so without a SkinsManager the prizes keep waiting for a
  // later visit.
  if (!skins || last == skinRewardDatas.rend()) return;
  for (const SkinRewardData* prize : skinRewardDatas) {
    if (!isHere(prize)) continue;
    for (const SkinTag* tag : prize->SkinTags) skins->AddAndSaveLastReceivedSkin(tag);
    skins->ActivateAndAnimateNewSkinNotification();
  }
  // The base of a reverse iterator lies one place after its entry, hence the step with next. For
  // rooms A, B, A and a visit to A, the entry at place 2 goes.
  skinRewardDatas.erase(std::next(last).base());
}

void NewFeaturesManager::LoadStickerBookRoom() {
  _analytics.InvokeCustomEvent("album_clicked");
  _ways.LeadTo(ScreenIndex::StickerBook);
}

void NewFeaturesManager::LoadOrvelPass() {
  _analytics.InvokeCustomEvent("orvelpass_clicked");
  _ways.LeadTo(ScreenIndex::OrvelPass);
}

// --- films for a prize ---

RewardedAdHandler* NewFeaturesManager::Films() {
  // Looks again on each call until a handler is found, since its scene may come later.
  if (!rewardHandler) rewardHandler = Scenes::Get<RewardedAdHandler>();
  return rewardHandler;
}

bool NewFeaturesManager::HasAds() { return Films() && HasInternet(); }

Task<bool> NewFeaturesManager::DidWatchAd() {
  if (!Films()) co_return false;
  try {
    co_return co_await rewardHandler->WatchRewardedAd();
  } catch (const std::exception& exception) {
    // A film that fails counts as not watched. Callers get a plain yes or no and need not catch
    // anything.
    Debug::LogException(exception, this);
    co_return false;
  }
}

bool NewFeaturesManager::HasInternet() { return ServicesManager::IsInternetConnectionAvailable(); }

void NewFeaturesManager::ShowNoInternetPopupWindow() {
  auto* popups = NotificationPopupController::Instance();
  if (!popups) return;
  // The button gets its action before the window is shown, so it can be answered from the start.
  popups->SetWindowButtonAction(kNoInternetWindow);
  popups->ShowWindowPopup(kNoInternetWindow);
}

void NewFeaturesManager::StartVipNow() {
  // VIP begins before the event, so listeners already run within it.
  _vip.Start();
  OnVipEnabled();
  _analytics.InvokeCustomEvent("orvelpass_vip_activated");
}
