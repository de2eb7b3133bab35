/*
 * Runs tweens on scene objects through whole frames and checks positions, events and handles after
 * each step. The fixture sets ten frames a second, so one step is 0.1 seconds and the expected
 * values can be worked out by hand. A tween is started by a call, configured by chained setters
 * and moved by the frame loop; the handle to it turns false when it is over. Ending the game after
 * each test clears the world for the next one.
 */
#include "engine/tween/Tweens.h"

#include <gmock/gmock.h>

#include "engine/log/Log.h"
#include "engine/objects/World.h"
#include "engine/time/FrameLoop.h"
#include "tests/engine/tween/props/Lamp.h"
#include "tests/support/Allocations.h"
#include "tests/support/Heard.h"

using testing::ElementsAre;
using testing::FloatNear;

namespace {

constexpr float kPrecision = 1e-4f;

class TweenTest : public testing::Test {
 public:
  void SetUp() override { FrameLoop::SetFrameRate(10); }
  void TearDown() override { EndGame(); }

  static Transform* Make(const char* name = "thing") { return SceneObject::Create(name)->transform; }
  static void Frames(int count) {
    for (int i = 0; i < count; ++i) FrameLoop::Step();
  }

  void Count() { ++calls; }
  int calls = 0;
};

TEST_F(TweenTest, ArrivesExactlyAndCompletesOnce) {
  Transform* thing = Make();
  // Linear is asked for wherever a value halfway is checked, because the default ease is not even:
  // at half time it is at 0.75.
  TweenHandle move = Tweens::Move(thing, {1, 2, 3}, 0.5f)->SetEase(Ease::Linear);
  move->onComplete += {this, &TweenTest::Count};
  EXPECT_EQ(thing->Position(), Vector3::kZero) << "nothing moves inside the call";
  Frames(4);
  EXPECT_EQ(thing->Position(), (Vector3{0.8f, 1.6f, 2.4f}));
  EXPECT_EQ(calls, 0);
  Frames(1);
  EXPECT_EQ(thing->Position(), (Vector3{1, 2, 3}));
  EXPECT_EQ(calls, 1);
  // Moved away by hand, so that a late write by the finished tween would show.
  thing->SetPosition({});
  Frames(3);
  EXPECT_EQ(calls, 1);
  EXPECT_EQ(thing->Position(), Vector3::kZero) << "what is over writes no more";
}

TEST_F(TweenTest, NothingCompletesInsideTheCallThatStartsIt) {
  Transform* thing = Make();
  Tweens::Move(thing, {1, 0, 0}, 0)->onComplete += {this, &TweenTest::Count};
  Tweens::Move(thing, thing->Position(), 0)->SetDelay(0)->onComplete += {this, &TweenTest::Count};
  // Speed replaces the duration of 0: five units at two per second take 2.5 seconds. This one is
  // still under way after the frame, which is why three of the four have completed.
  Tweens::MoveX(thing, 5, 0)->SetSpeed(2)->onComplete += {this, &TweenTest::Count};
  Tween* jumped = Tweens::MoveX(thing, 5, 1);
  jumped->onComplete += {this, &TweenTest::Count};
  // Far past the end of its single second, yet completion is still left to the next frame.
  jumped->GoTo(10);
  EXPECT_EQ(calls, 0);
  Frames(1);
  EXPECT_EQ(calls, 3);
}

TEST_F(TweenTest, StartsFromWhatItFindsAfterTheDelay) {
  Transform* thing = Make();
  TweenHandle move = Tweens::MoveX(thing, 10, 0.2f)->SetEase(Ease::Linear)->SetDelay(0.3f);
  Frames(2);
  // Changed while the delay runs. The third frame uses up the delay and the fourth is half of the
  // 0.2 seconds, so x is halfway from 4 to 10, at 7, and y keeps the 1 set here.
  thing->SetPosition({4, 1, 0});
  // The delay does not count as elapsed time.
  EXPECT_EQ(move->Elapsed(), 0);
  Frames(2);
  EXPECT_EQ(thing->Position(), (Vector3{7, 1, 0}));
  EXPECT_NEAR(move->Elapsed(), 0.1f, kPrecision);
  EXPECT_FLOAT_EQ(move->Delay(), 0.3f);
  EXPECT_FLOAT_EQ(move->Duration(), 0.2f);
}

TEST_F(TweenTest, Loops) {
  // The steps name the value at the end of each frame as if no loop had wrapped. Each loop takes
  // two frames, so the third ends with the sixth frame and the seventh shows that nothing moves
  // after it. Incremental adds 2 per loop and ends at 6.
  const struct {
    LoopMode mode;
    std::vector<float> steps;
  } cases[] = {
      {LoopMode::Restart, {1, 2, 1, 2, 1, 2, 2}},
      {LoopMode::ThereAndBack, {1, 2, 1, 0, 1, 2, 2}},
      {LoopMode::Incremental, {1, 2, 3, 4, 5, 6, 6}},
  };
  for (const auto& [mode, steps] : cases) {
    Transform* thing = Make();
    calls = 0;
    Tweens::MoveX(thing, 2, 0.2f)->SetEase(Ease::Linear)->SetLoops(3, mode)->onComplete +=
        {this, &TweenTest::Count};
    for (std::size_t i = 0; i < steps.size(); ++i) {
      // The end of a loop is the start of the next one, so look just before it.
      EXPECT_EQ(calls, i >= 6);
      FrameLoop::Step();
      // On the second and fourth frame a restarting tween is already at the start of its next loop
      // and shows 0 instead of 2. The sixth frame is odd by index too but has no loop after it, so
      // i < 5 leaves it out.
      const bool isTurn = mode == LoopMode::Restart && i < 5 && i % 2 == 1;
      EXPECT_NEAR(thing->Position().x, isTurn ? 0 : steps[i], kPrecision) << int(mode) << " step " << i;
    }
    EXPECT_EQ(calls, 1);
  }
}

TEST_F(TweenTest, SpeedSetsTheDuration) {
  Transform* thing = Make();
  // The way is 5 long, as in a triangle with sides 3 and 4, so speed 10 makes it 0.5 seconds and
  // the 100 is ignored. One frame is then a fifth of the way.
  TweenHandle move = Tweens::MoveLocal(thing, {3, 4, 0}, 100)->SetSpeed(10)->SetEase(Ease::Linear);
  EXPECT_FLOAT_EQ(move->Duration(), 0.5f);
  Frames(1);
  EXPECT_EQ(thing->Position(), (Vector3{0.6f, 0.8f, 0}));
  Frames(4);
  EXPECT_FALSE(move);
}

TEST_F(TweenTest, AxesGetAlong) {
  Transform* thing = Make();
  thing->SetPosition({0, 0, 7});
  // Each of these may write only its own axis. If one wrote back a whole vector taken at its
  // start, it would undo what the others did, and the z of 7 or one of the scales would be lost.
  Tweens::MoveX(thing, 1, 0.3f);
  Tweens::MoveLocalY(thing, 2, 0.2f);
  Tweens::ScaleX(thing, 3, 0.3f);
  Tweens::ScaleY(thing, 4, 0.3f);
  Tweens::PunchPosition(thing, {0, 0, 1}, 0.3f);
  Frames(3);
  EXPECT_EQ(thing->Position(), (Vector3{1, 2, 7}));
  EXPECT_EQ(thing->LocalScale(), (Vector3{3, 4, 1}));
  // A target of two numbers leaves z as it is.
  Tweens::Move(thing, Vector2{5, 5}, 0);
  Frames(1);
  EXPECT_EQ(thing->Position(), (Vector3{5, 5, 7}));
}

TEST_F(TweenTest, Rotations) {
  // Shortest goes from 350 to 10 through 0, while Full takes the numbers as they are and goes down
  // through 180. The adding modes turn by the angle instead of towards it: 300 plus half of 360 is
  // 480, which is 120.
  const struct {
    RotateMode mode;
    float start, angle, halfway, end;
  } cases[] = {
      {RotateMode::Shortest, 350, 10, 0, 10},     {RotateMode::Shortest, 10, -30, 350, 330},
      {RotateMode::Full, 350, 10, 180, 10},       {RotateMode::Full, 0, 720, 0, 0},
      {RotateMode::Full, 0, 540, 270, 180},       {RotateMode::AddToWorld, 300, 90, 345, 30},
      {RotateMode::AddToOwn, 300, 360, 120, 300},
  };
  for (const auto& [mode, start, angle, halfway, end] : cases) {
    Transform* parent = Make();
    // A turned parent makes world and local angles differ by 20, so a mode that mixed them up
    // would end in the wrong place.
    parent->SetAngle(20);
    Transform* thing = Make();
    thing->SetParent(parent);
    thing->SetAngle(start);
    Tweens::Rotate(thing, {0, 0, angle}, 0.2f, mode)->SetEase(Ease::Linear);
    Frames(1);
    // Compared as directions, because 360 and 0 are the same angle but different numbers.
    EXPECT_NEAR(DeltaAngle(thing->Angle(), halfway), 0, 0.01f)
        << int(mode) << " from " << start << " by " << angle;
    Frames(1);
    EXPECT_NEAR(DeltaAngle(thing->Angle(), end), 0, 0.01f)
        << int(mode) << " from " << start << " by " << angle;
  }
}

TEST_F(TweenTest, ChangesFieldsAndProperties) {
  Lamp* lamp = Make()->object->Add<Lamp>();
  Tweens::Tint(lamp, Color::kRed, 0.1f);
  Tweens::Change(lamp, &Lamp::Brightness, &Lamp::SetBrightness, 1, 0.2f)->SetEase(Ease::Linear);
  Frames(1);
  EXPECT_EQ(lamp->color, Color::kRed);
  EXPECT_NEAR(lamp->Brightness(), 0.5f, kPrecision);
  // Fading must keep the red that the tint has just reached and change alpha alone.
  Tweens::Fade(lamp, 0, 0.1f);
  Tweens::Change(lamp->transform, &Transform::LocalScale, &Transform::SetLocalScale, {2, 3, 1}, 0.1f);
  float level = 0;
  // The getter and setter may be any callables. They hold level by reference, so it has to live as
  // long as the tween, which here ends with the next frame.
  Tweens::Change(
      lamp, [&] { return level; }, [&](float to) { level = to; }, 8, 0.1f);
  Frames(1);
  EXPECT_EQ(lamp->color, Color::kRed.WithAlpha(0));
  EXPECT_EQ(level, 8);
  EXPECT_EQ(lamp->transform->LocalScale(), (Vector3{2, 3, 1}));
}

TEST_F(TweenTest, EasesByCurve) {
  Transform* thing = Make();
  AnimationCurve twoSeconds = AnimationCurve::Linear(0, 0, 2, 1);
  // The curve is two seconds long and the tween 0.4, so the curve is stretched to fit: half of the
  // tween reads the curve at 1 and gives 0.5. Read at 0.5 it would give only 0.25.
  Tweens::MoveX(thing, 1, 0.4f)->SetEase(twoSeconds);
  Tweens::MoveY(thing, 1, 0.4f)->SetEase(AnimationCurve());
  Frames(2);
  EXPECT_NEAR(thing->Position().x, 0.5f, kPrecision);
  EXPECT_NEAR(thing->Position().y, 0.75f, kPrecision) << "no curve, so the default";
}

TEST_F(TweenTest, KillsAsAsked) {
  Transform* thing = Make();
  Transform* child = Make("child");
  child->SetParent(thing);
  std::vector<std::string> heard;
  // Notes both events under a name. The name is copied into the callbacks, which outlive this
  // call, while heard is shared by reference.
  const auto listen = [&](Tween* tween, std::string name) {
    tween->onComplete += {this, [&heard, name] { heard.push_back(name + " complete"); }};
    tween->onKill += {this, [&heard, name] { heard.push_back(name + " over"); }};
    return tween;
  };
  listen(Tweens::MoveX(thing, 1, 1)->SetEase(Ease::Linear), "stopped");
  TweenHandle below = listen(Tweens::MoveX(child, 1, 1), "below");
  Frames(5);
  // Stops at the halfway point without completing, and reaches only the tweens of this very
  // target: the one on the child plays on.
  Tweens::Kill(thing);
  EXPECT_NEAR(thing->Position().x, 0.5f, kPrecision);
  EXPECT_THAT(std::exchange(heard, {}), ElementsAre("stopped over"));
  EXPECT_TRUE(below->IsPlaying());

  // With true the tween first jumps to its end and completes, and only then is over.
  below->Kill(true);
  EXPECT_NEAR(child->Position().x, 1, kPrecision);
  EXPECT_THAT(std::exchange(heard, {}), ElementsAre("below complete", "below over"));

  listen(Tweens::MoveX(thing, 3, 1)->SetDelay(1), "waiting");
  listen(Tweens::MoveY(thing, 3, 1)->SetLoops(kEndless), "endless");
  // Completing also skips a delay that has not run yet, so x gets to 3. An endless tween has no
  // end to jump to: it stays where it is, tells no completion and is just over.
  Tweens::Kill(thing, true);
  EXPECT_EQ(thing->Position().XY(), (Vector2{3, 0}));
  EXPECT_THAT(std::exchange(heard, {}), ElementsAre("waiting complete", "waiting over", "endless over"));

  listen(Tweens::MoveX(thing, 1, 0.1f), "orphan");
  DestroyNow(thing->object);
  Frames(2);
  EXPECT_THAT(heard, ElementsAre()) << "a destroyed target ends its tweens without a word";
}

// Whoever is tapped again and again has to stand where it stood in the end.
TEST_F(TweenTest, SwingsEndWhereTheFirstOneBegan) {
  // Rises and comes back, so a rotation eased by it ends where it began although its goal is 50.
  AnimationCurve thereAndBack;
  thereAndBack.keyframes = {{0, 0}, {0.5f, 1}, {1, 0}};
  // Once with the old swings killed before each tap and once with new ones started on top of them.
  for (const bool isStopped : {true, false}) {
    Transform *thing = Make(), *gate = Make();
    thing->SetPosition({2, 3, 0});
    for (int taps = 0; taps < 5; ++taps) {
      if (isStopped) Tweens::Kill(thing), Tweens::Kill(gate);
      Tweens::RotateLocal(gate, {0, 0, 50}, 1)->SetEase(thereAndBack);
      Tweens::PunchPosition(thing, {1, 1, 0}, 1);
      Tweens::ShakeRotation(thing, {0, 0, 40}, 1);
      Tweens::PunchScale(thing, {1, 1, 0}, 1);
      // Three of ten frames, so the next tap finds everything off its rest. Taking that place as
      // the new rest would make the thing drift a little with each tap.
      Frames(3);
      EXPECT_NE(thing->Position().x, 2);
      EXPECT_GT(gate->LocalAngle(), 10);
    }
    // Longer than what is left of the last swing.
    Frames(10);
    EXPECT_NEAR(gate->LocalAngle(), 0, kPrecision);
    EXPECT_EQ(thing->Position(), (Vector3{2, 3, 0}));
    EXPECT_NEAR(thing->LocalAngle(), 0, kPrecision);
    EXPECT_EQ(thing->LocalScale(), Vector3::kOne);
  }
}

TEST_F(TweenTest, CallbacksMayDoAnything) {
  Transform* thing = Make();
  TweenHandle second;
  Tween* first = Tweens::MoveX(thing, 1, 0.1f);
  // Kills the tween that is being updated and starts another on the same target, both from inside
  // the update.
  first->onUpdate += {this, [&] {
                        Tweens::Kill(thing);
                        second = Tweens::MoveX(thing, 5, 0.1f);
                        second->onUpdate += {this, &TweenTest::Count};
                      }};
  first->onComplete += {this, &TweenTest::Count};
  Frames(1);
  EXPECT_EQ(calls, 0) << "killed before it was complete, and the next one waits for the next frame";
  EXPECT_TRUE(second);
  second->onComplete += {this, [&] { Tweens::MoveX(thing, 9, 0)->onComplete += {this, &TweenTest::Count}; }};
  Tweens::Kill(thing, true);
  EXPECT_EQ(thing->Position().x, 5) << "what a callback starts is not killed with the rest";
  Frames(1);
  EXPECT_EQ(thing->Position().x, 9);
  // One call is the update of the second tween as it jumped to its end, the other the completion
  // of the third.
  EXPECT_EQ(calls, 2);
}

TEST_F(TweenTest, AHandleOfSomethingOverIsHarmless) {
  Transform* thing = Make();
  TweenHandle never;
  TweenHandle old = Tweens::MoveX(thing, 1, 0.1f);
  Frames(1);
  Tweens::MoveX(thing, 2, 0.1f);  // has the old one's place
  // One handle never had a tween, the other had one that is over. Both have to swallow every call,
  // even a listener added at the end of a chain.
  for (TweenHandle handle : {never, old}) {
    handle->SetDelay(5)->SetSpeed(1)->SetPhase(TweenPhase::Late)->onComplete += {this, &TweenTest::Count};
    handle->GoTo(1);
    handle->Rewind();
    handle->Step(1);
    handle->Kill(true);
    EXPECT_FALSE(handle);
    EXPECT_FALSE(handle->IsActive());
    EXPECT_EQ(handle->Delay(), 0);
  }
  Frames(1);
  // Had a call through the old handle reached the new tween, the delay of 5 would have kept it
  // from arriving.
  EXPECT_EQ(thing->Position().x, 2);
  EXPECT_EQ(calls, 0);
}

TEST_F(TweenTest, PausesJumpsAndRewinds) {
  Transform* thing = Make();
  TweenHandle move = Tweens::MoveX(thing, 10, 1)->SetEase(Ease::Linear)->SetDelay(0.2f);
  // Goes straight to the middle, past the delay, and writes the position at once without waiting
  // for a frame.
  move->GoTo(0.5f);
  EXPECT_NEAR(thing->Position().x, 5, kPrecision);
  move->Pause();
  Frames(2);
  EXPECT_NEAR(thing->Position().x, 5, kPrecision);
  EXPECT_TRUE(move->IsActive());
  EXPECT_FALSE(move->IsPlaying());
  move->Resume();
  Frames(1);
  EXPECT_NEAR(thing->Position().x, 6, kPrecision);
  // Back to the start and paused. After Resume() two of the three frames are delay and the third
  // is a tenth of the way, so x is 1.
  move->Rewind();
  Frames(2);
  EXPECT_NEAR(thing->Position().x, 0, kPrecision);
  move->Resume();
  Frames(3);
  EXPECT_NEAR(thing->Position().x, 1, kPrecision) << "the delay came first";
}

TEST_F(TweenTest, RunsInItsPhase) {
  Lamp* lamp = Make()->object->Add<Lamp>();
  std::vector<int> order;
  const auto start = [&](TweenPhase phase) {
    Tween* tween = Tweens::Change(lamp, &Lamp::Brightness, &Lamp::SetBrightness, 1, 1)->SetPhase(phase);
    tween->onUpdate += {this, [&order, phase] { order.push_back(int(phase)); }};
    return tween;
  };
  // Started in another order than they run, so the order of starting cannot produce the expected
  // list.
  start(TweenPhase::Late);
  start(TweenPhase::Normal);
  start(TweenPhase::Physics);
  TweenHandle byHand = start(TweenPhase::ByHand);
  Frames(1);
  // Physics is 2, Normal 0 and Late 1, in the order they run within a frame. The one stepped by
  // hand is not moved by frames.
  EXPECT_THAT(order, ElementsAre(2, 0, 1));
  byHand->Step(0.25f);
  EXPECT_EQ(byHand->Elapsed(), 0.25f);
}

TEST_F(TweenTest, ASetterThatThrowsEndsItsTween) {
  Lamp* lamp = Make()->object->Add<Lamp>();
  const Heard log(Log::Kind::Exception);
  // On the way to 9 the brightness passes 1, where the setter throws. The tween loops without end,
  // so a single line in the log means that it was dropped at the first throw; the other tween on
  // the same object still arrives.
  Tweens::Change(lamp, &Lamp::Brightness, &Lamp::SetBrightness, 9, 0.5f)->SetLoops(kEndless);
  Tweens::MoveX(lamp->transform, 1, 0.1f);
  Frames(5);
  EXPECT_EQ(log.Lines().size(), 1u);
  EXPECT_EQ(lamp->transform->Position().x, 1);
}

TEST_F(TweenTest, PunchesAndShakesComeBack) {
  // More frames than elsewhere, so that some frame comes close to each peak.
  FrameLoop::SetFrameRate(60);
  Transform* thing = Make();
  thing->SetPosition({1, 1, 0});
  const struct {
    const char* name;
    Tween* (*start)(Transform*);
    // Positions and not distances: the thing rests at x = 1, so a strength of 2 reaches 3 one way
    // and at most -1 the other.
    float furthest, lowest;
  } cases[] = {
      {"punch",
       [](Transform* t) {
         return Tweens::PunchPosition(t, {2, 0, 0}, 1, 4, 1);
       },
       3, -0.75f},
      {"punch without elasticity",
       [](Transform* t) {
         return Tweens::PunchPosition(t, {2, 0, 0}, 1, 4, 0);
       },
       3, 1},
      {"shake along one direction",
       [](Transform* t) {
         return Tweens::ShakePosition(t, {2, 0, 0}, 1, 4, 0, false);
       },
       3, -1},
  };
  for (const auto& [name, start, furthest, lowest] : cases) {
    TweenHandle tween = start(thing);
    float high = 1, low = 1;
    // The handle turns false when the swing is over, which ends the loop.
    while (tween) {
      Frames(1);
      high = std::max(high, thing->Position().x);
      low = std::min(low, thing->Position().x);
      EXPECT_EQ(thing->Position().y, 1);
    }
    EXPECT_NEAR(high, furthest, 0.1f) << name;
    EXPECT_NEAR(low, lowest, 0.1f) << name;
    EXPECT_EQ(thing->Position(), (Vector3{1, 1, 0})) << name;
  }
}

TEST_F(TweenTest, JumpsAndFollowsPaths) {
  Transform* thing = Make();
  Tweens::Jump(thing, {4, 1, 0}, 2, 2, 0.4f);
  Frames(1);
  // Two jumps in four frames, so the first frame is at the top of the first one: 2 for the height
  // plus a quarter of the rise to 1. The second frame touches down between the jumps, at half the
  // rise.
  EXPECT_EQ(thing->Position(), (Vector3{1, 2.25f, 0}));
  Frames(1);
  EXPECT_EQ(thing->Position(), (Vector3{2, 0.5f, 0}));
  Frames(2);
  EXPECT_EQ(thing->Position(), (Vector3{4, 1, 0}));

  // From (4, 1) the path is 1 and then 3 long. Four frames for 4 units make one unit a frame,
  // whichever part it is on.
  const Vector3 corners[] = {{4, 2, 0}, {1, 2, 0}};
  Tweens::MoveAlong(thing, corners, 0.4f)->SetEase(Ease::Linear);
  Frames(1);
  EXPECT_EQ(thing->Position(), (Vector3{4, 2, 0}));
  Frames(1);
  EXPECT_EQ(thing->Position(), (Vector3{3, 2, 0})) << "as fast on the long way as on the short one";
  Frames(2);
  EXPECT_EQ(thing->Position(), (Vector3{1, 2, 0}));
}

TEST_F(TweenTest, StepsTakeNoMemory) {
  for (int i = 0; i < 20; ++i) {
    Tweens::PunchPosition(Make(), {1, 1, 0}, 2)->SetEase(AnimationCurve::EaseInOut());
    Tweens::Move(Make(), {1, 1, 0}, 2)->onUpdate += {this, &TweenTest::Count};
  }
  // The first step comes before counting starts, so what is set up there is not counted. The
  // tweens last two seconds, so none ends while the frames are counted.
  Frames(1);
  const Allocations allocations;
  Frames(10);
  EXPECT_EQ(allocations.Count(), 0u);
}

}  // namespace
