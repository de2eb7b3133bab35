/*
 * Builds the page from copies of two samples, one copy for each group that is switched on, in the
 * order of the configuration.
 */
#include "market/promotion/screens/PromotionScreen.h"

#include "engine/objects/NamedCopy.h"

void PromotionScreen::Show() {
  const auto configuration = Services.Core->Tracker().Configuration;
  if (!configuration) return;
  for (const GamesGroup& one : configuration->Groups) {
    if (!one.IsOn(_showPropertyKey)) continue;
    const auto add = [&](const auto& sample) {
      auto* part = NamedCopy(sample.Get(), _groupsParent);
      part->Services = Services;
      // The group lives inside the configuration, so both are handed over together.
      part->Group = {configuration, &one};
    };
    one.GroupKey == _headerGroupKey ? add(_groupElementHeader) : add(_groupElementTemplate);
  }
}
