#pragma once

#include "engine/drawing/Sprite.h"
#include "engine/objects/DataAsset.h"
#include "framework/rooms/Room.h"

// A prize, whoever hands it out. It is given first and shown then, so that nothing is lost when the child is
// called away meanwhile:
//
//   prize->Claim();
//   NotificationPopupController::Instance()->...
class OrvelPassRewardData : public DataAsset {
 public:
  enum class Type { DEFAULT = 0, DRAGGABLE = 1, SKIN = 2, PACK = 3 };

  Ref<Sprite> Icon;
  std::string ammount;              // beside the icon
  Type RewardType = Type::DEFAULT;  // what its card offers: to try it, to open it, or nothing

  // The prize is on disk at the end of the frame, together with all else that the caller changes in it.
  virtual void Claim() = 0;
  virtual Room* WhereToTry() const { return nullptr; }  // none where it leads nowhere

  // A thing that stands in a room from the beginning, and grows when a page of an album or a bag of the gift
  // store has given it. Nothing else can: content is told so by `RefuseToy`.
  virtual bool IsToy() const { return false; }
  static void RefuseToy(const OrvelPassRewardData* prize) {
    if (!prize || !prize->IsToy()) return;
    throw std::invalid_argument(
        prize->name + " would never arrive: toys come with pages of albums and bags of the gift store");
  }
};
