/*
 * Turns the pages of a small book frame by frame and compares which of them face the reader.
 * PageCurlAutoFlip starts the turns, PageCurlBook holds the papers and the current position, and
 * the tests read the result from the scale and activity of the page objects. Time passes only in
 * Wait, so a turn can be looked at halfway.
 */
#include <gmock/gmock.h>

#include "engine/controls/book/PageCurlAutoFlip.h"
#include "tests/engine/controls/Screenful.h"

using testing::ElementsAre;

namespace {

// Six pages of 20 x 20 units, of which the first two are open.
class BookTest : public Screenful {
 protected:
  BookTest() {
    auto* panel = Put("book", {-20, -10, 40, 20}, Color::kBlack);
    auto* left = Put("left", {-20, -10, 20, 20}, Color::kBlack, panel);
    auto* right = Put("right", {0, -10, 20, 20}, Color::kBlack, panel);
    auto* shadow = Put("shadow", {-20, -10, 20, 20}, Color::kBlack, panel);
    for (const char* name : {"0", "1", "2", "3", "4", "5"}) {
      pages.push_back(Put(name, {0, 0, 1, 1}, Color::kWhite, panel)->object);
    }
    // The panel is off until the book and its flipper have their fields, so that whatever they do
    // when activated finds them filled in.
    panel->object->SetActive(false);
    book = panel->object->Add<PageCurlBook>();
    book->LeftPageTransform = left->Rectangle();
    book->RightPageTransform = right->Rectangle();
    book->LeftPageShadow = shadow;
    // A paper is a front and a back. With paper 1 current, the back of paper 0 and the front of
    // paper 1 lie open: pages 0 and 1.
    book->papers = {{nullptr, pages[0]}, {pages[1], pages[2]}, {pages[3], pages[4]}, {pages[5], nullptr}};
    book->currentPaper = book->StartFlippingPaper = 1;
    book->EndFlippingPaper = 2;
    flip = book->object->Add<PageCurlAutoFlip>();
    flip->PageFlipTime = 1;
    book->object->SetActive(true);
  }
  std::string Seen() const {
    std::string seen;
    for (const SceneObject* page : pages) {
      // A page seen from behind has a scale of zero or less and does not count. Names come in the
      // order of the pages, not from left to right.
      if (page->IsActive() && page->transform->LocalScale().x > 0) seen += page->name;
    }
    return seen;
  }
  void Wait(float seconds) {
    for (int i = 0; i < RoundToInt(seconds * 30); ++i) FrameLoop::Step();
  }

  PageCurlBook* book;
  PageCurlAutoFlip* flip;
  std::vector<SceneObject*> pages;
};

TEST_F(BookTest, APaperTurnsAboutTheSpine) {
  int turned = 0;
  book->OnFlip += {book, [&] { ++turned; }};
  EXPECT_EQ(Seen(), "01");
  EXPECT_EQ(ColorAt({-19, 0}), Color32(255, 255, 255)) << "a page is as large as its half";
  EXPECT_TRUE(flip->FlipRightPage());
  Wait(0.3f);
  EXPECT_EQ(Seen(), "013") << "the next page comes to light";
  EXPECT_LT(pages[1]->transform->LocalScale().x, 0.9f);
  Wait(0.2f);
  EXPECT_GT(book->LeftPageShadow->color.a, 0.3f);
  Wait(0.2f);
  // At 0.7 of a turn that takes one second, the back of the paper has replaced its front, while
  // page 0 is not yet covered.
  EXPECT_EQ(Seen(), "023");
  EXPECT_EQ(turned, 0);
  Wait(0.4f);
  EXPECT_EQ(Seen(), "23");
  EXPECT_EQ(turned, 1);
  EXPECT_NEAR(book->LeftPageShadow->color.a, 0, 1e-3f);
  EXPECT_TRUE(flip->FlipLeftPage());
  Wait(1.1f);
  EXPECT_EQ(Seen(), "01");
}

TEST_F(BookTest, WhoeverIsInAHurryTurnsSeveral) {
  EXPECT_TRUE(flip->FlipRightPage());
  Wait(0.2f);
  // A new turn completes the one under way, and so does a refused one: "45" is there without
  // another frame.
  EXPECT_TRUE(flip->FlipRightPage());
  EXPECT_FALSE(flip->FlipRightPage()) << "the last paper is a part of the cover";
  EXPECT_EQ(Seen(), "45");
  EXPECT_TRUE(flip->FlipLeftPage() && flip->FlipLeftPage());
  EXPECT_FALSE(flip->FlipLeftPage());
  EXPECT_EQ(Seen(), "01");
}

TEST_F(BookTest, TurnsByItself) {
  flip->DelayBeforeStart = 0.5f;
  flip->StartFlipping();
  Wait(0.4f);
  EXPECT_EQ(book->currentPaper, 1);
  Wait(2);
  EXPECT_EQ(book->currentPaper, 2);
  Wait(3);
  EXPECT_EQ(Seen(), "45");
}

}  // namespace
