#include "game/progress/pass/OrvelPassController.h"

#include "engine/maths/Lists.h"
#include "engine/objects/NamedCopy.h"
#include "framework/rooms/CurrencyManager.h"
#include "framework/texts/Localization.h"
#include "game/progress/rewards/FreeSpins.h"
#include "game/progress/rewards/MenuOrvelPass.h"
#include "game/progress/rewards/NotificationPopupController.h"
#include "game/progress/rewards/OrvelPassRewards.h"

namespace {

using enum RewardState::RewardStates;
using enum RewardState::RewardAccessibility;

constexpr int kFirstLevel = 150, kNextLevel = 278;  // Diamonds
constexpr int kLevelsBeforeVipWins = 6;
constexpr int kPassCard = 1, kInfoWindow = 1;  // of the NotificationPopupController
// Seconds.
constexpr float kClockTick = 60, kInternetCheck = 2;

int DiamondsFor(int level) { return kFirstLevel + kNextLevel * level; }
int Diamonds() { return Find<CurrencyManager>()->GetDiamonds(); }

}  // namespace

void OrvelPassController::OnCreate() {
  _features = Find<NewFeaturesManager>();
  if (!_features) return;
  _features->OnVipEnabled += {this, &OrvelPassController::OpenToVip};
  progressBar->OnProgressBarUpdate += {this, &OrvelPassController::ReachNextLevel};
  progressBar->OnProgressBarStartUpdate += {this, &OrvelPassController::LetPrizesFly};
  _common = {{&*commonRewards, false}, "orvelPass_common", {}};
  _vip = {{&*vipRewards, true}, "orvelPass_VIP", {}};
  SpawnBoxes(_common, commonRewardHolder);
  SpawnBoxes(_vip, vipRewardHolder);
  reachPointController->SpawnIndexes(Count(commonRewards->Rewards));
  UpdateRewards();
  if (!offlineHearts && heartsOffline) offlineHearts = heartsOffline->Get<Image>();
  UpdateClock();
  Invoke(&OrvelPassController::UpdateClock, kClockTick, kClockTick);
  CheckForInternet();
  Invoke(&OrvelPassController::CheckForInternet, kInternetCheck, kInternetCheck);
}

void OrvelPassController::SpawnBoxes(Track& track, Transform* holder) {
  for (const Level& level : track.prizes.prizes->Rewards) {
    auto* box = NamedCopy(track.prizes.prizes->RewardHolder.Get(), holder)->Get<RewardBox>();
    track.boxes.push_back(box);
    box->SetIcon(level.OrvelPassRewardData->Icon);
    box->SetText(level.OrvelPassRewardData->ammount);
  }
}

// --- levels ---

void OrvelPassController::UpdateRewards() {
  const int diamonds = Diamonds();
  if (progressBar->object->IsActiveInHierarchy()) progressBar->UpdateProgressBar(diamonds, true);
  while (_currentRewardIndex < Count(_common.boxes) && DiamondsFor(_currentRewardIndex) <= diamonds) {
    ++_currentRewardIndex;
  }
  for (int level = 0; level < _currentRewardIndex; ++level) {
    Reach(_common, level);
    Reach(_vip, level);
  }
}

void OrvelPassController::Reach(const Track& track, int level) {
  if (level >= Count(track.boxes)) return;
  RewardBox* box = track.boxes[level];
  Level state = _features->Level(track.prizes, level);
  if (state.RewardState == UNREACHED) {
    if (!track.prizes.isVip) {
      _analytics.InvokeCustomEvent("orvelpass_unlocked_level", "unlocked_level", std::to_string(level));
    }
    state.RewardState = REACHED;
    _features->SetLevel(track.prizes, level, state);
    box->SetState(REACHED);
  }
  if (state.RewardState != REACHED || state.RewardAccessState != UNLOCKED) return;
  box->SetOneTimeButton({this, [this, &track, level] { ClaimPrize(&track, level); }});
}

// The prize is given and noted before it is shown. A child that is called away in between has it, once.
Task<> OrvelPassController::ClaimPrize(const Track* track, int level) {
  Level state = _features->Level(track->prizes, level);
  state.RewardState = CLAIMED;
  _features->SetLevel(track->prizes, level, state);
  const Ref<OrvelPassRewardData> prize = state.OrvelPassRewardData;
  prize->Claim();
  if (As<OrvelPassPackRewardData>(prize.Get())) {
    _analytics.InvokeCustomEvent("sticker_pack_earned", "pack_source", "orvelPass");
  }
  ReportCurrencies(_analytics, prize, track->source);
  if (const Ref<NotificationPopupController> popups = NotificationPopupController::Instance()) {
    co_await popups->bgFader->Fade(true);
    co_await popups->ShowPrizeArray(kPassCard, prize->Icon);
  }
  track->boxes[level]->SetState(CLAIMED);
}

// The bar moves in steps, so it may show a few more Diamonds than there are: those reach no level.
void OrvelPassController::ReachNextLevel(int progress) {
  const int level = _currentRewardIndex;
  if (level >= Count(_common.boxes) || std::min(progress, Diamonds()) < DiamondsFor(level)) return;
  reachPointController->GetReachRewardPoints()[level]->Reach();
  Reach(_common, level);
  Reach(_vip, level);
  ++_currentRewardIndex;
}

void OrvelPassController::LetPrizesFly() {
  if (gainRewards) gainRewards->StartFlying();
}

// --- what is seen ---

void OrvelPassController::Show() {
  CheckVip();
  if (progressBar->object->IsActiveInHierarchy()) progressBar->UpdateProgressBar(Diamonds(), false);
  for (int level = 0; level < _currentRewardIndex; ++level) {
    reachPointController->GetReachRewardPoints()[level]->Reached();
  }
  ShowBoxes(_common);
  UpdateVipAccess();
  if (!_features->IsVip() && _currentRewardIndex > kLevelsBeforeVipWins) riggedWheel->LetVipWin();
}

void OrvelPassController::Hide() { progressBar->StopUpdateBar(); }

void OrvelPassController::CheckVip() {
  _features->CheckVipAvailability();
  (_features->IsVip() ? OnVipOn : OnVipOff).Invoke();
}

void OrvelPassController::OpenToVip() {
  UpdateRewards();
  UpdateVipAccess();
  CheckVip();
}

// Prizes that the player has reached as a VIP can still be taken afterwards.
void OrvelPassController::UpdateVipAccess() {
  for (int level = 0; level < Count(_vip.boxes); ++level) {
    Level state = _features->Level(_vip.prizes, level);
    const bool isOpening = _features->IsVip() && state.RewardAccessState == LOCKED;
    const bool isClosing =
        !_features->IsVip() && state.RewardAccessState == UNLOCKED && state.RewardState == UNREACHED;
    if (!isOpening && !isClosing) continue;
    state.RewardAccessState = isOpening ? UNLOCKED : LOCKED;
    _features->SetLevel(_vip.prizes, level, state);
    if (level < _currentRewardIndex) Reach(_vip, level);
  }
  ShowBoxes(_vip);
}

void OrvelPassController::ShowBoxes(const Track& track) {
  for (int level = 0; level < Count(track.boxes); ++level) {
    const Level state = _features->Level(track.prizes, level);
    track.boxes[level]->SetAccessState(state.RewardAccessState);
    track.boxes[level]->SetState(state.RewardState);
  }
}

void OrvelPassController::UpdateClock() {
  const auto left = std::max(MenuOrvelPass::TimeLeft().value_or(Date::Ticks(0)), Date::Ticks(0));
  const auto minutes = std::chrono::duration_cast<std::chrono::minutes>(left).count();
  timeLeftText->text =
      Debug::Format(Localization::Get("time_left"), {minutes / 1440, minutes / 60 % 24, minutes % 60});
}

void OrvelPassController::CheckForInternet() {
  const bool isOnline = NewFeaturesManager::HasInternet();
  if (onlineAdWheel) onlineAdWheel->SetActive(isOnline);
  if (heartsOffline) heartsOffline->SetActive(!isOnline);
  if (offlineHearts) offlineHearts->color = FreeSpins::CanBuySpin() ? Color::kWhite : Color{0.5f, 0.5f, 0.5f};
}

// --- where it leads ---

void OrvelPassController::GoToRoulette() { screenController->ShowOrvelPassWheel(); }

void OrvelPassController::ShowInfoPopup() {
  auto* popups = NotificationPopupController::Instance();
  if (!popups) return;
  popups->SetWindowButtonAction(kInfoWindow);
  popups->ShowWindowPopup(kInfoWindow);
}
