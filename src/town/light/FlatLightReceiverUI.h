#pragma once

#include "engine/controls/Graphic.h"
#include "town/light/FlatLightColor.h"

// Shows the light on a menu.
class FlatLightReceiverUI : public FlatLightColor<Graphic> {};
