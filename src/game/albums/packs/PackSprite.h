/*
 * Puts the three pictures of a pack onto its images. Only the whole one may be missing; both torn
 * halves are needed.
 */
#pragma once

#include "engine/controls/Image.h"
#include "game/progress/cards/PackInfoData.h"

// A pack, whole and torn.
class PackSprite : public Component {
 public:
  MAYBE Ref<Image> fullPackSprite;
  Ref<Image> topPackSprite, bottomPackSprite;

  void SetSprites(const PackInfoData* pack) const {
    if (fullPackSprite) fullPackSprite->sprite = pack->full;
    topPackSprite->sprite = pack->strippedTop;
    bottomPackSprite->sprite = pack->strippedBottom;
  }
};
