#pragma once

#include <algorithm>
#include <functional>
#include <iterator>

// How many elements a list has, as a number that can be compared with others.
template <std::ranges::range List>
constexpr int Count(const List& list) {
  return int(std::size(list));
}

// Whether one of the elements is this value, or has it in that field: Contains(records, room, &Record::room)
template <std::ranges::range List, class Value, class Field = std::identity>
constexpr bool Contains(const List& list, const Value& value, Field field = {}) {
  return std::ranges::find(list, value, field) != std::end(list);
}

// The number of that element, or -1 when there is none.
template <std::ranges::range List, class Value, class Field = std::identity>
constexpr int IndexOf(const List& list, const Value& value, Field field = {}) {
  const auto found = std::ranges::find(list, value, field);
  return found == std::end(list) ? -1 : int(found - std::begin(list));
}
