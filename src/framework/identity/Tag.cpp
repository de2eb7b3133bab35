#include "framework/identity/Tag.h"

namespace Framework::Core {

bool Tag::Equals(const Object* other) const {
  return other && &other->Class() == &Class() && other->Name() == name;
}

}  // namespace Framework::Core
