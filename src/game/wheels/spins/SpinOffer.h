#pragma once

#include "engine/objects/Task.h"

// Leads to a wheel. Whoever has no free spin gets one for an advertisement, which is watched now; without
// advertisements it takes Hearts, which the wheel itself asks for. Answers false when there is no spin to be
// had, or when the player breaks off the advertisement. A window tells when only the net is missing.
Task<bool> FindSpin(Ref<Component> asker, std::string wheel, std::string adSource);
