#include "engine/drawing/Screen.h"

#include <algorithm>

#include "engine/time/PerGame.h"

namespace {

struct Shown {
  int width = 1920;
  int height = 1080;
  int refreshRate = 0;
};

PerGame<Shown> screen;

}  // namespace

int Screen::Width() { return screen->width; }
int Screen::Height() { return screen->height; }
void Screen::SetSize(int width, int height) {
  screen->width = std::max(width, 1);
  screen->height = std::max(height, 1);
}

int Screen::RefreshRate() { return screen->refreshRate; }
void Screen::SetRefreshRate(int picturesPerSecond) { screen->refreshRate = picturesPerSecond; }
