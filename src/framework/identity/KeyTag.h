#pragma once

#include "framework/identity/Tag.h"

// What kind of thing an item is, or what a child has unlocked.
class KeyTag : public Tag {
 public:
  static bool AreEqual(const KeyTag* a, const KeyTag* b) { return HaveOneName(a, b); }
};
