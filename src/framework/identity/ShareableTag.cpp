#include "framework/identity/ShareableTag.h"

#include "engine/reflection/Hash.h"

std::int32_t ShareableTag::GetHashCode() const { return GetInt32Hash(name); }
