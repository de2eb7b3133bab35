#pragma once

#include <fmt/format.h>

#include "engine/text/TextMesh.h"

// A number on a cabinet, with at least so many digits. It may have no display for it.
inline void ShowNumber(TextMesh* display, int number, int digits) {
  if (display) display->text = fmt::format("{:0{}}", number, digits);
}
