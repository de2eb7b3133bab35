#pragma once

#include "engine/objects/DataAsset.h"
#include "engine/reflection/Markers.h"

// Sounds that are made louder and quieter together.
class AudioMixerGroup : public DataAsset {
 public:
  NOT_STORED float volume = 1;
};
