/*
 * Counts down to the next daily gift while the child is in a room that allows it, shows the gift
 * window, and hands the gift over in its own room. CheckRoomTriggeringStatus keeps
 * _isTriggeringRoom current, and HandleUpdate counts only while that is set. TryToCollectGift
 * starts a visit to the gift's room, which leads to Collect. _giftIndex is the last gift
 * collected, -1 before the first, so the one to give is at _giftIndex + 1.
 */
#include "town/gifts/DailyGiftManager.h"

#include "engine/controls/ReadyPictures.h"
#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "engine/time/Rest.h"
#include "engine/time/Time.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/Visit.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/PhoneSystemManagerBase.h"
#include "framework/utility/Days.h"
#include "framework/utility/Debug.h"
#include "town/gifts/DailyGift.h"
#include "town/gifts/DailyGiftMenu.h"
#include "town/gifts/OldSettings.h"
#include "town/gifts/SkinsManager.h"

namespace {

constexpr float kTweenCameraDuration = 0.2f;  // seconds

}  // namespace

void DailyGiftManager::HandleStart(ManagerRunner* runner) {
  if (!enableDailyGifts) return;
  if (!data) return Debug::LogError("No DailyGiftManagerData found in DailyGiftManager!");
  if (data->roomsWithGifts.empty() && !data->triggerInAllRooms) {
    Debug::LogErrorCat(Class().name,
                       " : No rooms with Gifts were given. Dailygifts will be impossible to obtain!");
  }
  if (!data->menuTemplate) return Debug::LogError("No DailyGiftMenu found in DailyGiftManagerData!");
  Transform* parent = runner->GetUIParent();
  if (!parent || !runner->FillManager(_roomManager) || !runner->FillManager(_saveManager)) return;
  _dailyGiftMenu = Copy(data->menuTemplate.Get(), parent);
  KeepPicturesReady(_dailyGiftMenu->object);
  // Has to run before the index is read from the save, or gifts taken over from the old settings
  // would be missed.
  OldSettings::TakeOverGifts(*_saveManager);
  _giftIndex = _saveManager->DailyGiftIndex();
  _remainingTime = data->primalDelay;
  _roomManager->OnRoomLoaded += {this, &DailyGiftManager::CheckRoomTriggeringStatus};
  _roomManager->OnRoomBeforeSave += {this, &DailyGiftManager::StopWaiting};
  runner->OnFocus += {this, &DailyGiftManager::CheckRoomTriggeringStatus};
}

// --- when it is due ---

bool DailyGiftManager::IsInRoomWithGifts() const {
  return data && CurrentRoom() && Contains(data->roomsWithGifts, CurrentRoom());
}

bool DailyGiftManager::ShouldReceiveGift() const {
  const auto* skins = Find<SkinsManager>();
  return _visit.IsRunning() || (skins && skins->IsOnTheWay());
}

void DailyGiftManager::CheckRoomTriggeringStatus() {
  const Room* room = CurrentRoom();
  const bool hasGifts = data->triggerInAllRooms ? room && room->IsInhabited() : IsInRoomWithGifts();
  // Once a gift has been put off, no room triggers the window until Collect clears the flag.
  _isTriggeringRoom = !_shouldCollectGiftLater && hasGifts;
}

// The day changes at midnight UTC.
bool DailyGiftManager::IsDue() const {
  // With 7 gifts, index 5 leaves one more to give, since 6 < 7; at index 6 nothing is due any
  // more, and the row does not start again.
  return _giftIndex + 1 < Count(data->dailyGifts) &&
         Days::HasPassed(_saveManager->DailyGiftTimer(), SaveManager::Today());
}

// Not in the moments that nobody sees, while the room is being left.
void DailyGiftManager::HandleUpdate(ManagerRunner* runner) {
  // While one of these holds, the remaining time stands still and is not reset.
  if (!_isTriggeringRoom || runner->DoNotInterrupt.RefCount() > 0 || Rest::IsComing() || !IsDue()) return;
  _remainingTime -= Time::Frame();
  if (_remainingTime > 0) return;
  // If the gift is still due after this window, the next one waits for secondaryDelay, not
  // primalDelay.
  _remainingTime = data->secondaryDelay;
  StopWaiting();
  ShowCurrentDayGiftWindow();
}

void DailyGiftManager::ShowCurrentDayGiftWindow() {
  if (!_dailyGiftMenu) return;
  if (auto* phone = Find<PhoneSystemManagerBase>()) phone->HidePhoneUI();
  OnWindowShow();
  _dailyGiftMenu->Show();
}

// --- handing it over ---

void DailyGiftManager::TryToCollectGift() {
  const auto* gift = data->GetDailyGift(_giftIndex + 1);
  if (gift && gift->room && shouldGiveGift.AllTrue()) {
    // A visit that is still running is stopped first, so that only the new one leads to Collect.
    _visit.Stop();
    _visit = Visit(gift->room, [this] { Collect(); });
  }
  // Told even when no visit was started, because there is no gift, no room or no permission.
  OnCollectTry();
}

void DailyGiftManager::TryToCollectGiftLater() {
  _shouldCollectGiftLater = true;
  OnCollectLater();
}

void DailyGiftManager::Collect() {
  DailyGiftBase* gift = data->GetDailyGiftBase(_giftIndex + 1);
  if (!gift) return;
  // Index and timer are recorded before the camera moves and GiveGift runs. If the game ends in
  // between, a gift that checks GiftWasReceived in its OnStart can catch up.
  _saveManager->SetDailyGiftIndex(++_giftIndex);
  _saveManager->AutoSetDailyGiftTimer();
  // Also when a child moves the room away meanwhile.
  _roomManager->GameCameraController()
      .TweenCamera({gift->transform->Position().x, 0}, true, kTweenCameraDuration, false)
      ->onKill += {gift, &DailyGiftBase::GiveGift};
  OnCollected();
  _shouldCollectGiftLater = false;
  CheckRoomTriggeringStatus();  // tomorrow may find the child here
}

void DailyGiftManager::ResetDailyGift() {
  _saveManager->SetDailyGiftTimer(0);
  // Makes the first gift, at index 0, the next one.
  _giftIndex = -1;
  _remainingTime = data->primalDelay;
}
