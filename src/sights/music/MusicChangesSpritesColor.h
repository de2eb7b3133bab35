#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "sights/music/LoudnessAudioControlBase.h"

// Plays a tune, and gives lamps the colour of its loudness.
class MusicChangesSpritesColor : public LoudnessAudioControlBase {
 public:
  int renderersToSkip = 0;              // lamps between two that take that colour
  int skippedRenderersColorOffset = 0;  // how many colours further on the others take theirs
  std::vector<Ref<SpriteRenderer>> lightSpritesArray;
  std::vector<Color> colorsArray;  // one for each interval
  Color silentSoundColor;

 protected:
  void LoudnessSorted(int index) override;
  void LoudnessIsZero() override;
};
