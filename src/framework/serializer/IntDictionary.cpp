/*
 * Joins two random draws into one factor; being odd, it gives different keys different products.
 */
#include "framework/serializer/IntDictionary.h"

#include <random>

std::uint64_t RandomFactor() {
  static const std::uint64_t factor = [] {
    std::random_device random;
    return std::uint64_t{random()} << 32 | random() | 1;
  }();
  return factor;
}
