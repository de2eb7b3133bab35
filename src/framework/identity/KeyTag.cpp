#include "framework/identity/KeyTag.h"

namespace Framework::Core {

bool KeyTag::AreEqual(const KeyTag* a, const KeyTag* b) { return a && b ? a->name == b->name : a == b; }

bool KeyTag::Equals(const Object* other) const {
  return other && &other->Class() == &Class() && other->Name() == name;
}

}  // namespace Framework::Core
