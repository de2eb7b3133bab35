#include <gmock/gmock.h>

#include "framework/interaction/Socket.h"
#include "tests/framework/interaction/Nursery.h"
#include "town/pets/PetRabbit.h"
#include "town/pets/PetSpecies.h"

using testing::HasSubstr;
using testing::IsEmpty;

namespace {

class Pets : public testing::Test {
 protected:
  // It stands on the floor, and has not come to think of anything yet.
  template <class T = PetDog>
  T* AddPet(const std::string& name, float x = 0) {
    auto* pet = room.Put(name, {x, 2})->Get<T>();
    room.Wait(1);
    return pet;
  }
  static float Place(const Component* pet) { return pet->transform->Position().x; }

  Nursery room;
};

TEST_F(Pets, EachTapBringsSomethingElse) {
  auto* dog = AddPet("dog");
  const auto expect = [&](StateType state, bool isMoving, const char* why) {
    room.Tap(dog->object);
    room.Wait(0.3f);
    EXPECT_EQ(dog->currentState, state) << why;
    EXPECT_EQ(dog->currentMovementMode != MovementMode::None, isMoving) << why;
    EXPECT_EQ(dog->leftEyelid->IsActive(), state == StateType::Sleeping) << why;
  };
  expect(StateType::Standing, true, "it goes where it looks");
  const float first = Place(dog);
  EXPECT_GT(first, 0);
  expect(StateType::Standing, false, "it stops, and barks");
  expect(StateType::Sitting, false, "it sits");
  expect(StateType::Sleeping, false, "it sleeps");
  const float there = Place(dog);
  expect(StateType::Standing, true, "it goes back");
  EXPECT_LT(Place(dog), there);
}

TEST_F(Pets, AWalkEndsWithTheGround) {
  auto* dog = AddPet("dog");
  auto* lawn = Nursery::AddSurface("lawn", "L_FLOOR", {0, 3}, {6, 2}, true);
  const auto walk = [&] {
    dog->StartMovement();
    ASSERT_NE(dog->currentMovementMode, MovementMode::None);
    ASSERT_TRUE(room.WaitUntil([&] { return dog->currentMovementMode == MovementMode::None; }, 30));
  };
  dog->transform->SetPosition({0, 3.5f, 0});
  dog->transform->SetParent(lawn->transform);
  walk();
  EXPECT_NEAR(dog->collisionDetector->Position().x, 3, 0.2f);
  dog->GetPetMovementBehaviour()->FlipRight();
  walk();
  EXPECT_NEAR(dog->collisionDetector->Position().x, -3, 0.2f) << "each time the other way than the last";

  dog->transform->SetParent(room.floor->transform);  // it is ten units longer, and lies below it
  walk();
  EXPECT_NEAR(dog->collisionDetector->Position().x, 10, 0.2f);

  dog->transform->SetParent(nullptr);
  dog->StartMovement();
  EXPECT_EQ(dog->currentMovementMode, MovementMode::None) << "there is nothing to walk on";
  EXPECT_THAT(room.TakeLog(), testing::Contains(HasSubstr("PetDog no polygon or edge collider")));
}

TEST_F(Pets, ItLooksWhereItIsCarried) {
  auto* dog = AddPet("dog");
  const auto* movement = dog->GetPetMovementBehaviour();
  room.Press(dog->object);
  room.Move({0.05f, 1.7f}, 0.1f);
  EXPECT_FALSE(movement->GoingLeft()) << "a finger trembles";
  room.Move({-2, 5}, 0.3f);
  EXPECT_EQ(dog->currentState, StateType::Dragged);
  EXPECT_TRUE(movement->GoingLeft());
  room.Move({-2, 7}, 0.3f);
  EXPECT_TRUE(movement->GoingLeft()) << "up is no side";
  room.Release();
  room.Wait(1.5f);
  EXPECT_EQ(dog->currentState, StateType::Standing);
  EXPECT_TRUE(movement->GoingLeft());
}

TEST_F(Pets, PlacesTellWhatToDo) {
  auto* dog = AddPet("dog");
  const struct {
    const char* place;
    StateType state;
    bool looksLeft;
  } cases[] = {{"basket", StateType::Sleeping, false},
               {"cushion", StateType::Sitting, true},
               {"chair", StateType::Sitting, true}};
  for (const auto& [name, state, looksLeft] : cases) {
    auto* place = room.Put(name, {5, 3})->Get<Socket>();
    ASSERT_TRUE(place->TryToReceive(dog->object)) << name;
    room.Wait(0.5f);
    EXPECT_EQ(dog->currentState, state) << name;
    EXPECT_EQ(dog->GetPetMovementBehaviour()->GoingLeft(), looksLeft) << name;
    place->TryToRemoveAll(false, false);
    EXPECT_EQ(dog->currentState, StateType::Standing) << name;
  }
}

TEST_F(Pets, AsleepItDropsWhatItHolds) {
  auto* dog = AddPet("dog");
  SceneObject *bone = room.Put("bone", {4, 2}), *nose = room.Put("clownNose", {5, 2});
  auto* noseSocket = dog->mouthAccessory->Get<Socket>();
  ASSERT_TRUE(dog->MouthSocket()->TryToReceive(bone));
  dog->SetMouthAccessory(nose);
  EXPECT_EQ(noseSocket->Count(), 1);
  dog->ChangeState(StateType::Sleeping);
  EXPECT_EQ(dog->MouthSocket()->Count() + noseSocket->Count(), 0);
  EXPECT_FALSE(dog->MouthSocket()->TryToReceive(bone)) << "its mouth is shut";
  dog->ChangeState(StateType::Sitting);
  EXPECT_TRUE(dog->MouthSocket()->IsEnabled());

  dog->DisableMouth();
  dog->SetMouthAccessory(nose);
  dog->ChangeState(StateType::Standing);
  EXPECT_FALSE(dog->MouthSocket()->IsEnabled()) << "something hangs before it";
}

TEST_F(Pets, SpotsMoveWithTheBodyAndComeOffTogether) {
  auto* dog = AddPet("dog");
  const SceneObject* spot = dog->dirtSceneObjects.front().dirtSceneObjects.front().sceneObject;
  EXPECT_FALSE(spot->IsActive());
  dog->SetDirty();
  EXPECT_TRUE(spot->IsActive());
  const Vector3 before = spot->transform->LocalPosition();
  dog->ChangeState(StateType::Sitting);
  EXPECT_NE(spot->transform->LocalPosition(), before);
  dog->SetClean();
  EXPECT_FALSE(spot->IsActive());
  dog->ChangeState(StateType::Standing);
  EXPECT_FALSE(spot->IsActive());
}

TEST_F(Pets, ARabbitWantsItsCarrot) {
  auto* rabbit = AddPet<PetRabbit>("rabbit");
  SceneObject* carrot = room.Put("carrot", {4, 2});
  const auto isAngry = [&] {
    room.Wait(0.3f);
    return rabbit->eyesRenderer->sprite == rabbit->angryEyesSprite;
  };
  ASSERT_TRUE(rabbit->MouthSocket()->TryToReceive(carrot));
  EXPECT_FALSE(isAngry());
  rabbit->MouthSocket()->TryToRemoveAll(false, false);
  EXPECT_TRUE(isAngry());
  ASSERT_TRUE(rabbit->MouthSocket()->TryToReceive(carrot));
  EXPECT_FALSE(isAngry());
}

// By itself it sleeps, sits, jumps or makes its sound, but only when nobody plays with it.
TEST_F(Pets, LeftAloneItFindsSomethingToDo) {
  auto* dog = AddPet("dog");
  int changes = 0;
  dog->OnStateChanged += {dog, [&] { ++changes; }};
  EXPECT_TRUE(room.WaitUntil([&] { return changes > 0; }, 300));
  const StateType state = dog->currentState;
  EXPECT_TRUE(state == StateType::Sitting || state == StateType::Sleeping);
  changes = 0;
  room.Wait(60);
  EXPECT_EQ(changes, 0) << "then it stays so";
}

}  // namespace
