#include "engine/drawing/Screen.h"

#include <algorithm>

#include "engine/time/PerGame.h"

namespace {

struct Size {
  int width = 1920;
  int height = 1080;
};

PerGame<Size> size;

}  // namespace

int Screen::Width() { return size->width; }
int Screen::Height() { return size->height; }
void Screen::SetSize(int width, int height) { *size = {std::max(width, 1), std::max(height, 1)}; }
