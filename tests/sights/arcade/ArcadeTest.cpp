#include <gmock/gmock.h>

#include "engine/drawing/SpriteRenderer.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/text/TextMesh.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "sights/arcade/AirHokey.h"
#include "sights/arcade/ArcadeCarGame.h"
#include "sights/arcade/ArcadeEvents.h"
#include "sights/arcade/ArcadeUFOGame.h"
#include "sights/arcade/BasketBallArcadeGame.h"
#include "sights/arcade/CarBot.h"
#include "sights/arcade/CarController.h"
#include "sights/arcade/Cells.h"
#include "sights/arcade/ClawMachine.h"
#include "sights/arcade/GameWithRacket.h"
#include "sights/arcade/PingPong.h"
#include "sights/arcade/PoolTable.h"
#include "sights/arcade/TicTacToeWithBot.h"
#include "sights/arcade/UFOBot.h"
#include "sights/arcade/WhackAMole.h"
#include "tests/Visits.h"

namespace {

TEST(Cells, ALineShowsOneMarkThroughout) {
  const auto read = [](std::string_view board) {
    std::vector<Mark> marks;
    for (const char cell : board) marks.push_back(cell == 'x' ? Mark::X : cell == 'o' ? Mark::O : Mark::None);
    return marks;
  };
  struct Case {
    const char* board;
    int rowCount, row, column;
    bool isLine;
  };
  for (const Case& one : {
           Case{"xxx......", 3, 0, 1, true}, Case{"xxo......", 3, 0, 0, false},
           Case{"o..o..o..", 3, 2, 0, true}, Case{"x...x...x", 3, 1, 1, true},
           Case{"..o.o.o..", 3, 1, 1, true},
           Case{"..o.o.o..", 3, 0, 0, false},  // that cell has no part in it
           Case{"x....x....x....x", 4, 2, 2, true},
           Case{"x....x....x.....", 4, 0, 0, false},  // three are not enough on a larger board
           Case{"x..x", 2, 0, 0, true}, Case{"xxx", 3, 0, 0, false},  // cells are missing
       }) {
    EXPECT_EQ(IsLineThrough(one.row, one.column, one.rowCount, read(one.board)), one.isLine) << one.board;
  }
}

class Arcade : public VisitTest {
 protected:
  Arcade() : VisitTest("Arcade") {}

  Socket* HandOf(const char* who, const char* side) {
    return game.Find(std::string(who) + "/Hand " + side + " Socket")->Get<Socket>();
  }
  void SitDown(const char* who, const char* seat) {
    if (!game.FindIfAny(who)) game.Put(who, game.Find(seat)->transform->Position().XY());
    ASSERT_TRUE(game.Get<Socket>(seat)->TryToReceive(game.Find(who)));
    game.Wait(0.3f);
  }
  void GiveTo(const char* who, const char* side, const char* thing) {
    ASSERT_TRUE(HandOf(who, side)->TryToReceive(game.Find(thing)));
    game.Wait(0.3f);
  }
  const std::string& Text(const char* display) { return game.Get<TextMesh>(display)->text; }
  // Left at once, and entered again later.
  void ComeBack() {
    game.Pause();
    game.Restart(TestGame::Ending::Killed);
    Enter(game, "Arcade");
    game.Wait(0.2f);
  }
};

// --- what designers hear ---

// Lets a holder write down the points of an event.
static void NoteIn(DataHolderInt* holder, ArcadeEvents::FrameworkEventPoints& event) {
  FrameworkEventListener note(holder, "AddValue", std::array<Value, 2>{Value(0), Value(-1)});
  note.SetRemap(0, 0);
  event.listeners = {note};
  event.OnAfterDeserialize();
}

TEST_F(Arcade, DesignersHearOfEachGameHowItEndsAndOfEachPoint) {
  struct Case {
    Component* game;
    std::function<void()> play;
    std::vector<int> points, ends;
  };
  auto* moles = game.Get<WhackAMole>("moleCabinet");
  auto* hoop = game.Get<BasketBallArcadeGame>("hoopCabinet");
  auto* claw = game.Get<ClawMachine>("clawMachine");  // nothing lies below it
  auto* cars = game.Get<ArcadeCarGame>("carCabinet");
  auto* ufos = game.Get<ArcadeUFOGame>("ufoCabinet");
  auto* pool = game.Get<PoolTable>("poolTable");
  auto* board = game.Get<TicTacToeWithBot>("ticTacToe");
  board->pieces.resize(4);  // whoever has two of them wins
  NumberPieces(board->pieces, board->rowCount = 2);
  board->ClearPieces();
  const auto play = [board] {
    while (!board->IsResting()) {
      const auto free = std::ranges::find(board->pieces, false, [](auto& one) { return one->alreadyUsed; });
      (*free)->clickable->SimulateTap();
    }
  };
  for (const Case& one : {
           Case{moles, [&] { moles->StartGame(), moles->IncrementScore(); }, {1}, {1}},
           Case{hoop, [&] { hoop->StartGame(), hoop->Triggered(), hoop->Triggered(); }, {1, 2}, {2}},
           Case{claw, [&] { claw->AddCoin(), claw->goDownButton->SimulateTap(); }, {}, {0}},
           Case{cars, [&] { cars->StartGame(), cars->Crash(), cars->Crash(), cars->Crash(); }, {}, {0}},
           Case{ufos, [&] { ufos->StartGame(), ufos->IncrementMissedPoints(10); }, {}, {0}},
           Case{pool, [&] { pool->CurrentAnimationEnded(); }, {}, {1}},
           Case{board, play, {}, {1}},
           Case{board, [&] { board->BotPLacesPiece(), play(); }, {}, {0}},
       }) {
    auto* events = one.game->object->GetOrAdd<ArcadeEvents>();
    auto* points = one.game->object->Add<DataHolderInt>();
    auto* ends = one.game->object->Add<DataHolderInt>();
    NoteIn(points, events->scored);
    NoteIn(ends, events->gameOver);
    one.play();
    game.Wait(35);  // the longest of them
    EXPECT_EQ(points->values, one.points) << one.game->Name();
    EXPECT_EQ(ends->values, one.ends) << one.game->Name();
  }
}

// --- for a coin ---

TEST_F(Arcade, ASecondCoinStartsTheClockAnew) {
  auto* moles = game.Get<WhackAMole>("moleCabinet");
  moles->StartGame();
  game.Wait(3.5f);
  moles->StartGame();
  game.Wait(3.1f);
  EXPECT_EQ(Text("moleTime"), "018");
  moles->IncrementScore();
  EXPECT_EQ(Text("moleScore"), "001");
  game.Wait(20);
  EXPECT_EQ(Text("moleTime"), "000");
  const ParticleSystem* confetti = moles->endGameParticleTop->customParticleSystem;
  EXPECT_TRUE(confetti->IsPlaying());
  game.Wait(3);
  game.Pause();
  game.Resume();
  game.Step();
  EXPECT_FALSE(confetti->IsPlaying()) << "nobody has played since";
}

TEST_F(Arcade, TheClawKeepsNothingWhenTheChildLeaves) {
  game.Look("clawMachine");
  auto* machine = game.Get<ClawMachine>("clawMachine");
  const auto* stick = game.Get<Collider2D>("clawStick");
  game.Tap("clawButton");  // without a coin
  game.Wait(0.3f);
  EXPECT_FALSE(stick->IsEnabled());
  machine->AddCoin();
  EXPECT_TRUE(stick->IsEnabled());

  machine->timeToMoveToDropDownPosition = 60;  // it would hang there for long
  machine->claw->SetLocalPosition({0.63f, 4.2f, 0});
  game.Tap("clawButton");
  ASSERT_TRUE(game.WaitUntil([&] { return game.HolderOf("plushDuck") == "clawPlace"; }));
  game.Pause();
  game.Resume();
  game.Wait(1);
  EXPECT_EQ(game.HolderOf("plushDuck"), "prizeTray");
  EXPECT_NEAR(machine->claw->LocalPosition().y, machine->dropPrizeClawPosition.y, 0.01f);
  EXPECT_FALSE(machine->hasCoin);
}

TEST_F(Arcade, TheClawTakesWhatLiesInNoSocketAndDropsWhatItCannotHold) {
  auto* machine = game.Get<ClawMachine>("clawMachine");
  auto* apple = game.Put("apple", {20, 1});
  game.Wait(1);
  apple->transform->SetPosition(machine->transform->Position() + Vector3{-1.35f, 3, 0});
  machine->clawSocket->tags.clear();
  machine->AddCoin();
  game.Look("clawMachine");
  game.Tap("clawButton");
  game.Wait(3);
  EXPECT_EQ(game.HolderOf("apple"), "ledge");
  EXPECT_LT(apple->transform->Position().y, 2);
}

TEST_F(Arcade, AWonBoardWaitsUntilItIsEmpty) {
  auto* board = game.Get<TicTacToeWithBot>("ticTacToe");
  const auto tap = [&](int cell) { board->pieces[cell]->clickable->SimulateTap(); };
  const auto countMarks = [&] {
    return std::ranges::count_if(board->pieces, [](const auto& piece) { return piece->alreadyUsed; });
  };
  for (int round = 0; round < 20; ++round) {
    for (int cell = 0; cell < 9 && !board->IsResting(); ++cell) tap(cell);
    ASSERT_TRUE(board->IsResting());
    const auto marks = countMarks();
    for (int cell = 0; cell < 9; ++cell) tap(cell);
    EXPECT_EQ(countMarks(), marks);
    game.Wait(1.1f);
    EXPECT_EQ(countMarks(), 0);
  }
}

// --- screens ---

TEST_F(Arcade, WithAllCarsOnTheirWayNoneComes) {
  auto* cabinet = game.Get<ArcadeCarGame>("carCabinet");
  for (CarBot* car : cabinet->automatedCarArray) car->duration = 100;
  cabinet->maxNumberOfCrashes = 1000;
  cabinet->StartGame();
  cabinet->StartGame();  // whoever sits down once more
  game.Wait(3);
  EXPECT_EQ(std::ranges::count_if(cabinet->automatedCarArray, [](const auto& car) { return car->IsUsed; }),
            2);
  game.Wait(12);
  EXPECT_EQ(std::ranges::count_if(cabinet->automatedCarArray, [](const auto& car) { return car->IsUsed; }),
            4);
}

TEST_F(Arcade, ACarLeansNoFurtherWhileAButtonIsHeld) {
  game.Get<ArcadeCarGame>("carCabinet")->StartGame();
  auto* car = game.Get<CarController>("ownCar");
  game.Look("carSeat");
  game.Press("carRight");
  game.Wait(2);
  EXPECT_NEAR(std::remainder(car->transform->LocalAngle(), 360), -car->valueToRotateCarOnTurn, 0.5);
  EXPECT_LE(car->transform->LocalPosition().x, car->carLimits.y);
  game.Release();
  game.Wait(1);
  EXPECT_NEAR(std::remainder(car->transform->LocalAngle(), 360), 0, 0.5);
}

TEST_F(Arcade, UfosComeAgainAfterALoadIfSomebodySitsThere) {
  SitDown("mia", "leftUfoSeat");
  const auto countFlying = [&] {
    const auto& ufos = game.Get<ArcadeUFOGame>("ufoCabinet")->ufoArray;
    return std::ranges::count_if(ufos, [](const auto& ufo) { return ufo->IsUsed; });
  };
  game.Wait(2.5f);
  EXPECT_EQ(countFlying(), 2);
  ComeBack();
  game.Wait(2.5f);
  EXPECT_EQ(countFlying(), 2);
  EXPECT_TRUE(game.Get<ArcadeUFOGame>("ufoCabinet")->isOn);
}

TEST_F(Arcade, AShotBringsDownOneHalfAndIsNoMiss) {
  auto* cabinet = game.Get<ArcadeUFOGame>("ufoCabinet");
  cabinet->maxMissedPointsAllowed = 1;
  SitDown("mia", "leftUfoSeat");
  game.Wait(3);
  for (UFOBot* ufo : cabinet->ufoArray) ufo->IsInLeftPart = true;
  GiveTo("mia", "Left", "rayGun");
  game.Wait(0.5f);
  EXPECT_TRUE(cabinet->isOn);
  for (UFOBot* ufo : cabinet->ufoArray) EXPECT_FLOAT_EQ(ufo->transform->LocalAngle(), 0);
  game.Wait(8);  // the next ones get through
  EXPECT_FALSE(cabinet->isOn);
}

TEST_F(Arcade, ABallThatIsThrownAtTheHoopComesBack) {
  game.Look("hoop");
  const Vector2 ring = game.Find("rim")->transform->Position().XY();
  for (const float side : {-1.0f, 1.0f}) {
    for (const float beside : {0.0f, 0.2f, 0.4f, 0.6f}) {
      const Vector2 place = ring + Vector2{side * beside, 0.9f};
      game.Press("basketball");
      game.Move(place + Vector2{side * 1.2f, -0.3f}, 0.3f);
      game.Move(place, 0.1f);
      game.Release();
      game.Wait(3);
      EXPECT_LT(game.Find("basketball")->transform->Position().y, ring.y) << place.x;
    }
  }
}

// --- tables ---

TEST_F(Arcade, ThePuckRestsWithTheTableAndIsFreedFromACorner) {
  auto* puck = game.Get<Rigidbody2D>("puck");
  const auto isMoving = [&] { return puck->velocity.Length() > 0.01f; };
  game.Look("hockeyOn");
  game.Tap("leftPusher");
  game.Wait(0.3f);
  EXPECT_TRUE(isMoving());
  game.Wait(10);
  EXPECT_FALSE(isMoving());

  game.Tap("hockeyOn");
  puck->transform->SetLocalPosition({-2.4f, 0.9f, 0});
  puck->velocity = {};
  game.Wait(13);
  EXPECT_FALSE(isMoving());
  game.Wait(3);
  EXPECT_TRUE(isMoving());
}

TEST_F(Arcade, TheViewStaysWithTheHockeyTableUntilItIsOff) {
  auto* table = game.Get<AirHokey>("field");
  table->TurnMachineOn();
  game.Wait(2.5f);
  EXPECT_TRUE(PlayedRoom()->disableSlide);
  auto* puck = game.Get<Rigidbody2D>("puck");
  const std::string before = Text("rightGoals");
  puck->transform->SetLocalPosition({2.3f, 0, 0});
  puck->velocity = {4, 0};
  game.Wait(0.1f);
  EXPECT_NE(Text("rightGoals"), before);
  game.Pause();
  game.Resume();
  EXPECT_FALSE(PlayedRoom()->disableSlide);
  EXPECT_FALSE(game.FindIfAny("rightGoals"));
  EXPECT_EQ(puck->velocity, Vector2());
}

TEST_F(Arcade, AllBallsLieOnTheTableAgainAfterALoad) {
  const auto areThere = [&] {
    const auto& balls = game.Get<PoolTable>("poolTable")->balls;
    return std::ranges::all_of(balls, [](const auto& ball) { return ball->IsEnabled(); });
  };
  const auto isTappable = [&] { return game.Get<Collider2D>("cueBall")->IsEnabled(); };
  auto* table = game.Get<PoolTable>("poolTable");
  table->waitBeforeResetingPool = 60;
  table->CurrentAnimationEnded();
  table->SetColliderEnabled();
  EXPECT_FALSE(areThere());
  EXPECT_FALSE(isTappable());
  ComeBack();
  EXPECT_TRUE(areThere());
  EXPECT_TRUE(isTappable());
}

// --- balls for two ---

TEST_F(Arcade, WhoeverLeavesWithTheBallInTheAirLowersHerHand) {
  SitDown("anna", "leftBench");
  SitDown("ben", "rightBench");
  GiveTo("anna", "Left", "beachBall");
  const auto* ben = game.Get<CharacterController>("ben");
  ASSERT_TRUE(game.WaitUntil([&] { return ben->handRightFull; }));  // he catches it
  game.Get<DraggableSocketHandler>("ben")->DiscardFromCurrentSocket(true);
  game.Wait(1);
  EXPECT_FALSE(ben->handRightFull);
}

class Pair : public Arcade {
 protected:
  void SetUp() override {
    SitDown("anna", "leftPlace");
    SitDown("ben", "rightPlace");
  }
  void Serve(const char* ball) {
    ASSERT_TRUE(game.Get<Socket>("redBat/face")->TryToReceive(game.Find(ball)));
    game.Wait(0.3f);
  }
};

TEST_F(Pair, OfTwoBatsTheFirstOnePlaysUntilItIsGone) {
  const auto* table = game.Get<PingPong>("pingPongTable");
  const PingPong::PlayingPlace& place = table->places[0];
  GiveTo("anna", "Left", "redBat");
  GiveTo("anna", "Right", "blueBat");
  EXPECT_EQ(place.thisRacketDraggable->Name(), "redBat");
  EXPECT_EQ(place.duplicatedRacket->Name(), "blueBat");
  game.Get<DraggableSocketHandler>("redBat")->DiscardFromCurrentSocket(true);
  EXPECT_EQ(place.thisRacketDraggable->Name(), "blueBat");
  EXPECT_EQ(place.duplicatedRacket, nullptr);
  EXPECT_EQ(table->racketDraggables.size(), 1u);
}

TEST_F(Pair, ASecondBallFallsDownAndTheFirstPlaysOn) {
  GiveTo("anna", "Right", "redBat");
  Serve("pingPongBall");
  EXPECT_EQ(game.HolderOf("pingPongBall"), "face");  // nobody to play with
  game.Get<DraggableSocketHandler>("pingPongBall")->DiscardFromCurrentSocket(true);
  GiveTo("ben", "Right", "blueBat");
  Serve("pingPongBall");
  const auto* table = game.Get<PingPong>("pingPongTable");
  EXPECT_TRUE(table->isPlaying);
  game.Put("pingPongBall", {60, 1})->name = "second";
  game.Wait(1);
  Serve("second");
  game.Wait(1);
  EXPECT_EQ(table->ball->Name(), "pingPongBall");
  EXPECT_LT(game.Find("second")->transform->Position().y, 5);
  EXPECT_FALSE(game.Get<Draggable>("second")->IsFalling());

  ComeBack();
  EXPECT_FALSE(game.Get<PingPong>("pingPongTable")->isPlaying);
  game.Wait(2);
  EXPECT_FALSE(game.Get<Draggable>("pingPongBall")->IsFalling());
  EXPECT_TRUE(game.Get<Draggable>("pingPongBall")->draggableCollider->IsEnabled());
}

TEST_F(Pair, RacketsPlayOverSevenUnitsAtMost) {
  GiveTo("anna", "Left", "greenRacket");
  GiveTo("ben", "Right", "yellowRacket");
  auto* racket = game.Get<GameWithRacket>("greenRacket");
  auto* ball = game.Get<Draggable>("shuttlecock");
  const auto flies = [&] {
    EXPECT_TRUE(racket->ballSocket->TryToReceive(ball->object));
    game.Wait(0.5f);
    return ball->transform->Parent() == racket->ballSocket->transform;
  };
  racket->maxRacketsDistance = 3;
  EXPECT_FALSE(flies());
  game.Wait(1);
  racket->maxRacketsDistance = 7;
  EXPECT_TRUE(flies());
  game.Put("shuttlecock", {60, 1})->name = "second";
  racket->ballSocket->TryToReceive(game.Find("second"));
  game.Wait(1.5f);
  EXPECT_NE(game.HolderOf("second"), "face");
  EXPECT_EQ(ball->transform->Parent(), racket->ballSocket->transform);

  racket->StopBehaviour();
  EXPECT_TRUE(ball->IsFalling());
  EXPECT_TRUE(ball->draggableCollider->IsEnabled());
}

}  // namespace
