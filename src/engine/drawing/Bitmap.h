#pragma once

#include <cstdlib>
#include <vector>

#include "engine/maths/Color.h"

// Clear from the start without being written to: the system gives such memory bit by bit, when it is used.
struct ClearPixels {
  using value_type = Color32;
  template <class>
  struct rebind {
    using other = ClearPixels;
  };

  Color32* allocate(std::size_t count);
  void deallocate(Color32* pixels, std::size_t) noexcept { std::free(pixels); }
  void construct(Color32*) noexcept {}
  bool operator==(const ClearPixels&) const = default;
};

// Pixels in our own memory, row 0 at the bottom.
struct Bitmap {
  int width = 0;
  int height = 0;
  std::vector<Color32, ClearPixels> pixels;

  Bitmap() = default;
  Bitmap(int imageWidth, int imageHeight)
      : width(imageWidth), height(imageHeight), pixels(std::size_t(imageWidth) * std::size_t(imageHeight)) {}
  Color32* Row(int y) { return pixels.data() + std::size_t(y) * std::size_t(width); }
  const Color32* Row(int y) const { return pixels.data() + std::size_t(y) * std::size_t(width); }
};
