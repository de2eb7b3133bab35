/*
 * Runs actions in a small game and checks where their target ends up and which events their
 * modules tell. Execute and Revert start a run, waiting lets it play, and Halt cuts it short. The
 * fixture gives actions one second without delay, and its helpers wait a little longer than that.
 * Events are written down as text in the order they come, so each test can compare whole runs.
 * Tints adds a sprite to the same setup.
 */
#include <gmock/gmock.h>

#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Copy.h"
#include "engine/particles/ParticleSystem.h"
#include "framework/actions/ActionParticleSystemControl.h"
#include "framework/actions/ActionSceneObjectSwap.h"
#include "framework/actions/ActionSpriteTint.h"
#include "framework/actions/ActionTransform.h"
#include "framework/actions/ActionTransformCurves.h"
#include "framework/actions/ActionTransformPunch.h"
#include "tests/TestGame.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using AnimateType = ActionModule::AnimateType;

class Actions : public testing::Test {
 protected:
  template <class T>
  T* Add() {
    // Not each action has timing, so property is set only where the type has it: one second, no
    // delay.
    T* action = thing->Add<T>();
    if constexpr (requires { action->property; }) action->property = {1, 0};
    return action;
  }
  void Run(void (ActionBase::*way)(), ActionBase* action) {
    (action->*way)();
    // A bit more than the one second of a run, so it is over afterwards.
    game.Wait(1.1f);
  }
  void Execute(ActionBase* action) { Run(&ActionBase::Execute, action); }
  void Revert(ActionBase* action) { Run(&ActionBase::Revert, action); }
  // Writes down what a module tells.
  void Listen(ActionModule& module, const std::string& name = "") {
    const std::pair<Event<>*, const char*> events[] = {{&module.OnExecuteStart, "execute"},
                                                       {&module.OnExecuteEnd, "executed"},
                                                       {&module.OnRevertStart, "revert"},
                                                       {&module.OnRevertEnd, "reverted"},
                                                       {&module.OnHalted, "halted"}};
    // Each listener keeps its finished line by value, because name may be gone when the event
    // comes.
    for (const auto& [event, text] : events) {
      *event += {thing, [this, line = name + text] { told.push_back(line); }};
    }
  }
  // Empties the list as it returns it, so each check sees only what was told since the last one.
  std::vector<std::string> Told() { return std::exchange(told, {}); }

  // Declared first, because members are made in this order and the scene object needs the game to
  // be there.
  TestGame game;
  SceneObject* thing = SceneObject::Create("thing");
  Transform* at = thing->transform;
  std::vector<std::string> told;
};

TEST_F(Actions, MoveByTheirOwnRules) {
  auto* action = Add<ActionTransform>();
  ActionModuleTransformPosition& position = action->m_transform.position;
  action->m_transform.doPosition = true;
  struct Case {
    AnimateType type;
    std::vector<float> xAfterExecute, xAfterRevert;
    float offset, origin;
  };
  // Shifting shows the rule best: offset and origin grow by the difference of 2 after each
  // execution and shrink after each revert. Three executions go to 1, 3 and 5 and leave 7 and 6;
  // two reverts go to 6 and 4 and leave 3 and 2. The accumulating type moves only its offset, so
  // it reverts to 0. ChangeBy adds the offset to the place where it finds the thing, 7.
  const Case cases[] = {{AnimateType::Simple, {1, 1, 1}, {0, 0}, 1, 0},
                        {AnimateType::AccumulativeOffset, {1, 3, 5}, {0, 0}, 3, 0},
                        {AnimateType::Shifting, {1, 3, 5}, {6, 4}, 3, 2},
                        {AnimateType::ChangeBy, {8, 9, 10}, {9, 8}, 1, 8}};
  for (const Case& c : cases) {
    at->SetPosition({7, 2, 5});
    // Set anew for each case, because running an action changes these fields.
    position.animationType = c.type;
    position.offset = {1, 0};
    position.origin = {0, 0};
    position.difference = {2, 0};
    for (const float x : c.xAfterExecute) {
      Execute(action);
      EXPECT_NEAR(at->Position().x, x, 1e-4f);
      EXPECT_EQ(at->Position().z, 0);
    }
    for (const float x : c.xAfterRevert) {
      Revert(action);
      EXPECT_NEAR(at->Position().x, x, 1e-4f);
    }
    EXPECT_EQ(position.offset.x, c.offset);
    EXPECT_EQ(position.origin.x, c.origin);
  }
}

TEST_F(Actions, TurnClockwiseAndGrow) {
  auto* action = Add<ActionTransform>();
  action->m_transform.doRotation = action->m_transform.doScale = true;
  action->m_transform.rotation.origin = 30;
  action->SetExecuteScaleValue(2.0f);
  Listen(action->m_transform, "all ");
  Listen(action->m_transform.rotation, "turn ");
  Listen(action->m_transform.scale, "grow ");
  Execute(action);
  // Executing turns clockwise, so 270 is a quarter turn from 0, while the revert ends at the
  // origin angle itself.
  EXPECT_NEAR(at->Angle(), 270, 1e-2f);
  EXPECT_NEAR(at->LocalScale().y, 2, 1e-4f);
  // A part tells its start before the whole does, and its end after it.
  EXPECT_THAT(Told(), ElementsAre("turn execute", "all execute", "all executed", "turn executed"));
  Revert(action);
  EXPECT_NEAR(at->Angle(), 30, 1e-2f);
  EXPECT_NEAR(at->LocalScale().y, 1, 1e-4f);

  action->m_transform.doRotation = false;
  action->m_transform.scale.scaleType = ActionModule::ScaleType::FixedSize;  // of nothing to be seen
  // Drops the events of the revert above.
  Told();
  Execute(action);
  // With no size to work from, the starts are told but no end follows, and the scale stays as it
  // was.
  EXPECT_THAT(Told(), ElementsAre("grow execute", "all execute"));
  EXPECT_NEAR(at->LocalScale().y, 1, 1e-4f);
}

TEST_F(Actions, TellEachRunOnce) {
  auto* action = Add<ActionTransform>();
  action->m_transform.doPosition = true;
  Listen(action->m_transform);
  action->Execute();
  game.Wait(0.5f);
  action->Revert();  // the first run ends without a word
  game.Wait(1.1f);
  EXPECT_THAT(Told(), ElementsAre("execute", "revert", "reverted"));

  // Silences the start and the end of one run only; the run after it is heard again.
  action->NoEventsNextRound();
  Execute(action);
  EXPECT_THAT(Told(), IsEmpty());
  // The last run was an execution, so this one reverts.
  action->ExecuteRevert();
  game.Wait(0.5f);
  // Halting with false leaves the run where it is and tells no end. With true, as below, it jumps
  // to its end and tells that before the halt.
  action->Halt(false);
  game.Wait(1);
  EXPECT_THAT(Told(), ElementsAre("revert", "halted"));
  action->Execute();
  action->Halt(true);
  EXPECT_THAT(Told(), ElementsAre("execute", "executed", "halted"));
  // Below zero means that nothing is running.
  EXPECT_LT(action->m_transform.TweenProgress(), 0);

  action->SetEnabled(false);
  action->Execute();
  EXPECT_THAT(Told(), IsEmpty());
}

// One toy after the other is held before a magnifying glass.
TEST_F(Actions, LeaveNobodyHalfWay) {
  auto* action = Add<ActionTransform>();
  action->m_transform.doScale = true;
  action->SetExecuteScaleValue(2.0f);
  Execute(action);
  // Cut off at half time by the change of target. The first target still has to get back to size
  // 1, though the action has moved on to the next.
  action->Revert();
  game.Wait(0.5f);
  Transform* next = SceneObject::Create("next")->transform;
  action->SetTarget(next);
  // Listens only from here on, so just the run on the new target is written down.
  Listen(action->m_transform);
  Execute(action);
  EXPECT_EQ(at->LocalScale(), Vector3::kOne);
  EXPECT_NEAR(next->LocalScale().x, 2, 1e-4f);
  EXPECT_THAT(Told(), ElementsAre("execute", "executed"));
}

TEST_F(Actions, NeedATargetOnce) {
  auto* action = Add<ActionTransform>();
  action->m_transform.doPosition = true;
  action->m_transform.position.offset = {3, 0};
  Listen(action->m_transform);
  // Without a target and without an earlier run there is nothing to move, so not even a start is
  // told.
  action->SetTarget(nullptr);
  action->Execute();
  action->Revert();
  EXPECT_THAT(Told(), IsEmpty());
  action->SetTarget(at);
  Execute(action);
  // After one run the revert still knows whom it moved: the thing goes back to 0, and both runs
  // tell their start and end.
  action->SetTarget(nullptr);
  Revert(action);
  EXPECT_EQ(at->Position().x, 0);
  EXPECT_EQ(Told().size(), 4u);
}

TEST_F(Actions, CopiesBeginAtRest) {
  auto* action = Add<ActionTransformPunch>();
  action->m_punch.strength = {0, 2};
  Listen(action->m_punch);
  action->Execute();
  game.Wait(0.5f);
  // Copied in the middle of a run. The copy must not take over the running tween or its start
  // time, or it would stop the original when it starts.
  auto* copy = Copy(thing)->Get<ActionTransformPunch>();
  EXPECT_EQ(copy->m_punch.tweenStartTime, 0);
  int ends = 0;
  copy->m_punch.OnExecuteEnd += {copy, [&ends] { ++ends; }};
  copy->Execute();
  // The original is now at 1.1 seconds and done, while the copy has run for only 0.6 and needs the
  // second wait.
  game.Wait(0.6f);
  EXPECT_THAT(Told(), ElementsAre("execute", "executed"));  // not stopped by the copy
  EXPECT_NEAR(at->Position().y, 0, 1e-4f);
  EXPECT_EQ(ends, 0);
  game.Wait(0.5f);
  EXPECT_EQ(ends, 1);
}

TEST_F(Actions, EndWithTheirOwner) {
  auto* other = SceneObject::Create("other");
  auto* action = other->Add<ActionTransform>();
  // The action sits on one object and moves another, so the move has to survive when its owner is
  // destroyed.
  action->target = at;
  action->property = {1, 0};
  action->m_transform.doPosition = true;
  action->m_transform.position.offset = {3, 0};
  action->Execute();
  game.Wait(0.2f);
  Destroy(other);
  game.Wait(1);
  EXPECT_NEAR(at->Position().x, 3, 1e-4f);  // nobody is left to be told
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(Actions, FollowCurves) {
  auto* action = Add<ActionTransformCurves>();
  action->curves.modules.resize(2);
  action->curves.modules[1].type = ActionTransformCurves::AnimationType::Rotation;
  action->SetPositionValues(3, 2);
  action->SetRotationValues(30);
  // The end of the curve scales the value: half of 3 is 1.5 on x, while y reaches its full 2.
  action->curves.modules[0].curveExecute.curveX.keyframes = {{0, 0}, {1, 0.5f}};  // stops halfway
  Listen(action->curves);
  at->SetPosition({0, 0, 4});
  Execute(action);
  EXPECT_NEAR(at->Position().x, 1.5f, 1e-4f);
  EXPECT_NEAR(at->Position().y, 2, 1e-4f);
  // Unlike ActionTransform above, these curves leave z alone.
  EXPECT_EQ(at->Position().z, 4);
  EXPECT_NEAR(at->Angle(), 330, 1e-2f);
  // Two modules run, yet start and end are told once for all of them.
  EXPECT_THAT(Told(), ElementsAre("execute", "executed"));
  action->Execute();
  game.Wait(0.3f);
  action->Revert();  // no axis goes on with the last run
  game.Wait(1.1f);
  EXPECT_NEAR(at->Position().y, 0, 1e-4f);
  EXPECT_NEAR(at->Angle(), 0, 1e-2f);
}

// A child stops a needle with a tap, and starts it with the next one.
TEST_F(Actions, StayWhereTheyAreHaltedAndBeginAnewAtTheirRest) {
  auto* needle = Add<ActionTransformCurves>();
  needle->curves.modules.resize(2);
  needle->curves.modules[1].type = ActionTransformCurves::AnimationType::LocalRotation;
  // There and back, so a full run ends where it began and any drift after a halt shows.
  for (auto& module : needle->curves.modules) {
    module.curveExecute.curveX.keyframes = module.curveExecute.curveY.keyframes = {{0, 0}, {0.5f, 1}, {1, 0}};
  }
  needle->SetPositionValues(3, 2);
  needle->SetLocalRotationValues(-40);
  auto* punch = Add<ActionTransformPunch>();
  punch->m_punch.punchType = ActionModulePunch::PunchType::rotation;
  punch->m_punch.strength = {30, 0};
  const std::pair<ActionBase*, std::function<void()>> actions[] = {{needle, [&] { needle->Halt(false); }},
                                                                   {punch, [&] { punch->Halt(false); }}};
  for (const auto& [action, halt] : actions) {
    for (int taps = 0; taps < 3; ++taps) {
      action->Execute();
      game.Wait(0.2f);
      // Taken before halting, so a halt that moved the needle would be noticed as well as one that
      // failed to stop it.
      const float angle = at->LocalAngle();
      halt();
      game.Wait(1);
      // Makes sure that the halt came away from the rest; otherwise the checks after the loop
      // would prove nothing.
      EXPECT_GT(std::abs(DeltaAngle(angle, 0)), 3);
      EXPECT_FLOAT_EQ(at->LocalAngle(), angle);
    }
    // Halted three times off its rest, a full run must still swing around the angle it had before
    // the first tap.
    Execute(action);
    EXPECT_NEAR(DeltaAngle(at->LocalAngle(), 0), 0, 1e-2f);
    EXPECT_NEAR(at->Position().x, 0, 1e-4f);
  }

  // Whatever else swings there stops with it, and does not forget its rest either.
  auto* pulse = Add<ActionTransformPunch>();
  pulse->m_punch.punchType = ActionModulePunch::PunchType::scale;
  needle->Execute();
  pulse->Execute();
  game.Wait(0.2f);
  const Vector3 size = at->LocalScale();
  needle->Halt(false);
  game.Wait(1);
  EXPECT_EQ(at->LocalScale(), size);
  // Shows that the pulse was caught in the middle and had not simply finished.
  EXPECT_NE(size, Vector3::kOne);
  Execute(pulse);
  EXPECT_NEAR(at->LocalScale().x, 1, 1e-4f);

  // Somebody has carried it elsewhere meanwhile.
  needle->Execute();
  game.Wait(0.2f);
  needle->Halt(false);
  // Moved by hand after the halt, so the remembered rest no longer holds: the run has to come back
  // to 7, not to 0.
  at->SetPosition({7, 1, 0});
  Execute(needle);
  EXPECT_NEAR(at->Position().x, 7, 1e-4f);
}

// --- sprites ---

class Tints : public Actions {
 protected:
  // The scene object exists by now, because members of the base class are made first.
  SpriteRenderer* sprite = thing->Add<SpriteRenderer>();
  ActionSpriteTint* action = Add<ActionSpriteTint>();
};

TEST_F(Tints, ChangeWhatTheyAreAbout) {
  const Color red(1, 0, 0, 0.5f);
  action->SetExecuteColor({0, 1, 0, 0.8f});
  using enum ActionModuleSpriteTint::Mode;
  // From half transparent red towards green at 0.8: ColorOnly keeps the alpha of 0.5, AlphaOnly
  // keeps the red.
  const std::pair<ActionModuleSpriteTint::Mode, Color> cases[] = {
      {ColorAndAlpha, {0, 1, 0, 0.8f}}, {ColorOnly, {0, 1, 0, 0.5f}}, {AlphaOnly, {1, 0, 0, 0.8f}}};
  for (const auto& [mode, result] : cases) {
    sprite->color = red;
    action->tint.mode = mode;
    Execute(action);
    EXPECT_EQ(sprite->color, result);
  }
}

TEST_F(Tints, BlinkUntilTheyAreHalted) {
  auto* below = SceneObject::Create("below", at)->Add<SpriteRenderer>();
  action->tint.recursive = true;
  action->tint.loopOptions = ActionModuleSpriteTint::LoopOptions::Yoyo;
  action->property.duration = 0;  // in one frame, all of them
  Listen(action->tint);
  action->Execute();
  game.Step();
  EXPECT_EQ(sprite->color, Color::kGreen);
  EXPECT_EQ(below->color, Color::kGreen);
  game.Step();
  EXPECT_EQ(below->color, Color::kWhite);
  // Two passes with a start and an end each make four.
  EXPECT_EQ(Told().size(), 5u);  // and the next one has begun
  action->SetDuration(1);
  action->Revert();
  // One second takes the color back to white, so this is halfway into the pass after it.
  game.Wait(1.5f);
  EXPECT_LT(below->color.r, 1);  // on the way to green once more
  action->Halt(false);
  const Color halted = below->color;
  game.Wait(2);
  EXPECT_EQ(below->color, halted);
}

TEST_F(Actions, SteamIsOverAfterItsDurationWhateverTheDelay) {
  auto* steam = thing->Add<ParticleSystem>();
  // Kept from playing by itself, so that only the action can have started it.
  steam->playOnStart = false;
  steam->Stop();
  auto* action = Add<ActionParticleSystemControl>();
  game.Step();
  Listen(action->control);
  action->property = {2, 0.5f};
  action->Execute();
  EXPECT_FALSE(steam->IsPlaying());
  game.Wait(0.6f);
  EXPECT_TRUE(steam->IsPlaying());
  EXPECT_TRUE(action->IsOn());
  EXPECT_THAT(Told(), ElementsAre("execute"));
  // At 2.1 seconds in all the run is over: the delay of 0.5 is part of the duration of 2 and is
  // not added to it.
  game.Wait(1.5f);
  EXPECT_THAT(Told(), ElementsAre("executed"));
}

TEST_F(Actions, SwapWhatIsThere) {
  auto* lid = SceneObject::Create("lid", at);
  auto* open = SceneObject::Create("open", at);
  open->SetActive(false);
  auto* action = thing->Add<ActionSceneObjectSwap>();
  action->Execute();  // warns
  EXPECT_TRUE(lid->IsActive());
  action->actionModule.targetSceneObject = lid;
  action->actionModule.swapTargetSceneObject = open;
  // The attempt without targets does not count as executed, so toggling executes now instead of
  // reverting.
  action->Toggle();
  EXPECT_FALSE(lid->IsActive());
  EXPECT_TRUE(open->IsActive());
  action->Revert();
  EXPECT_TRUE(lid->IsActive());
  EXPECT_FALSE(open->IsActive());
}

}  // namespace
