/*
 * Checks that a surface answers with sound and particles when something is dropped on it or placed
 * in it. The fixture builds a puddle, a shoe and a material by hand and calls the triggers
 * directly, which tests the choice by TriggerType and what is created. The last test goes the
 * whole way instead, with a toy dragged by a finger in a Kitchen, so that falling and sockets have
 * to call the triggers themselves.
 */
#include <gmock/gmock.h>

#include "engine/drawing/SortingGroup.h"
#include "engine/objects/Copy.h"
#include "engine/objects/World.h"
#include "engine/particles/ParticleSystem.h"
#include "framework/interaction/ColliderMaterialEntity.h"
#include "framework/interaction/Draggable.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/sound/AudioController.h"
#include "tests/framework/interaction/Kitchen.h"

using Type = ColliderMaterialEntity::TriggerType;

namespace {

constexpr float kVolume = 0.5f;

// A puddle that splashes.
class ColliderMaterialEntityTest : public testing::Test {
 protected:
  ColliderMaterialEntityTest() {
    SceneObject* managers = SceneObject::CreateTemplate("managers");
    // The fields below are initialised before this body runs, so clip, material, puddle and shoe
    // exist already; the managers start only with BringToLife.
    managers->Add<ManagerRunner>()->instanceManagers = {MakeAsset<SoundManager>()};
    BringToLife(managers);
    // The name matters: the player that sounds it is looked up as "sound_splash".
    clip->name = "splash";
    material->audioClips = {clip};
    SceneObject* drops = SceneObject::CreateTemplate("drops");
    drops->Add<ParticleSystem>();
    material->sceneObjects = {drops};
    puddle->socketMaterial = material;
    shoe->sortingGroup = shoe->object->Add<SortingGroup>();
    shoe->sortingGroup->sortingOrder = 7;
    // The effect becomes a neighbour of the shoe, not its child, so the shoe needs a parent.
    // Effect goes through that parent without asking whether there is one.
    shoe->transform->SetParent(SceneObject::Create("street")->transform);
    // Starts as false so that the first test can see the trigger set it.
    shoe->muteNextDropsound = false;
  }
  ~ColliderMaterialEntityTest() override { EndGame(); }

  SceneObject* Effect() const {
    Transform* effect = shoe->transform->Parent()->FindChild("drops (ColliderMaterialFX)");
    return effect ? effect->object : nullptr;
  }

  AudioClip* clip = AudioClip::Create(8000, 1, 8000);
  ColliderMaterial* material = MakeAsset<ColliderMaterial>();
  ColliderMaterialEntity* puddle = SceneObject::Create("puddle")->Add<ColliderMaterialEntity>();
  Draggable* shoe = SceneObject::Create("shoe")->Add<Draggable>();
};

TEST_F(ColliderMaterialEntityTest, AnswersWithASoundAndAnEffect) {
  material->overrideDropSound = true;
  puddle->TriggerDropped(shoe->transform, shoe, kVolume);
  const Transform* sound = shoe->transform->FindChild("sound_splash");
  ASSERT_TRUE(sound);
  EXPECT_EQ(sound->object->Get<AudioController>()->Volume(), kVolume);
  ASSERT_TRUE(Effect());
  // Particles take over the order of the shoe's group, 7, to be drawn along with it, and the
  // effect is left out of saves.
  EXPECT_EQ(Effect()->Get<ParticleSystem>()->sortingOrder, 7);
  EXPECT_FALSE(Effect()->IsSaved());
  // The material overrides the shoe's own sound, so that one is muted once and the two don't sound
  // together.
  EXPECT_TRUE(shoe->muteNextDropsound);
  EXPECT_FALSE(puddle->currentDraggable);
}

TEST_F(ColliderMaterialEntityTest, ReactsToWhatItsMaterialSays) {
  // Each type is tried with both events: Dropped and Placed answer to one of them,
  // DroppedAndPlaced to both.
  const struct {
    Type type;
    bool isDropped, answers;
  } cases[] = {{Type::Dropped, true, true},          {Type::Dropped, false, false},
               {Type::Placed, true, false},          {Type::Placed, false, true},
               {Type::DroppedAndPlaced, true, true}, {Type::DroppedAndPlaced, false, true}};
  for (const auto& [type, isDropped, answers] : cases) {
    material->triggerType = type;
    if (isDropped) {
      puddle->TriggerDropped(shoe->transform, kVolume);
    } else {
      puddle->TriggerPlaced(shoe->transform, kVolume);
    }
    EXPECT_EQ(Effect() != nullptr, answers) << int(type) << isDropped;
    // An effect left over would pass for an answer in the next case.
    if (Effect()) DestroyNow(Effect());
  }
}

TEST(Surfaces, AnswerWhatFallsOnThemOrIsPutIntoThem) {
  Kitchen game;
  Socket* basket = game.AddSocket("basket", "toys", {5, 5});
  Draggable* toy = game.AddThing("toy", "toys");
  const auto add = [](const Component* surface, Type type, const char* effect) {
    // Each surface gets a material of its own, as the trigger type is kept there.
    auto* material = MakeAsset<ColliderMaterial>();
    material->triggerType = type;
    material->sceneObjects = {SceneObject::CreateTemplate(effect)};
    surface->object->Add<ColliderMaterialEntity>()->socketMaterial = material;
  };
  add(game.floor, Type::Dropped, "dust");
  add(basket, Type::Placed, "sparks");

  game.Drag(toy, {0, 4});
  // Find throws for a name that is not there. The toy has been let go at y = 4 and is still
  // falling; the dust comes when it lands, within the next two seconds.
  EXPECT_THROW(game.Find("dust (ColliderMaterialFX)"), std::exception);
  game.Wait(2);
  EXPECT_TRUE(game.Find("dust (ColliderMaterialFX)"));
  game.Drag(toy, {5, 5});
  EXPECT_TRUE(game.Find("sparks (ColliderMaterialFX)"));
}

}  // namespace
