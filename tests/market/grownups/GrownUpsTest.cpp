/*
 * Puts the sum for grown-ups on the screen of the main menu and checks that whoever asked gets an
 * answer however the question ends. Ask starts it through GamesData and returns a task that stays
 * open while the question is up. AnswerAsGrownUp then taps a button, the right one unless it is
 * told to be off, and the task turns true or false. Closing the question by any of the ways tried
 * here, such as the back key, a door or a reload, must leave nothing on the screen.
 */
#include <gmock/gmock.h>

#include <map>
#include <optional>

#include "engine/animation/Animator.h"
#include "engine/controls/Image.h"
#include "engine/device/Device.h"
#include "framework/services/GamesData.h"
#include "market/grownups/ParentalGate.h"
#include "market/grownups/ParentalViewLoader.h"
#include "tests/GrownUp.h"
#include "tests/Visits.h"

namespace {

class GrownUps : public VisitTest {
 protected:
  GrownUps() : VisitTest("MainMenu") {}
  Task<bool> Ask(const GamesGroup* group = nullptr) {
    const Task<bool> answer = GamesData::Instance()->AskGrownUp(group);
    // The question needs these steps to appear. After them Question() and the answer buttons can
    // be used.
    game.Step(2);
    return answer;
  }
  static ParentalGate* Question() { return Scenes::Get<ParentalGate>(); }
};

TEST_F(GrownUps, AnswerASum) {
  const auto ask = [this](int off) {
    // The order matters: the first call gets the question, and the second is turned down at once
    // without disturbing it.
    const Task<bool> answer = Ask(), another = Ask();
    EXPECT_FALSE(another.Result()) << "one question at a time";
    EXPECT_FALSE(answer.IsOver());
    AnswerAsGrownUp(game, off);
    EXPECT_EQ(Question(), nullptr);
    return answer.Result();
  };
  EXPECT_TRUE(ask(0));
  EXPECT_FALSE(ask(1));
  game.Tap("privacyLink");
  game.Step(2);
  game.Tap("close");
  game.Step(3);
  EXPECT_EQ(Question(), nullptr);

  game.Tap("privacyLink");
  game.Step(2);
  // The first press takes the question away and the app goes on. The second finds no question and
  // quits.
  for (const bool isLeft : {false, true}) {
    game.Press(Key::Back);
    game.Step(2);
    EXPECT_EQ(Question(), nullptr);
    EXPECT_EQ(Device::Get().isQuitting, isLeft) << "the back key closes the question first";
  }
}

// A child who always taps the same button passes once in a while, whichever it is.
TEST_F(GrownUps, AreAskedForEachSumAsOften) {
  std::map<std::string, int> right;
  constexpr int kQuestions = 400;
  for (int i = 0; i < kQuestions; ++i) {
    const Task<bool> answer = Ask();
    ++right[AnswerButton(game)];
    // Nothing is answered here. Removing the question ends it, so that the next round can ask a
    // new one.
    Destroy(Question()->object);
    game.Step(2);
  }
  // Each of the eight buttons has to be right at least once. An even spread gives 400 / 8 = 50 for
  // each, and the limit of 400 / 5 = 80 leaves room for chance.
  EXPECT_EQ(right.size(), 8u);
  for (const auto& [button, count] : right) EXPECT_LT(count, kQuestions / 5) << button;
}

TEST_F(GrownUps, AreNotAskedForGroupsThatDoNotWantIt) {
  const GamesGroup open{{{{"parental_gate", false}}, {}, {}}, "open", {}};
  const GamesGroup guarded{{{{"parental_gate", true}}, {}, {}}, "guarded", {}};
  const GamesGroup silent;
  EXPECT_TRUE(Ask(&open).Result());
  EXPECT_EQ(Question(), nullptr);
  // A group that says nothing about the gate is guarded like one that asks for it. The open group
  // gets its yes even while the question of another is up.
  for (const auto* group : {&guarded, &silent}) {
    const Task<bool> answer = Ask(group);
    EXPECT_TRUE(Ask(&open).Result()) << "whatever is on the screen";
    AnswerAsGrownUp(game);
    EXPECT_TRUE(answer.Result());
  }
}

TEST_F(GrownUps, SeeWhichAnswerWasWrongIfTheyMayTryAgain) {
  // The gate exists only once it is asked for, so its allowance is changed at the moment it is
  // created, before a button can be tapped.
  Scenes::Get<ParentalViewLoader>()->System().Instantiated +=
      {game.Find("camera"), [] { Question()->allowedMistakes = 1; }};
  const Task<bool> answer = Ask();
  const std::string wrong = AnswerButton(game, 1);
  game.Tap(wrong);
  game.Step(2);
  // The first mistake marks the button, which turns white again within a second. The second one
  // uses up the allowance and ends the question.
  EXPECT_LT(game.Get<Image>(wrong)->color.g, 0.5f);
  EXPECT_EQ(game.Get<Animator>(wrong)->StateName(), "Tapped");
  game.Wait(1);
  EXPECT_EQ(game.Get<Image>(wrong)->color, Color::kWhite);
  game.Tap(wrong);
  game.Step(2);
  EXPECT_FALSE(answer.Result());
}

// Whatever ends the question without an answer is a no.
TEST_F(GrownUps, ADoorThatLeadsOnClosesTheQuestion) {
  const Task<bool> answer = Ask();
  Destroy(Scenes::Get<ParentalViewLoader>());
  game.Step();
  ASSERT_NE(Question(), nullptr) << "it outlives whoever has shown it";
  GoTo(game, "Kitchen");
  EXPECT_EQ(Question(), nullptr);
  EXPECT_FALSE(answer.Result());
}

// Its picture was still being read when the child left.
TEST_F(GrownUps, AQuestionThatComesBehindTheLoadingScreenIsGoneInTheNextRoom) {
  std::optional<Task<bool>> answer;
  // Runs in the middle of GoTo, while the loading screen comes up, so the question starts in a
  // room that is being left. It writes to the local variable above, which has to outlive the walk.
  Find<RoomManager>()->OnLoadingScreenShow +=
      {game.Find("UICanvas"), [&] { answer = GamesData::Instance()->AskGrownUp(); }};
  GoTo(game, "Kitchen");
  game.Step(3);
  EXPECT_EQ(Question(), nullptr);
  EXPECT_FALSE(answer->Result());
}

TEST_F(GrownUps, AGameThatBeginsAnewClosesTheQuestion) {
  const Task<bool> answer = Ask();
  Scenes::Get<ManagerRunner>()->ReloadGame();
  game.Wait(3);
  EXPECT_EQ(Question(), nullptr);
  EXPECT_FALSE(answer.Result());
  // A second question after the reload shows that the closed one does not block those that follow.
  const Task<bool> another = Ask();
  AnswerAsGrownUp(game);
  EXPECT_TRUE(another.Result());
}

TEST_F(GrownUps, WhoLetsGoOfTheQuestionDoesNotCloseItLater) {
  auto* wired = SceneObject::Create("wired")->Add<ParentalViewBehaviour>();
  wired->_parentalViewLoader = Scenes::Get<ParentalViewLoader>();
  const Task<bool> closed = Ask();
  // This behaviour has not asked the question itself. It closes it because both use the same
  // loader.
  wired->ForceHide();
  game.Step(3);
  EXPECT_FALSE(closed.Result());
  EXPECT_EQ(Question(), nullptr);

  const Task<bool> answered = Ask();
  // Hide gives up the hold on the question, so the ForceHide after it has nothing left to close
  // and the task stays open.
  wired->Hide();
  wired->ForceHide();
  game.Step(3);
  EXPECT_FALSE(answered.IsOver());
  AnswerAsGrownUp(game);
  EXPECT_TRUE(answered.Result());
}

}  // namespace
