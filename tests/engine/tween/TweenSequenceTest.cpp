/*
 * Plays sequences of tweens frame by frame and compares the x positions seen after each frame with
 * a list. The fixture runs at ten frames a second, so every duration below is a multiple of one
 * frame. Sequences are kept in handles, which turn false once the sequence is over.
 */
#include "engine/tween/TweenSequence.h"

#include <gmock/gmock.h>

#include "engine/objects/World.h"
#include "engine/time/FrameLoop.h"
#include "engine/tween/Tweens.h"

using testing::ElementsAre;

namespace {

class TweenSequenceTest : public testing::Test {
 public:
  void SetUp() override { FrameLoop::SetFrameRate(10); }
  void TearDown() override { EndGame(); }

  // Steps the loop and notes x after each frame, rounded to hundredths so that the lists can be
  // compared exactly.
  std::vector<float> Watch(int frames) {
    std::vector<float> seen;
    for (int i = 0; i < frames; ++i) {
      FrameLoop::Step();
      seen.push_back(std::round(thing->Position().x * 100) / 100);
    }
    return seen;
  }
  Tween* MoveTo(float x, float seconds) { return Tweens::MoveX(thing, x, seconds)->SetEase(Ease::Linear); }
  void Count() { ++calls; }

  Transform* thing = SceneObject::Create("thing")->transform;
  int calls = 0;
};

TEST_F(TweenSequenceTest, PlaysOneAfterTheOther) {
  // The parts add up to 0.6 seconds: 0.2 moving, 0.1 waiting, then the callback at 0.3, 0.1 of
  // delay and 0.2 moving back. The inserted move runs beside the first one and adds nothing.
  TweenHandle sequence = Tweens::Sequence()
                             ->Append(MoveTo(2, 0.2f))
                             ->Wait(0.1f)
                             ->Append({this, &TweenSequenceTest::Count})
                             ->Append(MoveTo(0, 0.2f)->SetDelay(0.1f))
                             ->Insert(0, Tweens::MoveY(thing, 1, 0.1f));
  EXPECT_FLOAT_EQ(sequence->Duration(), 0.6f);
  EXPECT_THAT(Watch(2), ElementsAre(1, 2));
  EXPECT_EQ(thing->Position().y, 1);
  EXPECT_EQ(calls, 0);
  EXPECT_THAT(Watch(1), ElementsAre(2));
  EXPECT_EQ(calls, 1);
  EXPECT_THAT(Watch(3), ElementsAre(2, 1, 0));
  EXPECT_FALSE(sequence);
}

TEST_F(TweenSequenceTest, LoopsFromTheStartOrThereAndBack) {
  const auto start = [&](LoopMode mode) {
    Tween* move = MoveTo(2, 0.2f);
    move->onComplete += {this, &TweenSequenceTest::Count};
    return Tweens::Sequence()->Wait(0.1f)->Append(move)->Append(MoveTo(6, 0.2f))->SetLoops(2, mode);
  };
  start(LoopMode::Restart);
  // One pass lasts five frames. The fifth shows 0 and not 6, because the end of a pass is drawn as
  // the start of the next; only the last pass keeps its end.
  EXPECT_THAT(Watch(11), ElementsAre(0, 1, 2, 4, 0, 0, 1, 2, 4, 6, 6));
  EXPECT_EQ(calls, 2);
  // The first sequence left the thing at 6, and the next one starts from wherever it finds it.
  thing->SetPosition({});
  start(LoopMode::ThereAndBack);
  EXPECT_THAT(Watch(11), ElementsAre(0, 1, 2, 4, 6, 4, 2, 1, 0, 0, 0));
  EXPECT_EQ(calls, 3) << "on the way back nothing completes";
}

TEST_F(TweenSequenceTest, RewindsAndStaysThere) {
  TweenHandle hop = Tweens::Sequence()->Append(MoveTo(2, 0.2f))->SetDelay(0.2f)->SetLoops(kEndless);
  EXPECT_THAT(Watch(3), ElementsAre(0, 0, 1));
  // Rewinding also pauses, so nothing moves until Resume(), and then the two frames of delay run
  // again.
  hop->Rewind();
  EXPECT_THAT(Watch(2), ElementsAre(0, 0));
  hop->Resume();
  EXPECT_THAT(Watch(3), ElementsAre(0, 0, 1)) << "with its delay";
}

TEST_F(TweenSequenceTest, EndsWithWhatIsInIt) {
  Tween* move = MoveTo(2, 0.2f);
  // The tween belongs to the sequence once appended, so this handle has to turn false together
  // with it.
  TweenHandle inside = move;
  TweenHandle sequence = Tweens::Sequence()->Append(move)->SetLoops(kEndless);
  Watch(1);
  sequence->Kill();
  EXPECT_FALSE(inside);
  EXPECT_THAT(Watch(2), ElementsAre(1, 1));

  Transform* other = SceneObject::Create("other")->transform;
  sequence =
      Tweens::Sequence()->Append(Tweens::MoveX(other, 1, 0.1f))->Append(MoveTo(2, 0.1f))->SetLoops(kEndless);
  sequence->onKill += {this, &TweenSequenceTest::Count};
  // Takes away the target of the first part only. Its 0.1 seconds still pass, and the thing stays
  // at 1 because the end of its own part is drawn as the start of the next loop.
  DestroyNow(other->object);
  EXPECT_THAT(Watch(2), ElementsAre(1, 1)) << "the others go on";
  EXPECT_TRUE(sequence);
  Tweens::Kill(thing);
  Watch(1);
  EXPECT_FALSE(sequence) << "nobody is left";
  // The sequence had a listener for onKill, but running out of targets does not call it.
  EXPECT_EQ(calls, 0);

  sequence = Tweens::Sequence()->Wait(0.2f);
  sequence->onComplete += {this, &TweenSequenceTest::Count};
  Watch(2);
  EXPECT_EQ(calls, 1) << "a pause alone has nobody to lose";
}

}  // namespace
