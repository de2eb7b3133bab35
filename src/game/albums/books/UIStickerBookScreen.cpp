#include "game/albums/books/UIStickerBookScreen.h"

Task<> UIStickerBookScreen::Show() {
  co_await UIScreen::Show();
  transform->Child(0)->SetLocalScale({1, 1, 1});
}
Task<> UIStickerBookScreen::Hide() {
  co_await UIScreen::Hide();
  transform->Child(0)->SetLocalScale({0, 0, 1});
}
