/*
 * Offers one of three buttons below a wheel and carries out the tap on it. The trigger's onShow
 * leads to WakeUp, which clears _isAsleep; a tap on the spin or advertisement button goes through
 * Leave, which sets it again and hides the buttons. CheckButtonState picks the button anew on both
 * ways, and also whenever the room manager raises OnSimpleUnfocusFocus.
 */
#include "game/wheels/spins/AddButtonController.h"

#include "framework/rooms/CurrencyManager.h"
#include "framework/rooms/RoomManager.h"
#include "game/progress/rewards/FreeSpins.h"
#include "game/progress/rewards/NewFeaturesManager.h"

namespace {

constexpr const char* kPassWheels = "orvelPass";  // an adSource

}  // namespace

void AddButtonController::OnCreate() {
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnSimpleUnfocusFocus += {this, &AddButtonController::CheckButtonState};
  }
  animationDelyTrigger->onShow += {this, &AddButtonController::WakeUp};
  spinButton->onClick += {this, &AddButtonController::PresSpinButton};
  watchAddButton->onClick += {this, &AddButtonController::PressAddButton};
  buyFreeSpinButton->onClick += {this, &AddButtonController::BuyFreeSpinHearts};
}

// --- what is offered ---

void AddButtonController::WakeUp() {
  _isAsleep = false;
  CheckButtonState();
}

void AddButtonController::CheckButtonState() {
  auto* features = Find<NewFeaturesManager>();
  // A free spin comes before the other two offers: with one in hand isPaid is false even when
  // there are no advertisements. Hearts are asked for only when both are missing.
  const bool isFree = FreeSpins::HasFreeSpin(wheelName), isPaid = !isFree && !features->HasAds();
  ActivateButton(isFree ? spinButton : isPaid ? buyFreeSpinButton : watchAddButton);
  if (heartPanel) heartPanel->SetActive(isPaid);
  heartCurrency->text = std::to_string(Find<CurrencyManager>()->GetHearts());
}

// Buttons are compared by address, so exactly the one passed in stays active. The one for Hearts
// stays visible when CanBuySpin says no, but it cannot be pressed.
void AddButtonController::ActivateButton(const Button* shown) {
  for (Button* button : {spinButton.Get(), watchAddButton.Get(), buyFreeSpinButton.Get()}) {
    button->object->SetActive(button == shown);
    button->interactable = !_isAsleep && (button != buyFreeSpinButton || FreeSpins::CanBuySpin());
  }
}

// --- what is tapped ---

void AddButtonController::Leave() {
  // The flag has to be set before CheckButtonState, because ActivateButton reads it there.
  // Otherwise the buttons could still be pressed while they are being hidden.
  _isAsleep = true;
  CheckButtonState();
  animationDelyTrigger->PlayHideAnimation();
}

void AddButtonController::PresSpinButton() {
  if (adSource == kPassWheels) _analytics.InvokeCustomEvent("orvelpass_spinned");
  // Leave comes before the spin is used up. The other way round CheckButtonState would no longer
  // find it, and another button could take this one's place during the hide animation.
  Leave();
  FreeSpins::UseFreeSpin(wheelName);
}

Task<> AddButtonController::PressAddButton() {
  Leave();
  _analytics.InvokeCustomEvent("showad_rewarded", "ad_source", adSource);
  const bool wasWatched = co_await Find<NewFeaturesManager>()->DidWatchAd();
  if (wasWatched) FreeSpins::AddFreeSpin(wheelName);
  // Also runs when the advertisement was broken off, or the buttons would stay hidden and asleep.
  // Then CheckButtonState finds no new spin and makes its choice again.
  animationDelyTrigger->PlayShowAnimation();
}

void AddButtonController::SkipAd() {
  FreeSpins::AddFreeSpin(wheelName);
  animationDelyTrigger->PlayShowAnimation();
}

void AddButtonController::BuyFreeSpinHearts() {
  FreeSpins::BuyFreeSpin(wheelName);
  animationDelyTrigger->PlayShowAnimation();
}
