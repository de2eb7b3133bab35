#include "tests/town/kitchen/KitchenTest.h"
#include "town/kitchen/Shampoo.h"

namespace {

class Washing : public KitchenTest {
 protected:
  Washing() {
    hair = game.AddSocket("hairPlace", "hair", {-4, 4});
    hat = game.AddSocket("hatPlace", "hat", {-4, 8});
    SceneObject* head = SceneObject::Create("head");
    for (const Socket* place : {hair, hat}) place->transform->SetParent(head->transform);
    receiver =
        AddTo<ShampooReceiver>(SceneObject::Create("foam", head->transform), [&](ShampooReceiver& made) {
          made.receivingSocket = hair;
          made.interruptingSockets = {hat};
          made.spriteRenderer = made.object->Add<SpriteRenderer>();
          made.spriteRenderer->sprite = MakeObject<Sprite>();
          made.shapeCollider = made.object->Add<PolygonCollider2D>();
          made.shapeCollider->SetPoints({{-1, 0}, {1, 0}, {0, 1}});
          made.shampooHandler.particleEntity = AddFoam(made.transform);
        });
    bottle = Add<Shampoo>("shampoo", "hair", [&](Shampoo& made) {
      made.socketTags = {game.Kind("hair")};
      made.particleSystemEntity = AddFoam(made.transform);
    });
    HandlerOf(bottle->Get<Draggable>())->tagData.front().hoverOnly = true;
    game.Wait(0.5f);
  }
  static ParticleSystemEntity* AddFoam(Transform* below) {
    SceneObject* foam = SceneObject::CreateTemplate("look");
    auto* entity = foam->Add<ParticleSystemEntity>();
    entity->autoPlay = false;
    BringToLife(foam, below);
    return entity;
  }
  int Bubbles() const {
    int count = 0;
    for (const ParticleSystem* foam : receiver->object->AllBelow<ParticleSystem>())
      count += foam->ParticleCount();
    return count;
  }
  float Tilt() const { return DeltaAngle(0, bottle->transform->Child(0)->Angle()); }
  void HoldOverHair(float seconds) {
    game.Press("shampoo");
    game.Move({-3.5f, 4}, 0.1f);
    game.Wait(seconds);
  }

  Socket *hair, *hat;
  ShampooReceiver* receiver;
  Shampoo* bottle;
};

TEST_F(Washing, TheBottleTipsAndFoamStaysForAWhile) {
  HoldOverHair(0.25f);
  EXPECT_GT(Tilt(), 10) << "to the head on its left";
  EXPECT_EQ(Bubbles(), 0);
  game.Wait(0.5f);
  EXPECT_GT(Bubbles(), 0);
  EXPECT_NEAR(Tilt(), 45, 0.1f);
  game.Wait(0.8f);
  EXPECT_NEAR(Tilt(), 0, 0.1f);
  bottle->Get<Draggable>()->DestroyMe(true, false, false);
  game.Wait(7);
  EXPECT_GT(Bubbles(), 0) << "without the bottle";
  game.Wait(20);
  EXPECT_EQ(Bubbles(), 0);
  receiver->PlayShampooParticles(nullptr);
  game.Wait(0.5f);
  EXPECT_GT(Bubbles(), 0) << "it has foam of its own";
}

TEST_F(Washing, ABottleThatLeavesIsUpright) {
  HoldOverHair(0.2f);
  game.Move({4, 4}, 0.1f);
  game.Wait(1);
  EXPECT_EQ(Tilt(), 0);
  EXPECT_EQ(Bubbles(), 0);
}

TEST_F(Washing, NothingFoamsBelowAHat) {
  HoldOverHair(1);
  EXPECT_GT(Bubbles(), 0);
  Draggable* cap = game.AddThing("cap", "hat", {4, 1.5f});
  Put(cap, hat);
  EXPECT_EQ(Bubbles(), 0);
  game.Move({4, 4}, 0.1f);
  game.Wait(0.5f);
  game.Move({-3.5f, 4}, 0.1f);
  game.Wait(0.5f);
  EXPECT_EQ(Tilt(), 0);
  EXPECT_EQ(Bubbles(), 0);
}

}  // namespace
