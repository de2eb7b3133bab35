#include "game/progress/rewards/NewFeaturesManager.h"

#include "engine/device/Settings.h"
#include "framework/rooms/RoomManager.h"
#include "framework/services/ServicesManager.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/utility/Days.h"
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

constexpr const char* kVipDate = "";  // identifiers of stored dates
constexpr std::chrono::days kVipLength{1};
constexpr int kNoInternetWindow = 3;

// How a date is stored: a setting for each part.
constexpr std::pair<const char*, int Date::Parts::*> kDateParts[] = {
    {"_year", &Date::Parts::year}, {"_month", &Date::Parts::month},   {"_day", &Date::Parts::day},
    {"_hour", &Date::Parts::hour}, {"_minute", &Date::Parts::minute}, {"_second", &Date::Parts::second}};

}  // namespace

void NewFeaturesManager::HandleAwake(ManagerRunner*) {
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnBeforeRoomLoaded += {this, &NewFeaturesManager::ShowButtonsOf};
    rooms->OnRoomLoaded += {this, &NewFeaturesManager::GiveLooksOf};
  }
  auto* saves = Find<SaveManager>();
  if (saves->uniqueJson.LastRoomName == STICKER_ROOM) saves->SetLastLoadedRoom(FAILSAFE_ROOM);
  _endDateTime = LoadDate(kVipDate);
  FreeSpins::GiveFirstSpins();
}

// --- rooms ---

bool NewFeaturesManager::HasButtons(const Room* room) {
  return room && room->name != STICKER_ROOM && room->RoomType != Room::RoomTypes::MainMenu &&
         room->menuPreset != MenuPreset::Disabled;
}

void NewFeaturesManager::ShowButtonsOf(Room* room) {
  for (RoomButtons* buttons : {miniGameMenu.Get(), static_cast<RoomButtons*>(fuelButtonController.Get()),
                               static_cast<RoomButtons*>(rightUpperCornerButtons.Get()),
                               static_cast<RoomButtons*>(orvelPassMenu.Get())}) {
    if (!buttons) continue;
    HasButtons(room) ? buttons->ShowButtons(true) : buttons->HideAtOnce();
  }
}

void NewFeaturesManager::GiveLooksOf(Room* room) {
  auto* skins = Find<SkinsManager>();
  const auto isHere = [&](const SkinRewardData* prize) { return prize->Room == room; };
  const auto last = std::find_if(skinRewardDatas.rbegin(), skinRewardDatas.rend(), isHere);
  if (!skins || last == skinRewardDatas.rend()) return;
  for (const SkinRewardData* prize : skinRewardDatas) {
    if (!isHere(prize)) continue;
    for (const SkinTag* tag : prize->SkinTags) skins->AddAndSaveLastReceivedSkin(tag);
    skins->ActivateAndAnimateNewSkinNotification();
  }
  skinRewardDatas.erase(std::next(last).base());
}

void NewFeaturesManager::LoadNewFeatureRoom(ScreenIndex screen) {
  _currentScreenIndex = screen;
  Find<RoomManager>()->SaveUnloadAndGoToRoom(STICKER_ROOM, RoomManager::kOwnStart);
}

void NewFeaturesManager::LoadStickerBookRoom() {
  LoadNewFeatureRoom(ScreenIndex::StickerBook);
  _analytics.InvokeCustomEvent("album_clicked");
}
void NewFeaturesManager::LoadOpenPack() { LoadNewFeatureRoom(ScreenIndex::PackOpening); }
void NewFeaturesManager::LoadOrvelPass() {
  _analytics.InvokeCustomEvent("orvelpass_clicked");
  LoadNewFeatureRoom(ScreenIndex::OrvelPass);
}
void NewFeaturesManager::LoadRoboRoullette() { LoadNewFeatureRoom(ScreenIndex::RoboWheel); }

bool NewFeaturesManager::LoadCustomRoom(Room* room) {
  return room && Find<RoomManager>()->SaveUnloadAndGoToRoom(room, RoomManager::kOwnStart);
}

void NewFeaturesManager::ReturnToGame() { Find<RoomManager>()->SaveUnloadAndGoBack(); }

// --- films for a prize ---

RewardedAdHandler* NewFeaturesManager::Films() {
  if (!rewardHandler) rewardHandler = Scenes::Get<RewardedAdHandler>();
  return rewardHandler;
}

bool NewFeaturesManager::HasAds() { return Films() && HasInternet(); }

Task<bool> NewFeaturesManager::DidWatchAd() {
  if (!Films()) co_return false;
  try {
    co_return co_await rewardHandler->WatchRewardedAd();
  } catch (const std::exception& exception) {
    Debug::LogException(exception, this);
    co_return false;
  }
}

bool NewFeaturesManager::HasInternet() { return ServicesManager::IsInternetConnectionAvailable(); }

void NewFeaturesManager::ShowNoInternetPopupWindow() {
  auto* popups = NotificationPopupController::Instance();
  if (!popups) return;
  popups->SetWindowButtonAction(kNoInternetWindow);
  popups->ShowWindowPopup(kNoInternetWindow);
}

// --- VIP ---

void NewFeaturesManager::StartVipNow() {
  _endDateTime = Date::Local() + kVipLength;
  SaveDate(*_endDateTime, kVipDate);
  _isVipOn = true;
  OnVipEnabled();
  _analytics.InvokeCustomEvent("orvelpass_vip_activated");
}

void NewFeaturesManager::CheckVipAvailability() {
  const Date now = Date::Local();
  _isVipOn = _endDateTime && now < *_endDateTime && !Days::IsFarAhead(*_endDateTime, now);
}

// --- dates ---

void NewFeaturesManager::SaveDate(Date date, const std::string& identifier) {
  const Date::Parts parts = date.ToParts();
  for (const auto& [key, part] : kDateParts) Settings::SetInt(identifier + key, parts.*part);
}

std::optional<Date> NewFeaturesManager::LoadDate(const std::string& identifier) {
  if (!Settings::Has(identifier + kDateParts[0].first)) return {};
  Date::Parts parts{};
  for (const auto& [key, part] : kDateParts) parts.*part = Settings::GetInt(identifier + key);
  try {
    return Date::FromParts(parts.year, parts.month, parts.day, parts.hour, parts.minute, parts.second);
  } catch (const std::out_of_range&) {
    Debug::LogWarning("No date found!");
    return {};
  }
}
