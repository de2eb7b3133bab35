#include <gmock/gmock.h>

#include <filesystem>
#include <functional>

#include "engine/scenes/Resources.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "framework/utility/space/BoundsExtensions.h"
#include "tests/Visits.h"
#include "town/characters/CharacterController.h"
#include "town/characters/CharacterHair.h"
#include "town/kitchen/FoodItem.h"

using testing::IsEmpty;

namespace {

// Anna, Tom and Mimi in the bedroom.
struct PeopleTest : testing::Test {
  PeopleTest() { Enter(game, "Bedroom"); }

  SceneObject* Put(const SceneObject* original, Vector2 place) {
    return Copy(original, Vector3(place), {}, game.Find("floor")->transform);
  }

  TestGame game{{.content = "content"}};
};

std::vector<SceneObject*> Templates(const std::function<bool(const SceneObject*)>& isWanted) {
  std::vector<SceneObject*> found;
  const std::filesystem::path content = PROJECT_FOLDER / "content";
  for (const auto& file : std::filesystem::recursive_directory_iterator(content / "templates")) {
    if (!file.is_regular_file()) continue;
    auto* thing = Resources::Load<SceneObject>(file.path().lexically_relative(content).string());
    if (thing && isWanted(thing)) found.push_back(thing);
  }
  return found;
}

bool IsHeadwear(const SceneObject* thing) {
  const auto* handler = thing->Get<DraggableSocketHandler>();
  return handler && thing->name != "headwear" && std::ranges::any_of(handler->tagData, [](const auto& data) {
           return data.tag && (data.tag->name == "CHARACTER_HAT" || data.tag->name == "CHARACTER_WIG");
         });
}

TEST_F(PeopleTest, EatWhateverTheyWear) {
  const auto headwear = Templates(IsHeadwear);
  EXPECT_GE(headwear.size(), 5u);
  auto* anna = game.Get<CharacterController>("anna");
  const auto* cake = Resources::Load<SceneObject>("cake");
  const Vector3 place = anna->transform->Position();
  for (const SceneObject* original : headwear) {
    anna->transform->SetPosition(place);  // not so close to Tom that the hat is his
    SceneObject* worn = Put(original, {0, 2});
    game.Step();
    game.Carry(worn, "anna/body/Head/Hat Socket");
    ASSERT_TRUE(worn->transform->IsBelow(anna->transform)) << original->name;

    auto* food = Put(cake, {1, 1})->Get<FoodItem>();
    game.Step();
    game.Press(food->object);
    game.Move("anna/body/Head/Mouth Socket", 0.3f);
    game.Wait(0.8f);
    EXPECT_FALSE(food->IsFull()) << "with the " << original->name;
    game.Release();
    DestroyNow(food->object);

    const float floor = anna->transform->Position().y;
    game.Press("anna/body/Head/Mouth Socket");
    game.Move({-6, 6}, 0.2f);
    EXPECT_GT(anna->transform->Position().y, floor + 1) << "lifted by her face, with the " << original->name;
    game.Release();
    game.Wait(1);
    DestroyNow(worn);
  }
  EXPECT_THAT(game.Errors(), IsEmpty());
}

// Wherever near her a child lets it go.
TEST_F(PeopleTest, WhoSitsTakesABabyIntoHerArms) {
  game.Carry("anna", "chair");
  const auto* anna = game.Get<CharacterController>("anna");
  for (const Vector2 place : {Vector2(0, 0), Vector2(0, 0.5f), Vector2(0, 1), Vector2(0, -0.5f),
                              Vector2(0.4f, 0), Vector2(-0.4f, 0), Vector2(0.4f, 0.5f), Vector2(-0.4f, 0.5f),
                              Vector2(0.8f, 0.3f), Vector2(-0.8f, 0.3f)}) {
    game.Carry("mimi", anna->transform->Position().XY() + place);
    EXPECT_EQ(anna->state, CharacterState::Sitting) << place.x << ", " << place.y;
    EXPECT_TRUE(game.Find("mimi")->transform->IsBelow(anna->transform)) << place.x << ", " << place.y;
    game.Carry("mimi", {-1, 2});
  }
}

// A part of it tells where its front is.
TEST_F(PeopleTest, HoldThingsUprightAndLookingAwayFromThem) {
  DestroyNow(game.Find("tom"));  // he stands in the way
  const Vector2 anna = game.Find("anna")->transform->Position().XY();
  for (const auto& [name, front] : {std::pair("playroom/torch", "beam"),
                                    {"water/willowRod", "tip"},
                                    {"diner/whistlingKettle", "steam"},
                                    {"playroom/wateringCan", "water"},
                                    {"playroom/duck", "front"},
                                    {"pets/dog", "head"},
                                    {"pets/snake", "head"}}) {
    for (const auto& [hand, side] : {std::pair("anna/Hand Right Socket", -1), {"anna/Hand Left Socket", 1}}) {
      SCOPED_TRACE(std::string(name) + " in " + hand);
      SceneObject* thing = Put(Resources::Load<SceneObject>(name), anna + Vector2(float(side) * 2.5f, 1));
      game.Step();
      game.Carry(thing, hand);
      game.Wait(1);
      EXPECT_TRUE(thing->transform->IsBelow(game.Find(hand)->transform));
      EXPECT_NEAR(std::remainder(thing->transform->Angle(), 360), 0, 1);
      const Transform* ahead = game.Find(thing->name + "/" + front)->transform;
      EXPECT_GT(float(side) * (ahead->Position().x - thing->transform->Position().x), 0.2f);
      DestroyNow(thing);
    }
  }
}

// However low a child lets them go.
TEST_F(PeopleTest, StandWithTheirSolesOnTheScreen) {
  for (const char* name : {"anna", "tom", "mimi"}) {
    for (float height = 0.2f; height < 2.2f; height += 0.1f) {
      game.Carry(name, {0.5f, height});
      game.Wait(0.5f);
      const Bounds looks = CalculateBoundsFromRenderers(game.Get<CharacterController>(name));
      EXPECT_GE(looks.Min().y, 0) << name << " let go at " << height;
    }
    game.Carry(name, {-2, 2});
  }
}

TEST_F(PeopleTest, EverybodyHasAPillow) {
  for (const char* name : {"anna", "tom", "mimi"}) game.Carry(name, "bed");
  const auto* anna = game.Get<CharacterController>("anna");
  const auto* tom = game.Get<CharacterController>("tom");
  EXPECT_EQ(anna->state, CharacterState::Sleeping);
  EXPECT_EQ(tom->state, CharacterState::Sleeping);
  EXPECT_GT(std::abs(anna->transform->Position().x - tom->transform->Position().x), 1);
  EXPECT_EQ(game.Get<CharacterController>("mimi")->state, CharacterState::Standing) << "it is taken";
}

// --- what a child sees at a glance, as small as in the strip ---

bool IsSomebody(const SceneObject* thing) {
  const auto* shareable = thing->Get<Shareable>();
  return thing->Get<CharacterController>() && shareable && shareable->shareableTag;
}

bool IsNear(const Color& a, const Color& b) {
  return std::abs(a.r - b.r) + std::abs(a.g - b.g) + std::abs(a.b - b.b) < 0.3f;
}

bool LookAlike(const SceneObject* one, const SceneObject* other) {
  const auto *a = one->GetBelow<CharacterHair>(), *b = other->GetBelow<CharacterHair>();
  return a->normalSprite == b->normalSprite && a->facialHair->sprite == b->facialHair->sprite &&
         IsNear(a->color, b->color) &&
         one->Get<CharacterController>()->characterData == other->Get<CharacterController>()->characterData;
}

TEST_F(PeopleTest, CanBeToldApart) {
  const auto people = Templates(IsSomebody);
  EXPECT_GE(people.size(), 50u);
  for (std::size_t i = 0; i < people.size(); ++i) {
    for (std::size_t j = 0; j < i; ++j) {
      EXPECT_FALSE(LookAlike(people[i], people[j])) << people[i]->name << " and " << people[j]->name;
    }
  }
}

}  // namespace
