#pragma once

#include <vector>

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/objects/Task.h"

// A question that grown-ups can answer and small children cannot: the sum of two numbers. It ends with its
// answer.
class ParentalGate : public Component {
 public:
  NOT_STORED std::vector<Ref<Button>> _buttons;    // the first one stands for 1
  NOT_STORED std::vector<Ref<Text>> _numberTexts;  // the two numbers
  NOT_STORED Ref<Button> _closeButton;
  NOT_STORED int allowedMistakes = 0;

  Task<bool> ShowAsync() const { return _answer.GetTask(); }  // whether it was answered rightly

 private:
  void OnCreate() override;
  void OnDestroy() override;
  void ClickedNumber(int number);
  void SubtractTry(int number);
  void End(bool isPassed);

  int _sum = 0;
  TaskSource<bool> _answer;
  bool _hasEnded = false;
};

// Shows such a question to whoever wants to leave the game: to other games, to the store, to the net.
class ParentalViewSystem : public Component {
 public:
  NOT_STORED Ref<ParentalGate> gate;  // template

 private:
  void OnStart() override;
  Task<bool> Show();
};
