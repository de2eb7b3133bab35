/*
 * Showing and hiding fire their event first and then wait; a content screen switches its first
 * child only after that.
 */
#include "game/progress/screens/UIScreen.h"

// A pure virtual destructor still needs a body, because destructors of derived classes call it.
UIScreen::~UIScreen() = default;
UIContentScreen::~UIContentScreen() = default;

Task<> UIScreen::Show() {
  onShow.Invoke();
  return Delay(0);
}
Task<> UIScreen::Hide() {
  onHide.Invoke();
  return Delay(0);
}

Task<> UIContentScreen::Show() {
  co_await UIScreen::Show();
  ShowContent(true);
}
Task<> UIContentScreen::Hide() {
  co_await UIScreen::Hide();
  ShowContent(false);
}

void UIContentScreen::ShowContent(bool isShown) {
  if (auto* content = transform->FirstChild()) content->object->SetActive(isShown);
}
