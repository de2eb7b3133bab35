#pragma once

#include "engine/drawing/SortingGroup.h"

// Whether a finger meets `a` before `b`: by order and z of the groups and of those around them, whatever
// their layers. Of two that are equal the more deeply nested one is in front.
bool IsInFront(const SortingGroup* a, const SortingGroup* b);

// The order for something that stands at this height: what is lower is in front.
int GetOrderByY(float y);
