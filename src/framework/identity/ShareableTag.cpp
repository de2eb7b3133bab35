#include "framework/identity/ShareableTag.h"

#include "engine/reflection/Hash.h"

namespace Framework::Core {

std::int32_t ShareableTag::GetHashCode() const { return GetInt32Hash(name); }

}  // namespace Framework::Core
