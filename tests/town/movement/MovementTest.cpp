#include <gtest/gtest.h>

#include "tests/framework/interaction/Nursery.h"
#include "town/movement/MovePlacesMechanic.h"
#include "town/movement/MovementWithSpeed.h"
#include "town/movement/SmoothTransformMovement.h"

namespace {

struct Movement : testing::Test {
  MovePlacesMechanic* AddFerry(std::initializer_list<Place::Usability> harbours) {
    SceneObject* lake = SceneObject::CreateTemplate("lake");
    auto* ferry = lake->Add<MovePlacesMechanic>();
    ferry->target = SceneObject::CreateTemplate("ferry", lake->transform)->transform;
    for (const Place::Usability usability : harbours) {
      SceneObject* harbour = SceneObject::CreateTemplate("harbour", lake->transform);
      harbour->transform->SetLocalPosition({3 * float(ferry->places.size()), 0, 0});
      Place& place = ferry->places.emplace_back();
      place.position = harbour->transform;
      place.usability = usability;
      place.moveToThisPointDuration = 0.5f;
    }
    BringToLife(lake);
    game.Step();
    return ferry;
  }

  Nursery game;
};

TEST_F(Movement, AClosedHarbourEndsTheWay) {
  using enum Place::Usability;
  auto* ferry = AddFerry({Always, Once, Always, Never});
  for (const int expected : {1, 2, 2}) {
    ferry->MoveToNextPosition();
    game.Wait(1);
    EXPECT_EQ(ferry->CurrentIndex(), expected);
    EXPECT_NEAR(ferry->target->Position().x, 3.0f * float(expected), 0.01f);
  }
  ferry->MoveToPosition(1);
  EXPECT_EQ(ferry->CurrentIndex(), 2) << "it could be used once";
  ferry->ForceMoveToPosition(1);
  game.Wait(1);
  EXPECT_NEAR(ferry->target->Position().x, 3, 0.01f);
  ferry->MoveToRandomPosition();
  EXPECT_NE(ferry->CurrentIndex(), 3);
}

TEST_F(Movement, AFlightEndsWhereItBegan) {
  SceneObject* fish = SceneObject::Create("fish");
  auto* movement = fish->Add<SmoothTransformMovement>();
  movement->transformToMove = fish->transform;
  movement->xPosRange = movement->yPosRange = {2, 6};
  movement->durationMultiplier = 0.1f;
  movement->onTapDurationMultiplier = 0.01f;
  int flights = 0;
  movement->OnMovementEnded += {movement, [&] { ++flights; }};
  game.Step();
  movement->StartMovement();
  game.Wait(0.5f);
  EXPECT_NE(fish->transform->Position(), Vector3());
  game.Wait(20);
  EXPECT_EQ(fish->transform->Position(), Vector3());
  movement->SpeedUpMovement(0);  // calm at once
  game.Wait(20);
  EXPECT_EQ(flights, 2);
}

TEST_F(Movement, AWayWithoutLengthOrSpeedHoldsNobodyUp) {
  for (const float speed : {0.0f, 2.0f}) {
    auto* raft = SceneObject::Create("raft")->Add<MovementWithSpeed>();
    raft->speed = speed;
    raft->endValue = {speed == 0 ? 5.0f : 0.0f, 0};
    game.Wait(0.5f);
    EXPECT_EQ(raft->transform->Position(), Vector3());
  }
  auto* raft = SceneObject::Create("raft")->Add<MovementWithSpeed>();
  raft->speed = 2;
  raft->startValue = {-1, 0};
  raft->endValue = {1, 0};
  game.Wait(0.6f);
  EXPECT_LT(raft->transform->Position().x, 0) << "it has begun again";
}

}  // namespace
