/*
 * Checks the life of a Draggable in a Nursery: gripped, carried over zones, put down or dropped,
 * fallen, removed and brought back. Tests move fingers through the game and let frames pass, then
 * look at the toy's position, its parent and the events in one shared list. The parent tells what
 * a toy lies on, and a toy on the floor rests at y = 1.5. How a finger lets go decides what
 * follows: a still finger drops the toy, a moving one throws it, and one taken away by
 * DropAllInputs ends the drag without a drop on a zone. Waits therefore belong to the tests as
 * much as moves do.
 */
#include <gmock/gmock.h>

#include "engine/drawing/SortingGroup.h"
#include "engine/input/Touch.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/ZoneEventData.h"
#include "framework/utility/space/SortingGroupExtensions.h"
#include "tests/framework/interaction/Nursery.h"
#include "town/things/DraggablePointerCast.h"
#include "town/things/DraggablePointerTapOnColliderEventHandler.h"

using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::FloatNear;
using testing::IsSupersetOf;
using testing::Not;

namespace {

class DraggableTest : public testing::Test {
 protected:
  // What happens to a toy, in one list with what others write into it.
  void Watch(Draggable* toy) {
    const auto tell = [this](auto& event, const char* what) {
      // Listeners are registered under the fixture and carry their own word, so several toys can
      // write into the same list.
      event += {this, [this, what] { told.push_back(what); }};
    };
    tell(toy->onPointerDown, "down");
    tell(toy->onPointerUp, "up");
    tell(toy->onPointerTap, "tap");
    tell(toy->onPointerMoved, "moved");
    tell(toy->onPointerDrag, "drag");
    tell(toy->OnPlacedOnGround, "placed");
    tell(toy->OnDroppedInAir, "dropped");
    tell(toy->OnBeginFall, "falls");
    tell(toy->OnEndFall, "fallen");
    tell(toy->OnFellDown, "landed");
  }
  std::vector<std::string> Told() { return std::exchange(told, {}); }

  // Takes its time, so that the toy is not thrown.
  void Carry(Draggable* toy, Vector2 place) {
    game.Press(toy->object);
    game.Move(place, 0.3f);
    game.Wait(0.3f);
    game.Release();
  }

  // It falls onto whatever is below it; things don't meet each other.
  SceneObject* AddStone(Vector2 place) {
    SceneObject* stone = SceneObject::Create("stone");
    stone->layer = game.floor->object->layer;
    stone->transform->SetPosition(place);
    game.AddBox(stone, {1, 1}, false);
    stone->Add<Rigidbody2D>()->constraints = 1 | 4;  // straight down
    return stone;
  }

  // Members go in reverse order, so the list outlives the game, whose end may still set off
  // listeners that write into it.
  std::vector<std::string> told;  // until the end of the game
  Nursery game;
};

void ExpectAt(const Draggable* toy, Vector2 place) {
  EXPECT_NEAR(toy->transform->Position().x, place.x, 0.001f);
  EXPECT_NEAR(toy->transform->Position().y, place.y, 0.001f);
}

TEST_F(DraggableTest, FollowsTheFingerWhereItWasGripped) {
  Draggable* teddy = game.AddToy("teddy");
  game.Step(5);
  // Turned and enlarged to show that the hand sets both back: the toy is upright and of normal
  // size while it is carried.
  teddy->transform->SetAngle(20);
  teddy->transform->SetLocalScale({1.5f, 1.5f, 1});

  // The grip is 0.3 right of and 0.1 above the middle at (0, 1.5). That distance is kept, so a
  // finger at (2.3, 5.6) puts the toy at (2, 5.5).
  game.Press({0.3f, 1.6f});
  game.Move({0.31f, 1.6f});  // no finger is quite still
  ExpectAt(teddy, {0, 1.5f});
  EXPECT_FALSE(teddy->WasDragged());

  game.Move({2.3f, 5.6f});  // in a single frame
  game.Step();
  ExpectAt(teddy, {2, 5.5f});
  game.Move({-1.7f, 6.6f}, 0.1f);
  ExpectAt(teddy, {-2, 6.5f});
  EXPECT_NEAR(teddy->transform->Angle(), 0, 0.01f);
  EXPECT_EQ(teddy->transform->Scale(), Vector3::kOne);
  EXPECT_EQ(teddy->sortingGroup->sortingLayer, SortingLayer::S_DRAGGABLE);
  game.Release();
  EXPECT_EQ(teddy->sortingGroup->sortingLayer, SortingLayer::S_INTERACTIVE);
  EXPECT_FALSE(teddy->IsInHand());
}

// Of a small child.
TEST_F(DraggableTest, ATremblingFingerTapsAndASlowOneTakesItAlongWithoutAJump) {
  game.input->longestTap = 0.5f;
  game.input->trembling = 0.1f;
  Draggable* teddy = game.AddToy("teddy");
  game.Step(5);
  Watch(teddy);
  // Both times are below the longest tap of 0.5 seconds and the way of 0.08 is within the 0.1 for
  // trembling, so the toy is tapped and stays where it is.
  for (const float seconds : {0.07f, 0.4f}) {
    game.Press("teddy");
    game.Move({0.08f, 1.5f}, seconds);
    game.Release();
    EXPECT_THAT(Told(), ElementsAre("down", "tap", "up")) << seconds;
    ExpectAt(teddy, {0, 1.5f});
    game.Wait(0.1f);
  }

  constexpr float kStep = 0.04f;  // units in a frame
  game.Press({0, 1.5f});
  for (int frame = 1; frame <= 15; ++frame) {
    const float before = teddy->transform->Position().x;
    game.Move({kStep * float(frame), 1.5f});
    // After three frames the finger is 0.12 away and no longer trembles. If the toy then went
    // straight to it, it would leap by three steps; it may do fewer than two in a frame and has to
    // catch up bit by bit, until it is exactly under the finger at 0.6.
    EXPECT_LT(teddy->transform->Position().x, before + 2 * kStep) << frame;
  }
  ExpectAt(teddy, {15 * kStep, 1.5f});
}

TEST_F(DraggableTest, ATapBesideASmallThingLeavesItWhereAWholeHandHasTouchedIt) {
  game.input->trembling = 0.1f;
  Draggable* key = game.AddToy("key");
  game.Step(5);
  game.Press("key", 0);
  game.Press("key", 1);
  // Both touches end before the next step, so the toy sees a whole hand leave in one frame.
  // Nothing of that grip may be left for the tap that follows.
  Touches::Release(0);
  Touches::Release(1);
  game.Step();
  Watch(key);
  game.Press({0.48f, 1.5f});
  // A slip of 0.06, within the trembling allowed, so the key is tapped and does not move.
  game.Move({0.54f, 1.5f});
  game.Release();
  EXPECT_THAT(Told(), ElementsAre("down", "tap", "up"));
  ExpectAt(key, {0, 1.5f});
}

TEST_F(DraggableTest, TheLaterTouchIsOnTop) {
  Draggable* teddy = game.AddToy("teddy", {-2, 1.5f});
  Draggable* ball = game.AddToy("ball", {2, 1.5f});
  game.Press("teddy");
  game.Press("ball", 1);
  game.Move({-1, 5}, 0, 0);
  game.Move({1, 5}, 0, 1);
  game.Step();
  ExpectAt(teddy, {-1, 5});
  ExpectAt(ball, {1, 5});
  EXPECT_GT(ball->sortingGroup->sortingOrder, teddy->sortingGroup->sortingOrder);
}

TEST_F(DraggableTest, SlowMovesAddUp) {
  Draggable* teddy = game.AddToy("teddy");
  std::vector<float> steps;
  teddy->onPointerDrag += {teddy, [&](DragInputData drag) { steps.push_back(drag.worldDelta.x); }};
  // Calls the toy directly, without the input manager, so that each hold is exactly one small
  // move.
  teddy->PointerDown({}, 0, 0);
  for (int i = 1; i <= 4; ++i) teddy->PointerHold({0.015f * float(i), 0}, 0, 0);
  // A move of 0.015 is too small to be passed on, but it is not lost: it is added to the next, and
  // four of them arrive as two drags of 0.03.
  EXPECT_THAT(steps, ElementsAre(FloatNear(0.03f, 1e-4f), FloatNear(0.03f, 1e-4f)));
}

TEST_F(DraggableTest, AShortTouchIsATap) {
  Draggable* teddy = game.AddToy("teddy");
  game.Step(5);
  Watch(teddy);
  game.Tap("teddy");
  EXPECT_THAT(Told(), ElementsAre("down", "tap", "up"));
  teddy->inputCoolDown = 0.2f;
  game.Tap("teddy");
  // Throws away the first tap under the new rest; the one that counts is the next, which falls
  // within the 0.2 seconds and is told as down and up without a tap.
  Told();
  game.Tap("teddy");  // a child drums on it
  EXPECT_THAT(Told(), ElementsAre("down", "up"));
  ExpectAt(teddy, {0, 1.5f});

  // Longer than the rest, so that a tap that stays away is due to skipNextTap alone.
  game.Wait(0.3f);
  teddy->skipNextTap = true;
  game.Tap("teddy");
  EXPECT_THAT(Told(), Not(Contains("tap")));
}

// --- zones ---

TEST_F(DraggableTest, TellsTheZonesUnderIt) {
  Draggable* teddy = game.AddToy("teddy");
  Zone* rug = game.AddZone("rug", {0, 5}, {4, 4}, 1);
  game.AddZone("basket", {2, 5}, {4, 4}, 2);
  game.Step(5);
  const auto listen = [&](auto& event, const std::string& what) {
    // The zone's side and the toy's side use the same kind of event, so one helper serves both;
    // the sign ">" marks what the rug has heard.
    event += {this, [this, what](ZoneEventData* zone, DraggableEventData*) {
                told.push_back(what + std::string(zone->Zone->Name()));
              }};
  };
  listen(teddy->onZoneEnter, "enter ");
  listen(teddy->onZoneExit, "exit ");
  listen(teddy->onZoneDrag, "drag ");
  listen(teddy->onZoneDrop, "drop ");
  listen(rug->onDraggableEnter, "> ");
  listen(rug->onDraggableDrop, "> ");

  game.Press("teddy");
  game.Move({1, 5});  // in front is told first
  game.Step();
  // At (1, 5) the toy is over both zones, and the basket with order 2 lies before the rug with
  // order 1. On entering, a zone hears of it before the toy does.
  EXPECT_THAT(Told(), ElementsAre("enter basket", "> rug", "enter rug"));
  // The basket begins at x = 0, so the toy leaves it here and is dragged on over the rug alone.
  game.Move({-1, 5});
  game.Step();
  EXPECT_THAT(Told(), ElementsAre("exit basket", "drag rug"));
  game.Release();  // here the item is told first
  EXPECT_THAT(Told(), ElementsAre("exit rug", "drop rug", "> rug"));

  // Taken from the finger, it is not dropped.
  game.Press("teddy");
  game.Move({-1, 5.2f});
  Told();
  game.input->DropAllInputs();
  game.Step();
  EXPECT_THAT(Told(), ElementsAre("exit rug"));

  // Only touched, it is dropped nowhere.
  Draggable* doll = game.AddToy("doll", {-1.5f, 0}, rug->transform);
  game.Wait(1);
  listen(doll->onZoneEnter, "enter ");
  listen(doll->onZoneExit, "exit ");
  listen(doll->onZoneDrop, "drop ");
  Told();
  game.Tap("doll");
  // The doll lies on the rug from the beginning, so a touch enters it and the release leaves it,
  // but without a drag there is no drop.
  EXPECT_THAT(Told(), ElementsAre("> rug", "enter rug", "exit rug"));
}

TEST_F(DraggableTest, DropsOnTheZoneAtTheFingerFirst) {
  Draggable* teddy = game.AddToy("teddy");
  Zone* left = game.AddZone("left", {-0.4f, 5}, {1, 1});  // it touches both, and they overlap
  game.AddZone("right", {0.4f, 5}, {1, 1});
  game.AddZone("wide", {0, 5}, {8, 4});
  teddy->onZoneDrop +=
      {teddy, [this](ZoneEventData* zone) { told.push_back(std::string(zone->Zone->Name())); }};
  game.Step(5);
  for (const float side : {-1.0f, 1.0f}) {
    // Coming from the left or the right changes which zone is entered first. The result must not
    // depend on that, only on the finger.
    for (const float from : {-4.0f, 4.0f}) {
      game.Press("teddy");
      game.Move({from, 5}, 0.1f);
      // The left zone ends at 0.1 and the right one begins at -0.1, so a finger at -0.3 or 0.3 is
      // in just one of them, while the toy touches both.
      game.Move({side * 0.3f, 5}, 0.1f);
      game.Wait(0.5f);
      game.Release();
      // The zone under the finger is first; the other two are dropped on as well, in an order that
      // does not matter here.
      EXPECT_THAT(Told(), ElementsAre(side < 0 ? "left" : "right", testing::_, testing::_))
          << "from " << from;
      game.Wait(1);
    }
  }
  left->zoneCollider = nullptr;  // which a designer may forget
  game.Press("teddy");
  game.Move({-0.3f, 5}, 0.1f);
  game.Release();
  EXPECT_THAT(game.Errors(), testing::IsEmpty());
}

TEST_F(DraggableTest, DropsOnWhatIsSeenUnderTheFinger) {
  Draggable* teddy = game.AddToy("teddy");
  SceneObject* person = SceneObject::Create("person");
  person->Add<SortingGroup>()->sortingOrder = 2;
  const Zone* hand = game.AddZone("hand", {0.5f, 5}, {1, 1});
  hand->transform->SetParent(person->transform);
  game.AddZone("bin", {-0.4f, 5}, {2, 2}, 1);  // behind her, though its own order is higher than the hand's
  game.AddZone("plate", {1.1f, 5}, {1.4f, 1}, 3);  // before her, and right before her hand
  teddy->onZoneDrop +=
      {teddy, [this](ZoneEventData* zone) { told.push_back(std::string(zone->Zone->Name())); }};
  game.Step(5);
  // The hand covers 0 to 1, the bin -1.4 to 0.6 and the plate 0.4 to 1.8. At 0.2 hand and bin
  // compete, and the order 2 of the person wins over 1; at -0.2 there is just the bin; at 0.55 all
  // three meet and the plate with 3 is in front.
  for (const auto& [x, first] : {std::pair(0.2f, "hand"), {-0.2f, "bin"}, {0.55f, "plate"}}) {
    Carry(teddy, {x, 5});
    EXPECT_EQ(Told().front(), first);
    game.Wait(1);
  }
}

TEST_F(DraggableTest, IsPutDownThoughItWasDisabledInTheHand) {
  Draggable* teddy = game.AddToy("teddy");
  Zone* rug = game.AddZone("rug", {0, 5}, {4, 4});
  rug->onDraggableExit += {rug, [this] { told.push_back("left"); }};
  game.Step(5);
  game.Press("teddy");
  game.Move({0, 5}, 0.2f);
  // Switched off, the toy must still take note of the release: the rug is told that it has left,
  // and once switched on it can be gripped again.
  teddy->SetEnabled(false);
  game.Release();
  EXPECT_THAT(Told(), ElementsAre("left"));
  teddy->SetEnabled(true);
  game.Press("teddy");
  EXPECT_TRUE(teddy->IsInHand());
}

TEST_F(DraggableTest, MayFindZonesByAPointOnly) {
  Draggable* can = game.AddToy("can");
  Draggable* teddy = game.AddToy("teddy", {-3, 1.5f});
  Transform* spout = SceneObject::Create("spout", can->transform)->transform;
  can->object->Add<DraggableTransformCast>()->targetTransform = spout;
  teddy->object->Add<DraggablePointerCast>();
  game.AddZone("plant", {0, 5}, {1, 1});
  game.Step(5);
  const auto enters = [this](Draggable* toy, const char* what) {
    toy->onZoneEnter += {toy, [this, what] { told.push_back(what); }};
  };
  enters(can, "spout");
  enters(teddy, "finger");
  // The spout is 2 to the right of the can, and it alone counts. With the can right on the plant
  // it is outside; with the can at -2 it is at 0, inside.
  spout->SetLocalPosition({2, 0, 0});

  game.Press("can");
  game.Move({0, 5}, 0.2f);
  EXPECT_THAT(Told(), ElementsAre());
  game.Move({-2, 5}, 0.2f);
  EXPECT_THAT(Told(), ElementsAre("spout"));
  game.Release();
  game.Press({-2.6f, 1.5f});
  // The finger stops at -0.6, just short of the plant's edge at -0.5. The next move takes it to
  // 0.4, inside, and only then is the plant entered.
  game.Move({-0.6f, 5}, 0.2f);
  EXPECT_THAT(Told(), ElementsAre());
  game.Move({0.4f, 5}, 0.2f);
  EXPECT_THAT(Told(), ElementsAre("finger"));
}

// --- let go ---

TEST_F(DraggableTest, FallsOntoTheFloorAndLandsExactlyOnIt) {
  Draggable* teddy = game.AddToy("teddy");
  game.Step(5);
  Watch(teddy);
  game.Press("teddy");
  game.Move({3, 6}, 0.2f);
  // Holding still before the release makes this a drop; without the pause the toy would fly off
  // with the speed of the finger.
  game.Wait(0.3f);
  game.Release();
  game.Wait(2);
  EXPECT_THAT(Told(), IsSupersetOf({"dropped", "falls", "landed", "fallen"}));
  ExpectAt(teddy, {3, 1.5f});
  EXPECT_EQ(teddy->transform->Parent(), game.floor->transform);
  // Once it has landed physics no longer moves it, so that others can't push it away.
  EXPECT_EQ(teddy->draggableRigidbody2D->bodyType, BodyType::Kinematic);
}

TEST_F(DraggableTest, FallsBesideTheEndOfTheFloorAsWell) {
  Draggable* teddy = game.AddToy("teddy");
  // Beyond the end of the floor it must not fall for ever: it comes to rest at the same height and
  // belongs to the floor as usual.
  teddy->transform->SetPosition({11, 4});
  teddy->BeginFall();
  game.Wait(2);
  EXPECT_EQ(teddy->transform->Parent(), game.floor->transform);
  EXPECT_FLOAT_EQ(teddy->transform->Position().y, 1.5f);
}

TEST_F(DraggableTest, IsOnlyBumpedIntoOnceItLies) {
  Draggable* teddy = game.AddToy("teddy");
  game.Wait(1);
  ASSERT_EQ(teddy->transform->Parent(), game.floor->transform);
  Watch(teddy);
  const SceneObject* stone = AddStone({0, 4});
  game.Wait(2);
  // The stone comes to rest above the teddy, so they did meet, and still the teddy keeps its
  // parent and tells nothing of falling or landing.
  EXPECT_GT(stone->transform->Position().y, 1.6f) << "it lies on the teddy";
  EXPECT_EQ(teddy->transform->Parent(), game.floor->transform);
  EXPECT_THAT(Told(), testing::IsEmpty());
}

TEST_F(DraggableTest, StaysOnTheShelfThatItIsPutOn) {
  PlacementCollider* shelf = game.AddSurface("shelf", "L_NON_FLOOR", {0, 6}, {4, 0.5f}, true);
  Draggable* teddy = game.AddToy("teddy");
  game.Step(5);
  Watch(teddy);
  Carry(teddy, {0.5f, 6.5f});
  EXPECT_THAT(Told(), AllOf(Contains("placed"), Not(Contains("falls"))));
  game.Wait(1);
  // It stays at the height where it was let go and is not moved down to the edge of the shelf at
  // 6.25.
  ExpectAt(teddy, {0.5f, 6.5f});
  EXPECT_EQ(teddy->transform->Parent(), shelf->transform);

  // What lies further down on it is in front.
  Draggable* ball = game.AddToy("ball", {3, 1.5f});
  game.Step(5);
  Carry(ball, {-1, 6.4f});
  // 6.4 is lower than 6.5, and the lower of two toys on a surface is drawn later.
  EXPECT_GT(ball->sortingGroup->sortingOrder, teddy->sortingGroup->sortingOrder);

  // ... also where it touches its neighbour, but not where the finger is on that.
  Carry(ball, {-0.3f, 6.4f});
  EXPECT_EQ(ball->transform->Parent(), shelf->transform);
  // Here the finger is 0.1 from the middle of the teddy, so the teddy and not the shelf is under
  // it, and the ball falls to the floor.
  Carry(ball, {0.4f, 6.4f});
  game.Wait(2);
  ExpectAt(ball, {0.4f, 1.5f});

  // One that cannot hold it lets it go.
  shelf->canHoldCollider += {shelf, [](Collider2D*) { return false; }};
  // The shelf is asked at each release, so it can turn away a toy that it has held before.
  Carry(teddy, {1.5f, 6.5f});
  game.Wait(2);
  ExpectAt(teddy, {1.5f, 1.5f});
}

TEST_F(DraggableTest, NeverLiesBehindFurniture) {
  game.AddSurface("rug", "L_NON_FLOOR", {0, 5}, {10, 4}, true);
  SceneObject* crate = SceneObject::CreateTemplate("crate");
  crate->transform->SetPosition({0, 4});
  // The crate is sorted as if it stood at y = 3, while the toys are let go at 5 and would be
  // sorted behind it. The rug reaches from 3 to 7 and could hold them there, but then the crate
  // would hide them.
  crate->Add<SortingGroup>()->sortingOrder = GetOrderByY(3);
  crate->Add<Clickable>()->clickableCollider = game.AddBox(crate, {6, 4}, true);
  BringToLife(crate);
  const std::vector<Draggable*> toys = {game.AddToy("teddy", {-4, 1.5f}), game.AddToy("ball", {4, 1.5f}),
                                        game.AddToy("doll", {6, 1.5f})};
  game.Step(5);
  for (int finger = 0; finger < 3; ++finger) {
    game.Press(toys[finger]->object, finger);
    // The three fingers end at x = -1.5, 0 and 1.5, all within the crate, which reaches from -3 to
    // 3.
    game.Move({1.5f * float(finger - 1), 5}, 0.2f, finger);
  }
  game.input->DropAllInputs();  // in the same moment, as when the child is called away
  game.Wait(2);
  for (const Draggable* toy : toys) EXPECT_EQ(toy->transform->Parent(), game.floor->transform) << toy->Name();
}

TEST_F(DraggableTest, KnowsWhetherItLiesInsideItsSurface) {
  game.AddSurface("oven", "L_NON_FLOOR", {0, 6}, {4, 2}, true);
  Draggable* cake = game.AddToy("cake");
  auto* checker = cake->object->Add<DraggablePointerTapOnColliderEventHandler>();
  checker->OnTapped += {cake, [this] { told.push_back("tapped"); }};
  checker->OnLeftCollider += {cake, [this] { told.push_back("left"); }};
  game.Step(5);
  game.Tap("cake");
  Carry(cake, {1, 6});
  // Forgets the tap on the floor and whatever carrying has told.
  Told();
  game.Tap("cake");
  EXPECT_THAT(Told(), ElementsAre("tapped"));

  Carry(cake, {1.7f, 6});  // onto the rim
  // The oven ends at x = 2. At 1 the cake is well inside; at 1.7 it still lies on the oven but
  // sticks out, so a tap is told as left and not as tapped.
  EXPECT_TRUE(checker->IsOnPlacementCollider());
  game.Tap("cake");
  EXPECT_THAT(Told(), ElementsAre("left"));
}

// As a damaged save may bring it back.
TEST_F(DraggableTest, LiesOnAShelfThatHasLostItsCollider) {
  PlacementCollider* shelf = game.AddSurface("shelf", "L_NON_FLOOR", {0, 6}, {4, 0.5f}, true);
  DestroyNow(shelf->Get<Collider2D>());
  // The place is relative to the shelf. Without a collider the shelf can't be found by touch, so
  // the toy has to keep the parent it came with.
  Draggable* teddy = game.AddToy("teddy", {0, 0.5f}, shelf->transform);
  game.Step(5);
  EXPECT_EQ(teddy->transform->Parent(), shelf->transform);
}

// Its body may be missing in content, and in rooms that were saved since.
TEST_F(DraggableTest, NeverFallsWhereItIgnoresGravity) {
  const PlacementCollider* machine = game.AddSurface("machine", "L_NON_FLOOR", {0, 5}, {4, 4}, true);
  // The three cases differ in when the body could be found: it is there, it was absent when the
  // content was checked, or nothing was filled in again after ignoreGravity was set, as in an old
  // save.
  for (const char* missing : {"nothing", "in content", "in a save"}) {
    SCOPED_TRACE(missing);
    SceneObject* object = SceneObject::CreateTemplate("knob");
    object->layer = Layers::Find("L_OBJECT_INTERACTIVE");
    game.AddBox(object, {1, 1}, true);
    game.AddBox(object, {1, 0.2f}, false);
    auto* knob = object->Add<Draggable>();
    knob->FillReferences();
    // Without a body a toy that can fall is refused; ignoreGravity makes the same content valid.
    EXPECT_THROW(knob->CheckContent(), std::invalid_argument);
    knob->ignoreGravity = true;
    if (missing == std::string("nothing")) object->Add<Rigidbody2D>();
    if (missing != std::string("in a save")) {
      knob->FillReferences();
      knob->CheckContent();
    }
    BringToLife(object, machine->transform);
    knob->respawnInterval = 0.5f;

    game.Press(object);
    game.Move({3, 5}, 0.3f);
    // In two of the cases nobody has added a body, yet by now there has to be one, or this line
    // would fail.
    knob->draggableRigidbody2D->bodyType = BodyType::Dynamic;  // as a door does
    game.Release();
    SceneObject* stone = AddStone({3, 8});
    game.Wait(2);
    // Neither the Dynamic body nor the stone that falls on it from y = 8 may move it from the
    // place where it was let go.
    ExpectAt(knob, {3, 5});
    knob->DestroyMe(false, true, true);
    // Longer than the 0.5 seconds after which it comes back.
    game.Wait(1.5f);
    EXPECT_TRUE(object->IsActive());
    // Both go before the next case, which uses the same places.
    DestroyNow(stone);
    DestroyNow(object);
  }
  EXPECT_THAT(game.Errors(), testing::IsEmpty());
}

// In a room that was saved they come in another order.
TEST_F(DraggableTest, FallsPastWhatStandsBehindAZoneOntoTheLowestFloor) {
  const auto addWall = [] { return Nursery::AddSurface("wall", "L_FLOOR", {0, 2}, {20, 2.4f}, true); };
  // The second round destroys the floor and makes it anew after the wall, which turns the order of
  // the two around. The result must be the same.
  for (const bool isWallFirst : {false, true}) {
    PlacementCollider* wall = addWall();
    if (isWallFirst) {
      DestroyNow(game.floor->object);
      game.floor = game.AddSurface("floor", "L_FLOOR", {0, 0.5f}, {20, 1}, false);
    }
    // The wall stands at y = 2, so the shoe begins at 1.2. There it touches the wall, which
    // reaches from 0.8 to 3.2, and the floor, which ends at 1. It is already lower than its place
    // of rest and has to come up to 1.5.
    Draggable* shoe = game.AddToy("shoe", {0, -0.8f}, wall->transform);  // it touches both
    game.Step(5);
    shoe->BeginFall(shoe->GetCollidersToIgnore(nullptr, 5, "L_FLOOR"));
    game.Wait(1);
    EXPECT_EQ(shoe->transform->Parent(), game.floor->transform) << isWallFirst;
    ExpectAt(shoe, {0, 1.5f});
    DestroyNow(shoe->object);
    DestroyNow(wall->object);
  }
}

TEST_F(DraggableTest, FallsThroughWhatCannotHoldIt) {
  SceneObject* bar = game.AddSurface("bar", "L_NON_FLOOR", {0, 5}, {4, 0.2f}, false)->object;
  // What is left is a solid collider that can't hold toys. The teddy would get stuck on it unless
  // it ignores it during the fall.
  DestroyNow(bar->Get<PlacementCollider>());
  Draggable* teddy = game.AddToy("teddy");
  game.Step(5);
  Carry(teddy, {0, 8});
  // Short enough that the teddy is still well above the bar: it is ignored from the start of the
  // fall, not just on contact.
  game.Wait(0.1f);
  EXPECT_TRUE(teddy->supportCollider->Ignores(bar->Get<Collider2D>()));

  // Caught in the air, it meets the bar again.
  game.Press("teddy");
  game.Move({1, 8});
  EXPECT_FALSE(teddy->supportCollider->Ignores(bar->Get<Collider2D>()));
  game.Wait(0.3f);
  game.Release();
  game.Wait(2);
  ExpectAt(teddy, {1, 1.5f});
  // Landing ends the ignoring as well, otherwise later falls would start with old exceptions.
  EXPECT_FALSE(teddy->supportCollider->Ignores(bar->Get<Collider2D>()));
}

TEST_F(DraggableTest, IsCaughtInTheAir) {
  Draggable* teddy = game.AddToy("teddy", {0, 8});
  game.Wait(0.3f);
  // Taken before the press, because the toy may fall a little further until the touch reaches it.
  // The difference between place and grip is the distance at which it then hangs from the finger.
  const Vector2 grip = teddy->transform->Position().XY();
  game.Press(grip);
  const Vector2 place = teddy->transform->Position().XY();
  game.Wait(0.3f);
  // In the hand it no longer falls, however long it is held.
  ExpectAt(teddy, place);
  game.Move({3, 5}, 0.1f);
  game.Wait(0.3f);
  ExpectAt(teddy, Vector2{3, 5} + place - grip);

  int zones = 0;
  game.AddZone("magnifier", {3, 3}, {4, 4});
  teddy->onZoneEnter += {teddy, [&] { ++zones; }};
  teddy->onZoneExit += {teddy, [&] { --zones; }};
  game.Release();
  game.Wait(0.2f);
  game.Tap("teddy");
  game.Wait(2);
  ExpectAt(teddy, {3, 1.5f});
  // Each zone entered has to be left again. The tap catches the teddy in the air over the
  // magnifier, which reaches from y = 1 to 5, and after it the fall goes on to the floor.
  EXPECT_EQ(zones, 0) << "it has fallen on from there";

  // From below the floor it comes up again.
  game.Press({3, 1.1f});
  // The grip is 0.4 below the middle, so the middle follows to 0.45, below the top of the floor.
  // Falling from there would miss the floor, so the toy is lifted back to 1.5.
  game.Move({4, 0.05f}, 0.3f);
  game.Wait(0.3f);
  game.Release();
  game.Wait(1);
  ExpectAt(teddy, {4, 1.5f});
}

TEST_F(DraggableTest, FliesWhenItIsThrownUpwards) {
  Draggable* ball = game.AddToy("ball");
  ball->draggableRigidbody2D->mass = 0.2f;
  game.Step(5);
  game.Press("ball");
  // Three units up in 0.2 seconds and let go at once, without the pause that Carry makes, so the
  // speed of the finger stays with the ball.
  game.Move({0.6f, 4.5f}, 0.2f);
  game.Release();
  const float height = ball->transform->Position().y;
  game.Wait(0.2f);
  // It has to rise by more than half a unit after the release before it comes down again.
  EXPECT_GT(ball->transform->Position().y, height + 0.5f);
  game.Wait(3);
  EXPECT_NEAR(ball->transform->Position().y, 1.5f, 0.001f);
}

// --- removal ---

TEST_F(DraggableTest, ComesBackToWhereItBelongs) {
  PlacementCollider* shelf = game.AddSurface("shelf", "L_NON_FLOOR", {0, 6}, {4, 0.5f}, true);
  // Local to the shelf: 1 and 0.5 on a shelf at (0, 6) give (1, 6.5), the place it has to return
  // to.
  Draggable* teddy = game.AddToy("teddy", {1, 0.5f}, shelf->transform);
  teddy->respawnInterval = 2;
  game.Step();
  // Taken away and dropped on the floor first, so that coming back can't be mistaken for having
  // stayed.
  Carry(teddy, {3, 5});
  game.Wait(1);
  game.Press("teddy");
  game.Move({2, 5}, 0.1f);
  teddy->DestroyMe(false, true, true);  // from under the finger
  game.Wait(1.5f);
  // 1.5 of the 2 seconds are over, so it is still gone. The finger that held it is lifted only
  // now, and that must not disturb the return.
  EXPECT_FALSE(teddy->object->IsActive());
  EXPECT_TRUE(teddy->isRespawning);
  game.Release();

  game.Wait(1.5f);
  EXPECT_FALSE(teddy->isRespawning);
  EXPECT_EQ(teddy->transform->Parent(), shelf->transform);
  ExpectAt(teddy, {1, 6.5f});
  // It can be gripped like new, so nothing remembers the finger from which it was taken.
  game.Press("teddy");
  EXPECT_TRUE(teddy->IsInHand());
}

}  // namespace
