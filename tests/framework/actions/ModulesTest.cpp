/*
 * Checks the helper modules behind draggable things, liquids, hierarchy searches and camera
 * pictures, followed by a few small actions. The modules for dragging and liquids are plain
 * objects here, so the tests call their update methods by hand, where needed after a game step
 * that moves the clock. The actions are components added to a shared object and are driven through
 * Execute, Toggle and Revert.
 */
#include <gmock/gmock.h>

#include "engine/drawing/SpriteRenderer.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/actions/ActionMath.h"
#include "framework/actions/ActionPhysics2D.h"
#include "framework/actions/ActionSceneObjectActivator.h"
#include "framework/actions/ActionSpriteSwap.h"
#include "framework/actions/modules/ModuleCameraCapture.h"
#include "framework/actions/modules/ModuleDraggableLookAt.h"
#include "framework/actions/modules/ModuleDraggableSnap.h"
#include "framework/actions/modules/ModuleHierarchyExplorer.h"
#include "framework/actions/modules/ModuleLiquidLevels.h"
#include "framework/actions/modules/ModuleLiquidTransform.h"
#include "framework/interaction/Socket.h"
#include "tests/TestGame.h"

using testing::ElementsAre;

namespace {

class Modules : public testing::Test {
 protected:
  TestGame game;
  SceneObject* thing = SceneObject::Create("thing");
  Transform* at = thing->transform;
};

// --- for what is held ---

TEST_F(Modules, SnapFollowsItsPlaceAndSlidesHome) {
  Transform* part = SceneObject::Create("part", at)->transform;
  Transform* place = SceneObject::Create("place")->transform;
  place->SetPosition({3, 1, 2});
  // The offset (1, 0) is taken off the place: with the place at x = 3 the part comes to rest at x
  // = 2.
  ModuleDraggableSnap snap({}, {1, 0});
  std::string told;
  snap.OnLockStart += {thing, [&] { told += "start "; }};
  snap.OnLockEnd += {thing, [&] { told += "there "; }};
  snap.OnUnlock += {thing, [&] { told += "free "; }};
  // The snap is no component, so nobody else updates it. The step has to come first to give the
  // update a frame's time.
  const auto hold = [&](int frames) {
    for (int i = 0; i < frames; ++i) {
      game.Step();
      snap.Update();
    }
  };
  // Nothing is locked yet, and the text compared at the end has no "free" for this call.
  snap.Unlock();
  snap.Lock(part, place);
  // A lock during another one is ignored. If it counted, the part would end at the thing's place
  // instead of at x = 2.
  snap.Lock(part, at);  // it follows something
  hold(1);
  // After a single frame the part has to be on its way from 0 to 2, neither still at home nor
  // there in one jump.
  EXPECT_GT(part->Position().x, 0.1f);
  EXPECT_LT(part->Position().x, 1.9f);
  hold(60);
  EXPECT_TRUE(snap.isAnchored);
  EXPECT_EQ(part->Position(), Vector3(2, 1, 2));
  // Copying a snap that holds something must not disturb it: the original goes on following below.
  const ModuleDraggableSnap copy = snap;
  place->SetPosition({5, 1, 2});
  // Once anchored, the part follows within one frame, without sliding: 5 - 1 = 4.
  hold(1);
  EXPECT_EQ(part->Position().x, 4);
  snap.Unlock();
  // The way home does not depend on Update, which is not called any more after the unlock.
  game.Wait(0.2f);
  EXPECT_EQ(part->LocalPosition(), Vector3());
  EXPECT_EQ(told, "start there free ");

  auto* socket = place->object->Add<Socket>();
  snap.Lock(part, socket);  // it has none of the tags
  hold(5);
  EXPECT_EQ(part->LocalPosition(), Vector3());
}

TEST_F(Modules, LookAtTurnsAndMirrors) {
  Transform* point = SceneObject::Create("point")->transform;
  ModuleDraggableLookAt look(100);
  const auto lookTo = [&](Vector2 place) {
    point->SetPosition(place);
    for (int i = 0; i < 30; ++i) {
      game.Step();
      look.LookAt(point, at, {-30, 30});
    }
  };
  struct Case {
    Vector2 place;
    float angle, scale;
  };
  // Limits apply to the side that is faced. (3, -9) lies about 72 degrees below the right, is cut
  // to -30 and reads 330. On the left the object is mirrored by a scale of -1 and the turn changes
  // its sign, so (-3, -9) gives 30.
  const Case cases[] = {
      {{3, 0}, 0, 1}, {{0.1f, 5}, 30, 1}, {{-3, 0}, 0, -1}, {{-3, -9}, 30, -1}, {{3, -9}, 330, 1}};
  for (const Case& c : cases) {
    lookTo(c.place);
    // The difference is taken on the circle, so that -30 and 330 count as equal.
    EXPECT_NEAR(std::abs(DeltaAngle(at->Angle(), c.angle)), 0, 0.1f) << c.place.x << ", " << c.place.y;
    EXPECT_EQ(at->LocalScale().x, c.scale);
  }
  lookTo({-3, 0});
  // Stopping sets the given angle and undoes the mirroring at once, with no further frame.
  look.StopLookAt(45);
  EXPECT_NEAR(at->Angle(), 45, 1e-3f);
  EXPECT_EQ(at->LocalScale().x, 1);
}

TEST_F(Modules, LiquidsRiseAndFadeIn) {
  auto* sprite = thing->Add<SpriteRenderer>();
  sprite->color.a = 0.8f;
  ModuleLiquidTransform liquid;
  liquid.target = at;
  liquid.maxPosition = {0, 2};
  liquid.alpha = AnimationCurve::Linear();
  // Half the amount gives half of everything: position 1 of 2, scale 0.5, and with the linear
  // curve an alpha of 0.8 * 0.5 = 0.4, which the tint keeps.
  liquid.amount = 0.5f;
  liquid.Update();
  EXPECT_EQ(at->LocalPosition(), Vector3(0, 1, 0));
  EXPECT_NEAR(at->LocalScale().y, 0.5f, 1e-4f);
  liquid.Tint({1, 0, 0, 1});
  EXPECT_NEAR(sprite->color.a, 0.4f, 1e-4f);
  EXPECT_EQ(sprite->color.g, 0);

  at->SetPosition({1, 1, 3});
  ModuleLiquidLevels level;
  // Without a target the update has to do nothing.
  level.Update(5);  // of nothing
  level.target = at;
  level.Update(40);
  EXPECT_NEAR(at->Angle(), 40, 0.5f);
  // Levelling turns the target but leaves its depth alone.
  EXPECT_EQ(at->Position().z, 3);
}

// --- ways through the hierarchy ---

TEST_F(Modules, StepsLeadFromOneObjectToAnother) {
  Transform* box = SceneObject::Create("ToyBox", at)->transform;
  Transform* doll = SceneObject::Create("doll", box)->transform;
  Transform* hat = SceneObject::Create("RedHat", doll)->transform;
  using enum ModuleHierarchyExplorer::Find;
  struct Case {
    Transform* from;
    ModuleHierarchyExplorer step;
    Transform* to;
  };
  // NthParent counts the direct parent as 1, so 2 leads from the hat past the doll to the box.
  // Names match in part and regardless of case, "toy" for "ToyBox", until the first flag is set,
  // which makes "toybox" fail. The second flag lets a search go below the direct children. An
  // index past the last child gives null, and an object counts among its own siblings.
  const Case cases[] = {{hat, {Parent, 0, 0, "", false, false}, doll},
                        {hat, {NthParent, 2, 0, "", false, false}, box},
                        {hat, {ParentByName, 0, 0, "toy", false, false}, box},
                        {at, {ChildByName, 0, 0, "hat", false, true}, hat},
                        {at, {ChildByName, 0, 0, "hat", false, false}, nullptr},
                        {at, {ChildByName, 0, 0, "toybox", true, false}, nullptr},
                        {at, {ChildByIndex, 0, 1, "", false, false}, nullptr},
                        {doll, {SiblingByIndex, 0, 0, "", false, false}, doll},
                        {doll, {SiblingByName, 0, 0, "DOLL", false, false}, doll}};
  for (const Case& c : cases) {
    EXPECT_EQ(c.step.GetTransform(c.from), c.to) << int(c.step.find) << " " << c.step.byName;
  }
  // The middle step finds nothing, so the last one starts from null and has to pass it on. A way
  // without steps returns its start.
  const ModuleHierarchyExplorer way[] = {cases[0].step, cases[5].step, cases[0].step};
  EXPECT_EQ(ModuleHierarchyExplorer::GetTransform(way, hat), nullptr);
  EXPECT_EQ(ModuleHierarchyExplorer::GetTransform({}, hat), hat);
}

// --- cameras ---

TEST_F(Modules, CaptureKeepsItsSizeInTheWorld) {
  EXPECT_EQ(ModuleCameraCapture().Capture(100, 50, 1), nullptr);
  const ModuleCameraCapture capture(thing->Add<Camera>());
  // A factor of 2 gives 200 pixels at 200 pixels per unit, so the picture is 200 / 200 = 1 unit
  // wide.
  const Sprite* picture = capture.Capture(100, 50, 2);
  ASSERT_TRUE(picture);
  EXPECT_EQ(picture->texture->width, 200);
  EXPECT_EQ(picture->pixelsPerUnit, 200);
}

// --- small actions ---

TEST_F(Modules, MathKeepsItsResult) {
  auto* math = thing->Add<ActionMath>();
  using enum ActionMath::MathOperation;
  using enum ActionMath::ResultRounding;
  struct Case {
    ActionMath::MathOperation operation;
    ActionMath::ResultRounding rounding;
    float first, second, result;
  };
  // Rounding follows the operation: 1 - 2.5 = -1.5 is floored to -2, and 0.6 * 2 = 1.2 is raised
  // to 2. Dividing by zero yields 0 for Divide and Mod, and Mod keeps the sign of the first value.
  const Case cases[] = {{Add, None, 1, 2, 3},         {Substract, Floor, 1, 2.5f, -2},
                        {Multiply, Ceil, 0.6f, 2, 2}, {Divide, None, 7, 2, 3.5f},
                        {Divide, None, 7, 0, 0},      {Mod, None, -7, 3, -1},
                        {Mod, None, 7, 0, 0}};
  for (const Case& c : cases) {
    math->operation = c.operation;
    math->rounding = c.rounding;
    math->SetFirstValue(c.first);
    math->SetSecondValue(c.second);
    math->Execute();
    EXPECT_EQ(math->GetLastResult(), c.result);
  }
  math->checkWhenGeneratingRandom = true;
  for (int round = 0; round < 2; ++round) {
    // A braced list is evaluated from left to right, so 1 to 3 is the first range. Its numbers are
    // dealt out without repetition before another range counts, so the later calls with 5 to 9 and
    // 0 to 0 still draw from it. The second round shows that it starts afresh once used up.
    const std::set<int> drawn = {math->GetRandom(1, 3), math->GetRandom(5, 9), math->GetRandom(0, 0)};
    EXPECT_THAT(drawn, ElementsAre(1, 2, 3));
  }
}

TEST_F(Modules, PushesReachTheBody) {
  auto* action = thing->Add<ActionPhysics2D>();
  action->modules.resize(2);
  action->modules[0].type = ActionPhysics2D::Module::Type::SetVelocity;
  // Both values are the same, so the outcome does not depend on which of them is used.
  action->modules[0].value1 = action->modules[0].value2 = {2, 1};
  action->modules[1].type = ActionPhysics2D::Module::Type::AddVelocity;
  action->modules[1].value1 = action->modules[1].value2 = {1, 0};
  action->Execute();  // there is no body: it gives up
  EXPECT_FALSE(action->IsEnabled());
  auto* body = SceneObject::Create("below", at)->Add<Rigidbody2D>();
  body->bodyType = BodyType::Kinematic;
  // Giving up has disabled the action, so it must be enabled again before it can find the body,
  // which sits on a child.
  action->SetEnabled(true);
  action->Execute();
  // The modules run in list order: (2, 1) is set, then (1, 0) is added. The other order would lose
  // the addition.
  EXPECT_EQ(body->velocity, Vector2(3, 1));
  EXPECT_EQ(body->bodyType, BodyType::Dynamic);
  action->modules[1].enabled = false;
  // Neither a disabled module nor an index beyond the two modules changes the velocity.
  action->ExecuteModule(1);
  action->ExecuteModule(7);
  EXPECT_EQ(body->velocity, Vector2(3, 1));
}

TEST_F(Modules, SwitchesShowAndHide) {
  SceneObject* lamp = SceneObject::Create("lamp");
  auto* activator = thing->Add<ActionSceneObjectActivator>();
  activator->SetTarget(lamp->transform);
  activator->Execute();  // hides
  EXPECT_FALSE(lamp->IsActive());
  activator->Toggle();
  EXPECT_TRUE(lamp->IsActive());
  EXPECT_TRUE(activator->IsOn());

  auto* renderer = lamp->Add<SpriteRenderer>();
  auto* swap = thing->Add<ActionSpriteSwap>();
  Texture2D* texture = Texture2D::Create(1, 1);
  swap->original = Sprite::Create(texture, {0, 0, 1, 1}, {}, 1);
  swap->swap = Sprite::Create(texture, {0, 0, 1, 1}, {}, 1);
  swap->SetTarget(lamp->transform);
  // The original picture is put on the target in this step, before anything is executed.
  game.Step();
  EXPECT_EQ(renderer->sprite, swap->original);
  swap->Toggle();
  EXPECT_EQ(renderer->sprite, swap->swap);
  swap->SetEnabled(false);
  // A disabled action ignores Revert, so the swapped picture stays.
  swap->Revert();
  EXPECT_EQ(renderer->sprite, swap->swap);
}

}  // namespace
