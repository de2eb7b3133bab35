#pragma once

#include "engine/objects/Component.h"

// Something to pull or to turn, such as a crank or a cord: whatever a finger does to the Clickable beside it
// counts as a tap as soon as it is lifted, however far and however long it moved.
class Lever : public Component {};
