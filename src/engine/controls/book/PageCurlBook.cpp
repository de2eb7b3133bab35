/*
 * Shows an open book and animates one paper at a time about its spine. OnCreate lays the pages on
 * their halves; Turn then activates the old and the new spread and starts a tween that drives
 * ShowTurn, and EndTurn leaves only the new spread active. The paper on its way is kept in
 * _turning, and currentPaper already names the spread it leads to.
 */
#include "engine/controls/book/PageCurlBook.h"

#include "engine/maths/Lists.h"
#include "engine/objects/SceneObject.h"
#include "engine/tween/Tweens.h"

namespace {

constexpr float kDarkest = 0.35f;  // how opaque shadows get

// Puts a page on its half of the book. It has a size of its own, which it keeps when somebody lifts it out.
void Lay(const SceneObject* page, RectTransform* half, float spine) {
  if (!page || !half) return;
  auto* place = static_cast<RectTransform*>(page->transform);
  place->SetParent(half, false);
  // The spine is at 0 of the right half and at 1 of the left one. With the pivot there too, a page
  // that is scaled narrows towards the spine.
  place->SetAnchors({spine, 0.5f}, {spine, 0.5f});
  place->SetPivot({spine, 0.5f});
  place->SetAnchoredPosition({});
  place->SetSizeDelta(half->Size());
}

void SetWidth(const SceneObject* page, float width) {
  // The side that faces away gets a negative width from ShowTurn and is hidden by the zero.
  if (page) page->transform->SetLocalScale({std::max(width, 0.0f), 1, 1});
}

void PutOnTop(const SceneObject* page) {
  if (page) page->transform->SetSiblingIndex(page->transform->Parent()->ChildCount() - 1);
}

void Darken(Image* shadow, float darkness) {
  if (shadow) shadow->color.a = darkness;
}

}  // namespace

// Has to run before ShowPages, which makes closed pages inactive: after that they would be taken
// for missing ones.
void PageCurlBook::FillReferences() {
  for (auto& [front, back] : papers) {
    for (Ref<SceneObject>* page : {&front, &back}) {
      if (*page && !(*page)->IsActive()) *page = nullptr;
    }
  }
}

void PageCurlBook::OnCreate() {
  for (const PageCurlPaper& paper : papers) {
    Lay(paper.Front, RightPageTransform, 0);
    Lay(paper.Back, LeftPageTransform, 1);
  }
  ShowPages(currentPaper, currentPaper);
  ShowTurn(0);
}

void PageCurlBook::ShowPages(int spread, int otherSpread) const {
  for (int i = 0; i < Count(papers); ++i) {
    const PageCurlPaper& paper = papers[i];
    if (paper.Front) paper.Front->SetActive(i == spread || i == otherSpread);
    // Spread 2 has the back of papers[1] and the front of papers[2].
    if (paper.Back) paper.Back->SetActive(i + 1 == spread || i + 1 == otherSpread);
  }
}

bool PageCurlBook::Turn(bool toNext, float seconds) {
  // Finishes an earlier turn while _turning and currentPaper still belong to it. This happens even
  // if the new turn is refused.
  _turn->Kill(true);
  // From spread 3, paper 3 turns to the next spread and paper 2 back to the one before.
  const int paper = toNext ? currentPaper : currentPaper - 1;
  // With five papers and the default end of 1000 this is 4; without papers it is -1, and every
  // turn is refused.
  const int last = std::min(EndFlippingPaper, Count(papers) - 1);
  if (paper < std::max(StartFlippingPaper, 0) || paper > last) return false;
  const int left = std::exchange(currentPaper, currentPaper + (toNext ? 1 : -1));
  ShowPages(left, currentPaper);
  _turning = papers[paper];
  PutOnTop(_turning.Front);
  PutOnTop(_turning.Back);
  _turnsToNext = toNext;
  // The tween starts from _progress, which is still 1 after an earlier turn.
  ShowTurn(0);
  _turn = Tweens::Change(
      this, [this] { return _progress; }, [this](float now) { ShowTurn(now); }, 1, seconds);
  _turn->SetEase(Ease::InOutSine)->onComplete += {this, &PageCurlBook::EndTurn};
  return true;
}

// Shadows are darkest when the paper stands upright.
void PageCurlBook::ShowTurn(float progress) {
  _progress = progress;
  // The width goes from 1 through 0 halfway to -1. Turning to the next spread, at a quarter the
  // front is 0.71 wide and the back hidden; at three quarters it is the other way round.
  const float angle = progress * kPi, width = std::cos(angle);
  SetWidth(_turning.Front, _turnsToNext ? width : -width);
  SetWidth(_turning.Back, _turnsToNext ? -width : width);
  const float darkness = enableShadowEffect ? kDarkest * std::sin(angle) : 0;
  for (Image* shadow : {LeftPageShadow.Get(), RightPageShadow.Get()}) Darken(shadow, darkness);
  Darken(Shadow, _turnsToNext ? darkness : 0);
  Darken(ShadowLTR, _turnsToNext ? 0 : darkness);
}

void PageCurlBook::EndTurn() {
  ShowPages(currentPaper, currentPaper);
  // The page that left ended with no width and would stay invisible when its spread opens again.
  SetWidth(_turning.Front, 1);
  SetWidth(_turning.Back, 1);
  OnFlip();
}
