/*
 * Hands out zeroed pixel memory, or throws std::bad_alloc where there is none.
 */
#include "engine/drawing/Bitmap.h"

#include <new>

Color32* ClearPixels::allocate(std::size_t count) {
  if (void* memory = std::calloc(count, sizeof(Color32))) return static_cast<Color32*>(memory);
  throw std::bad_alloc();
}
