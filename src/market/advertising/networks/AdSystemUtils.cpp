#include "market/advertising/networks/AdSystemUtils.h"

#include <cmath>

#include "engine/device/Device.h"

constexpr float kUnitsPerInch = 160;

float AdSystemUtils::GetDPI() {
  const float dotsPerInch = Device::Get().dotsPerInch;
  return dotsPerInch > 0 ? dotsPerInch : kUnitsPerInch;
}

int AdSystemUtils::GetPixelsHeight(int size) {
  return int(std::nearbyint(GetDPI() * float(size) / kUnitsPerInch));
}
