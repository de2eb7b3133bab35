/*
 * Tries out components that make things react to their surroundings: batteries that tell of their
 * partner, an umbrella that changes its picture with its place, a can that tips over a plant and a
 * torch that turns to a hole. Add configures the component while the thing is switched off and
 * then wakes it. After that a simulated finger or a direct call to a socket moves the thing, and
 * the tests read events, active pictures and angles. Watering builds on the same fixture and
 * counts how often the can begins and ends.
 */
#include <gmock/gmock.h>

#include "engine/drawing/SpriteRenderer.h"
#include "tests/framework/interaction/Kitchen.h"
#include "tests/support/Allocations.h"
#include "town/things/DraggableContextualObject.h"
#include "town/things/DraggableInteractionsCustomizer.h"
#include "town/things/DraggableLookAt.h"
#include "town/things/DraggablePairFinder.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class Things : public testing::Test {
 protected:
  // A thing whose component is complete before it begins.
  template <class T, class SetUp>
  T* Add(const char* name, const char* kind, Vector2 place, SetUp&& setUp) {
    Draggable* thing = game.AddThing(name, kind, place);
    thing->object->SetActive(false);
    T* added = thing->object->Add<T>();
    setUp(*added);
    thing->object->SetActive(true);
    return added;
  }

  Kitchen game;
};

// --- pairs ---

TEST_F(Things, TwoBatteriesFindAndLoseEachOther) {
  Draggable* robot = game.AddThing("robot", "robot", {0, 1.5f});
  Socket* slots[3];
  for (int i = 0; i < 3; ++i) {
    slots[i] = game.AddSocket("slot", i < 2 ? "battery" : "shelf", {3, 4 + 2.0f * float(i)});
    // The sockets at heights 4 and 6 belong to one robot, which makes the batteries in them
    // candidates for a pair.
    if (i < 2) slots[i]->transform->SetParent(robot->transform);
  }
  std::vector<std::string> heard;
  const auto add = [&](const char* name, const char* key) {
    auto* battery = Add<DraggablePairFinder>(name, "battery", {-4, 1.5f}, [&](DraggablePairFinder& finder) {
      finder.triggeringSocketTags = finder.searchedSocketTags = {game.Kind("battery")};
      // Without a key a finder keeps an empty tag. Left and right both do and match each other,
      // but neither matches the one marked LARGE.
      if (key) finder.identifierKeyTag = MakeAsset<KeyTag>(key);
    });
    // The name is captured as a pointer, so callers have to pass text that outlives the finder,
    // such as a literal.
    battery->OnPairFound += {battery, [&heard, name](Transform* other) {
                               heard.push_back(name + (" finds " + other->object->name));
                             }};
    battery->OnPairLost += {battery, [&heard, name](Transform* other) {
                              heard.push_back(name + (" loses " + other->object->name));
                            }};
    return battery;
  };
  const auto* left = add("left", nullptr);
  const auto* right = add("right", nullptr);
  const auto* other = add("other", "LARGE");

  slots[0]->HoldMe(left->object);
  slots[1]->HoldMe(other->object);
  EXPECT_THAT(heard, IsEmpty()) << "of another kind";
  slots[1]->TryToRemove(other->object, false, false);
  slots[1]->HoldMe(right->object);
  // One arrival informs both sides, the newcomer first. Leaving works the same way below, with the
  // one that goes heard first.
  EXPECT_THAT(heard, ElementsAre("right finds left", "left finds right"));
  heard.clear();
  slots[0]->TryToRemove(left->object, false, false);
  EXPECT_THAT(heard, ElementsAre("left loses right", "right loses left"));
  EXPECT_FALSE(right->foundPair);
}

// --- looks ---

TEST_F(Things, AnUmbrellaLooksLikeItsPlace) {
  using Type = DraggableContextualObject::Module::Type;
  Socket* stand = game.AddSocket("stand", "umbrella", {4, 5});
  Socket* full = game.AddSocket("full", "umbrella", {-4, 5});
  full->maxAcceptedItems = 0;
  // Both are set inside the setup, which Add runs before it returns, so they are valid from the
  // first check on.
  SceneObject *folded, *open;
  std::vector<int> told(4);
  auto* umbrella = Add<DraggableContextualObject>("umbrella", "umbrella", {0, 1.5f}, [&](auto& looks) {
    folded = SceneObject::Create("folded", looks.transform->Child(0));
    open = SceneObject::Create("open", looks.transform->Child(0));
    looks.modules.resize(4);
    const Type types[] = {Type::Default, Type::InHand, Type::InSocket, Type::OnFloor};
    for (std::size_t i = 0; i < 4; ++i) {
      looks.modules[i].type = types[i];
      // In the hand and in the socket the folded one shows, otherwise the open one. Going from
      // hand to stand, the look that ends must not switch off the picture that the next one needs.
      looks.modules[i].target = {(i == 1 || i == 2 ? folded : open)->transform};  // two looks share a picture
    }
    // The thing is called umbrella, so this condition fails and the floor has to fall back on the
    // default look.
    looks.modules[3].conditions.Parse("source name has parasol");
  });
  const auto expect = [&](const SceneObject* shown, const char* why) {
    EXPECT_EQ(folded->IsActive(), shown == folded) << why;
    EXPECT_EQ(open->IsActive(), shown == open) << why;
  };
  game.Wait(0.5f);
  expect(open, "on the floor");
  game.Press("umbrella");
  game.Move({0, 5}, 0.2f);
  expect(folded, "in the hand");
  game.Move({4, 5}, 0.2f);
  game.Release();
  game.Wait(0.5f);
  EXPECT_TRUE(HandlerOf(umbrella->Get<Draggable>())->InSocket());
  expect(folded, "in the stand");
  game.Press("umbrella");
  game.Move({0, 5}, 0.2f);
  game.Release();
  game.Wait(1.5f);
  expect(open, "on the floor again");
  // A refused attempt must leave the look alone. The next one succeeds and has to change it
  // without a finger and without a step.
  EXPECT_FALSE(full->TryToReceive(umbrella->object));
  expect(open, "refused");
  EXPECT_TRUE(stand->TryToReceive(umbrella->object));
  expect(folded, "taken");
}

// --- tools ---

class Watering : public Things {
 protected:
  Watering() {
    game.AddThing("plant", "plant", {4, 1.5f});
    game.AddThing("stone", "stone", {-4, 1.5f});
    can = Add<DraggableInteractionsCustomizer>("can", "can", {0, 1.5f}, [](auto& tool) {
      // A mask has one bit for each layer, so the can looks for targets on its own layer only.
      tool.layerMask = LayerMask{1 << tool.object->layer};
      // The stone is found as well but fails this condition, which is what the first test relies
      // on.
      tool.rawConditions.Parse("target name has plant");
      tool.rotationModule.rotation = -40;
    });
    can->onStart += {can, [this] { ++begun; }};
    can->onEnd += {can, [this] { ++ended; }};
    picture = can->transform->Child(0);
    game.Wait(0.5f);
  }

  DraggableInteractionsCustomizer* can;
  Transform* picture;
  int begun = 0, ended = 0;
};

TEST_F(Watering, TheCanTipsOverThePlantOnly) {
  // Reverting before anything began must not report an end, or ends would outnumber beginnings.
  can->RevertModules();
  EXPECT_EQ(ended, 0) << "nothing has begun";
  game.Press("can");
  game.Move({-4, 2}, 0.3f);
  game.Wait(0.5f);
  EXPECT_EQ(begun, 0);
  game.Move({4.2f, 2}, 0.3f);
  game.Wait(1);
  EXPECT_EQ(begun, 1);
  // The rotation of -40 appears as an angle of +40.
  EXPECT_NEAR(picture->Angle(), 40, 0.1f);
  // The can is held at 4.2, but its picture is drawn to the plant at 4.
  EXPECT_NEAR(PlaceOf(picture).x, 4, 0.02f) << "it leans there";
  game.Move({0, 6}, 0.3f);
  game.Wait(0.5f);
  EXPECT_EQ(ended, 1) << "once";
  // An angle slightly below zero may be given as nearly 360, so the difference is compared and not
  // the value.
  EXPECT_NEAR(DeltaAngle(picture->Angle(), 0), 0, 0.1f);

  game.Move({4.2f, 2}, 0.3f);
  game.Wait(0.5f);
  // Let go right over the plant, without leaving it first: this has to end the pouring and put the
  // picture back, too.
  game.Release();
  game.Wait(0.5f);
  EXPECT_EQ(begun, 2);
  EXPECT_EQ(ended, 2);
  EXPECT_NEAR(DeltaAngle(picture->Angle(), 0), 0, 0.1f);
  EXPECT_EQ(picture->LocalPosition(), Vector3());
}

TEST_F(Watering, RestsAfterAWhileOrWhereItIsKeptOff) {
  can->executeDurationLimit = 0.5f;
  can->searchForDisabler = true;
  auto* disabler = game.Find("plant")->Add<DraggableInteractionsCustomizerDisabler>();
  game.Press("can");
  game.Move({4.2f, 2}, 0.3f);
  game.Wait(0.3f);
  EXPECT_EQ(begun, 0);
  disabler->SetEnabled(false);
  // The can rests in the same place, so it has to begin by itself once the disabler is off. Two
  // seconds are well beyond the limit of 0.5, and a can that started over would have begun more
  // than once.
  game.Wait(2);
  EXPECT_EQ(begun, 1);
  EXPECT_EQ(ended, 1);
}

TEST_F(Watering, TakesNoMemoryWhileItIsHeld) {
  game.Press("can");
  for (const Vector2 place : {Vector2(4.2f, 2), Vector2(0, 7)}) {
    game.Move(place, 0.3f);
    // Lets the tipping and turning back settle, so that only the steady state is counted, once at
    // work over the plant and once idle in the air.
    game.Wait(1);
    const Allocations allocations;
    game.Step(10);
    EXPECT_EQ(allocations.Count(), 0u);
  }
}

TEST_F(Things, ATorchTurnsToTheHoleAndFallsPastIt) {
  Socket* hole = game.AddSocket("hole", "hole", {4, 5});
  // Keeps the picture from leaning to the hole, so that only its turning is seen.
  hole->allowSnapPreview = false;
  auto* torch = Add<DraggableLookAt>("torch", "hole", {0, 1.5f}, [](auto&) {});
  // The hole notices the torch but does not take it, so once released it falls to the floor.
  HandlerOf(torch->Get<Draggable>())->tagData.front().hoverOnly = true;
  const Transform* picture = torch->transform->Child(0);
  game.Press("torch");
  game.Move({3.5f, 4.5f}, 0.3f);
  game.Wait(1);
  // From (3.5, 4.5) to (4, 5) it is half a unit across and half a unit up, which makes 45 degrees.
  EXPECT_NEAR(picture->Angle(), 45, 1) << "though the finger rests";
  game.Release();
  EXPECT_EQ(picture->Angle(), 0);
  game.Wait(1);
  EXPECT_EQ(hole->Count(), 0);
  EXPECT_LT(PlaceOf(torch).y, 2);
}

}  // namespace
