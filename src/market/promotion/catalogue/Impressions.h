#pragma once

#include <string>
#include <utility>
#include <vector>

#include "engine/reflection/Markers.h"

// Short names of the family's games, for reports that hold few letters.
struct STORED BundleIdentifierShortner {
  struct Entry {
    std::string ShortIdentifier;
    std::string BundleIdentifier;
  };
  std::vector<Entry> _entries;

  const std::string* TryGetShortIdentifier(const std::string& bundleIdentifier) const;  // or nullptr
};

// Games that somebody has seen in one place: "f:0;h:-1", each with the picture that it showed there.
struct RUNTIME BundledImpressionData {
  std::string Sender;
  std::string Targets;
};

// Gathers games that were seen, since one report has room for several.
class RUNTIME ImpressionBatcher {
 public:
  void AddImpression(const std::string& sender, const std::string& game, int abIndex);
  std::vector<BundledImpressionData> Take() { return std::exchange(_bundledImpressions, {}); }

 private:
  std::vector<BundledImpressionData> _bundledImpressions;
};
