/*
 * Drags a scroll view, lets it run on and reads its place from the content. The content hangs by
 * its upper edge, so its anchored y is the distance scrolled, from 0 at the top to 60 - 20 = 40 at
 * the bottom, while the view's vertical position runs the other way, from 1 down to 0. The
 * constructor builds view, content and diary and runs a frame, so tests start with the view at its
 * upper end.
 */
#include "engine/controls/Canvas.h"
#include "engine/controls/ScrollViewControl.h"
#include "engine/controls/Toggle.h"
#include "tests/engine/controls/Fingers.h"

namespace {

// A view of 20 x 20 units in the middle of the screen on a content of 20 x 60, of which the upper end is
// seen.
class ScrollViewTest : public Fingers {
 protected:
  ScrollViewTest() {
    view = Put("view", {-10, -10, 20, 20}, Color::kWhite)->object->Add<ScrollViewControl>();
    content = Put("content", {0, 0, 20, 60}, Color::kBlue, view)->Rectangle();
    // With pivot and anchors at the upper edge, a change of height leaves the top where it is.
    content->SetPivot({0.5f, 1});
    content->SetAnchors({0.5f, 1}, {0.5f, 1});
    content->SetAnchoredPosition({0, 0});
    view->content = content;
    diary = Put("diary", {20, 20, 5, 5})->object->Add<Diary>();
    FrameLoop::Step();
  }
  float Scrolled() const { return content->AnchoredPosition().y; }
  // Counts frames, unlike the Wait in seconds that it hides: 0.5f given here would be cut to 0
  // frames.
  static void Wait(int frames) {
    for (int i = 0; i < frames; ++i) FrameLoop::Step();
  }

  ScrollViewControl* view;
  RectTransform* content;
  Diary* diary;
};

TEST_F(ScrollViewTest, OneFingerDragsWhileAnotherTaps) {
  auto* button = Put("button", {-5, -29, 10, 4}, Color::kRed, content)->object->Add<PressDiary>();
  auto* other = Put("other", {15, -5, 8, 8})->object->Add<PressDiary>();
  view->onValueChanged += {diary, [this](Vector2 position) { diary->WriteNumber(position.y); }};
  EXPECT_EQ(ColorAt({0, -15}), kBlack) << "the content is cut off";
  EXPECT_EQ(Canvas::At(Pixels({0, -15})), nullptr);
  view->transform->SetLocalScale({-1, 1, 1});
  EXPECT_EQ(ColorAt({0, 5}), kBlue) << "also in a mirror";
  view->transform->SetLocalScale({1, 1, 1});
  Press({0, 0});
  Move({0, 4});
  EXPECT_TRUE(view->IsDragging());
  Tap({18, 0}, 1);
  EXPECT_EQ(other->Read(), "down1 up click ");
  Move({0, 8});
  EXPECT_EQ(Scrolled(), 8 - 4) << "from where the drag began";
  Release();
  EXPECT_FALSE(view->IsDragging());
  EXPECT_EQ(button->Read(), "");
  // 4 of 40 units from the top is 1 - 0.1 = 0.90. Only the first value is compared, since the view
  // may run on after the release.
  EXPECT_EQ(diary->Read().substr(0, 5), "0.90 ");
}

TEST_F(ScrollViewTest, RunsOnAndComesBackFromBeyondItsEnds) {
  Press({0, -5});
  for (const float y : {-3, 0, 3, 6}) Move({0, y});
  const float released = Scrolled();
  Release();
  Wait(3);
  EXPECT_GT(Scrolled(), released + 1);
  // Long enough for the run to die away, so that the velocity is exactly zero.
  Wait(150);
  EXPECT_LE(Scrolled(), 40);
  EXPECT_EQ(view->velocity, Vector2());

  view->SetVerticalPosition(1);
  EXPECT_NEAR(Scrolled(), 0, 1e-4f);
  Press({0, 5});
  Move({0, 3});
  // This is 10 units down from where the drag began; without damping the content would stand at
  // -10.
  Move({0, -7});
  EXPECT_LT(Scrolled(), -2) << "beyond the end it follows less and less";
  EXPECT_GT(Scrolled(), -8);
  Release();
  Wait(60);
  EXPECT_NEAR(Scrolled(), 0, 1e-4f);

  // Clamped, the same drag finds no slack beyond the end.
  view->movementType = ScrollViewControl::MovementType::Clamped;
  Press({0, 5});
  Move({0, 3});
  Move({0, -7});
  EXPECT_NEAR(Scrolled(), 0, 1e-4f);
}

TEST_F(ScrollViewTest, ScrollbarsShowAndSetItsPlace) {
  auto* bar = Put("bar", {20, -10, 2, 20})->object->Add<Scrollbar>();
  bar->handle = Put("handle", {0, 0, 0, 0}, Color::kGreen, bar)->Rectangle();
  bar->direction = Scrollbar::Direction::BottomToTop;
  view->verticalScrollbar = bar;
  view->verticalVisibility = ScrollViewControl::ScrollbarVisibility::AutoHide;
  view->SetEnabled(false);
  view->SetEnabled(true);
  Wait(2);
  // The view shows 20 of 60 units, so the handle takes a third of the bar's 20, from about 3.3 to
  // 10: 8 is on it and 0 is not.
  EXPECT_NEAR(bar->size, 1 / 3.0f, 1e-3f);
  EXPECT_EQ(ColorAt({21, 8}), kGreen);
  EXPECT_EQ(ColorAt({21, 0}), kWhite);
  Press({21, 8});
  Move({21, 6.8f});
  EXPECT_EQ(Scrolled(), 0) << "nothing jumps when the drag begins";
  Move({21, 1});
  // Far below the bar, the finger leaves the value at its lower end, 0, which is the end of the
  // content.
  Move({21, -20});
  EXPECT_EQ(Scrolled(), 40);
  EXPECT_EQ(bar->value, 0);
  Release();
  // A content of 10 in a view of 20 leaves no range, so AutoHide switches the bar off.
  content->SetHeight(10);
  Wait(1);
  EXPECT_FALSE(bar->object->IsActive()) << "there is nothing to scroll";
}

// As a menu that grows out of nothing.
TEST_F(ScrollViewTest, IsSetWhileItCannotBeSeen) {
  view->transform->SetLocalScale({0, 0, 1});
  // Half of the range of 40 is 20. That has to come from the layout sizes, since at this scale the
  // view covers nothing on the screen.
  view->SetVerticalPosition(0.5f);
  Wait(10);
  view->transform->SetLocalScale({1, 1, 1});
  EXPECT_EQ(Scrolled(), 20);
}

TEST_F(ScrollViewTest, TogglesChangeWithEachTap) {
  auto* toggle = Put("toggle", {-20, 15, 8, 8})->object->Add<Toggle>();
  toggle->colors.fadeDuration = 0;
  toggle->mark = Put("mark", {-2, -2, 4, 4}, Color::kRed, toggle);
  toggle->onValueChanged += {diary, [this](bool on) { diary->Write(on ? "on" : "off"); }};
  EXPECT_EQ(ColorAt({-16, 19}), kRed);
  // The toggle starts on, so the first tap hides the mark and shows the white behind it. The
  // second tap follows at once at the same place and still counts, as the toggle was there before
  // the first.
  Tap({-16, 19});
  EXPECT_EQ(ColorAt({-16, 19}), kWhite);
  Tap({-16, 19});
  EXPECT_EQ(diary->Read(), "off on ");
}

}  // namespace
