#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "framework/utility/Framework.h"

// For features that read and change their own part of a record of the SaveManager:
//
//   auto* info = First(save->commonJson.roomAmbients, &FlatLightRoomAmbientInfo::roomName, room);
namespace Framework::Core {

// The first entry whose field has this value, or nullptr.
template <class List, class Field>
auto* First(List& entries, Field field, const std::string& value) {
  const auto found = std::ranges::find(entries, value, field);
  return found == entries.end() ? nullptr : &*found;
}

template <class List, class Field>
void Erase(List& entries, Field field, const std::string& value) {
  std::erase_if(entries, [&](const auto& entry) { return entry.*field == value; });
}

inline void AddOnce(std::vector<std::string>& list, const std::string& value) {
  if (!std::ranges::count(list, value)) list.push_back(value);
}

template <class Map, class Key>
int ValueOf(const Map& map, const Key& key) {
  const auto found = map.find(key);
  return found == map.end() ? 0 : found->second;
}

}  // namespace Framework::Core
