/*
 * Checks how a hook reduces the yes or no answers of many listeners to one, both on a bare hook
 * and on the event of a toy that glue can hold back. The listeners of the bare hook note their
 * number when asked, and a test takes these notes after a question, so that it sees who was asked
 * as well as the result.
 */
#include <gmock/gmock.h>

#include "engine/objects/World.h"
#include "tests/framework/utility/actors/Actors.h"
#include "tests/support/Allocations.h"

using testing::ElementsAre;

namespace {

class VetoHooks : public testing::Test {
 protected:
  using Asked = std::vector<int>;

  void TearDown() override { EndGame(); }
  auto Answer(int number, bool answer) {
    return Interogation<>::InterogationDelegate(toy, [this, number, answer] {
      asked.push_back(number);
      return answer;
    });
  }
  Asked Take() { return std::exchange(asked, {}); }

  Toy* toy = SceneObject::Create("toy")->Add<Toy>();
  Asked asked;
  Interogation<> hook;
};

TEST_F(VetoHooks, LetOthersHoldAToyBack) {
  EXPECT_TRUE(toy->shouldLeave.AllTrue(3));
  Glue* glue = toy->object->Add<Glue>();
  EXPECT_FALSE(toy->shouldLeave.AllTrue(3));
  glue->isDry = false;
  EXPECT_TRUE(toy->shouldLeave.AllTrue(3));
  glue->isDry = true;
  glue->SetEnabled(false);
  EXPECT_TRUE(toy->shouldLeave.AllTrue(3));
}

TEST_F(VetoHooks, StopAtTheAnswerThatSettles) {
  // With nobody to ask, both Any questions are false and both All questions are true.
  EXPECT_FALSE(hook.AnyTrue() || hook.AnyFalse());
  EXPECT_TRUE(hook.AllTrue() && hook.AllFalse());
  hook += Answer(1, true);
  hook += Answer(2, false);
  hook += Answer(3, true);
  EXPECT_TRUE(hook.AnyTrue());
  EXPECT_THAT(Take(), ElementsAre(1));
  // Listener 1 says true, which settles nothing here; 2 says false, so 3 is not asked.
  EXPECT_TRUE(hook.AnyFalse());
  EXPECT_THAT(Take(), ElementsAre(1, 2));
  EXPECT_FALSE(hook.AllTrue());
  EXPECT_THAT(Take(), ElementsAre(1, 2));
  EXPECT_FALSE(hook.AllFalse());
  EXPECT_THAT(Take(), ElementsAre(1));
}

TEST_F(VetoHooks, AskInOrder) {
  const auto third = Answer(3, true);
  hook += Answer(2, true);
  hook += third;
  hook.AddListener(Answer(1, true), -5);
  hook.AddListener(third, -10);
  // Adding third again neither doubles it nor moves it to -10, which would put it ahead of 1.
  hook += third;
  hook.AllTrue();
  EXPECT_THAT(Take(), ElementsAre(1, 2, 3)) << "whoever is there already keeps the first order";
  hook -= third;
  // Taking away a listener that is gone already does no harm.
  hook -= third;
  hook.AllTrue();
  EXPECT_THAT(Take(), ElementsAre(1, 2));
}

TEST_F(VetoHooks, GoOnWithoutThoseThatFail) {
  Glue* glue = toy->object->Add<Glue>();
  toy->shouldLeave.AddListener({glue, [](int) -> bool { throw std::runtime_error("dried up"); }}, -1);
  EXPECT_FALSE(toy->shouldLeave.AllTrue(3));
  // The listener that throws counts as no answer, and glue is asked all the same.
  EXPECT_EQ(glue->asked, 1);
  EXPECT_FALSE(toy->shouldLeave.AnyTrue(3));
}

TEST_F(VetoHooks, TakeNoMemoryToAnswer) {
  for (int i = 0; i < 5; ++i) toy->shouldLeave += {toy, [i](int seconds) { return seconds > i; }};
  // Made after the listeners, so that adding them is not counted. 5 is greater than every i from 0
  // to 4, so no early answer spares a listener.
  const Allocations allocations;
  EXPECT_TRUE(toy->shouldLeave.AllTrue(5));
  EXPECT_EQ(allocations.Count(), 0u);
}

}  // namespace
