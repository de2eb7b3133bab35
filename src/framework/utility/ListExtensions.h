#pragma once

#include <algorithm>
#include <concepts>
#include <iterator>
#include <utility>
#include <vector>

#include "engine/maths/Lists.h"
#include "engine/objects/Ref.h"
#include "engine/time/Random.h"

// What a list leads to: its elements, or what they point to.
template <class T>
auto* PointerTo(T& element) {
  if constexpr (std::is_pointer_v<T>) {
    return element;
  } else {
    return &element;
  }
}
template <class T>
T* PointerTo(Ref<T>& element) {
  return element.Get();
}
template <class T>
T* PointerTo(const Ref<T>& element) {
  return element.Get();
}

// The first element that the predicate accepts, or nullptr.
template <class List, class Predicate>
auto* First(List&& list, Predicate&& fits) {
  const auto found = std::ranges::find_if(list, fits);
  return found == std::end(list) ? nullptr : PointerTo(*found);
}
// The first one whose field has this value: First(records, &Record::roomName, room)
template <class List, class Field, class Value>
auto* First(List&& list, Field field, const Value& value) {
  const auto found = std::ranges::find(list, value, field);
  return found == std::end(list) ? nullptr : PointerTo(*found);
}

// The element with that number, or nullptr when there is none.
template <class List>
auto* At(List& list, int index) {
  return index >= 0 && index < Count(list) ? &list[index] : nullptr;
}

// The place with that number where the last one is followed by the first: -1 is the last one. 0 if there is
// none.
inline int Around(int index, std::size_t count) {
  const int places = int(count);
  return places == 0 ? 0 : (index % places + places) % places;
}

// In constant time: the last element takes the place. Throws std::out_of_range.
template <class T>
void RemoveBySwap(std::vector<T>& list, std::size_t index) {
  T& place = list.at(index);
  if (index + 1 < list.size()) place = std::move(list.back());
  list.pop_back();
}

// The first that the predicate accepts.
template <class T, std::predicate<const T&> Predicate>
void RemoveBySwap(std::vector<T>& list, Predicate&& predicate) {
  RemoveBySwap(list, std::size_t(std::ranges::find_if(list, predicate) - list.begin()));
}

// `draw(0, n)` answers a number below n.
template <class T, class Draw>
void Shuffle(std::vector<T>& list, Draw&& draw) {
  for (std::size_t left = list.size(); left > 1; --left) {
    std::swap(list[left - 1], list[draw(0, int(left))]);
  }
}
template <class T>
void Shuffle(std::vector<T>& list) {
  Shuffle(list, [](int from, int below) { return Random::Range(from, below); });
}
// The same seed always gives the same order.
template <class T>
void Shuffle(std::vector<T>& list, int seed) {
  Shuffle(list, [numbers = RandomNumbers(std::uint64_t(seed))](int from, int below) mutable {
    return numbers.Range(from, below);
  });
}
