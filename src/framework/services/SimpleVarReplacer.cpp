#include "framework/services/SimpleVarReplacer.h"

#include <algorithm>

namespace CrossPromo {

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
  for (const auto& [key, value] : record.StringOptions) {
    if (key.size() > 1 && key.front() == '{' && key.back() == '}')
      AddEntry(key.substr(1, key.size() - 2), value);
  }
}

std::string SimpleVarReplacer::Replace(std::string input) const {
  for (const auto& [place, value] : _replacementList) {
    for (std::size_t at = 0; (at = input.find(place, at)) != input.npos; at += value.size()) {
      input.replace(at, place.size(), value);
    }
  }
  return input;
}

}  // namespace CrossPromo
