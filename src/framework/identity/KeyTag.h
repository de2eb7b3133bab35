#pragma once

#include "engine/objects/DataAsset.h"
#include "framework/utility/Framework.h"

namespace Framework::Core {

// What kind of thing an item is, or what a child has unlocked. Its name is all that counts.
class KeyTag : public DataAsset {
 public:
  // Whether both name the same kind; so do two that are missing.
  static bool AreEqual(const KeyTag* a, const KeyTag* b);
  // Also false for a tag of a derived class.
  bool Equals(const Object* other) const;
};

}  // namespace Framework::Core
