#pragma once

#include "framework/actions/ActionBase.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/utility/Randomizer.h"

// Calculates with two numbers that designers hand in, and keeps the result for them. It does so while it is
// disabled, too.
class ActionMath : public ActionBase {
 public:
  enum class MathOperation { Add = 0, Substract = 1, Multiply = 2, Divide = 3, Mod = 4 };
  enum class ResultRounding { None = 0, Floor = 1, Ceil = 2 };

  MathOperation operation = MathOperation::Add;
  ResultRounding rounding = ResultRounding::None;
  bool checkWhenGeneratingRandom = false;  // no number comes twice before all have come
  FrameworkEvent OnExecuted, OnReverted;

  void Execute() override;
  void Revert() override;  // the result is 0

  void SetOperationIndex(int index) { operation = static_cast<MathOperation>(index); }
  void SetFirstValue(float value) { _firstValue = value; }
  void SetSecondValue(float value) { _secondValue = value; }
  void Compute();
  void Round();
  float GetLastResult() const { return _result; }
  // Below max, or up to it when none may come twice: then the first call tells the range for good.
  int GetRandom(int min, int max);

 private:
  void Warn(const std::string& what) const;
  bool HasDivisor(const char* warning) const;

  float _firstValue = 0;
  float _secondValue = 0;
  float _result = 0;
  std::optional<Randomizer> _randomizer;
};
