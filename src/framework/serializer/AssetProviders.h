#pragma once

#include "framework/serializer/InstanceProvider.h"

// Pictures and sounds are never saved by value. What this game ships is found by its number; what another
// game of the family has brought along is made of what the asset database keeps of it.
std::vector<std::unique_ptr<InstanceProvider>> MakeAssetProviders();
