#pragma once

#include <algorithm>
#include <cstdint>
#include <string>
#include <vector>

#include "framework/utility/ListExtensions.h"

// For features that read and change their own part of a record of the SaveManager:
//
//   auto* info = First(save->commonJson.roomAmbients, &FlatLightRoomAmbientInfo::roomName, room);

template <class List, class Field>
void Erase(List& entries, Field field, const std::string& value) {
  std::erase_if(entries, [&](const auto& entry) { return entry.*field == value; });
}

inline void AddOnce(std::vector<std::string>& list, const std::string& value) {
  if (!Contains(list, value)) list.push_back(value);
}

template <class Map, class Key>
int ValueOf(const Map& map, const Key& key) {
  const auto found = map.find(key);
  return found == map.end() ? 0 : found->second;
}

// How much a child can have of anything, also where a record says something else.
inline int Counted(std::int64_t amount) {
  constexpr std::int64_t kMost = 1'000'000;
  return int(std::clamp(amount, std::int64_t{0}, kMost));
}

// Lists with an entry for each of something that designers list. An entry that is missing is as it began.
template <class T>
T EntryAt(const std::vector<T>& list, int index, T atFirst) {
  return index < Count(list) ? list[index] : atFirst;
}

// `atFirst(i)` tells of those before it that are missing, too.
template <class T, class AtFirst>
void SetEntryAt(std::vector<T>& list, int index, T value, AtFirst&& atFirst) {
  while (Count(list) <= index) list.push_back(atFirst(Count(list)));
  list[index] = value;
}
