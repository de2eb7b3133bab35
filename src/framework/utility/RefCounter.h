#pragma once

#include <memory>

#include "engine/objects/Event.h"

// How many parties want something at the moment. Each holds a handle:
//
//   RefCounter::Handle hidden = banner->hideCounter.GetHandle();
class RUNTIME RefCounter {
 public:
  // Counts until it is disposed of, once at most, and at the latest when it goes. It may outlive its counter.
  class RUNTIME Handle {
   public:
    Handle() = default;
    Handle(Handle&&) = default;
    Handle& operator=(Handle&& other) noexcept {
      std::swap(_machine, other._machine);
      return *this;
    }
    ~Handle() { Dispose(); }

    void Dispose();

   private:
    friend RefCounter;
    explicit Handle(std::shared_ptr<RefCounter*> machine) : _machine(std::move(machine)) {}
    std::shared_ptr<RefCounter*> _machine;
  };

  RefCounter() = default;
  RefCounter(const RefCounter&) = delete;
  ~RefCounter() { *_self = nullptr; }

  Event<RefCounter*, unsigned> CountChanged;  // with the new count

  unsigned RefCount() const { return _refCount; }
  [[nodiscard]] Handle GetHandle();

 private:
  unsigned _refCount = 0;
  std::shared_ptr<RefCounter*> _self = std::make_shared<RefCounter*>(this);  // nullptr once it is gone
};
