#pragma once

#include <fmt/format.h>

#include "engine/objects/Ref.h"

// On a display, if there is one, with at least so many digits.
template <class Label>
void ShowNumber(const Ref<Label>& display, int number, int digits = 1) {
  if (display) display->text = fmt::format("{:0{}}", number, digits);
}
