#pragma once

#include "engine/objects/Task.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "game/puzzles/frame/PowerupDataBase.h"

class MinigameUIController;

// A puzzle with levels, each of which is paid in Fuel. It is made anew whenever the child comes to play.
//
// From the moment that a level is won until the next one stands there, nothing is played: no finger moves
// anything, nothing counts, and nobody is offered help.
class FreemiumMinigameBase : public Component {
 public:
  ~FreemiumMinigameBase() override = 0;

  Event<> OnHelpChanged;  // what is on, or may be offered

  bool IsPlaying() const { return _isPlaying; }
  Task<> WhenPlaying();            // at once, or with the next level
  virtual void GoToNextLevel() {}  // behind the screen that shows the prize

  bool IsOn(const PowerupDataBase* powerup) const;
  void Activate(PowerupDataBase* powerup);
  void Deactivate(const PowerupDataBase* powerup);

 protected:
  // For a child that has no moves left: so many new ones, and so much more to multiply the Fuel with.
  static constexpr int kExtraMoves = 5, kExtraMovesFuel = 3;

  static MinigameUIController* Frame();

  void LevelBegins();  // to be called when the level stands there and can be played
  void Win(int score);
  void AddMultiplier(int value);  // of the Fuel; the first one replaces the 1

 private:
  bool _isPlaying = false;
  int _multiplier = 1;
  std::vector<Ref<PowerupDataBase>> _powerups;  // that are on until the level is won
  AnalyticsEventPipe _analytics;
};
