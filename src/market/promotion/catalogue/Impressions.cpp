/*
 * Packs seen games into lists of at most 99 letters, one or more for each sender. A target that is
 * too long by itself is dropped, and a game seen twice is listed twice.
 */
#include "market/promotion/catalogue/Impressions.h"

#include <algorithm>

#include "framework/utility/ListExtensions.h"

namespace {

constexpr std::size_t kLongest = 99;  // letters that a report takes

}  // namespace

const std::string* BundleIdentifierShortner::TryGetShortIdentifier(
    const std::string& bundleIdentifier) const {
  const Entry* entry = First(_entries, &Entry::BundleIdentifier, bundleIdentifier);
  return entry ? &entry->ShortIdentifier : nullptr;
}

void ImpressionBatcher::AddImpression(const std::string& sender, const std::string& game, int abIndex) {
  const std::string target = game + ':' + std::to_string(abIndex);
  if (target.size() > kLongest) return;
  for (BundledImpressionData& data : _bundledImpressions) {
    // The 1 is the separator: "f:0" still fits after 95 letters, but not after 96.
    if (data.Sender != sender || data.Targets.size() + 1 + target.size() > kLongest) continue;
    data.Targets += ';' + target;
    return;
  }
  _bundledImpressions.push_back({sender, target});
}
