#pragma once

#include <string>

#include "engine/controls/Text.h"
#include "engine/tween/Tweens.h"

// Lets the number that a text shows run to another one.
template <class Text>
Tween* RunNumber(Text* text, int to, float seconds) {
  Tweens::Kill(text);
  return Tweens::Change(
             text, [](Text& shown) { return float(std::atoi(shown.text.c_str())); },
             [](Text& shown, float number) { shown.text = std::to_string(int(number)); }, float(to), seconds)
      ->SetEase(Ease::Linear);
}

// The same for a currency, whose icon hops meanwhile. A hop begins and ends at 0. Either may be none.
void RunCounter(Text* number, Transform* icon, int to, float seconds, const AnimationCurve& hop);
