/*
 * Turns the networks' units of 1/160 inch into pixels.
 */
#include "market/advertising/networks/AdSystemUtils.h"

#include <cmath>

#include "engine/device/Device.h"

float AdSystemUtils::GetDPI() {
  const float dotsPerInch = Device::Get().dotsPerInch;
  // Without a known density one unit counts as one pixel.
  return dotsPerInch > 0 ? dotsPerInch : kUnitsPerInch;
}

int AdSystemUtils::GetPixelsHeight(int size) {
  // At 320 dots per inch a size of 50 gives 320 * 50 / 160 = 100 pixels.
  return int(std::nearbyint(GetDPI() * float(size) / kUnitsPerInch));
}
