#pragma once

#include <bit>
#include <cstdint>
#include <stdexcept>
#include <utility>
#include <vector>

// Tables for numbers that are never 0, such as identifiers: flat memory, so that thousands of questions in a
// row cost little, and no allocation but for growth. Visits come in no order. Where a number goes is
// different in each game: no file can be made so that all of its numbers meet in one place.

std::uint64_t RandomFactor();  // an odd one, the same as long as the game runs

template <class Key, class T>
class NonZeroMap {
 public:
  explicit NonZeroMap(std::size_t expected = 0) { Resize(expected * 4 / 3 + 1); }

  std::size_t Count() const { return _count; }

  // Nothing changes when the key is known. Answers the value that is there now, and whether it is new.
  std::pair<T&, bool> Insert(Key key, T value) {
    if (key == 0) throw std::out_of_range("key");
    Slot* slot = &_slots[Place(key)];
    if (slot->key == key) return {slot->value, false};
    if (_count + 1 > _slots.size() / 4 * 3) {
      Resize(_slots.size() * 2);
      slot = &_slots[Place(key)];
    }
    ++_count;
    slot->key = key;
    slot->value = std::move(value);
    return {slot->value, true};
  }
  void Set(Key key, T value) {
    const auto [known, isNew] = Insert(key, value);
    if (!isNew) known = std::move(value);
  }

  T* Find(Key key) {
    Slot& slot = _slots[Place(key)];
    return key != 0 && slot.key == key ? &slot.value : nullptr;
  }
  const T* Find(Key key) const { return const_cast<NonZeroMap*>(this)->Find(key); }
  bool Contains(Key key) const { return Find(key); }

  // Calls visit(key, value) until one answers true.
  template <class Visit>
  void Foreach(Visit&& visit) const {
    for (const Slot& slot : _slots) {
      if (slot.key != 0 && visit(slot.key, slot.value)) return;
    }
  }

  template <class IsRemoved>
  void RemoveItems(IsRemoved&& isRemoved) {
    for (Slot& slot : _slots) {
      if (slot.key != 0 && isRemoved(slot.key, slot.value)) {
        slot = {};
        --_count;
      }
    }
    Resize(_slots.size());  // what stood behind them moves up
  }
  void Clear() {
    _slots.assign(_slots.size(), {});
    _count = 0;
  }

 private:
  struct Slot {
    Key key = 0;
    [[no_unique_address]] T value{};
  };

  // Where a key is, or would be.
  std::size_t Place(Key key) const {
    const std::size_t mask = _slots.size() - 1;
    const int shift = std::countl_zero(_slots.size()) + 1;  // what is left has as many bits as the mask
    std::size_t at = std::uint64_t(key) * _factor >> shift;
    while (_slots[at].key != 0 && _slots[at].key != key) at = (at + 1) & mask;
    return at;
  }
  void Resize(std::size_t least) {
    std::size_t size = 8;
    while (size < least) size *= 2;
    std::vector<Slot> old(size);
    old.swap(_slots);
    for (Slot& slot : old) {
      if (slot.key != 0) _slots[Place(slot.key)] = std::move(slot);
    }
  }

  std::uint64_t _factor = RandomFactor();
  std::vector<Slot> _slots;  // as many as a power of 2, a quarter of them free
  std::size_t _count = 0;
};

template <class T>
using IntDictionary = NonZeroMap<std::int32_t, T>;
template <class T>
using NonZeroLongMap = NonZeroMap<std::int64_t, T>;

class NonZeroIntSet {
 public:
  explicit NonZeroIntSet(std::size_t expected = 0) : _keys(expected) {}
  std::size_t Count() const { return _keys.Count(); }
  bool Insert(std::int32_t key) { return _keys.Insert(key, {}).second; }  // false when it was there
  bool Contains(std::int32_t key) const { return _keys.Contains(key); }
  void Clear() { _keys.Clear(); }

 private:
  struct Nothing {};
  IntDictionary<Nothing> _keys;
};
