#pragma once

#include <vector>

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "market/grownups/ParentalViewSystem.h"

// A question that grown-ups can answer and small children cannot: the sum of two numbers. It ends with its
// answer.
class ParentalGate : public Component, public IParentalGate {
 public:
  NOT_STORED std::vector<Ref<Button>> _buttons;    // the first one stands for 1
  NOT_STORED std::vector<Ref<Text>> _numberTexts;  // the two numbers
  NOT_STORED Ref<Button> _closeButton;
  NOT_STORED int allowedMistakes = 0;

  Task<bool> ShowAsync() override { return _answer.GetTask(); }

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
