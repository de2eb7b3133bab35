/*
 * Plays two climbing games with a scripted hand and checks that quick taps count as jumps and that
 * slower, clumsier play still earns points. ClimbingGame is what the hand can see of either game,
 * and PhoneClimb and CabinetClimb read it from the running scene. A ClimbingHand begins a game
 * when it is built, looks and taps while game time steps on, and ends the game when it is
 * destroyed. One ClimbingGame serves the hands of a test in turn, so points are read while the
 * hand still lives.
 */
#include <gmock/gmock.h>

#include <algorithm>
#include <random>

#include "engine/controls/Text.h"
#include "engine/maths/Lists.h"
#include "engine/time/Time.h"
#include "framework/actions/DataHolders.h"
#include "game/playgrounds/arcades/Nimbra1TreeMinigameMgr.h"
#include "tests/Visits.h"
#include "town/phone/PhoneSystemManager.h"
#include "town/phonegames/PhoneJumpingNinja.h"

namespace {

constexpr double kLongClimb = 120, kBeginning = 3;  // seconds
constexpr double kBetweenTaps[] = {0.2, 0.5};       // seconds, where one is meant
constexpr double kLeastLook = 0.6, kMostLook = 1;   // seconds from the last one of them to the next jump
constexpr int kGames = 32;
constexpr float kNextGame = 2.5f;  // seconds until it can begin

// What a hand has to know of a game in which it climbs.
class ClimbingGame {
 public:
  // Runs before the member game is destroyed, so errors from the whole test can still be read
  // here.
  virtual ~ClimbingGame() { EXPECT_THAT(game.Errors(), testing::IsEmpty()); }

  virtual void Begin() = 0;
  virtual int DangerNext(bool onLeft) const = 0;  // the least is 0
  virtual Vector2 Side(bool left) const = 0;
  virtual bool IsOver() const = 0;
  virtual int Points() const = 0;
  virtual int TapsInTime(double rhythm) const = 0;  // at least, for who never errs
  virtual void End() = 0;

  TestGame game{{.content = "content"}};
};

class PhoneClimb final : public ClimbingGame {
 public:
  PhoneClimb() {
    Enter(game, "Town");
    Find<PhoneSystemManager>()->StartTask("climber", "");
    game.Wait(2.5f);
    _climber = game.Get<PhoneJumpingNinja>("climber");
  }
  // The first game starts from playGame; where that button is not found, playAgain starts the next
  // one.
  void Begin() override { game.TapQuickly(game.FindIfAny("playGame") ? "playGame" : "playAgain", 2); }
  int DangerNext(bool onLeft) const override {
    return int(_climber->NextWall().PlatformOn(onLeft).currentPlatformType);
  }
  Vector2 Side(bool left) const override {
    // Moves along with the climber, while the cabinet's sides are fixed points.
    return _climber->transform->Position().XY() + Vector2{left ? -3.0f : 3.0f, 5};
  }
  bool IsOver() const override { return !_climber->gameIsRunning; }
  int Points() const override { return _climber->Score(); }
  // The rhythms 0.3, 0.35 and 0.41 must reach 250 taps, 0.5 and 0.6 only 90. A full climb at 0.41
  // would take about 293, so a game may end somewhat early.
  int TapsInTime(double rhythm) const override { return rhythm < 0.5 ? 250 : 90; }
  void End() override { _climber->StopGame(); }

 private:
  PhoneJumpingNinja* _climber;
};

class CabinetClimb final : public ClimbingGame {
 public:
  CabinetClimb() {
    Enter(game, "TreeGame");
    game.Wait(3);
    _tree = Scenes::Get<Nimbra1TreeMinigameMgr>();
  }
  void Begin() override { game.TapQuickly("playButton", 2); }
  int DangerNext(bool onLeft) const override {
    const auto& slots = _tree->platformMgr->platformPositions;
    // Slots are found by the number they hold, not by their order in the list; the next one is
    // numbered one below bottomIndex.
    const auto next = std::ranges::find(slots, _tree->platformMgr->bottomIndex - 1, [](const auto& slot) {
      return slot->template Get<DataHolderInt>()->GetValue(0);
    });
    return (*next)->transform->Child(0)->Get<DataHolderInt>()->GetValue(onLeft ? 0 : 1);
  }
  Vector2 Side(bool left) const override { return {left ? -4.0f : 4.0f, 5}; }
  bool IsOver() const override { return !_tree->IsPlaying; }
  int Points() const override { return std::stoi(_tree->scoreText->text); }
  int TapsInTime(double rhythm) const override { return int(kLongClimb / rhythm); }
  void End() override { _tree->EndGame(); }

 private:
  Nimbra1TreeMinigameMgr* _tree;
};

// Looks where the next jump leads, and taps on the better side.
class ClimbingHand {
 public:
  explicit ClimbingHand(ClimbingGame& climb) : _climb(climb) {
    climb.Begin();
    _begin = Time::Now();
  }
  ~ClimbingHand() {
    _climb.End();
    _climb.game.Wait(kNextGame);
  }

  // Equal dangers go right. The side stays until the next Look, so extra taps fall on the same
  // one.
  void Look() { _left = _climb.DangerNext(true) < _climb.DangerNext(false); }
  void Tap(double secondsToNext) {
    ++taps;
    _climb.game.Press(_climb.Side(_left));
    // The moments add up from the beginning of the game: at 0.3 they are 0.3, 0.6, 0.9. A step
    // that runs over shortens the next gap instead of delaying all later taps.
    _next += secondsToNext;
    _climb.game.Release();
    while (Seconds() < _next - Time::kSameMoment) _climb.game.Step();
  }
  double Seconds() const { return Time::Now() - _begin; }

  int taps = 0;

 private:
  ClimbingGame& _climb;
  double _begin, _next = 0;
  bool _left = false;
};

template <class Game>
class ClimbingTest : public testing::Test {
 protected:
  Game climb;
};
using Climbs = testing::Types<PhoneClimb, CabinetClimb>;
TYPED_TEST_SUITE(ClimbingTest, Climbs);

TYPED_TEST(ClimbingTest, EachTapOfAQuickHandIsAJump) {
  for (const double rhythm : {0.3, 0.35, 0.41, 0.5, 0.6}) {
    ClimbingHand hand(this->climb);
    while (!this->climb.IsOver() && hand.Seconds() < kLongClimb) {
      hand.Look();
      hand.Tap(rhythm);
    }
    EXPECT_GE(this->climb.Points(), hand.taps - 2) << rhythm;  // the time may end in the air
    EXPECT_GE(hand.taps, this->climb.TapsInTime(rhythm)) << rhythm;
  }
}

TYPED_TEST(ClimbingTest, ASmallHandMayTapThreeTimesForOneJump) {
  for (const double between : kBetweenTaps) {
    // A fixed seed, so that a failure can be repeated.
    std::mt19937 random(1);
    std::vector<int> points;
    for (int i = 0; i < kGames; ++i) {
      ClimbingHand hand(this->climb);
      while (!this->climb.IsOver()) {
        hand.Look();
        for (int more = int(random() % 3); more > 0; --more) hand.Tap(between);
        hand.Tap(std::uniform_real_distribution(kLeastLook, kMostLook)(random));
      }
      EXPECT_GT(hand.Seconds(), kBeginning) << between;
      points.push_back(this->climb.Points());
    }
    // Of 32 games, index 16 holds the 17th lowest score, so at least 16 games must reach 15
    // points.
    std::ranges::nth_element(points, points.begin() + kGames / 2);
    EXPECT_GE(points[kGames / 2], 15) << between;
  }
}

}  // namespace
