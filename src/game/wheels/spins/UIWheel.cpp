/*
 * Turns the content on before UIScreen::Show starts, and returns that call's task.
 */
#include "game/wheels/spins/UIWheel.h"

Task<> UIWheel::Show() {
  ShowContent(true);
  return UIScreen::Show();
}
