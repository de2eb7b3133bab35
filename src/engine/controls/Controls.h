#pragma once

#include "engine/controls/Graphic.h"

// All that canvases show.
namespace Controls {

// The front one that a finger at this place of the screen meets, or nullptr.
Graphic* At(Vector2 pixels);

// For the engine, which does this once for each frame.
void Draw(DrawList& list);

}  // namespace Controls
