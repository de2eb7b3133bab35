/*
 * Checks what a held thing shows over a socket before it is let go. Either its own picture, child
 * 0, leans to the place where the thing would snap, or a copy sits in the socket and whatever it
 * would push out is hidden. Both have to be undone when the thing leaves, is destroyed or loses
 * its socket, and replaced by the real thing when it is released. The tests move simulated fingers
 * and compare positions, socket elements and active objects. The last two add twins, where one
 * glove fills two sockets.
 */
#include <gmock/gmock.h>

#include <functional>
#include <string>
#include <vector>

#include "tests/framework/interaction/Kitchen.h"
#include "town/things/DraggablePreview.h"
#include "town/things/DraggableSocketExclusive.h"
#include "town/things/DraggableTwins.h"

using testing::ElementsAre;

namespace {

class Previews : public testing::Test {
 protected:
  // Members are destroyed in reverse order, so these outlive the game. Handlers write to them by
  // reference and may still be called while the game is taken down.
  std::vector<std::string> guests, all;  // until the end of the game
  Kitchen game;
};

TEST_F(Previews, AHatLeansToTheHook) {
  Socket* hook = game.AddSocket("hook", "hat", {4, 5});
  // Added to the place of the hook, (4, 5), this gives the (4, 5.5) that is expected below.
  hook->receiveData.snapOffset = {0, 0.5f};
  Draggable* hat = game.AddThing("hat", "hat");
  const Transform* picture = hat->transform->Child(0);
  int snapped = 0;
  // Counts only snaps whose anchor is this very hook.
  HandlerOf(hat)->onSnappedToSocket +=
      {hat, [&](Transform* anchor) { snapped += anchor == hook->transform; }};

  game.Press("hat");
  game.Move({1, 5}, 0.2f);
  EXPECT_EQ(PlaceOf(picture), PlaceOf(hat));
  // Half a unit from the hook the picture sets out, but it takes time: after one step it has
  // merely left the hat, after a second it has arrived.
  game.Move({3.5f, 5}, 0.1f);
  game.Step();
  EXPECT_GT(PlaceOf(picture).x, PlaceOf(hat).x + 0.05f) << "on its way";
  game.Wait(1);
  EXPECT_EQ(PlaceOf(picture), Vector2(4, 5.5f));
  EXPECT_EQ(snapped, 1);
  // The picture is a child of the hat, so to stay where it is it has to make up for each move of
  // its parent.
  game.Move({3.6f, 5.2f});
  EXPECT_EQ(PlaceOf(picture), Vector2(4, 5.5f)) << "stays while the item moves about";
  game.Move({0, 5}, 0.2f);
  game.Wait(0.2f);
  EXPECT_EQ(PlaceOf(picture), PlaceOf(hat));

  game.Move({3.5f, 5}, 0.2f);
  game.Wait(1);
  game.Release();
  // On release the offset passes from the picture to the hat. Both have to change together or the
  // picture would jump for a frame, so five frames in a row are checked, the first one before any
  // step.
  for (int i = 0; i < 5; ++i) {
    EXPECT_NEAR(Distance(PlaceOf(picture), Vector2(4, 5.5f)), 0, 1e-4f) << "it is there already";
    game.Step();
  }
  EXPECT_EQ(PlaceOf(hat), Vector2(4, 5.5f));
  EXPECT_EQ(picture->LocalPosition(), Vector3());
}

TEST_F(Previews, ATappedHatStaysAsItIs) {
  game.AddSocket("hook", "hat", {1, 2});
  const Draggable* hat = game.AddThing("hat", "hat");
  game.Press("hat");
  game.Wait(0.1f);
  game.Release();
  // Asked right after the release, without a step, so that a lean begun during the tap would still
  // be seen.
  EXPECT_EQ(hat->transform->Child(0)->LocalPosition(), Vector3());
}

TEST_F(Previews, AHatLeansFromOneHookToTheNext) {
  Socket* left = game.AddSocket("left", "hat", {2, 5});
  Socket* right = game.AddSocket("right", "hat", {4, 5});
  Draggable* hat = game.AddThing("hat", "hat");
  const Transform* picture = hat->transform->Child(0);
  game.Press("hat");
  game.Move({2.2f, 5}, 0.2f);
  game.Wait(1);
  EXPECT_EQ(PlaceOf(picture), PlaceOf(left));
  // At 2.9 the hat is 0.9 from the left hook and 1.1 from the right one, and the picture keeps the
  // hook it has. At 3.8 the right one is only 0.2 away and takes over.
  game.Move({2.9f, 5}, 0.2f);
  game.Wait(0.5f);
  EXPECT_EQ(PlaceOf(picture), PlaceOf(left)) << "over both";
  game.Move({3.8f, 5}, 0.2f);
  game.Wait(1);
  EXPECT_EQ(PlaceOf(picture), PlaceOf(right));

  game.Release();
  game.Wait(0.3f);
  game.Press("hat");
  // Still close to the hook it came from, but a picture that leaned back at once would look as if
  // the hat had not been taken out.
  game.Move({3.9f, 5.1f});
  game.Wait(0.3f);
  EXPECT_EQ(PlaceOf(picture), PlaceOf(hat)) << "just taken out";
  game.Release();
  game.Wait(0.3f);
  game.Press("hat");
  // Goes straight from one hook to the other. The rule for a hat just taken out concerns the hook
  // it left and must not hold back the lean to the next.
  game.Move({2.2f, 5});
  game.Wait(1);
  EXPECT_EQ(PlaceOf(picture), PlaceOf(left)) << "however quickly it came";
}

TEST_F(Previews, AHatForgetsAHookThatIsGone) {
  const Draggable* hat = game.AddThing("hat", "hat");
  const Transform* picture = hat->transform->Child(0);
  const std::function<void(Socket*)> ways[] = {
      [](Socket* hook) { hook->SetEnabled(false); },
      [](Socket* hook) { DestroyNow(hook->object); },
  };
  // One press serves both rounds; the hat is never let go, so no release can tidy up the lean.
  game.Press("hat");
  for (const auto& go : ways) {
    Socket* hook = game.AddSocket("hook", "hat", {4, 5});
    game.Move({3.5f, 5}, 0.2f);
    game.Wait(0.5f);
    EXPECT_NE(PlaceOf(picture), PlaceOf(hat));
    go(hook);
    // The finger rests meanwhile, so the hat has to notice the loss without being moved.
    game.Wait(0.3f);
    EXPECT_EQ(PlaceOf(picture), PlaceOf(hat));
    game.Move({0, 5}, 0.2f);
  }
}

TEST_F(Previews, OverAShelfAThingKeepsUpWithTheFinger) {
  Socket* shelf = game.AddSocket("shelf", "toy", {0, 5});
  static_cast<BoxCollider2D*>(shelf->zone->zoneCollider.Get())->SetSize({10, 2});
  // Along x the picture may be anywhere within the collider and follows the thing; only its height
  // is drawn to the shelf.
  shelf->receiveData.snapAxisX = ReceiveData::SnapAxisMode::InsideCollider;
  const Draggable* toy = game.AddThing("toy", "toy");
  const Transform* picture = toy->transform->Child(0);

  game.Press("toy");
  game.Move({-3, 5.4f}, 0.2f);
  // Six units in a tenth of a second. If x were eased like y, the picture would lag behind and not
  // be at exactly 3.
  game.Move({3, 5.4f}, 0.1f);
  EXPECT_EQ(PlaceOf(picture).x, 3);
  EXPECT_LT(PlaceOf(picture).y, 5.3f) << "leans to the shelf";
}

TEST_F(Previews, AHeldVaseShowsInPlaceOfTheOldOne) {
  Socket* stand = game.AddSocket("stand", "vase", {4, 5});
  stand->maxAcceptedItems = 1;
  // The stand is full with one item but still takes another by letting the oldest go. The preview
  // shows that result in advance, without carrying it out.
  stand->discardOldestItem = true;
  Draggable* old = game.AddThing("old", "vase");
  stand->HoldMe(old->object);
  Draggable* vase = game.AddThing("vase", "vase", {-3, 1.5f});
  vase->object->Add<DraggablePreview>();

  game.Press("vase");
  game.Move({4.3f, 5.2f}, 0.2f);
  game.Wait(0.2f);
  const SceneObject* preview = game.Find("vase(Preview)(HideOthers)");
  EXPECT_EQ(PlaceOf(preview->transform), PlaceOf(stand));
  // The picture of the held vase may lean at this moment; the copy must not inherit that offset.
  EXPECT_EQ(preview->transform->Child(0)->LocalPosition(), Vector3());
  // A saved copy would come back as a second vase.
  EXPECT_FALSE(preview->IsSaved());
  EXPECT_FALSE(old->object->IsActive());
  // The old vase is only hidden. It keeps its place in the socket, so moving away just has to show
  // it again.
  EXPECT_TRUE(HandlerOf(old)->InSocket());

  game.Move({0, 5}, 0.2f);
  game.Step();
  EXPECT_THROW(game.Find("vase(Preview)(HideOthers)"), std::exception);
  EXPECT_TRUE(old->object->IsActive());
  EXPECT_THAT(stand->elements, ElementsAre(HandlerOf(old)));

  game.Move({4, 5}, 0.2f);
  game.Release();
  game.Wait(0.2f);
  EXPECT_THAT(stand->elements, ElementsAre(HandlerOf(vase)));
  // Now it really has been pushed out, and it must not stay hidden from the time of the preview.
  EXPECT_TRUE(old->object->IsActive());

  game.Press("vase");
  // Out and back within one hold: having just left this stand does not rule out a preview there.
  game.Move({0, 5});
  game.Move({4, 5}, 0.2f);
  game.Step();
  EXPECT_NO_THROW(game.Find("vase(Preview)(HideOthers)")) << "again";
}

TEST_F(Previews, ASeedShowsAsTheFlowerThatItWillBe) {
  Socket* pot = game.AddSocket("pot", "pot", {4, 5});
  Draggable* seed = game.AddThing("seed", "pot");
  auto* preview = seed->object->Add<DraggablePreview>();
  preview->previewType = DraggablePreview::PreviewType::Custom;
  SceneObject* drawing = SceneObject::Create("drawing");
  drawing->transform->SetPosition({-4, 5});
  // The original is switched off, yet its copy must be found by a search that does not ask for
  // inactive objects.
  drawing->SetActive(false);
  const Draggable* flower = game.AddThing("flower", "pot", {-3, 1.5f});
  const struct {
    SceneObject* shown;
    const char* name;
    // A copy of the plain drawing is no item for the pot and leaves its count at 0, whereas a copy
    // of the flower is received like a thing and counts as 1 until the seed moves away.
    int received;
  } cases[] = {{drawing, "drawing(Preview)(HideOthers)", 0},
               {flower->object, "flower(Preview)(HideOthers)", 1}};
  game.Press("seed");
  for (const auto& [shown, name, received] : cases) {
    preview->customClone = shown->transform;
    game.Move({4.3f, 5.2f}, 0.2f);
    game.Wait(0.1f);
    const SceneObject* copy = game.Find(name);
    EXPECT_EQ(PlaceOf(copy->transform), PlaceOf(pot));
    EXPECT_FALSE(copy->IsSaved());
    EXPECT_EQ(pot->Count(), received);
    game.Move({0, 5}, 0.2f);
    game.Step();
    // Searches among the inactive ones as well, since the copy has to be gone and not just hidden.
    EXPECT_THROW(game.Find(name, Inactive::Include), std::exception);
    EXPECT_EQ(pot->Count(), 0);
  }
  EXPECT_EQ(PlaceOf(flower), Vector2(-3, 1.5f));
}

// Otherwise it would keep the vase itself away, and come and go in every frame.
TEST_F(Previews, ACopyTakesNoRoom) {
  Socket* stand = game.AddSocket("stand", "vase", {4, 5});
  stand->maxAcceptedItems = 1;
  Draggable* vase = game.AddThing("vase", "vase");
  vase->object->Add<DraggablePreview>();
  auto* rule = vase->object->Add<DraggableSocketExclusive>();
  rule->socketTags = {game.Kind("vase")};
  rule->keyTags = {MakeAsset<KeyTag>("vase")};
  int entered = 0;
  stand->onEnteringOverSocket += {stand, [&] { ++entered; }};
  const auto note = [](auto& names) {
    return [&names](const SocketHandlerBase* item) { names.emplace_back(item->Name()); };
  };
  // Copies are reported to the second event only. The removal also writes to guests, so a copy
  // announced there on leaving would show as an extra name.
  stand->onReceivedHandlerBase += {stand, note(guests)};
  stand->onReceivedWithPreviews += {stand, note(all)};
  stand->onRemovedHandlerBase += {stand, note(guests)};

  game.Press("vase");
  game.Move({4.3f, 5.2f}, 0.2f);
  game.Wait(0.5f);
  // Half a second at rest gives one entry. A copy that came and went would raise this with each
  // return.
  EXPECT_EQ(entered, 1);
  // The copy is counted although it takes no room, so the count alone does not tell whether the
  // stand is full.
  EXPECT_EQ(stand->Count(), 1);
  game.Release();
  game.Wait(0.2f);
  EXPECT_THAT(stand->elements, ElementsAre(HandlerOf(vase)));
  EXPECT_TRUE(stand->IsFull());
  EXPECT_THAT(guests, ElementsAre("vase"));
  EXPECT_THAT(all, ElementsAre("vase(Preview)(HideOthers)", "vase"));
}

TEST_F(Previews, TheOldVaseComesBackWhateverHappens) {
  Socket* stand = game.AddSocket("stand", "vase", {4, 5});
  stand->maxAcceptedItems = 1;
  stand->discardOldestItem = true;
  Draggable* old = game.AddThing("old", "vase");
  stand->HoldMe(old->object);
  Draggable* vase = game.AddThing("vase", "vase", {-3, 1.5f});
  vase->object->Add<DraggablePreview>();
  int left = 0;
  stand->onExitingFromSocket += {stand, [&] { ++left; }};

  game.Press("vase");
  // Held off centre, so that the second finger can press at 3.6, on the copy and away from the
  // vase itself.
  game.Move({4.9f, 5}, 0.2f);
  game.Wait(0.2f);
  game.Press({3.6f, 5}, 1);
  game.Move({0, 5}, 0.2f, 1);
  EXPECT_EQ(PlaceOf(game.Find("vase(Preview)(HideOthers)")->transform), PlaceOf(stand))
      << "a second finger cannot take the copy";
  EXPECT_FALSE(old->object->IsActive());

  // No release and no leaving follows here, and there is no step before the next check:
  // destruction itself has to bring the old vase back.
  DestroyNow(vase->object);
  EXPECT_TRUE(old->object->IsActive());
  EXPECT_EQ(left, 1);
}

TEST_F(Previews, TheOldVaseIsSeenWhenAnotherThingPushesItOff) {
  Socket* stand = game.AddSocket("stand", "vase", {4, 5});
  stand->maxAcceptedItems = 1;
  stand->discardOldestItem = true;
  const Draggable* old = game.AddThing("old", "vase");
  stand->HoldMe(old->object);
  game.AddThing("vase", "vase", {-3, 1.5f})->object->Add<DraggablePreview>();
  const Draggable* jug = game.AddThing("jug", "vase", {-1, 1.5f});
  game.Press("vase");
  game.Move({4.9f, 5}, 0.2f);
  game.Wait(0.2f);
  ASSERT_FALSE(old->object->IsActive());
  // The jug pushes the old vase off while the preview keeps it hidden. It is no longer among the
  // elements of the stand afterwards, so showing those again would not be enough.
  stand->TryToReceive(jug->object);
  game.Move({0, 5}, 0.2f);
  game.Wait(1);
  EXPECT_TRUE(old->object->IsActive());
  EXPECT_NEAR(PlaceOf(old).y, 1.5f, 0.01f) << "on the floor";
  EXPECT_TRUE(jug->object->IsActive());
}

TEST_F(Previews, GlovesGoOnInPairs) {
  SceneObject* hands = SceneObject::Create("hands");
  Socket* left = game.AddSocket("left", "left", {2, 5});
  Socket* right = game.AddSocket("right", "right", {5, 5});
  for (Socket* hand : {left, right}) hand->transform->SetParent(hands->transform);
  Draggable* glove = game.AddThing("glove", "left");
  // With this second tag the glove fits both hands.
  HandlerOf(glove)->tagData.emplace_back(game.Kind("right"));
  // Both kinds are named, so the twin can go to whichever hand the glove did not take. Here the
  // glove is dropped near the left one and the twin appears on the right.
  glove->object->Add<DraggableTwins>()->cloneSockets = {game.Kind("left"), game.Kind("right")};

  game.Press("glove");
  game.Move({2.5f, 5.5f}, 0.2f);
  game.Wait(0.5f);
  game.Release();
  game.Wait(0.2f);
  ASSERT_EQ(right->Count(), 1);
  EXPECT_EQ(left->Count(), 1);
  EXPECT_EQ(PlaceOf(right->ElementAt(0)->transform->Child(0)), PlaceOf(right));

  // Pressing the twin puts the glove itself into the hand: the twin disappears, both sockets are
  // empty and the glove is where the finger is.
  game.Press("glove(Clone)");
  game.Move({5, 7}, 0.2f);
  game.Step();
  EXPECT_TRUE(glove->IsInHand());
  EXPECT_EQ(PlaceOf(glove), Vector2(5, 7));
  EXPECT_EQ(left->Count() + right->Count(), 0);
  EXPECT_THROW(game.Find("glove(Clone)"), std::exception);

  game.Move({2, 5}, 0.2f);
  game.Release();
  game.Wait(0.2f);
  EXPECT_EQ(left->Count(), 1);
  EXPECT_EQ(right->Count(), 1) << "it has a twin again";
}

// Characters wear them: a pair shows on both hands, in place of the pair that is there.
TEST_F(Previews, APairShowsInPlaceOfTheOldOne) {
  SceneObject* hands = SceneObject::Create("hands");
  std::vector<Socket*> both = {game.AddSocket("left", "left", {2, 5}),
                               game.AddSocket("right", "right", {5, 5})};
  for (Socket* hand : both) {
    hand->transform->SetParent(hands->transform);
    hand->maxAcceptedItems = 1;
    hand->discardOldestItem = true;
  }
  const auto addGlove = [&](const char* name, Vector2 place) {
    Draggable* glove = game.AddThing(name, "left", place);
    HandlerOf(glove)->tagData.emplace_back(game.Kind("right"));
    auto* twins = glove->object->Add<DraggableTwins>();
    // Here the sides are fixed: the glove goes to the left, its twin to the right.
    twins->originalSocketTags = {game.Kind("left")};
    twins->cloneSockets = {game.Kind("right")};
    glove->object->Add<DraggablePreview>();
    return glove;
  };
  // Lists what a player sees, left hand first. Hidden items are still elements of their socket and
  // are left out.
  const auto seen = [&] {
    std::vector<std::string> names;
    for (const Socket* hand : both) {
      for (const SocketHandlerBase* item : hand->elements) {
        if (item->object->IsActive()) names.emplace_back(item->Name());
      }
    }
    return names;
  };
  Draggable* old = addGlove("old", {0, 1.5f});
  Draggable* glove = addGlove("glove", {-3, 1.5f});
  both.front()->HoldMe(old->object);
  EXPECT_THAT(seen(), ElementsAre("old", "old(Clone)"));

  game.Press("glove");
  game.Move({2.3f, 5.2f}, 0.2f);
  game.Wait(0.3f);
  // The copy is a glove with twins, too, so it brings a twin of its own and hides the old pair on
  // both hands.
  EXPECT_THAT(seen(), ElementsAre("glove(Preview)(HideOthers)", "glove(Preview)(HideOthers)(Clone)"));
  for (const Socket* hand : both) {
    // The hidden old glove is still in front, so the copy is the last element.
    EXPECT_FALSE(hand->elements.back()->object->IsSaved());
    EXPECT_FALSE(hand->elements.back()->takesRoom);
  }
  game.Move({-2, 5}, 0.2f);
  game.Step();
  EXPECT_THAT(seen(), ElementsAre("old", "old(Clone)"));

  game.Move({2.3f, 5.2f}, 0.2f);
  game.Wait(0.3f);
  game.Release();
  game.Wait(0.5f);
  EXPECT_THAT(seen(), ElementsAre("glove", "glove(Clone)"));
  EXPECT_FALSE(HandlerOf(old)->InSocket());
  EXPECT_TRUE(old->object->IsActive());
  EXPECT_TRUE(HandlerOf(glove)->InSocket());
}

}  // namespace
