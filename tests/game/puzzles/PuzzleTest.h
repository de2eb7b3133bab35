/*
 * Gives puzzle tests a visit that starts in the bedroom, opens a puzzle by its number and goes
 * back, with short ways to read the currencies. Leave needs a puzzle that is open.
 */
#pragma once

#include <gmock/gmock.h>

#include "framework/rooms/CurrencyManager.h"
#include "game/puzzles/frame/MiniGameManager.h"
#include "game/puzzles/frame/MinigameUIController.h"
#include "tests/Visits.h"

// The puzzles of the sample town, which has no advertisements.
class PuzzleTest : public VisitTest {
 protected:
  enum Puzzle { kBalls, kBirds, kBubbles, kButtons };  // as in the menu

  PuzzleTest() : VisitTest("Bedroom") {}

  template <class Game = FreemiumMinigameBase>
  Game* Open(Puzzle puzzle) {
    Games()->OpenMiniGame(puzzle);
    Arrive(game, kPuzzles);
    game.Wait(1.5f);
    // The cast is unchecked, so Game must fit the puzzle that was asked for.
    return static_cast<Game*>(MinigameUIController::Instance()->Game());
  }
  void Leave() {
    game.Tap("closePuzzle");
    Arrive(game, "Bedroom");
  }

  static MiniGameManager* Games() { return Find<MiniGameManager>(); }
  static int Fuel() { return Find<CurrencyManager>()->GetFuel(); }
  static int Hearts() { return Find<CurrencyManager>()->GetHearts(); }
  // AddHearts takes a difference: with 2 there and 5 wanted, it adds 3.
  static void GiveHearts(int count) { Find<CurrencyManager>()->AddHearts(count - Hearts()); }
  std::string Counter() const { return game.Get<TextComponent>("remaining/counter")->text; }
  bool IsThere(const char* name) const { return game.FindIfAny(name); }
};
