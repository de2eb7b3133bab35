#pragma once

#include "engine/objects/Task.h"

// Leads to a wheel. Whoever has no free spin gets one for an advertisement, which is watched now; without
// advertisements it takes Hearts, which the wheel itself asks for. False: the way is closed, and a window
// tells, unless the player has broken off.
Task<bool> FindSpin(Ref<Component> asker, std::string wheel, std::string adSource);
