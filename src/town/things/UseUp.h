#pragma once

#include <span>

#include "engine/maths/Color.h"
#include "engine/objects/Component.h"

class Draggable;

// What becomes of things in a machine.

// The item goes back to where it came from, or for good. Its place is free at once. Until the item is back it
// waits in the machine, since the dish that it lay in may be eaten by then.
void UseUp(Draggable* item, const Component* machine, bool scaleDown);

// The mean. White if there are none.
inline Color Mixed(std::span<const Color> colors) {
  if (colors.empty()) return Color::kWhite;
  Color sum{0, 0, 0, 0};
  for (const Color& color : colors) sum = sum + color;
  return sum * (1.0f / float(colors.size()));
}
