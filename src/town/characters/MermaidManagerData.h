#pragma once

#include "town/characters/CharacterFishTail.h"

// The tails that there are.
class MermaidManagerData : public DataAsset {
 public:
  MAYBE NOT_STORED std::vector<Ref<CharacterFishTail>> normalFishTails, babyFishTails;
  NOT_STORED float underwaterGravity = 0;
};
