/*
 * A gallery of games, one page each, that slides sideways and settles on a page. Setup has to come
 * before Show, which builds the pages and tabs. Buttons and tabs only set _forcedIndex, the page
 * to go to, and OnUpdate moves the content there frame by frame. _activeIndex follows the nearest
 * page, and decides which tab is lit and which arrows work.
 */
#include "market/promotion/screens/CarouselScreen.h"

#include "engine/objects/NamedCopy.h"
#include "engine/time/Time.h"
#include "framework/utility/Debug.h"

namespace {

constexpr float kStandsStill = 0.5f;  // layout units in a frame

}  // namespace

void CarouselScreen::Setup(std::vector<ResolvedGameInfo> games, const GameInfo& target) {
  _games = std::move(games);
  // A target that is not in the list leads to the first page.
  _activeIndex = std::max(IndexOf(_games, &target, [](const auto& game) { return game.Info.get(); }), 0);
  _forcedIndex = _activeIndex;
}

void CarouselScreen::Show() {
  if (_games.empty()) {
    Debug::LogError("Please call SetConfigForScreen before showing CarouselScreen");
    return Close();
  }
  _pageWidth = _scrollRect->Viewport()->Size().x;
  RectTransform* pages = _scrollRect->content;
  pages->SetAnchors({0.5f, 0}, {0.5f, 1});
  pages->SetPivot({0.5f, 0.5f});
  pages->SetWidth(_pageWidth * float(Count()));
  for (int i = 0; i < Count(); ++i) Add(i);
  // The pages and tabs have to exist by now, since UpdateActiveIndex reaches into both lists.
  SetPlace(RestingPlace(_activeIndex));
  UpdateActiveIndex(_activeIndex);
}

void CarouselScreen::Add(int index) {
  CarouselScreenElement* element = Copy(_elementTemplate.Get(), _scrollRect->content);
  auto* page = static_cast<RectTransform*>(element->transform);
  page->SetAnchors({0.5f, 0}, {0.5f, 1});
  page->SetPivot({0.5f, 0.5f});
  page->SetSizeDelta({_pageWidth, 0});
  // The opposite of the content's resting place, so that the two cancel out and the page stands in
  // the middle.
  page->SetAnchoredPosition({-RestingPlace(index), 0});
  element->Setup(Services, _games[index]);
  _elements.push_back(element);

  CarouselTabItem* tab = NamedCopy(_tabTemplate.Get(), _tabsParentTransform);
  tab->_button->onClick += {this, [this, index] { _forcedIndex = index; }};
  _tabInstances.push_back(tab);
}

void CarouselScreen::OnStart() {
  ICrossPromoScreen::OnStart();
  _previous->onClick += {this, [this] { GoOnBy(-1); }};
  _next->onClick += {this, [this] { GoOnBy(1); }};
}

// --- from page to page ---

// Counts from the page that the gallery is moving to, so that two quick presses lead two pages on.
void CarouselScreen::GoOnBy(int pages) {
  const int index = _forcedIndex.value_or(GetClosestIndex()) + pages;
  // A press beyond either end leaves the goal as it was.
  if (0 <= index && index < Count()) _forcedIndex = index;
}

void CarouselScreen::OnUpdate() {
  // A finger on the gallery overrules the chosen page, and after the release the nearest one
  // attracts.
  if (_scrollRect->IsDragging()) return _forcedIndex.reset();
  const int closest = GetClosestIndex();
  if (closest != _activeIndex) UpdateActiveIndex(closest);

  const float place = Place(), way = RestingPlace(_forcedIndex.value_or(closest)) - place;
  float speed = _snapSpeed;
  if (!_forcedIndex) {  // the nearer, the quicker
    // With pages 300 wide, the speed is full at the goal, 0.64 of it at 30 units away, and a
    // quarter from 75 on.
    const float nearness = std::clamp(1 - std::abs(way) / (_pageWidth / 2), 0.5f, 1.0f);
    speed *= nearness * nearness;
  }
  // The clamp keeps a long frame from carrying the content past its goal.
  const float longest = speed * Time::Frame(), step = std::clamp(way, -longest, longest);
  if (std::abs(step) < kStandsStill) _forcedIndex.reset();
  if (step != 0) SetPlace(place + step);
}

void CarouselScreen::UpdateActiveIndex(int index) {
  _activeIndex = index;
  for (int i = 0; i < Count(); ++i) {
    _tabInstances[i]->_activeSceneObject->SetActive(i == index);
  }
  _previous->interactable = index > 0;
  _next->interactable = index < Count() - 1;
  _elements[index]->ReportOnce();
}

// --- places ---

float CarouselScreen::RestingPlace(int index) const {
  // The content's place that centres this page: three pages 300 wide rest at 300, 0 and -300.
  return _pageWidth * (float(Count() - 1) / 2 - float(index));
}

int CarouselScreen::GetClosestIndex() const {
  int closest = 0;
  for (int i = 1; i < Count(); ++i) {
    // Exactly halfway between two pages, the earlier one counts as closest.
    if (std::abs(RestingPlace(i) - Place()) < std::abs(RestingPlace(closest) - Place())) closest = i;
  }
  return closest;
}

void CarouselScreen::SetPlace(float x) {
  RectTransform* pages = _scrollRect->content;
  pages->SetAnchoredPosition({x, pages->AnchoredPosition().y});
}
