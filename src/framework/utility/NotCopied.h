#pragma once

#include "engine/reflection/Markers.h"

// What a record is doing at the moment: its copies begin at rest.
template <class T>
struct RUNTIME NotCopied : T {
  NotCopied() = default;
  NotCopied(const NotCopied&) : T() {}
  NotCopied(NotCopied&&) noexcept = default;  // a list that grows disturbs nobody
  NotCopied& operator=(const NotCopied&) {
    static_cast<T&>(*this) = T();
    return *this;
  }
  NotCopied& operator=(NotCopied&&) noexcept = default;
  using T::operator=;
};
