#pragma once

#include <algorithm>
#include <vector>

#include "engine/objects/DataAsset.h"
#include "engine/objects/Ref.h"

// An asset that is nothing but its name. Code compares tags of one kind with AreEqual, never by address.
class Tag : public DataAsset {
 public:
  bool Equals(const Object* other) const;  // exactly the same kind and name
  template <class T>
  bool IsAmong(const std::vector<Ref<T>>& tags) const {
    return std::ranges::any_of(tags, [this](const Tag* one) { return HaveOneName(this, one); });
  }

 protected:
  // So do two that are missing.
  static bool HaveOneName(const Tag* a, const Tag* b) { return a == b || (a && b && a->name == b->name); }
};
