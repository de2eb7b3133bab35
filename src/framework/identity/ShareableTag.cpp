#include "framework/identity/ShareableTag.h"

#include "engine/reflection/Hash.h"

namespace Framework::Core {

bool ShareableTag::AreEqual(const ShareableTag* a, const ShareableTag* b) {
  return a && b ? a->name == b->name : a == b;
}

bool ShareableTag::Equals(const Object* other) const {
  return other && &other->Class() == &Class() && other->Name() == name;
}

std::int32_t ShareableTag::GetHashCode() const { return GetInt32Hash(name); }

std::string ShareableTag::ToString(const ShareableTag* tag) { return tag ? tag->name : std::string(); }

}  // namespace Framework::Core
