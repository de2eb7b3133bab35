/*
 * Works out one result from two stored numbers and an operation. Execute computes, rounds and only
 * then invokes OnExecuted, so listeners read the finished value; Revert likewise sets it to 0
 * before it invokes OnReverted.
 */
#include "framework/actions/ActionMath.h"

#include <cmath>

#include "engine/time/Random.h"
#include "framework/utility/Debug.h"

void ActionMath::Execute() {
  ActionBase::Execute();
  Compute();
  Round();
  OnExecuted.Invoke();
}

void ActionMath::Revert() {
  ActionBase::Revert();
  _result = 0;
  OnReverted.Invoke();
}

void ActionMath::Compute() {
  switch (operation) {
    case MathOperation::Add:
      _result = _firstValue + _secondValue;
      return;
    case MathOperation::Substract:
      _result = _firstValue - _secondValue;
      return;
    case MathOperation::Multiply:
      _result = _firstValue * _secondValue;
      return;
    case MathOperation::Divide:
      _result = HasDivisor(" Division by zero, result will be zero!") ? _firstValue / _secondValue : 0;
      return;
    case MathOperation::Mod:
      // fmod keeps the sign of the first value: -7 and 3 give -1.
      _result = HasDivisor(" Mod by zero, result will be zero!") ? std::fmod(_firstValue, _secondValue) : 0;
      return;
  }
  // SetOperationIndex takes any number, so 5 ends up here, and the former result stays.
  Warn(" Operation " + std::to_string(int(operation)) + " not defined!");
}

bool ActionMath::HasDivisor(const char* warning) const {
  if (_secondValue == 0) Warn(warning);
  return _secondValue != 0;
}

void ActionMath::Warn(const std::string& what) const {
  Debug::LogWarning(std::string(Class().name) + what, this);
}

void ActionMath::Round() {
  // -2.5 becomes -3 with Floor and -2 with Ceil.
  if (rounding == ResultRounding::Floor) _result = std::floor(_result);
  if (rounding == ResultRounding::Ceil) _result = std::ceil(_result);
}

int ActionMath::GetRandom(int min, int max) {
  if (!checkWhenGeneratingRandom) return Random::Range(min, max);
  if (!_randomizer) _randomizer.emplace(min, max);
  // Starts over once the numbers have run out, so a draw always finds one left.
  if (_randomizer->NumbersLeft() == 0) _randomizer->Reset();
  return _randomizer->GetRandom();
}
