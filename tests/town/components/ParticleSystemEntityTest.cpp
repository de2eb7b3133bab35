/*
 * Tests an entity that makes a particle system from its own fields, copies one from a template, or
 * uses one that is already on its object. Make fills in the fields before the entity comes to
 * life, because the system is generated from them at that point. The tests then change the entity
 * and look at the generated system, also after a reload, after copying and at the end of its life.
 * Time runs through FrameLoop directly.
 */
#include "town/particles/ParticleSystemEntity.h"

#include "engine/objects/Copy.h"
#include "engine/time/FrameLoop.h"
#include "framework/interaction/RawConditions.h"
#include "tests/framework/serializer/SavedRoom.h"

using testing::ElementsAre;

namespace {

class ParticleSystemEntityTest : public SavedRoom {
 protected:
  static ParticleSystemEntity* Make(const std::function<void(ParticleSystemEntity&)>& describe = {}) {
    SceneObject* pot = SceneObject::CreateTemplate("pot");
    auto* entity = pot->Add<ParticleSystemEntity>();
    if (describe) describe(*entity);
    BringToLife(pot);
    return entity;
  }
  static ParticleSystem* MakeTemplate() {
    SceneObject* smoke = SceneObject::CreateTemplate("Smoke");
    // Away from zero, so that the test can see the copy being moved to the entity's own place.
    smoke->transform->SetLocalPosition({3, 3, 0});
    auto* system = smoke->Add<ParticleSystem>();
    system->look = ParticleSystem::Look::Stretch;
    system->velocityScale = 0.5f;
    // A second system below the first: the entity's list must then hold two, with this one at
    // index 1.
    SceneObject::CreateTemplate("sparks", smoke->transform)->Add<ParticleSystem>();
    return system;
  }
  static void Wait(float seconds) {
    for (int i = 0; i < seconds * FrameLoop::FrameRate(); ++i) FrameLoop::Step();
  }
};

TEST_F(ParticleSystemEntityTest, ComesBackFromItsDescriptionAlone) {
  ParticleSystemEntity* entity = Make([](auto& pot) {
    pot.lifetime = {1, 3};
    pot.size = {2, 2};
    pot.duration = 7;
  });
  entity->ChangeColor(Color::kGreen);
  EXPECT_TRUE(RawConditions::Check(nullptr, entity->object, "target particles_color == 0,1,0,1"));
  Wait(1);
  EXPECT_TRUE(entity->IsPlaying());
  const auto pot = Reload({entity->object});
  // One child means that the system is made anew after loading and not loaded as well, which would
  // give two.
  ASSERT_EQ(pot.at(0)->transform->ChildCount(), 1);
  const auto* system = pot[0]->transform->Child(0)->object->Get<ParticleSystem>();
  EXPECT_EQ(system->Name(), "ParticleSystem");
  EXPECT_EQ(Vector2(system->lifetime.min, system->lifetime.max), Vector2(1, 3));
  EXPECT_EQ(Vector2(system->size.min, system->size.max), Vector2(2, 2));
  EXPECT_EQ(system->Duration(), 7);
  EXPECT_EQ(system->color.first, Color::kGreen);
  // A single colour is written to both ends of the range, so the particles do not vary.
  EXPECT_EQ(system->color.second, Color::kGreen);
  EXPECT_TRUE(system->IsEmitting());
}

TEST_F(ParticleSystemEntityTest, KeepsWhatOnlyItsTemplateSets) {
  ParticleSystem* smoke = MakeTemplate();
  ParticleSystemEntity* entity = Make([smoke](auto& pot) {
    pot.original = smoke;
    // Set on the entity, this wins over the template, while look and velocityScale are left to the
    // template.
    pot.lengthScale = 9;
    pot.autoPlay = false;
  });
  const ParticleSystem* system = entity->GeneratedParticleSystem();
  EXPECT_EQ(system->Name(), "Smoke (Entity Clone)");
  EXPECT_EQ(system->transform->LocalPosition(), Vector3::kZero);
  EXPECT_EQ(system->look, ParticleSystem::Look::Stretch);
  EXPECT_EQ(system->velocityScale, 0.5f);
  EXPECT_EQ(system->lengthScale, 9);
  EXPECT_THAT(entity->customParticleSytems, testing::SizeIs(2));
  Wait(0.5f);
  for (const auto& part : entity->customParticleSytems) EXPECT_FALSE(part->IsPlaying()) << part->Name();

  entity->ChangeColor(Color::kGreen, 1);
  EXPECT_EQ(entity->customParticleSytems[1]->color.first, Color::kGreen);
  EXPECT_EQ(system->color.first, Color::kRed);
  entity->ChangeColor(Color::kGreen, 2);  // there is none

  Save({entity->object});
  // Saving writes into the entity what only the template had set, so the saved description holds
  // the look and scale of the system.
  EXPECT_EQ(entity->renderMode, ParticleSystem::Look::Stretch);
  EXPECT_EQ(entity->velocityScale, 0.5f);
  EXPECT_EQ(entity->lengthScale, 9);
}

TEST_F(ParticleSystemEntityTest, ChangesTheSpeedOnlyOfWhatItMade) {
  ParticleSystemEntity* entity = Make([](auto& pot) { pot.simulationSpeed = 1.5f; });
  entity->MultiplySimulationSpeed(2);
  // The factor applies to the described speed and not to the present one: 1.5 * 2 = 3, even the
  // second time, and not 6.
  entity->MultiplySimulationSpeed(2);
  EXPECT_EQ(entity->GeneratedParticleSystem()->simulationSpeed, 3);
  auto* copy = Copy(entity);
  copy->MultiplySimulationSpeed(1);
  EXPECT_EQ(copy->GeneratedParticleSystem()->simulationSpeed, 1.5f) << "the copy's system is as much its own";
  EXPECT_EQ(copy->transform->ChildCount(), 1);
  entity->SetEnabled(false);
  // A factor of 1 would bring the speed back to 1.5; while the entity is switched off, it stays at
  // 3.
  entity->MultiplySimulationSpeed(1);
  EXPECT_EQ(entity->GeneratedParticleSystem()->simulationSpeed, 3);

  SceneObject* handmade = SceneObject::Create("handmade");
  auto* fire = handmade->Add<ParticleSystem>();
  auto* other = handmade->Add<ParticleSystemEntity>();
  // The system was there before the entity, so the entity uses it but does not own it: its speed
  // stays at 1 below.
  EXPECT_EQ(other->GeneratedParticleSystem(), fire);
  other->ChangeSimulationSpeed(4);
  EXPECT_EQ(fire->simulationSpeed, 1);
  other->ChangeColor(Color::kRed, 0);
  EXPECT_THAT(errors,
              ElementsAre("ParticleSystemEntity can not change colors by index before Init on handmade!"));
}

TEST_F(ParticleSystemEntityTest, GoesWithItsLastParticle) {
  const auto single = [](auto& pot) {
    pot.loop = false;
    pot.lifetime = {0.5f, 0.5f};
    // The last particle can appear at 0.5 s and lives for another 0.5 s. So the entity is still
    // there at 0.8 s and gone at 1.2 s.
    pot.duration = 0.5f;
    pot.stopAction = ParticleSystem::EndAction::Destroy;
    pot.destroyEntityOnEnd = true;
  };
  int ended = 0;
  Ref<ParticleSystemEntity> entity = Make(single);
  entity->onDestroyed += {entity.Get(), [&ended](auto...) { ++ended; }};
  entity->Play();
  // Playing twice must not end it twice; the count below is 1.
  entity->Play();
  Wait(0.8f);
  EXPECT_TRUE(entity);
  Wait(0.4f);
  EXPECT_FALSE(entity);
  EXPECT_EQ(ended, 1);

  entity = Make(single);
  entity->Stop();
  Wait(1.5f);
  ASSERT_TRUE(entity) << "was told to stop, not to end";
  // After a Stop the entity can play again, and this time the natural end destroys it.
  entity->Play();
  EXPECT_TRUE(entity->IsPlaying());
  Wait(1.5f);
  EXPECT_FALSE(entity);
}

}  // namespace
