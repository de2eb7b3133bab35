/*
 * Turns a 64-bit state into numbers in a wanted range. Every result is scaled from the upper 32
 * bits of one mixing step, and the free functions share one generator for each game, so an
 * additional call anywhere shifts all that follow.
 */
#include "engine/time/Random.h"

#include "engine/time/PerGame.h"
#include "engine/time/Time.h"

RandomNumbers::RandomNumbers() : RandomNumbers(std::uint64_t(Time::GetClock().UtcTicks())) {}

// SplitMix64: any seed will do, 0 and neighbours included.
std::uint32_t RandomNumbers::Next() {
  _state += 0x9e3779b97f4a7c15;
  std::uint64_t mixed = _state;
  mixed = (mixed ^ (mixed >> 30)) * 0xbf58476d1ce4e5b9;
  mixed = (mixed ^ (mixed >> 27)) * 0x94d049bb133111eb;
  return std::uint32_t((mixed ^ (mixed >> 31)) >> 32);
}

float RandomNumbers::Value() { return Range(0.0f, 1.0f); }

float RandomNumbers::Range(float a, float b) {
  // Divided by the greatest value, not by 2^32, so that b itself can come up.
  const double part = Next() / double(UINT32_MAX);
  return float(a * (1 - part) + b * part);
}

int RandomNumbers::Range(int a, int b) {
  // In 64 bits, as the distance between two ints may not fit an int.
  const std::int64_t width = std::int64_t(b) - a;
  const std::uint64_t count = std::uint64_t(width < 0 ? -width : width);
  // Scales without a modulo: for Range(0, 10), a draw of 2^31 gives 5. The product fits 64 bits
  // since both factors are below 2^32. Range(5, 2) has 3 steps and gives 5, 4 or 3.
  const auto steps = std::int64_t(Next() * count >> 32);
  return int(width < 0 ? a - steps : a + steps);
}

namespace {

PerGame<RandomNumbers> numbers;

}  // namespace

float Random::Value() { return numbers->Value(); }

float Random::Range(float a, float b) { return numbers->Range(a, b); }

int Random::Range(int a, int b) { return numbers->Range(a, b); }
float Random::Range(Vector2 interval) { return Range(interval.x, interval.y); }

float Random::Delay(float shortest, float longest) {
  return shortest < longest ? Range(shortest, longest) : shortest;
}

void Random::Seed(std::uint64_t seed) { *numbers = RandomNumbers(seed); }
