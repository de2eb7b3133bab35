/*
 * Keeps braced places with their values and fills them into a text in one pass from left to right.
 */
#include "framework/services/SimpleVarReplacer.h"

#include <algorithm>

void SimpleVarReplacer::AddEntry(const std::string& key, std::string value) {
  const std::string place = '{' + key + '}';
  const auto entry = std::ranges::find(_replacementList, place, [](const auto& one) { return one.first; });
  if (entry == _replacementList.end()) {
    _replacementList.emplace_back(place, std::move(value));
  } else {
    entry->second = std::move(value);
  }
}

void SimpleVarReplacer::AddDynamicReplacements(const HaveDynamicProperties& record) {
  for (const StringDynamicProperty& option : record.StringOptions) {
    const std::string& key = option.Key;
    // The size comes first because front and back need a key that is not empty. "{}" passes and
    // gives an empty name.
    const bool isPlace = key.size() > 1 && key.front() == '{' && key.back() == '}';
    if (isPlace) AddEntry(key.substr(1, key.size() - 2), option.Value);
  }
}

std::string SimpleVarReplacer::Replace(std::string_view input) const {
  std::string output;
  while (!input.empty()) {
    const auto entry =
        std::ranges::find_if(_replacementList, [&](const auto& one) { return input.starts_with(one.first); });
    const bool isPlace = entry != _replacementList.end();
    // With SENDER set to "Tom", "Hi {SENDER}" is copied singly up to the brace; then "Tom" is
    // added and eight characters are skipped. Unknown places are copied as they stand.
    output += isPlace ? std::string_view(entry->second) : input.substr(0, 1);
    input.remove_prefix(isPlace ? entry->first.size() : 1);
  }
  return output;
}
