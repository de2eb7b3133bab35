/*
 * Checks how the animators step through a list of states as game time passes, and how they start,
 * turn round, loop, pause and end. The fixture gives an animator numbered child objects as states
 * and writes its events, mixed with the states on show, into one string, so that one comparison
 * can cover what happened, in which order and after which wait. Begin has to run before that
 * animator is executed, and After, Execute and Revert hand out the text gathered so far and empty
 * it. The last test compares sprites instead.
 */
#include <gmock/gmock.h>

#include "engine/drawing/SpriteRenderer.h"
#include "framework/actions/ActionSceneObjectAnimator.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "tests/TestGame.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using AnimCompleteActions = ActionBaseAnimator::AnimCompleteActions;

class Animators : public testing::Test {
 protected:
  // Writes down which state is shown, and what is told.
  void Begin(int count) {
    // The names count up with the list, so a digit in the recorded text is the index of a state.
    for (int i = 0; i < count; ++i) {
      SceneObject* state = SceneObject::Create(std::to_string(i), thing->transform);
      animator->sceneObjects.push_back(state);
    }
    // This step comes before the handlers are added, so whatever the animator tells while it
    // starts up is not recorded.
    game.Step();
    animator->OnAnimationChange += {thing, [this] { told += Shown() + " "; }};
    const std::pair<ActionBaseAnimator::Delegate*, const char*> events[] = {
        {&animator->OnAnimationStart, "start "},         {&animator->OnAnimationEnd, "end "},
        {&animator->OnAnimationExecute, "execute "},     {&animator->OnAnimationRevert, "revert "},
        {&animator->OnAnimationExecuteEnd, "executed "}, {&animator->OnAnimationRevertEnd, "reverted "},
        {&animator->OnAnimationPause, "pause "}};
    // The init-capture copies the pointer into the handler, which lives on after the loop's own
    // text is gone.
    for (const auto& [event, text] : events) *event += {thing, [this, text = text] { told += text; }};
  }
  std::string Shown() const {
    std::string shown;
    // Goes by the order of the list, not of showing: 3, 4 and 0 on show together read "034".
    for (const SceneObject* state : animator->sceneObjects) {
      if (state->IsActive()) shown += state->name;
    }
    return shown;
  }
  std::string After(float seconds) {
    game.Wait(seconds);
    return std::exchange(told, "");
  }
  std::string Execute(float seconds) {
    animator->Execute();
    return After(seconds);
  }
  std::string Revert(float seconds) {
    animator->Revert();
    return After(seconds);
  }

  // Declared first, so it is constructed before thing and destroyed after it.
  TestGame game;
  SceneObject* thing = SceneObject::Create("thing");
  ActionSceneObjectAnimator* animator = thing->Add<ActionSceneObjectAnimator>();
  std::string told;
};

TEST_F(Animators, StepThereAndBack) {
  Begin(4);
  EXPECT_EQ(Shown(), "0");
  // There is one change a second: 1.5 seconds bring state 1, the two after them bring 2 and 3.
  EXPECT_EQ(Execute(1.5f), "execute start 1 ");
  EXPECT_EQ(After(2), "2 3 executed end ");
  // After a full run the index rests outside the list: at 4 behind states 0 to 3, and further down
  // at -1 in front of them.
  EXPECT_EQ(animator->currentIndex, 4);
  EXPECT_EQ(Execute(0), "execute start executed end ");  // there is nothing left to show
  EXPECT_EQ(Shown(), "3");
  EXPECT_FALSE(animator->IsRunning());

  animator->ExecuteRevert();
  EXPECT_EQ(std::exchange(told, ""), "revert start 3 ");  // at once
  EXPECT_EQ(After(1.5f), "2 ");
  // Execute during a run that goes backwards does not turn it round and tells no second start:
  // from 2 it goes on to 1 and 0.
  EXPECT_EQ(Execute(2), "execute 1 0 executed end ");  // on in its own direction
  EXPECT_EQ(animator->currentIndex, -1);
  animator->rewindOnStart = true;
  Execute(1.5f);
  EXPECT_EQ(Shown(), "1");
  EXPECT_EQ(Execute(1), "execute 0 ");
}

TEST_F(Animators, GoOnAtTheirEnds) {
  Begin(3);
  animator->endBehaviour = AnimCompleteActions::Loop;
  // The next round begins inside the completion of the last one, so "end" arrives after the second
  // "execute start".
  EXPECT_EQ(Execute(3.5f), "execute start 1 2 executed execute start end 0 ");
  animator->Toggle();
  EXPECT_EQ(After(2), "pause ");
  EXPECT_FALSE(animator->IsOn());
  animator->Toggle();
  // Going on after a pause tells a start, but no execute.
  EXPECT_EQ(After(1.5f), "start 1 ");
  animator->ResetAnimation(true);
  EXPECT_EQ(After(2), "end 0 ");

  animator->endBehaviour = AnimCompleteActions::PingPong;
  // The last state stays for two intervals, the first one for one.
  EXPECT_EQ(Execute(6.5f), "execute start 1 2 executed revert start end 2 1 0 reverted execute start end 1 ");
  // Disabling does not cut the run short. It still shows 2 and ends there, without turning back as
  // PingPong otherwise would.
  animator->SetEnabled(false);
  EXPECT_EQ(After(9), "2 executed end ");
  EXPECT_FALSE(animator->IsRunning());
}

TEST_F(Animators, TakeSingleSteps) {
  Begin(3);
  animator->stepByStep = true;
  animator->endBehaviour = AnimCompleteActions::Loop;
  EXPECT_EQ(Execute(1.5f), "execute start 1 executed ");
  EXPECT_EQ(Execute(1.5f), "execute start 2 executed end ");
  // The step from the last state wraps to 0 without any waiting, and tells "end" but not
  // "executed".
  EXPECT_EQ(Execute(0), "execute start 0 end ");
}

TEST_F(Animators, ShowAnythingAtRandom) {
  Begin(5);
  animator->random = true;
  const std::string all = Execute(30);
  EXPECT_THAT(all, testing::AllOf(testing::HasSubstr("0 "), testing::HasSubstr("4 ")));
  EXPECT_EQ(all.find("end"), all.npos);
  EXPECT_EQ(animator->currentIndex, 0);
}

// Content may forget them, and code may take them away.
TEST_F(Animators, ComeBackWithoutStates) {
  Begin(0);
  for (const auto behaviour :
       {AnimCompleteActions::Stop, AnimCompleteActions::Loop, AnimCompleteActions::PingPong}) {
    // Set back each time, so that the round before cannot influence this one. With no states, all
    // three behaviours have to finish instead of going round for ever.
    animator->direction = 1;
    animator->endBehaviour = behaviour;
    EXPECT_EQ(Execute(3), "execute start executed end ");
  }
  // This adds a second set of handlers to the same events, which does no harm as the text is not
  // compared any more.
  Begin(1);
  told.clear();
  animator->OnAnimationStart.Clear();
  animator->endBehaviour = AnimCompleteActions::Loop;
  animator->rewindOnStart = true;  // and one that is always at its end
  animator->Revert();
  game.Wait(1);
  EXPECT_TRUE(animator->IsRunning());
}

TEST_F(Animators, ShowSeveralNeighbours) {
  Begin(5);
  struct Case {
    int index, additional;
    bool loop;
    const char* shown;
  };
  // With 3 and two more, index 5 is dropped without the loop and becomes 0 with it. A negative
  // number counts downwards: 0 and two more before it wrap to 4 and 3.
  const Case cases[] = {{3, 2, false, "34"},
                        {3, 2, true, "034"},
                        {3, -1, false, "23"},
                        {0, -2, true, "034"},
                        {1, 4, true, "1234"}};
  for (const Case& c : cases) {
    animator->additionalObjects = c.additional;
    animator->additionalLoop = c.loop;
    animator->Display(c.index, 0);
    EXPECT_EQ(Shown(), c.shown);
  }
}

TEST_F(Animators, FadeFromOneToTheNext) {
  Begin(2);
  auto* first = animator->sceneObjects[0]->Add<SpriteRenderer>();
  auto* second = animator->sceneObjects[1]->Add<SpriteRenderer>();
  animator->sceneObjects[1]->SetActive(true);
  animator->crossFade = true;
  // Going there, back and there again shows that a faded state regains its full alpha. The
  // comparisons below turn into the expected 1 or 0.
  for (const int shown : {1, 0, 1}) {
    animator->Display(shown, 0);
    game.Wait(0.3f);
    EXPECT_NEAR(first->color.a, shown == 0, 1e-4f);
    EXPECT_NEAR(second->color.a, shown == 1, 1e-4f);
  }
}

TEST_F(Animators, ChangeTheSpriteOfWhateverTheyAimAt) {
  Sprite* pictures[2];
  for (Sprite*& picture : pictures) picture = Sprite::Create(Texture2D::Create(1, 1), {0, 0, 1, 1}, {}, 1);
  auto* sprites = thing->Add<ActionSpriteAnimator>();
  sprites->sprites = {pictures[0], pictures[1]};
  auto* one = thing->Add<SpriteRenderer>();
  auto* other = SceneObject::Create("other")->Add<SpriteRenderer>();
  game.Step();
  EXPECT_EQ(one->sprite, pictures[0]);
  sprites->SetTarget(other->transform);
  sprites->Execute();
  // Just past the first change, which now has to reach the new target and leave the old one as it
  // was.
  game.Wait(1.1f);
  EXPECT_EQ(one->sprite, pictures[0]);
  EXPECT_EQ(other->sprite, pictures[1]);
  sprites->PushItem(thing);  // no sprite
  EXPECT_EQ(sprites->PopItem(), pictures[1]);
  EXPECT_EQ(sprites->AnimationStatesCount(), 1);
  EXPECT_THAT(game.Errors(), IsEmpty());
}

}  // namespace
