#pragma once

#include <string>

#include "engine/controls/Text.h"
#include "tests/TestGame.h"

// The button that answers the question for grown-ups, a wrong one if the sum is to be off.
inline std::string AnswerButton(const TestGame& game, int off = 0) {
  const int sum = std::stoi(game.Get<Text>("first")->text) + std::stoi(game.Get<Text>("second")->text);
  return "answer" + std::to_string(sum == 9 && off ? 8 : sum + off);
}

inline void AnswerAsGrownUp(TestGame& game, int off = 0) {
  if (Scenes::FindObject("birthYear(Clone)")) {
    for (const char* key : {"key1", "key9", "key8", "key4"}) game.Tap(key);
    game.Wait(1);
  } else {
    game.Tap(AnswerButton(game, off));
  }
  game.Step(3);
}
