#pragma once

#include <utility>
#include <vector>

#include "framework/utility/RefCounter.h"

// Handles that are disposed of together, each with a value to find it by. Whoever is told that a counter has
// changed may add more: these stay.
template <class T = std::nullptr_t>
class HandleList {
 public:
  void Add(RefCounter::Handle handle, T value = {}) {
    _entries.push_back({std::move(handle), std::move(value)});
  }

  // All with this value, the last first. With `removeAll` nobody is told before they are all out of the list.
  void Dispose(const T& value, bool removeAll) {
    std::vector<RefCounter::Handle> removed;
    for (std::size_t i = _entries.size(); i-- > 0;) {
      if (i >= _entries.size() || !(_entries[i].value == value)) continue;
      removed.push_back(std::move(_entries[i].handle));
      _entries.erase(_entries.begin() + std::ptrdiff_t(i));
      if (!removeAll) removed.back().Dispose();
    }
    for (RefCounter::Handle& handle : removed) handle.Dispose();
  }
  void DisposeHandles() {
    for (Entry& entry : std::exchange(_entries, {})) entry.handle.Dispose();
  }

 private:
  struct Entry {
    RefCounter::Handle handle;
    T value;
  };
  std::vector<Entry> _entries;
};
