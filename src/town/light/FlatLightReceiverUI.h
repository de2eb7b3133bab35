#pragma once

#include "engine/controls/Graphic.h"
#include "town/light/FlatLightColor.h"

namespace Framework::Core {

// Shows the light on a menu.
class FlatLightReceiverUI : public FlatLightColor<Graphic> {};

}  // namespace Framework::Core
