#include "game/wheels/spins/AddButton.h"

#include "game/wheels/spins/SpinOffer.h"

void AddButton::OnCreate() { button->onClick += {this, &AddButton::ButtonPressed}; }

Task<> AddButton::ButtonPressed() {
  if (std::exchange(_isWaiting, true)) co_return;
  const bool hasSpin = co_await FindSpin(this, wheellName, adSource);
  _isWaiting = false;
  if (hasSpin) onPressed();
}
