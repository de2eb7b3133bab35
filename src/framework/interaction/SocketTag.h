#pragma once

#include "framework/identity/Tag.h"

namespace Framework::Core {

// A kind of place, such as a shelf or a hat's: a socket says which kinds it is, an item which it fits.
class SocketTag : public Tag {
 public:
  static bool AreEqual(const SocketTag* a, const SocketTag* b) { return HaveOneName(a, b); }
};

}  // namespace Framework::Core
