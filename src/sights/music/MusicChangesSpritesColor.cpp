/*
 * Recolours the lamps at a measurement, after the base class has raised its own events.
 */
#include "sights/music/MusicChangesSpritesColor.h"

#include "engine/maths/Lists.h"
#include "framework/utility/space/SpriteColor.h"

void MusicChangesSpritesColor::LoudnessSorted(int index) {
  LoudnessAudioControlBase::LoudnessSorted(index);
  if (colorsArray.empty()) return;
  // Skipping 2 gives a period of 3: lamps 0, 3 and 6 take the interval's colour, the others the
  // offset one. A negative setting counts as 0, or the period could become zero.
  const int period = std::max(renderersToSkip, 0) + 1;
  for (int i = 0; i < Count(lightSpritesArray); ++i) {
    const int color = i % period == 0 ? index : index + std::max(skippedRenderersColorOffset, 0);
    SpriteRenderer* lamp = lightSpritesArray[i];
    // Colours wrap round: interval 4 with an offset of 2 among five colours gives 6 % 5 = 1.
    if (lamp) SetSpriteColor(lamp, colorsArray[std::size_t(color) % colorsArray.size()]);
  }
}

void MusicChangesSpritesColor::LoudnessIsZero() {
  LoudnessAudioControlBase::LoudnessIsZero();
  for (SpriteRenderer* lamp : Existing(lightSpritesArray)) SetSpriteColor(lamp, silentSoundColor);
}
