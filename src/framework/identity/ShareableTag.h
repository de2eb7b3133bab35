#pragma once

#include <cstdint>

#include "framework/identity/Tag.h"

// Which of the things it is that travel between rooms and games. All games of the family know it by its name.
class ShareableTag : public Tag {
 public:
  // Of whatever kind they are.
  static bool AreEqual(const ShareableTag* a, const ShareableTag* b) { return HaveOneName(a, b); }
  std::int32_t GetHashCode() const;  // the same in all games

  // How files name it: empty for a tag that is missing.
  static std::string ToString(const ShareableTag* tag) { return tag ? tag->name : std::string(); }
};

class CharacterTag : public ShareableTag {};
class ShareableRoomTag : public ShareableTag {};         // what is held for another game
class ShareableVehicleTaskTag : public ShareableTag {};  // an errand of the phone's vehicles
class SkinTag : public ShareableTag {};
