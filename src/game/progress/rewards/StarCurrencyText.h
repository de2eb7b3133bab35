#pragma once

#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/maths/AnimationCurve.h"
#include "framework/actions/ActionAudioControl.h"

// Counts the player's Stars. The number runs to a new amount, and the star beside it hops meanwhile.
class StarCurrencyText : public Component {
 public:
  Ref<Text> currencyText;
  int animationDuration = 1;  // seconds
  Ref<Image> star;
  AnimationCurve starAnimation;  // of a hop: it begins and ends at 0
  MAYBE Ref<ActionAudioControl> soundEffect;

  void UpdateCurrencyInstant();

 private:
  void OnCreate() override;
  void StarAnimation();
};
