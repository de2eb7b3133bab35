/*
 * Exercises toys of the town in a Kitchen game: a bag that measures what is put into it, a switch
 * that remembers the state of its lamps, scenery that follows the tilt of the device and a car
 * without a remote. A test builds its objects by hand, sets their fields, lets the game run for
 * some steps or seconds and then looks at the result. Objects that begin as templates get their
 * fields before BringToLife, so that they start with them.
 */
#include <gmock/gmock.h>

#include "engine/device/Device.h"
#include "engine/drawing/SpriteRenderer.h"
#include "framework/actions/ActionSceneObjectActivator.h"
#include "framework/actions/ActionSpriteSwap.h"
#include "tests/framework/interaction/Kitchen.h"
#include "town/toys/Bag.h"
#include "town/toys/LightswitchController.h"
#include "town/toys/Paralax.h"
#include "town/toys/RemoteControlledToy.h"

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

class Toys : public testing::Test {
 protected:
  // As large as its sprite: that of 100 x 100 pixels is one unit.
  Draggable* AddThing(const char* name, int width, int height, Vector2 place) {
    // The word "bag" is the one AddBag gives to the pocket's socket; the satchel itself goes by
    // "hand".
    Draggable* thing = game.AddThing(name, "bag", place);
    thing->transform->Child(0)->object->Add<SpriteRenderer>()->sprite =
        Sprite::Create(Texture2D::Create(width, height));
    return thing;
  }

  Kitchen game;
};

// --- bags ---

class Bags : public Toys {
 protected:
  // With a pocket 1.5 wide and 2.5 high.
  Bag* AddBag(Bag::ForceVerticalItem turned, const std::function<void(Bag&)>& setUp = {}) {
    Draggable* item = game.AddThing("satchel", "hand", {4, 5});
    SceneObject* pocket = SceneObject::CreateTemplate("pocket");
    pocket->layer = Layers::Find("L_ZONE");
    game.AddBox(pocket, {1.5f, 2.5f}, true);
    pocket->Add<Zone>()->FillReferences();
    socket = game.AddPlace(pocket, "bag");
    BringToLife(pocket, item->transform);
    pocket->transform->SetLocalPosition({});
    // Keeps the satchel at {4, 5}, where the ruler is dropped later.
    item->ignoreGravity = true;
    auto* bag = item->object->Add<Bag>();
    bag->forceVerticalItems = turned;
    // Runs before the first step, so a lid is in place when the bag first updates.
    if (setUp) setUp(*bag);
    game.Step();
    return bag;
  }

  Socket* socket;
};

// The pocket is 1.5 x 2.5. A thing of 2 x 1 is too wide as it lies but fits as 1 x 2 once turned.
// Always turns 1 x 2 into 2 x 1, which no longer fits, and 3 x 1 fails both ways, as 3 is more
// than 2.5 too.
TEST_F(Bags, TakeWhatFits) {
  using Turned = Bag::ForceVerticalItem;
  const struct {
    Vector2 thing;
    Turned turned;
    bool fits;
  } cases[] = {
      {{1, 2}, Turned::Never, true},   {{2, 1}, Turned::Never, false},  {{2, 1}, Turned::Dynamic, true},
      {{1, 2}, Turned::Dynamic, true}, {{1, 2}, Turned::Always, false}, {{3, 1}, Turned::Dynamic, false},
  };
  Bag* bag = AddBag(Turned::Never);
  for (const auto& [thing, turned, fits] : cases) {
    bag->forceVerticalItems = turned;
    EXPECT_EQ(bag->CheckForSize({1.5f, 2.5f}, thing), fits)
        << thing.x << " x " << thing.y << ", " << int(turned);
  }
}

// The ruler measures 2 x 0.4 units, so it gets into a pocket 1.5 wide only when turned by 90
// degrees. The same socket refuses it before the tap on the satchel and holds it afterwards.
TEST_F(Bags, AWideThingStandsOnItsEndAndNothingComesIntoAClosedOne) {
  SceneObject* lid = SceneObject::Create("lid");
  Bag* bag = AddBag(Bag::ForceVerticalItem::Dynamic, [&](Bag& one) { one.lidClosed = lid; });
  Draggable* ruler = AddThing("ruler", 200, 40, {-4, 1.5f});
  game.Step();
  EXPECT_FALSE(socket->TryToReceive(ruler->object));
  game.Tap("satchel");
  EXPECT_TRUE(bag->IsOpen());
  game.Drag(ruler, {4, 5});
  game.Wait(0.5f);
  EXPECT_TRUE(socket->HasElement(HandlerOf(ruler)));
  EXPECT_NEAR(ruler->transform->LocalAngle(), 90, 0.1f);
}

// --- lamps ---

TEST_F(Toys, ALightSwitchKnowsOneKindOfLampsUnlessItIsToldOtherwise) {
  SceneObject* lamps = SceneObject::CreateTemplate("lamps");
  auto* guid = lamps->Add<GuidComponent>();
  guid->word = "lamps";
  guid->FillReferences();
  for (int i = 0; i < 2; ++i) SceneObject::CreateTemplate("lamp", lamps->transform)->Add<ActionSpriteSwap>();
  for (SceneObject* lamp : {lamps->transform->Child(0)->object, lamps->transform->Child(1)->object})
    lamp->Add<SpriteRenderer>();
  auto* other = SceneObject::CreateTemplate("screen", lamps->transform)->Add<ActionSceneObjectActivator>();
  BringToLife(lamps);
  const auto add = [&](bool everyKind) {
    SceneObject* object = SceneObject::CreateTemplate("switch");
    auto* lightSwitch = object->Add<LightswitchController>();
    lightSwitch->lightsReference.Parse("lamps");
    lightSwitch->findEveryTypeOfActions = everyKind;
    BringToLife(object);
    game.Step();
    return lightSwitch;
  };
  // This switch finds the two sprite swaps and leaves the activator alone; the one made with true
  // below finds all three and turns the screen on.
  LightswitchController* lightSwitch = add(false);
  EXPECT_THAT(lightSwitch->lightElementsSavedState, ElementsAre(true, true)) << "at first all are on";
  EXPECT_FALSE(other->IsOn());
  EXPECT_EQ(add(true)->lightElementsSavedState.size(), 3u);
  EXPECT_TRUE(other->IsOn());
  // Flips just the two lamps this switch knows, so the screen stays as the other switch left it.
  lightSwitch->ToggleLights();
  EXPECT_TRUE(other->IsOn());
  EXPECT_THAT(lightSwitch->lightElementsSavedState, ElementsAre(false, false));
}

// --- scenery ---

TEST_F(Toys, LayersShiftTheMoreTheDeeperTheyLie) {
  auto* scenery = SceneObject::Create("hills")->Add<Paralax>();
  for (int i = 0; i < 3; ++i) scenery->layers.push_back(SceneObject::Create("layer", scenery->transform));
  Device::Get().tilt = -0.9f;
  game.Wait(3);
  // The layer with index i comes to rest at -0.2 * i, so the first one does not move.
  EXPECT_NEAR(scenery->layers[0]->transform->LocalPosition().x, 0, 0.001f);
  EXPECT_NEAR(scenery->layers[1]->transform->LocalPosition().x, -0.2f, 0.001f);
  EXPECT_NEAR(scenery->layers[2]->transform->LocalPosition().x, -0.4f, 0.001f);
}

// --- cars ---

TEST_F(Toys, ACarWithoutARemoteIsAPlainToy) {
  Draggable* car = game.AddToy("car");
  car->object->Add<RemoteControlledToy>();
  game.Wait(0.5f);
  // The missing remote is reported in the log, yet the car can still be tapped and dragged.
  EXPECT_THAT(game.TakeLog(), Contains(HasSubstr("no accessible remote")));
  game.Tap("car");
  game.Press("car");
  game.Move({3, 5}, 0.2f);
  EXPECT_NEAR(PlaceOf(car).x, 3, 0.1f);
}

}  // namespace
