/*
 * Tries out sockets, the places that items are dropped on, in a simulated game: which items they
 * take, how an item slides in, what is told meanwhile, and how things leave or come back. Tests
 * either move a finger through the game, which runs hovering, dropping and receiving together, or
 * call the socket directly to ask one question. Listen writes events into a shared list and Heard
 * empties it, so an expectation covers what has happened since the last call. Taking an item and
 * its arrival are separate moments, so game time has to be advanced between them.
 */
#include <gmock/gmock.h>

#include <functional>
#include <set>

#include "framework/interaction/ZoneSocketDistributor.h"
#include "tests/framework/interaction/Kitchen.h"
#include "tests/support/Allocations.h"
#include "town/things/ClickIgnorer.h"
#include "town/things/DraggableSocketExclusive.h"

using testing::Contains;
using testing::ElementsAre;
using testing::UnorderedElementsAre;

namespace {

using RemoveItemOptions = Socket::RemoveItemOptions;

// The order of the members matters: they are destroyed in reverse, so the list outlives the game,
// and a socket that tells something while the game is torn down still has a list to write to.
class Sockets : public testing::Test {
 protected:
  // Writes down what a socket tells, with the item's name.
  void Listen(Socket* socket) {
    // The returned handler copies the text pointer and this, because the locals of Listen are gone
    // when an event fires. Its trailing auto... swallows whatever else an event passes, so one
    // handler serves events with different arguments.
    const auto note = [&](const char* what) {
      return [this, what](Socket*, SocketHandlerBase* item, auto...) {
        heard.push_back(std::string(what) + " " + std::string(item->Name()));
      };
    };
    socket->onBeforeRecevingTry += {socket, note("try")};
    socket->onAfterRecevingTry += {socket, note("tried")};
    socket->onReceivingHandlerBase += {socket, note("receiving")};
    socket->onReceivedHandlerBase += {socket, note("received")};
    socket->onRemovedHandlerBase += {socket, note("removed")};
    socket->onEnteringOverSocket += {socket, note("over")};
    socket->onExitingFromSocket += {socket, note("away")};
  }
  std::vector<std::string> Heard() { return std::exchange(heard, {}); }

  std::vector<std::string> heard;  // until the end of the game
  Kitchen game;
};

TEST_F(Sockets, ADroppedItemSlidesIntoItsPlace) {
  auto* hook = game.AddSocket("hook", "hook", {4, 5});
  Listen(hook);
  auto* cup = game.AddThing("cup", "hook");
  // The drop is half a unit off the hook on both axes, which leaves a way to slide. The cup
  // belongs to the hook from the drop on, but "received" comes when the slide is over, within the
  // 0.15 seconds waited below.
  game.Drag(cup, {4.5f, 5.5f});
  EXPECT_THAT(Heard(), ElementsAre("over cup", "away cup", "try cup", "receiving cup", "tried cup"));
  EXPECT_EQ(HandlerOf(cup)->CurrentSocket, hook);
  EXPECT_NE(PlaceOf(cup), PlaceOf(hook)) << "still sliding";
  game.Wait(0.15f);
  EXPECT_THAT(Heard(), ElementsAre("received cup"));
  EXPECT_EQ(PlaceOf(cup), PlaceOf(hook));
  EXPECT_EQ(cup->transform->Parent(), hook->transform);

  game.Press("cup");
  game.Wait(0.2f);
  EXPECT_TRUE(HandlerOf(cup)->InSocket()) << "only a drag takes it out";
  game.Move({1, 5}, 0.1f);
  game.Wait(0.2f);
  EXPECT_THAT(Heard(), ElementsAre("removed cup"));
  EXPECT_FALSE(HandlerOf(cup)->InSocket());
  EXPECT_EQ(cup->transform->Parent(), nullptr);
  EXPECT_EQ(PlaceOf(cup), Vector2(1, 5)) << "under the finger";
}

TEST_F(Sockets, OnlyTheOneThatGetsAnItemShowsIt) {
  auto* left = game.AddSocket("left", "hook", {-0.6f, 5});  // they overlap
  auto* right = game.AddSocket("right", "hook", {0.6f, 5});
  auto* mouth = game.AddSocket("mouth", "mouth", {0, 5});
  for (Socket* socket : {left, right, mouth}) {
    const std::string name(socket->Name());
    socket->onEnteringOverSocket += {socket, [=, this] { heard.push_back("over " + name); }};
    socket->onExitingFromSocket += {socket, [=, this] { heard.push_back("away " + name); }};
  }
  auto* cup = game.AddThing("cup", "hook");
  auto* handler = HandlerOf(cup);
  // The cup gets a second tag, for the mouth, that counts for hovering alone. So the mouth can be
  // told of the cup together with a hook, while the two hooks exclude each other.
  handler->tagData.push_back({game.Kind("mouth")});
  handler->tagData.back().hoverOnly = true;
  const auto picture = [&] { return PlaceOf(cup->transform->Child(0)); };

  game.Press("cup");
  game.Move({-0.3f, 5}, 0.1f);
  game.Wait(0.5f);
  EXPECT_THAT(Heard(), UnorderedElementsAre("over left", "over mouth")) << "which uses it meanwhile";
  EXPECT_EQ(picture(), PlaceOf(left));
  game.Move({0.3f, 5}, 0.1f);
  game.Wait(0.5f);
  EXPECT_THAT(Heard(), ElementsAre("away left", "over right")) << "one after the other";
  EXPECT_EQ(picture(), PlaceOf(right));
  // The finger rests at 0.3, yet right has no more room, so the choice has to be made anew without
  // a move: left takes over although it is 0.9 away and right only 0.3.
  right->maxAcceptedItems = 0;
  game.Wait(0.5f);
  EXPECT_THAT(Heard(), ElementsAre("away right", "over left")) << "the first one refuses";
  EXPECT_EQ(picture(), PlaceOf(left));
  game.Release();
  EXPECT_EQ(handler->CurrentSocket, left);

  // Out of one and at once over the other.
  right->maxAcceptedItems = 1;
  game.Wait(0.5f);
  game.Press("cup");
  game.Move({0.4f, 5}, 0.1f);
  game.Wait(0.5f);
  EXPECT_EQ(picture(), PlaceOf(right));
  // The mouth's SnapOverride wins over the hook that shows the cup: (0, 5) plus (0, -0.5) gives
  // (0, 4.5).
  handler->tagData.back().effects = {{{0, -0.5f}, SocketHandlerReceiveEffectModule::Type::SnapOverride}};
  game.Wait(0.5f);
  EXPECT_EQ(picture(), Vector2(0, 4.5f)) << "at the mouth that drinks from it";
}

// Each case spoils one condition for a plate that would fit, looks at the refusal and undoes the
// change. The undo is checked too, because a change left behind would let later cases pass for the
// wrong reason.
TEST_F(Sockets, TakeOnlyWhatFits) {
  auto* mat = game.AddSocket("mat", "mat", {4, 5});
  auto* elsewhere = game.AddSocket("elsewhere", "mat", {-4, 5});
  auto* plate = game.AddThing("plate", "mat");
  auto* shoe = game.AddThing("shoe", "floor", {-3, 1.5f});
  auto* handler = HandlerOf(plate);
  const auto refuse = [] { return false; };
  const Interogation<Socket*, ZoneEventData*, DraggableEventData*>::InterogationDelegate veto{plate, refuse};
  const struct {
    const char* why;  // as the log says it
    std::function<void()> change, back;
  } cases[] = {
      {"there is no room", [&] { mat->maxAcceptedItems = 0; }, [&] { mat->maxAcceptedItems = -1; }},
      {"", [&] { mat->SetEnabled(false); }, [&] { mat->SetEnabled(true); }},
      {"", [&] { mat->object->SetActive(false); }, [&] { mat->object->SetActive(true); }},
      {"it is switched off", [&] { handler->SetEnabled(false); }, [&] { handler->SetEnabled(true); }},
      {"they have no tag in common", [&] { handler->SetActiveTagData(game.Kind("mat"), false); },
       [&] { handler->SetActiveTagData(game.Kind("mat"), true); }},
      {"their tag is hoverOnly", [&] { handler->tagData.front().hoverOnly = true; },
       [&] { handler->tagData.front().hoverOnly = false; }},
      {"elsewhere (Socket) has it", [&] { elsewhere->HoldMe(plate->object); },
       [&] { handler->DiscardFromCurrentSocket(false); }},
      {"plate (Draggable) refuses", [&] { handler->shouldBeReceivedBySocket += veto; },
       [&] { handler->shouldBeReceivedBySocket -= veto; }},
      {"the place belongs to it", [&] { mat->transform->SetParent(plate->transform); },
       [&] { mat->transform->SetParent(nullptr); }},
  };
  EXPECT_TRUE(mat->CanHold(plate->object));
  EXPECT_FALSE(mat->CanHold(shoe->object));
  for (const auto& [why, change, back] : cases) {
    change();
    game.TakeLog();
    EXPECT_FALSE(mat->TryToReceive(plate->object)) << why;
    const std::string message = std::string("mat does not take plate: ") + why;
    // An empty text starts with a zero character, and then no line is expected in the log.
    // Otherwise there must be exactly one, such as "mat does not take plate: there is no room".
    EXPECT_EQ(game.TakeLog(), *why ? std::vector{message} : std::vector<std::string>());
    back();
    EXPECT_TRUE(mat->CanHold(plate->object)) << why;
  }

  // Whoever changes the socket for an attempt hears its end, whatever comes of it.
  Listen(mat);
  // The shoe has no tag in common with the mat, so it does not even hover. The plate does, as its
  // tag allows just that. Neither gets as far as "receiving", but both hear "try" and "tried".
  game.Drag(shoe, {4, 5});
  EXPECT_THAT(Heard(), ElementsAre("try shoe", "tried shoe"));
  handler->tagData.front().hoverOnly = true;
  game.Drag(plate, {4, 5});
  EXPECT_THAT(Heard(), ElementsAre("over plate", "away plate", "try plate", "tried plate"));
  EXPECT_FALSE(handler->InSocket());
}

TEST_F(Sockets, AFullOnePushesTheOldestItemOff) {
  auto* hook = game.AddSocket("hook", "hook", {4, 5});
  hook->maxAcceptedItems = 1;
  auto* first = game.AddThing("first", "hook");
  auto* second = game.AddThing("second", "hook", {-3, 1.5f});
  game.Drag(first, {4, 5});
  game.Wait(0.2f);
  Listen(hook);
  game.Drag(second, {4, 5});
  EXPECT_THAT(Heard(), ElementsAre("try second", "tried second")) << "full";

  hook->discardOldestItem = true;
  game.Drag(second, {4, 5.5f});
  game.Wait(0.2f);
  // The first item has to be out before the second is received, or the hook would exceed its limit
  // of one.
  EXPECT_THAT(Heard(), ElementsAre("over second", "away second", "try second", "removed first",
                                   "receiving second", "tried second", "received second"));
  EXPECT_THAT(hook->elements, ElementsAre(HandlerOf(second)));
  game.Wait(2);
  EXPECT_NEAR(PlaceOf(first).y, 1.5f, 0.01f) << "on the floor";
}

TEST_F(Sockets, EveryItemIsReportedOnceItIsThere) {
  auto* bin = game.AddSocket("bin", "bin", {4, 5});
  auto* apple = game.AddThing("apple", "bin", {4, 5.5f});
  auto* pear = game.AddThing("pear", "bin", {4, 4.5f});
  auto* plum = game.AddThing("plum", "bin", {4, 5});
  Listen(bin);
  // The items set off a step apart, so several slides run at once, and each arrival has to be
  // reported by itself.
  bin->TryToReceive(apple->object);
  game.Step();
  bin->TryToReceive(pear->object);
  bin->TryToReceive(plum->object);
  game.Step();
  EXPECT_TRUE(bin->TryToRemove(plum, false, false)) << "on its way";
  Heard();
  game.Wait(0.2f);
  EXPECT_THAT(Heard(), ElementsAre("received apple", "received pear"));

  DestroyNow(apple->object);
  EXPECT_THAT(Heard(), ElementsAre("removed apple"));
  EXPECT_EQ(bin->Count(), 1);
}

TEST_F(Sockets, GiveThingsBackByRule) {
  auto* crate = game.AddSocket("crate", "crate", {4, 5});
  std::vector<Draggable*> apples;
  const auto fill = [&] {
    for (auto* apple : apples) crate->HoldMe(apple->object);
  };
  for (int i = 0; i < 3; ++i) apples.push_back(game.AddThing("apple", "crate"));
  fill();
  EXPECT_EQ(crate->TryToRemove(RemoveItemOptions::First, false, true, false), HandlerOf(apples[0]));
  EXPECT_EQ(crate->TryToRemove(RemoveItemOptions::Last, false, true, false), HandlerOf(apples[2]));
  const auto glue = Handler<bool(Socket*)>(crate, [] { return false; });
  HandlerOf(apples[0])->shouldBeRemovedFromSocket += glue;
  // Only apples[1] is left here, since the first and the last have gone, so the glue on apples[0]
  // does not matter yet. After the next fill it does: First passes on to apples[1], and removing
  // all fails with apples[0] left over.
  EXPECT_TRUE(crate->TryToRemoveAll(false, true));
  fill();
  EXPECT_EQ(crate->TryToRemove(RemoveItemOptions::First, false, true, false), HandlerOf(apples[1]));
  EXPECT_FALSE(crate->TryToRemoveAll(false, true));
  EXPECT_THAT(crate->elements, ElementsAre(HandlerOf(apples[0])));
  HandlerOf(apples[0])->shouldBeRemovedFromSocket -= glue;

  std::set<SocketHandlerBase*> drawn;
  // If each apple comes up with a chance of 1/3, the chance that one of them is missing after
  // fifty draws is about 3 * (2/3)^50, some five in a billion.
  for (int i = 0; i < 50; ++i) {
    fill();
    drawn.insert(crate->TryToRemove(RemoveItemOptions::Random, false, true, false));
  }
  EXPECT_EQ(drawn.size(), 3u);

  // One that vanished while nobody could take it out.
  fill();
  crate->SetEnabled(false);
  DestroyNow(apples[1]->object);
  crate->SetEnabled(true);
  EXPECT_TRUE(crate->TryToRemoveAll(false, true));
}

TEST_F(Sockets, FurnitureIsInItsPlaceFromTheFirstAndWhenItComesBack) {
  auto* book = game.AddThing("book", "shelf", {4.5f, 5});
  auto* shoe = game.AddThing("shoe", "floor", {3.5f, 5});
  HandlerOf(book)->tagData.front().effects = {{{-1, 1}, SocketHandlerReceiveEffectModule::Type::Scale}};
  // Both are handed over as the first contents, but the shoe is of the kind "floor" and is left
  // out. No step has run yet, so the book must be in place without a slide.
  auto* shelf = game.AddSocket("shelf", "shelf", {4, 5}, {book, shoe});
  EXPECT_THAT(shelf->elements, ElementsAre(HandlerOf(book))) << "before anybody starts";
  EXPECT_EQ(PlaceOf(book), PlaceOf(shelf));

  book->originalParent.SetStoredComponent(shelf);
  // Taken alone, this would bring the book back half a unit beside the shelf. The socket's place
  // has to win, and the mirroring scale has to be applied again.
  book->initialLocalPosition = {0.5f, 0, 0};
  book->respawnInterval = 0.5f;
  book->DestroyMe(false, true, true);
  EXPECT_THAT(shelf->elements, ElementsAre());
  game.Wait(1.5f);
  EXPECT_THAT(shelf->elements, ElementsAre(HandlerOf(book)));
  EXPECT_EQ(PlaceOf(book), PlaceOf(shelf));
  EXPECT_EQ(book->transform->LocalScale(), Vector3(-1, 1, 1));
}

TEST_F(Sockets, AnItemMustBePlacedWell) {
  auto* box = game.AddSocket("box", "box", {0, 0});  // 2 x 2
  auto* item = game.AddThing("item", "box");         // 1 x 1
  auto* collider = static_cast<BoxCollider2D*>(item->draggableCollider.Get());
  const struct {
    int restrictions;
    Vector2 position, size;
    bool isAccepted;
  } cases[] = {
      {0, {1.4f, 0}, {1, 1}, true},
      {Socket::PivotIsInside, {0.9f, 0}, {1, 1}, true},
      {Socket::PivotIsInside, {1.1f, 0}, {1, 1}, false},
      {Socket::ItemIsInside, {0.4f, 0}, {1, 1}, true},
      {Socket::ItemIsInside, {0.9f, 0}, {1, 1}, false},
      {Socket::BaseIsInside, {0, -0.4f}, {1, 1}, true},
      {Socket::BaseIsInside, {0, -0.6f}, {1, 1}, false},
      {Socket::CenterIsInsideOnX, {1.1f, 0}, {1, 1}, false},
      {Socket::FitsInside, {0.9f, 0}, {2, 2}, true},
      {Socket::FitsInside, {0, 0}, {1, 3}, false},
      {Socket::FitsInsideOnX, {0, 0}, {1, 3}, true},
      {Socket::FitsInsideOnY, {0, 0}, {3, 1}, true},
      {Socket::FitsInsideOnY | Socket::PivotIsInside, {1.1f, 0}, {3, 1}, false},
  };
  for (const auto& one : cases) {
    box->receivingRestrictions = static_cast<Socket::ReceivingRestrictions>(one.restrictions);
    item->transform->SetPosition(one.position);
    collider->SetSize(one.size);
    ZoneEventData zone = ZoneEventData::CreateZoneEventData(box->zone);
    EXPECT_EQ(box->CanReceive(HandlerOf(item), &zone), one.isAccepted)
        << one.restrictions << " " << one.size.y;
  }
}

// The wishes sit in the effects of the item's tag. The head would take a hat even when full, by
// pushing the wig off, so it is the hat's IgnoreDetection that refuses: with x = 0 a head that
// holds something, with x = 1 an empty one.
TEST_F(Sockets, SomeThingsAreChoosyAboutAPlace) {
  using Type = SocketHandlerReceiveEffectModule::Type;
  auto* head = game.AddSocket("head", "head", {0, 0});  // 2 x 2
  head->maxAcceptedItems = 1;
  head->discardOldestItem = true;
  auto* wig = game.AddThing("wig", "head");
  auto* hat = game.AddThing("hat", "head");
  const struct {
    const char* wants;
    std::vector<SocketHandlerReceiveEffectModule> effects;
    // Measured along x from the head's centre. With a DetectionRadius of 1 the hat is taken at 1.4
    // and no longer at 1.6; a DetectionOffset of -0.3 moves the tested point from 1.6 to 1.3,
    // which is near enough again.
    float distance;
    bool isFull, isAccepted;
  } cases[] = {
      {"room", {{{0, 0}, Type::IgnoreDetection}}, 0, false, true},
      {"room", {{{0, 0}, Type::IgnoreDetection}}, 0, true, false},
      {"company", {{{1, 0}, Type::IgnoreDetection}}, 0, false, false},
      {"company", {{{1, 0}, Type::IgnoreDetection}}, 0, true, true},
      {"to be near", {{{1, 0}, Type::DetectionRadius}}, 1.4f, false, true},
      {"to be near", {{{1, 0}, Type::DetectionRadius}}, 1.6f, false, false},
      {"its edge to be near",
       {{{1, 0}, Type::DetectionRadius}, {{-0.3f, 0}, Type::DetectionOffset}},
       1.6f,
       false,
       true},
  };
  for (const auto& one : cases) {
    if (one.isFull) head->HoldMe(wig->object);
    HandlerOf(hat)->tagData.front().effects = one.effects;
    hat->transform->SetPosition({one.distance, 0});
    ZoneEventData zone = ZoneEventData::CreateZoneEventData(head->zone);
    EXPECT_EQ(head->CanReceive(HandlerOf(hat), &zone), one.isAccepted) << "it wants " << one.wants;
    HandlerOf(wig)->DiscardFromCurrentSocket(false);
  }
}

TEST_F(Sockets, SomeKindsOfPlaceChangeTheItem) {
  using Type = SocketHandlerReceiveEffectModule::Type;
  auto* head = game.AddSocket("head", "head", {4, 5});
  auto* hat = game.AddThing("hat", "head");
  const auto* collider = static_cast<BoxCollider2D*>(hat->draggableCollider.Get());
  // With the head at (4, 5) the offset leads to (4, 5.5). ReceiveDuration makes the change slow
  // enough to be caught on its way: after 0.3 seconds the scale is still under 1.9, after 0.6 it
  // is 2.
  HandlerOf(hat)->tagData.front().effects = {{{0, 0.5f}, Type::Offset},
                                             {{30, 0}, Type::Rotation},
                                             {{2, 2}, Type::Scale},
                                             {{0.5f, 0}, Type::ReceiveDuration},
                                             {{3, 3}, Type::ColliderSize}};
  game.Drag(hat, {4, 5});
  game.Wait(0.3f);
  EXPECT_LT(hat->transform->LocalScale().x, 1.9f);
  game.Wait(0.3f);
  EXPECT_EQ(PlaceOf(hat), Vector2(4, 5.5f));
  EXPECT_NEAR(hat->transform->Angle(), 30, 1e-3f);
  EXPECT_EQ(hat->transform->LocalScale(), Vector3(2, 2, 1));
  EXPECT_EQ(collider->Size(), Vector2(3, 3));
  game.Drag(hat, {0, 5});
  EXPECT_EQ(collider->Size(), Vector2(1, 1));

  head->receiveData.snapDuration = 0;
  game.Drag(hat, {4, 5});
  game.Wait(0.5f);
  EXPECT_EQ(hat->transform->LocalScale(), Vector3(2, 2, 1)) << "also where it does not slide";
}

TEST_F(Sockets, ADistributorChoosesAPlace) {
  auto* crate = game.AddSocket<ZoneSocketDistributor>("crate", "none", {4, 5});
  std::vector<Socket*> hollows;
  for (const float x : {-0.6f, 0.0f, 0.6f}) {
    // Built as a template, so that position, zone and limit are set before it comes to life. The
    // three share the crate's zone, so a drop concerns them together and the distributor has to
    // decide.
    SceneObject* hollow = SceneObject::CreateTemplate("hollow");
    hollow->transform->SetPosition({x, 0, 0});
    hollows.push_back(game.AddPlace(hollow, "crate"));
    hollows.back()->zone = crate->zone;
    hollows.back()->maxAcceptedItems = 1;
    BringToLife(hollow, crate->transform);
  }
  game.Step();
  auto* distributor = crate->object->Get<ZoneSocketDistributor>();
  distributor->sockets.push_back(nullptr);  // it was not found again when the room was restored
  using Settings = ZoneSocketDistributor::DistributeSettings;
  // Answers where three apples go, one after the other.
  const auto fill = [&](Settings settings) {
    distributor->distributeSettings = settings;
    for (Socket* hollow : hollows) hollow->TryToRemoveAll(true, true);
    std::vector<std::ptrdiff_t> places;
    for (int i = 0; i < 3; ++i) {
      auto* apple = game.AddThing("apple", "crate");
      game.Drag(apple, {4.5f, 5.2f});
      game.Wait(0.2f);
      const Socket* place = HandlerOf(apple)->CurrentSocket;
      // The index of the hollow. An apple in none of them would give 3, the distance to the end,
      // and match no expectation.
      places.push_back(std::ranges::find(hollows, place) - hollows.begin());
      EXPECT_EQ(PlaceOf(apple), PlaceOf(place));
    }
    return places;
  };
  EXPECT_THAT(fill(Settings::FirstFree), ElementsAre(0, 1, 2));
  game.TakeLog();
  game.Drag(game.AddThing("pear", "crate"), {4.5f, 5.2f});
  EXPECT_THAT(game.TakeLog(), Contains("hollow does not take pear: there is no room").Times(3));
  EXPECT_THAT(fill(Settings::Random), UnorderedElementsAre(0, 1, 2));
  // The drop is right of the crate's centre, so the hollow at 0.6, index 2, is the nearest. It has
  // room for one, so the next apples go on to 1 and then 0.
  EXPECT_THAT(fill(Settings::Closest), ElementsAre(2, 1, 0));
  auto* fourth = game.AddThing("apple", "crate");
  game.Drag(fourth, {4.5f, 5.2f});
  EXPECT_FALSE(HandlerOf(fourth)->InSocket());
}

// The rule sits on each hat, not on the head, and refuses a head that already has its number of
// hats. Conditions are asked on top of that: with one hat there, socket_count is not 0, and the
// second hat is refused in spite of its limit of 2.
TEST_F(Sockets, OneHatToAHead) {
  Socket* head = game.AddSocket("head", "head", {4, 5});
  auto* hat = MakeAsset<KeyTag>("hat");
  const auto addHat = [&](Vector2 place) {
    auto* rule = game.AddThing("hat", "head", place)->object->Add<DraggableSocketExclusive>();
    rule->socketTags = {game.Kind("head")};
    rule->keyTags = {hat};
    return rule;
  };
  DraggableSocketExclusive* first = addHat({0, 1.5f});
  DraggableSocketExclusive* second = addHat({-3, 1.5f});
  EXPECT_TRUE(head->TryToReceive(first->object));
  EXPECT_FALSE(head->CanHold(second->object));
  second->limit = 2;
  EXPECT_TRUE(head->CanHold(second->object));
  second->conditions.modules = {{{"target socket_count == 0"}}};
  EXPECT_FALSE(head->CanHold(second->object));

  // A brush is received by a full head as well, and does not stay.
  head->maxAcceptedItems = 1;
  second->limit = -1;
  second->outOfSocket = true;
  int received = 0;
  second->onReceived += {second, [&] { ++received; }};
  EXPECT_FALSE(head->CanHold(second->object));
  // CanHold says no while TryToReceive succeeds, so for an item with outOfSocket the one cannot
  // stand in for the other.
  EXPECT_TRUE(head->TryToReceive(second->object));
  game.Wait(0.2f);
  EXPECT_EQ(received, 1);
  EXPECT_EQ(head->Count(), 1);
  EXPECT_EQ(head->maxAcceptedItems, 1);
}

TEST_F(Sockets, AThingThatWasRemovedWaitsForItsPlace) {
  auto* hook = game.AddSocket("hook", "hook", {4, 5});
  hook->maxAcceptedItems = 1;
  hook->discardOldestItem = true;  // for what a child puts there
  auto* cup = game.AddThing("cup", "hook");
  auto* mug = game.AddThing("mug", "hook", {-3, 1.5f});
  cup->originalParent.SetStoredComponent(hook);
  cup->respawnInterval = 0.5f;
  hook->HoldMe(cup->object);
  EXPECT_TRUE(HandlerOf(cup)->InSocket());

  cup->DestroyMe(false, true, true);
  EXPECT_EQ(hook->Count(), 0);
  hook->HoldMe(mug->object);
  // One second is past the respawnInterval of 0.5, so it is the mug that keeps the cup away. The
  // hook would push the mug off for a dropped item, but a returning one has to wait.
  game.Wait(1);
  EXPECT_FALSE(cup->object->IsActive());
  hook->TryToRemove(HandlerOf(mug), true, false);
  EXPECT_TRUE(cup->object->IsActive());
  EXPECT_EQ(HandlerOf(cup)->CurrentSocket, hook);
  game.Wait(1);
  EXPECT_FALSE(cup->isRespawning);
  EXPECT_EQ(cup->transform->Child(0)->LocalScale(), Vector3::kOne);

  // It is not called back a second time.
  game.Drag(cup, {-4, 6});
  // Four times the respawnInterval: a wait left over from the first return would have pulled the
  // cup into the hook by now.
  game.Wait(2);
  EXPECT_FALSE(HandlerOf(cup)->InSocket());
}

// The glass covers the cabinet's own zone, and so the vase inside. The cat is pressed within the
// same area but must stay within reach, and switching the glass off frees the vase as well.
TEST_F(Sockets, ThingsBehindGlassCannotBePressed) {
  Socket* cabinet = game.AddSocket("cabinet", "vase", {4, 2});
  Draggable* vase = game.AddThing("vase", "vase");
  Draggable* cat = game.AddThing("cat", "cat", {4.9f, 1.5f});
  cabinet->HoldMe(vase->object);
  auto* glass = cabinet->object->Add<ClickIgnorer>();
  glass->colliders = {cabinet->zone->zoneCollider};
  game.Step();
  game.Press("vase");
  EXPECT_FALSE(vase->IsInHand());
  game.Release();
  game.Press({4.7f, 1.5f});
  EXPECT_TRUE(cat->IsInHand()) << "it sits before the glass";
  game.Release();

  glass->SetEnabled(false);
  game.Press("vase");
  EXPECT_TRUE(vase->IsInHand());
}

// It happens for every finger in every frame.
TEST_F(Sockets, HoldingAThingOverPlacesTakesNoMemory) {
  for (const float x : {3.0f, 4.0f, 5.0f}) {
    game.AddSocket("place", "cup", {x, 5})->receivingRestrictions = Socket::FitsInside;
  }
  Draggable* cup = game.AddThing("cup", "cup");
  game.Press("cup");
  cup->PickUp();
  const auto wave = [&] {
    for (const float x : {3.5f, 4.0f, 4.5f}) cup->PointerHold({x, 5}, 0, 0);
  };
  // Two rounds beforehand let lists and caches grow to their size, so the counted one shows the
  // steady state.
  wave();
  wave();
  int told = 0;
  HandlerOf(cup)->onOverSocketStay += {cup, [&] { ++told; }};
  const Allocations allocations;
  wave();
  EXPECT_EQ(allocations.Count(), 0u);
  // Proves that the counted round reached the sockets, at least once for each of its three
  // positions. Otherwise zero allocations could just mean that nothing was done.
  EXPECT_GE(told, 3);
}

}  // namespace
