#pragma once

#include <span>

#include "engine/objects/Ref.h"
#include "engine/objects/Transform.h"
#include "framework/identity/KeyTag.h"

// The goods of a stall are sets, all below one object. One of them is there, and the others wait above, where
// nobody sees them. Whatever a child has put there falls down, but for things with that tag.
void ShowSet(std::span<const Ref<Transform>> sets, int shown, KeyTag* staying);
