#pragma once

#include <mutex>
#include <string>
#include <vector>

#include "engine/log/Log.h"

// Listens to the log as long as it lives, also when a test ends early.
class Heard {
 public:
  explicit Heard(Log::Kind least = Log::Kind::Information)
      : _before(Log::SetListener([this, least](const Log::Entry& entry) {
          if (entry.kind < least) return;
          const std::lock_guard lock(_mutex);  // workers log, too
          _lines.push_back(entry.text + (entry.context.empty() ? "" : " [" + entry.context + "]"));
        })) {}
  ~Heard() { Log::SetListener(_before); }
  Heard(const Heard&) = delete;
  Heard& operator=(const Heard&) = delete;

  std::vector<std::string> Lines() const {
    const std::lock_guard lock(_mutex);
    return _lines;
  }

 private:
  mutable std::mutex _mutex;
  std::vector<std::string> _lines;
  Log::Listener _before;
};
