#pragma once

#include "engine/controls/Image.h"
#include "engine/objects/EngineEvent.h"
#include "engine/tween/Tween.h"

// A leaf of a book with a page on each side. Either may be missing.
struct PageCurlPaper {
  Ref<SceneObject> Front, Back;
};

// A book that lies open. Spread n has the back of paper n - 1 on its left and the front of paper n on its
// right; all other pages are inactive. A paper turns about the spine: the page that leaves narrows to
// nothing, then the one behind it widens on the other side.
class PageCurlBook : public Component {
 public:
  Ref<Image> Shadow;                                         // on the spine, while a paper turns to the left
  Ref<Image> LeftPageShadow, RightPageShadow;                // on the halves, whichever way it turns
  Ref<Image> ShadowLTR;                                      // on the spine, while a paper turns to the right
  Ref<RectTransform> LeftPageTransform, RightPageTransform;  // the halves, where pages are put
  bool enableShadowEffect = true;
  int currentPaper = 0;  // the open spread
  std::vector<PageCurlPaper> papers;
  EngineEvent OnFlip;                                   // a paper has turned
  int StartFlippingPaper = 0, EndFlippingPaper = 1000;  // the first and the last one that may turn

  void FillReferences();  // in content a page that is inactive is missing

  // False when there is nothing to turn. A paper that is still on its way arrives at once.
  bool Turn(bool toNext, float seconds);

 private:
  void OnCreate() override;
  void ShowPages(int spread, int otherSpread) const;
  void ShowTurn(float progress);
  void EndTurn();

  PageCurlPaper _turning;
  bool _turnsToNext = true;
  float _progress = 0;  // of the turn, 0..1
  TweenHandle _turn;

 public:
  // Kept for files.
  KEPT_BEFORE(Shadow) Ref<RectTransform> BookPanel;
  KEPT_BEFORE(Shadow) Ref<Image> ClippingPlane;
  KEPT_BEFORE(enableShadowEffect) bool interactable = true;  // fingers turn no pages
  KEPT_BEFORE(currentPaper) bool hasTransparentPages = false;
};
