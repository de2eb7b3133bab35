/*
 * Looks for a spin after a click and tells its listeners only if there is one.
 */
#include "game/wheels/spins/AddButton.h"

#include "game/wheels/spins/SpinOffer.h"

void AddButton::OnCreate() { button->onClick += {this, &AddButton::FindSpinAndTell}; }

Task<> AddButton::FindSpinAndTell() {
  // Further clicks are dropped until the running search has ended.
  if (std::exchange(_isWaiting, true)) co_return;
  const bool hasSpin = co_await FindSpin(this, wheellName, adSource);
  _isWaiting = false;
  if (hasSpin) onPressed();
}
