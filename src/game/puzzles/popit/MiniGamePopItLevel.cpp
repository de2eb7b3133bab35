/*
 * Subscribes to each button below the board at creation and counts it, then counts down with each
 * pop. The last pop reports the full number, which is why _buttons is kept beside _remainingPops.
 */
#include "game/puzzles/popit/MiniGamePopItLevel.h"

#include "engine/drawing/SpriteRenderer.h"
#include "game/puzzles/popit/PopButton.h"

void MiniGamePopItLevel::OnCreate() {
  for (PopButton* button : object->AllBelow<PopButton>()) {
    button->OnPopped += {this, &MiniGamePopItLevel::CountPop};
    ++_buttons;
  }
  _remainingPops = _buttons;
}

void MiniGamePopItLevel::CountPop() {
  if (--_remainingPops == 0) OnSolved(_buttons);
}

void MiniGamePopItLevel::ShowRainbow(bool isShown) {
  Get<SpriteRenderer>()->sprite = isShown ? rainbowBackground : defaultBackground;
}
