/*
 * Shows Fuel as canisters of 100, either on a button that leads to another room or as a display on
 * a reward screen. With a button, each ordinary room that loads makes it read the player's Fuel
 * again and slide in or out. GainFuel raises only what is shown, not what the player owns.
 */
#include "game/progress/rewards/FuelMiniGameButtonController.h"

#include "engine/animation/Animator.h"
#include "framework/rooms/RoomManager.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/progress/rewards/OrvelPassRewards.h"

namespace {

constexpr float kCanisterShrinking = 0.3f;  // seconds, as the next two
constexpr float kSliding = 0.3f;
constexpr float kPulse = 0.05f;
constexpr float kPulseSize = 1.1f;

int FuelOwned() {
  const auto* currencies = Find<CurrencyManager>();
  return currencies ? currencies->GetFuel() : 0;
}

}  // namespace

void FuelMiniGameButtonController::OnCreate() {
  auto* features = Find<NewFeaturesManager>();
  // A display on a reward screen must not take the place of the room's button here.
  if (features && button && !isRewardScreen) features->fuelButtonController = this;
}

void FuelMiniGameButtonController::OnStart() {
  ShowTotal();
  SetFuelCanister(FuelOwned());
  if (!button) return;
  RoomButtons::OnStart();
  HideButtons();
  button->onClick += {this, &FuelMiniGameButtonController::GoShopping};
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnRoomLoaded += {this, &FuelMiniGameButtonController::ShowInRoom};
  }
}

void FuelMiniGameButtonController::ShowInRoom(::Room* loaded) {
  ShowTotal();
  const bool isOrdinary = loaded->RoomType == Room::RoomTypes::Default;
  if (isOrdinary) SetFuelCanister(FuelOwned());
  // 99 Fuel is too little and 100 is enough. In a room that is not ordinary the button stays off,
  // however much Fuel there is.
  const bool isFull = isOrdinary && _currentAmount >= kCanister;
  button->interactable = isFull;
  button->object->SetActive(isFull);
  if (!isOrdinary) return;
  isFull ? Show() : Hide();
  UpdateAnimation();
}

void FuelMiniGameButtonController::SetFuelCanister(int amount) {
  _currentAmount = amount;
  if (fuelAmount) fuelAmount->text = std::to_string(amount / kCanister);
  // For 250 Fuel the text says 2 and a reward screen fills half: the rest is 50, divided as a
  // float because whole numbers would give 0.
  colorFill->fillAmount = isRewardScreen ? float(amount % kCanister) / kCanister : 1;
}

void FuelMiniGameButtonController::ShowTotal() {
  if (isRewardScreen && fuelTotal) fuelTotal->text = std::to_string(FuelOwned());
}

void FuelMiniGameButtonController::UpdateAnimation() {
  auto* animator = Get<Animator>();
  if (!animator) {
    if (fuelTotal) fuelTotal->text = std::to_string(FuelOwned());
    return;
  }
  animator->SetTrigger(_currentAmount < kCanister ? "off" : "on");
}

void FuelMiniGameButtonController::GoShopping() {
  // If the room cannot be loaded, no Fuel is reported as spent.
  if (!Find<NewFeaturesManager>()->LoadCustomRoom(room)) return;
  ReportSpent(_analytics, Currency::Fuel, kCanister, "goto_shopping");
}

// --- moving ---

void FuelMiniGameButtonController::ShowButtons(bool isInstant) {
  Tween* growing = Grow(transform);
  // Ends the tween at its final size, so the button is there without growing.
  if (isInstant) growing->Kill(true);
}
void FuelMiniGameButtonController::HideButtons() { Shrink(transform, kCanisterShrinking); }

void FuelMiniGameButtonController::Show() { SlideTo(0); }
void FuelMiniGameButtonController::Hide() { SlideTo(float(showPosition)); }

// Grow and Shrink end all tweens of the transform, so this one belongs to the component.
void FuelMiniGameButtonController::SlideTo(float x) {
  auto* place = static_cast<RectTransform*>(transform);
  // Stops a slide that is under way, and the new one starts from where that left off.
  Tweens::Kill(this);
  Tweens::Change(
      this, [place] { return place->AnchoredPosition().x; },
      [place](float now) {
        place->SetAnchoredPosition({now, place->AnchoredPosition().y});
      },
      x, kSliding);
}

void FuelMiniGameButtonController::GainFuel(int amount) {
  ShowTotal();
  // Counts on from the amount shown: with 80 shown, 30 more give 110, which is one full canister
  // and a tenth of the next. The total above comes from the player's Fuel instead, which includes
  // the gain already.
  SetFuelCanister(_currentAmount + amount);
  Tweens::Scale(transform, kPulseSize, kPulse)->SetEase(gainEffect);
}
