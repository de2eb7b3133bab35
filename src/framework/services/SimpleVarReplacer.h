#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "framework/services/CrossPromoConfiguration.h"

// Fills in the places of a text, such as "{SENDER}". Places in what is filled in stay: options from the net
// could name each other for ever.
class RUNTIME SimpleVarReplacer {
 public:
  void AddEntry(const std::string& key, std::string value);  // without braces; the last value counts
  // Adds the options of a record whose keys have braces.
  void AddDynamicReplacements(const HaveDynamicProperties& record);

  std::string Replace(std::string_view input) const;

 private:
  std::vector<std::pair<std::string, std::string>> _replacementList;
};
