#include "framework/identity/Tag.h"

bool Tag::Equals(const Object* other) const {
  return other && &other->Class() == &Class() && other->Name() == name;
}
