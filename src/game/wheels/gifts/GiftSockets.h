#pragma once

#include <vector>

#include "engine/objects/Ref.h"
#include "framework/utility/Framework.h"

// Hides gifts that have not been earned. Those that have grow, one after the other; where one has been taken
// away, nothing can be put any more.
void ShowGifts(const std::vector<Ref<Socket>>& sockets, bool areEarned);
