#pragma once

#include <cstdint>

#include "engine/objects/DataAsset.h"
#include "framework/utility/Framework.h"

namespace Framework::Core {

// Which of the things it is that travel between rooms and games. All games of the family know it by its name.
class ShareableTag : public DataAsset {
 public:
  // Whether both have the same name, of whatever kind they are; so do two that are missing.
  static bool AreEqual(const ShareableTag* a, const ShareableTag* b);
  bool Equals(const Object* other) const;  // the same name and kind
  std::int32_t GetHashCode() const;        // the same in all games

  // How files name it: empty for a tag that is missing.
  static std::string ToString(const ShareableTag* tag);
};

class CharacterTag : public ShareableTag {};
class ShareableRoomTag : public ShareableTag {};         // what is held for another game
class ShareableVehicleTaskTag : public ShareableTag {};  // an errand of the phone's vehicles
class SkinTag : public ShareableTag {};

}  // namespace Framework::Core
