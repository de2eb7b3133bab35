/*
 * Draws numbers at random and repeats the draw until one is new. _asked holds those already given
 * out and _numbersLeft how many remain; Reset restores both together.
 */
#include "framework/utility/Randomizer.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

#include "engine/maths/Lists.h"
#include "engine/maths/Maths.h"
#include "engine/time/Random.h"

namespace {

constexpr const char* kAllDrawn =
    "You have generated all numbers between min and max, call reset if you want to begin again.";

}  // namespace

int Randomizer::GetRandom() {
  if (_numbersLeft < 1) throw std::out_of_range(fmt::format("{}({},{})", kAllDrawn, _minimum, _maximum));
  return GetRandom(false);
}

int Randomizer::GetRandom(bool dontCheck) {
  // Such a draw is not recorded and leaves _numbersLeft as it was.
  if (dontCheck) return _lastNumber = Draw();
  // The loop below ends only if some number is still undrawn, which this check ensures.
  if (_numbersLeft < 1) throw std::out_of_range(kAllDrawn);
  do {
    _lastNumber = Draw();
  } while (Contains(_asked, _lastNumber));
  _asked.push_back(_lastNumber);
  --_numbersLeft;
  return _lastNumber;
}

int Randomizer::GetSemi() {
  // With a single number in the range there is no other to wait for, so it may repeat.
  int number = Draw();
  while (number == _lastNumber && _minimum != _maximum) number = Draw();
  return _lastNumber = number;
}

void Randomizer::Reset() {
  _asked.clear();
  // Both ends count, and the bounds may be swapped: 3 and 7 give 5 numbers.
  _numbersLeft = std::abs(_maximum - _minimum) + 1;
}

int Randomizer::Draw() const { return RoundToInt(Random::Range(float(_minimum), float(_maximum))); }

int Randomizer::NormalizeFloat(float value, int decimals) {
  std::string text = fmt::to_string(value);
  const std::size_t point = std::min(text.find('.'), text.size());
  std::string digits = text.substr(std::min(point + 1, text.size()));
  // Pads with zeros or cuts without rounding: with 2 decimals, 2.345 gives 234 and 7 gives 700.
  digits.resize(std::size_t(decimals), '0');
  return std::stoi(text.substr(0, point) + digits);
}
