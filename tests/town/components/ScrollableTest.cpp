/*
 * Moves a row of sockets on and back, two of them visible at a time, and compares the names that
 * can be seen from left to right. Make waits until the row has settled and then forgets what it
 * told during the start. From there on the handlers add a letter for each event, a capital one if
 * the row reports an end. A slide takes time, so a wait of 0.6 s follows where the final order is
 * checked.
 */
#include "town/components/Scrollable.h"

#include <gmock/gmock.h>

#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/RawConditions.h"
#include "framework/interaction/Socket.h"
#include "tests/framework/interaction/Nursery.h"

namespace {

class ScrollableTest : public testing::Test {
 protected:
  // Places next to each other, two of which are seen.
  Scrollable* Make(int count, const std::function<void(Scrollable&)>& describe = {}) {
    SceneObject* row = SceneObject::CreateTemplate("row");
    for (int i = 0; i < count; ++i) {
      SceneObject* place = SceneObject::CreateTemplate(std::string(1, char('a' + i)), row->transform);
      place->Add<Socket>();
    }
    auto* scrollable = row->Add<Scrollable>();
    scrollable->items = 2;
    scrollable->spacing = 1;
    if (describe) describe(*scrollable);
    scrollable->OnNext += {scrollable, [this](bool isEnd) { told += isEnd ? "N" : "n"; }};
    scrollable->OnPrevious += {scrollable, [this](bool isEnd) { told += isEnd ? "P" : "p"; }};
    BringToLife(row);
    room.Wait(0.6f);
    told.clear();
    return scrollable;
  }
  // What is seen, from left to right.
  static std::string Seen(const Scrollable* row) {
    std::vector<Transform*> seen = row->transform->Children();
    std::erase_if(seen, [](const Transform* one) { return !one->object->IsActive(); });
    // The order of the children says nothing about the order on screen: when the row goes round,
    // the last child can stand left of the first.
    std::ranges::sort(seen, {}, [](const Transform* one) { return one->LocalPosition().x; });
    std::string names;
    for (const Transform* one : seen) names += one->Name();
    return names;
  }

  Nursery room;
  std::string told;
};

TEST_F(ScrollableTest, SlidesToTheEndAndBack) {
  Scrollable* row = Make(4);
  EXPECT_EQ(Seen(row), "ab");
  EXPECT_TRUE(
      RawConditions::Check(nullptr, row->transform->Child(0)->object, "target is_scrollable is true"));
  row->NextPage();
  // Ignored while the row slides; otherwise it would end at "cd". Halfway, three places are
  // visible, as "a" leaves and "c" arrives.
  row->NextPage();  // while it slides
  room.Wait(0.25f);
  EXPECT_EQ(Seen(row), "abc");
  room.Wait(0.35f);
  EXPECT_EQ(Seen(row), "bc");
  EXPECT_EQ(told, "N") << "a step early";
  // Page 9 is held to the last start that fills the view: with four places and two visible that is
  // index 2, "cd".
  row->ShowPage(9, false);
  room.Wait(0.6f);
  EXPECT_EQ(Seen(row), "cd");
  // At the end this starts no slide, or the PreviousPage after it would be ignored like the second
  // call above.
  row->NextPage();
  row->PreviousPage();
  room.Wait(0.6f);
  EXPECT_EQ(Seen(row), "bc");
  EXPECT_EQ(told, "NNp");
}

TEST_F(ScrollableTest, GoesRound) {
  Scrollable* row = Make(5, [](Scrollable& one) { one.loop = true, one.scroll = 2, one.current = 4; });
  EXPECT_EQ(Seen(row), "ea");
  // Goes on by two and wraps: (4 + 2) % 5 = 1, so "b" comes first. Going back, 1 - 2 wraps to 4
  // again.
  row->NextPage();
  room.Wait(0.6f);
  EXPECT_EQ(Seen(row), "bc");
  EXPECT_EQ(told, "p");
  row->PreviousPage();
  room.Wait(0.6f);
  EXPECT_EQ(Seen(row), "ea");
}

TEST_F(ScrollableTest, ClosesUpAndTakesBackWhatBelongsThere) {
  Scrollable* row = Make(3, [](Scrollable& one) { one.emptySockets = Scrollable::EmptySockets::Hide; });
  EXPECT_EQ(Seen(row), "");
  auto* place = row->transform->FindChild("b")->object->Get<Socket>();
  Draggable* hat = Nursery::AddToy("hat");
  auto* handler = hat->object->Add<DraggableSocketHandler>();
  place->onAwaited(place);
  EXPECT_TRUE(place->object->IsActive()) << "so that the hat can come back";
  // The content changes before the event that reports it, so that the row finds the new state when
  // it reacts.
  place->elements = {handler};
  place->onReceivedWithPreviews(place, handler);
  room.Wait(0.1f);
  EXPECT_EQ(Seen(row), "b");
  // The only visible place moves up to the start of the row, although it is the second child.
  EXPECT_EQ(place->transform->LocalPosition().x, 0);
  place->elements.clear();
  place->onRemovedWithPreviews(place, handler);
  room.Wait(0.1f);
  EXPECT_EQ(Seen(row), "");
}

}  // namespace
