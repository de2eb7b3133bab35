/*
 * Turns a tap on the robot into a visit to its wheel. _isWaiting covers the time that FindSpin
 * takes, so a second tap meanwhile returns at once instead of starting a second search.
 */
#include "game/wheels/spins/RoboVacum.h"

#include "framework/interaction/Clickable.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/wheels/spins/SpinOffer.h"

void RoboVacum::OnStart() {
  if (auto* clickable = Get<Clickable>()) clickable->onPointerTap += {this, &RoboVacum::GoToWheel};
}

Task<> RoboVacum::GoToWheel() {
  if (std::exchange(_isWaiting, true)) co_return;
  const bool hasSpin = co_await FindSpin(this, "Robo", "roboVacuum");
  _isWaiting = false;
  if (hasSpin) Find<NewFeaturesManager>()->LoadRoboRoullette();
}
