#pragma once

#include <string>

#include "engine/controls/Text.h"
#include "tests/TestGame.h"

// Answers the question for grown-ups, wrongly if the sum is to be off.
inline void AnswerAsGrownUp(TestGame& game, int off = 0) {
  const int sum = std::stoi(game.Get<Text>("first")->text) + std::stoi(game.Get<Text>("second")->text);
  game.Tap("answer" + std::to_string(sum == 9 && off ? 8 : sum + off));
  game.Step(3);
}
