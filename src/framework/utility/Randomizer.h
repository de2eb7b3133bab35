#pragma once

#include <vector>

#include "framework/utility/NumberRange.h"

// Draws whole numbers of a range, both ends included, none twice until it is reset.
class Randomizer {
 public:
  Randomizer(int min, int max) : _minimum(min), _maximum(max) { Reset(); }
  explicit Randomizer(const NumberRange& range) : Randomizer(range.Minimum(), range.Maximum()) {}

  static constexpr int kNone = -999999;

  int Minimum() const { return _minimum; }
  int Maximum() const { return _maximum; }
  int NumbersLeft() const { return _numbersLeft; }
  int LastNumber() const { return _lastNumber; }  // kNone before the first

  int GetRandom();                // throws when all have been drawn
  int GetRandom(bool dontCheck);  // any number at all if set
  int GetSemi();                  // any but the last one
  void Reset();

  // The digits of a number, with so many behind the point and without it: 2.5 with 3 is 2500.
  static int NormalizeFloat(float value, int decimals);

 private:
  int Draw() const;

  int _minimum;
  int _maximum;
  int _numbersLeft;
  int _lastNumber = kNone;
  std::vector<int> _asked;
};
