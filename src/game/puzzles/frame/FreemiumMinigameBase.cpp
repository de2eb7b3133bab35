#include "game/puzzles/frame/FreemiumMinigameBase.h"

#include "engine/maths/Lists.h"
#include "game/progress/rewards/OrvelPassRewards.h"
#include "game/puzzles/frame/MinigameUIController.h"

FreemiumMinigameBase::~FreemiumMinigameBase() = default;

MinigameUIController* FreemiumMinigameBase::Frame() { return MinigameUIController::Instance(); }

void FreemiumMinigameBase::LevelBegins() {
  _isPlaying = true;
  OnHelpChanged();
}

Task<> FreemiumMinigameBase::WhenPlaying() {
  while (!_isPlaying) co_await Delay(0);
}

void FreemiumMinigameBase::Win(int score) {
  _isPlaying = false;
  _analytics.InvokeCustomEvent("minigame_finished", {{"minigame_name", object->name}});
  Frame()->MiniGameFinished(score, _multiplier);
  const int fuel = score * std::exchange(_multiplier, 1);
  Find<CurrencyManager>()->AddFuel(fuel);
  ReportEarned(_analytics, Currency::Fuel, fuel, "minigame");
  for (const PowerupDataBase* powerup : std::exchange(_powerups, {})) powerup->TurnOff(this);
  OnHelpChanged();
}

void FreemiumMinigameBase::AddMultiplier(int value) {
  _multiplier = _multiplier == 1 && value > 0 ? value : _multiplier + value;
}

// --- help ---

bool FreemiumMinigameBase::IsOn(const PowerupDataBase* powerup) const { return Contains(_powerups, powerup); }

// A power-up that is on already works once more, but does not multiply the Fuel again.
void FreemiumMinigameBase::Activate(PowerupDataBase* powerup) {
  if (!IsOn(powerup)) {
    _powerups.push_back(powerup);
    AddMultiplier(powerup->Multiplier());
  }
  powerup->TurnOn(this);
  OnHelpChanged();
}

void FreemiumMinigameBase::Deactivate(const PowerupDataBase* powerup) {
  if (std::erase(_powerups, powerup) == 0) return;
  powerup->TurnOff(this);
  OnHelpChanged();
}
