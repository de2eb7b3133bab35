#pragma once

#include "engine/controls/book/PageCurlBook.h"
#include "engine/objects/Routine.h"

// Turns the pages of a book: one when somebody asks for it, or one after the other up to the end.
class PageCurlAutoFlip : public Component {
 public:
  enum class FlipMode { RightToLeft, LeftToRight };

  Ref<PageCurlBook> ControledBook;  // the one beside it unless set
  FlipMode Mode = FlipMode::RightToLeft;
  float PageFlipTime = 1;  // seconds, as the next ones
  float DelayBeforeStart = 0;
  float TimeBetweenPages = 1;
  bool AutoStartFlip = false;

  // False when there is no such page.
  bool FlipRightPage() { return Flip(true); }
  bool FlipLeftPage() { return Flip(false); }
  void StartFlipping() { Start(FlipToEnd()); }

 private:
  void OnCreate() override;
  void OnStart() override;
  bool Flip(bool toNext) { return ControledBook && ControledBook->Turn(toNext, PageFlipTime); }
  Routine FlipToEnd();
};
