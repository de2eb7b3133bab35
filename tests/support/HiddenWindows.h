#pragma once

#include <cstdlib>

// Windows open from now on where nobody sees them. Ctrl-C ends the process all the same: left to itself, SDL
// takes it as a wish to close the window.
inline void HideWindows(const char* driver = "dummy") {
  setenv("SDL_VIDEODRIVER", driver, true);
  setenv("SDL_NO_SIGNAL_HANDLERS", "1", true);
}
