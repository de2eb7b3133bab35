/*
 * Fades a cover between white and white without opacity, so that no other tint appears on the way.
 * SetWhiteScreen jumps to the covered state and lets the cover take touches.
 */
#include "game/progress/screens/UITransition.h"

#include "game/progress/widgets/BackgroundFader.h"

namespace {

constexpr Color kTransparent{1, 1, 1, 0};

}  // namespace

Task<> UITransition::Show() {
  co_await UIScreen::Show();
  co_await FadeCover(whiteScreen, Color::kWhite, duration, {}, true);
}
Task<> UITransition::Hide() {
  co_await UIScreen::Hide();
  co_await FadeCover(whiteScreen, kTransparent, duration, {}, false);
}

void UITransition::SetWhiteScreen() {
  whiteScreen->color = Color::kWhite;
  whiteScreen->isTouchable = true;
}
