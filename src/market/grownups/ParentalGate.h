#pragma once

#include <vector>

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "market/grownups/AnsweredGate.h"

// A question that grown-ups can answer and small children cannot: the sum of two numbers.
class ParentalGate : public AnsweredGate {
 public:
  NOT_STORED std::vector<Ref<Button>> _buttons;    // the first one stands for 1
  NOT_STORED std::vector<Ref<Text>> _numberTexts;  // the two numbers
  NOT_STORED Ref<Button> _closeButton;
  NOT_STORED int allowedMistakes = 0;

 private:
  void OnCreate() override;
  void ClickedNumber(int number);
  void SubtractTry(int number);

  int _sum = 0;
};
