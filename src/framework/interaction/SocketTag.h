#pragma once

#include <string_view>

#include "framework/identity/Tag.h"

// A kind of place, such as a shelf or a hat's: a socket says which kinds it is, an item which it fits.
class SocketTag : public Tag {
 public:
  static bool AreEqual(const SocketTag* a, const SocketTag* b) { return HaveOneName(a, b); }
  // Unless it has to be exact, a part of the name in small letters will do.
  bool IsCalled(std::string_view text, bool exactComparison) const;
};
