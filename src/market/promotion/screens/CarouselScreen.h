#pragma once

#include "engine/controls/ScrollViewControl.h"
#include "engine/maths/Lists.h"
#include "market/promotion/screens/CarouselScreenElement.h"
#include "market/promotion/screens/ICrossPromoScreen.h"

// A gallery of games to swipe through, one at a time.
class CarouselScreen : public ICrossPromoScreen {
 public:
  NOT_STORED Ref<Button> _previous, _next;
  NOT_STORED Ref<CarouselScreenElement> _elementTemplate;
  NOT_STORED Ref<ScrollViewControl> _scrollRect;  // without inertia: the pages find their place themselves
  NOT_STORED Ref<RectTransform> _tabsParentTransform;
  NOT_STORED Ref<CarouselTabItem> _tabTemplate;
  NOT_STORED float _snapSpeed = 1500;  // layout units per second

  // Before it is shown: its games, and the one that it begins with.
  void Setup(std::vector<ResolvedGameInfo> games, const GameInfo& target);
  void Show() override;

 private:
  void OnStart() override;
  void OnUpdate() override;
  void Add(int index);
  void GoOnBy(int pages);
  void UpdateActiveIndex(int index);

  int Count() const { return ::Count(_games); }
  float RestingPlace(int index) const;  // of the content, when that page is in the middle
  int GetClosestIndex() const;
  float Place() const { return _scrollRect->content->AnchoredPosition().x; }
  void SetPlace(float x);

  std::vector<ResolvedGameInfo> _games;
  std::vector<Ref<CarouselScreenElement>> _elements;
  std::vector<Ref<CarouselTabItem>> _tabInstances;
  float _pageWidth = 0;
  int _activeIndex = 0;             // the page nearest to the middle
  std::optional<int> _forcedIndex;  // that it moves to, because somebody asked for it
};
