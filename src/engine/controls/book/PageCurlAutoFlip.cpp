/*
 * Turns a book's pages on demand or in a row, until the book refuses.
 */
#include "engine/controls/book/PageCurlAutoFlip.h"

#include "engine/objects/SceneObject.h"

void PageCurlAutoFlip::OnCreate() {
  if (!ControledBook) ControledBook = Get<PageCurlBook>();
}

void PageCurlAutoFlip::OnStart() {
  if (AutoStartFlip) StartFlipping();
}

Routine PageCurlAutoFlip::FlipToEnd() {
  // Turn doesn't wait for the paper, so each pause in the loop covers its flight as well.
  co_await Seconds(DelayBeforeStart);
  while (Flip(Mode == FlipMode::RightToLeft)) co_await Seconds(PageFlipTime + TimeBetweenPages);
}
