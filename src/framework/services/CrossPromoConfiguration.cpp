#include "framework/services/CrossPromoConfiguration.h"

#include <cmath>
#include <cstdint>

// The sums are compared as floats: devices that have seen a variant keep it.
const ABTextureAssetDynamicProperty::Entry* ABTextureAssetDynamicProperty::GetEntry(double percent) const {
  double place = Offset.value_or(0) + percent;
  if (place > 1) place -= 1;
  std::int64_t all = 0, sum = 0;
  for (const Entry& entry : Values) all += entry.Weight;
  const auto wanted = float(std::ceil(place * double(all)));
  for (const Entry& entry : Values) {
    sum += entry.Weight;
    if (float(sum) >= wanted) return &entry;
  }
  return Values.empty() ? nullptr : &Values.back();
}
