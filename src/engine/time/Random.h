#pragma once

#include <cstdint>
#include <iterator>
#include <type_traits>

#include "engine/maths/Lists.h"
#include "engine/maths/Vector.h"

// Numbers that look random and follow from the seed alone, the same on every machine.
class RandomNumbers {
 public:
  RandomNumbers();  // the clock is their seed
  explicit RandomNumbers(std::uint64_t seed) : _state(seed) {}

  float Value();                  // in [0, 1]
  float Range(float a, float b);  // in [a, b]
  int Range(int a, int b);        // in [a, b), a when they are equal; a counts and b does not if b is less

 private:
  std::uint32_t Next();

  std::uint64_t _state;
};

// The numbers that all of the game shares. Main thread only.
namespace Random {

float Value();
float Range(float a, float b);
int Range(int a, int b);
float Range(Vector2 interval);  // from x to y

// Of what designers give in seconds: a longest one that is left at 0 counts as the shortest.
float Delay(float shortest, float longest);

// One of a list: a pointer to it, or where the list refers to things, to the thing itself. nullptr for an
// empty list.
template <class List>
auto Pick(List& list) {
  auto* one = std::empty(list) ? nullptr : std::data(list) + Range(0, Count(list));
  if constexpr (requires { std::is_pointer_v<decltype(one->Get())>; }) {
    return one ? one->Get() : nullptr;
  } else if constexpr (std::is_pointer_v<std::remove_reference_t<decltype(*one)>>) {
    return one ? *one : nullptr;
  } else {
    return one;
  }
}

void Seed(std::uint64_t seed);  // each game takes the time of its start unless it is given another one

}  // namespace Random
