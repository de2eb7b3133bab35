#include "engine/scenes/Resources.h"
#include "framework/actions/ActionSceneObjectAnimator.h"
#include "framework/interaction/SocketTagValues.h"
#include "tests/town/kitchen/KitchenTest.h"
#include "town/kitchen/FoodItem.h"
#include "town/kitchen/MicrowaveOven.h"
#include "town/kitchen/Oven.h"
#include "town/kitchen/Stove.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class Food : public KitchenTest {
 protected:
  // In three bites, the last of which leaves crumbs.
  FoodItem* AddFood(
      const char* name, const char* kind, const std::function<void(FoodItem&)>& setUp = [](FoodItem&) {}) {
    return Add<FoodItem>(name, kind, [&](FoodItem& food) {
      auto* picture = food.transform->Child(0)->object->Add<SpriteRenderer>();
      picture->color = Color::kWhite;
      auto* animator = food.object->Add<ActionSceneObjectAnimator>();
      animator->stepByStep = true;
      animator->changeInterval = 0;
      for (int i = 0; i < 4; ++i)
        animator->sceneObjects.emplace_back(SceneObject::Create("state", picture->transform));
      food.OnConsuming += {&food, [&food, this] { ++bites, food.Consume(true); }};
      food.OnCookingEnded += {&food, [this, name] { told.push_back(name + std::string(" cooked")); }};
      food.OnOvercooked += {&food, [this, name] { told.push_back(name + std::string(" burnt")); }};
      setUp(food);
    });
  }
  Color ColorOf(const FoodItem* food) const { return food->object->GetBelow<SpriteRenderer>()->color; }
  void Eat(const char* name, float seconds) {
    if (!mouth) {
      mouth = game.AddSocket("mouth", "mouth", {-4, 5});
      mouth->tags = {SocketTagValues::CHARACTER_MOUTH()};
    }
    game.Press(name);
    game.Move({-4, 5}, 0.1f);
    game.Wait(seconds);
  }

  Socket* mouth = nullptr;
  int bites = 0;
  std::vector<std::string> told;
};

// --- eating ---

class Eating : public Food {
 protected:
  FoodItem* AddCake(const std::function<void(FoodItem&)>& setUp = [](FoodItem&) {}) {
    FoodItem* cake = AddFood("cake", "shelf", setUp);
    HandlerOf(cake->Get<Draggable>())->tagData = {SocketHandlerTagData(SocketTagValues::CHARACTER_MOUTH())};
    HandlerOf(cake->Get<Draggable>())->tagData.front().hoverOnly = true;
    game.Wait(0.5f);
    return cake;
  }
};

TEST_F(Eating, IsEatenBiteByBiteAndComesBackWhole) {
  FoodItem* cake = AddCake();
  cake->Get<Draggable>()->respawnInterval = 1;
  int eaten = 0;
  cake->OnConsumed += {cake, [&] { ++eaten; }};
  EXPECT_TRUE(cake->IsFull());
  Eat("cake", 0.15f);
  EXPECT_EQ(bites, 0);
  game.Wait(0.2f);
  EXPECT_EQ(bites, 1) << "the first one comes sooner";
  game.Move({0, 5}, 0.1f);
  game.Wait(1);
  EXPECT_EQ(bites, 1);
  game.Move({-4, 5}, 0.1f);
  game.Wait(0.35f);
  EXPECT_EQ(bites, 1) << "one that is bitten into takes the whole time";
  game.Wait(0.2f);
  EXPECT_EQ(bites, 2);
  game.Wait(0.5f);
  EXPECT_EQ(bites, 3);
  EXPECT_EQ(eaten, 0);
  game.Wait(0.6f);
  EXPECT_EQ(eaten, 1);
  game.Release();
}

TEST_F(Eating, ACoreStays) {
  FoodItem* apple = AddCake([](FoodItem& food) { food.stopOnLastState = true; });
  Eat("cake", 4);
  EXPECT_EQ(bites, 3);
  EXPECT_TRUE(apple && apple->object->IsActive());
  game.Release();
}

TEST_F(Eating, SprinklesMoveAlong) {
  SpriteRenderer* sprinkles = nullptr;
  auto* pink = MakeAsset<KeyTag>("pink");
  FoodItem* cake = AddCake([&](FoodItem& food) {
    sprinkles = SceneObject::Create("sprinkles", food.transform)->Add<SpriteRenderer>();
    food.condiments.push_back({pink, sprinkles, Color::kRed, {{{1, 0}, {1, 1}}, {{2, 0}, {0.5f, 1}}}, false});
  });
  EXPECT_FALSE(sprinkles->IsEnabled());
  cake->EnableCondiment(MakeAsset<KeyTag>("green"));
  EXPECT_FALSE(sprinkles->IsEnabled());
  cake->EnableCondiment(pink);
  EXPECT_TRUE(sprinkles->IsEnabled());
  EXPECT_EQ(sprinkles->transform->LocalPosition().x, 1);
  Eat("cake", 0.4f);
  EXPECT_EQ(sprinkles->transform->LocalPosition().x, 2);
  EXPECT_EQ(sprinkles->transform->LocalScale().x, 0.5f);
  game.Release();
}

TEST_F(Eating, ATapBesideAMouthIsNoMeal) {
  AddCake();
  mouth = game.AddSocket("mouth", "mouth", {1, 1.5f});
  mouth->tags = {SocketTagValues::CHARACTER_MOUTH()};
  game.Tap("cake");
  game.Wait(3);
  EXPECT_EQ(bites, 0);
}

// --- cooking ---

TEST_F(Food, GetsCookedThenBurnt) {
  FoodItem* egg = AddFood("egg", "pan");
  egg->StartCooking();  // in a hot pan, when the room opens
  game.Wait(2);
  egg->StopCooking();
  const Color half = ColorOf(egg);
  EXPECT_LT(half.g, 0.95f);
  game.Wait(3);
  EXPECT_EQ(ColorOf(egg), half);
  EXPECT_FALSE(egg->isCooked);
  egg->StartCooking();
  game.Wait(4.1f);
  EXPECT_TRUE(egg->isCooked);
  EXPECT_NEAR(ColorOf(egg).g, egg->cookTint.g, 0.03f);
  game.Wait(4);
  EXPECT_TRUE(egg->isBurned);
  EXPECT_NEAR(ColorOf(egg).g, egg->overcookTint.g, 0.03f);
  EXPECT_THAT(told, ElementsAre("egg cooked", "egg burnt"));
  ExpectHolds(egg, {{"food_cooked is true", true},
                    {"food_burned is true", true},
                    {"food_full is true", true},
                    {"food_has_condiments is true", false}});
  egg->Get<Draggable>()->onBeforeRespawned(egg->Get<Draggable>());
  game.Step(2);
  EXPECT_EQ(ColorOf(egg), Color::kWhite);
  EXPECT_FALSE(egg->isCooked || egg->isBurned);
}

TEST_F(Food, AllThatIsInThePanFriesByItself) {
  Socket* hob = game.AddSocket("hob", "pan", {4, 4});
  auto* stove = AddTo<Stove>(SceneObject::Create("stove"), [&](Stove& made) { made.stoveSocket = hob; });
  Draggable* pan = game.AddThing("pan", "pan");
  Socket* inPan = game.AddSocket("inPan", "food", {0, 1.5f});
  inPan->transform->SetParent(pan->transform);
  FoodItem* first = AddFood("first", "food");
  FoodItem* second = AddFood("second", "food");
  game.Step();
  Put(first, inPan);
  Put(second, inPan);
  Put(pan, hob);
  stove->StartStove();
  game.Wait(2);
  inPan->TryToRemove(first->object, false, false);
  game.Wait(3);
  EXPECT_THAT(told, ElementsAre("second cooked")) << "the other one is in a hand";
  hob->TryToRemove(pan->object, false, false);
  game.Wait(5);
  EXPECT_FALSE(second->isBurned);
}

TEST_F(Food, AKettleThatItsRoomBringsAlongSteams) {
  SceneObject* room = SceneObject::Create("room");
  room->SetActive(false);
  SceneObject* hob = SceneObject::Create("hob", room->transform);
  hob->Add<Zone>();
  auto* stove = room->Add<Stove>();
  stove->isOn = true;
  stove->stoveSocket = game.AddPlace(hob, "pan");
  stove->stoveSocket->tags = {Resources::Load<SocketTag>("KITCHEN_STOVE")};
  Copy(Resources::Load<SceneObject>("templates/cooking/kettle"), hob->transform);
  room->SetActive(true);
  game.Wait(2);
  auto* steam = hob->GetBelow<ParticleSystemEntity>();
  EXPECT_FALSE(steam->IsPlaying());
  game.Wait(2);
  EXPECT_TRUE(steam->IsPlaying());
}

TEST_F(Food, TheOvenRingsForEachPie) {
  Socket* place = game.AddSocket("place", "food", {4, 4});
  auto* button = SceneObject::Create("button")->Add<Clickable>();
  auto* oven = AddTo<Oven>(SceneObject::Create("oven"), [&](Oven& made) {
    made.ovenSocket = place;
    made.toggleButton = button;
  });
  std::vector<std::string> rings;
  oven->OnNormalCookEnded += {oven, [&] { rings.emplace_back("done"); }};
  oven->OnOverCookEnded += {oven, [&] { rings.emplace_back("burnt"); }};
  oven->OnFailedToBegin += {oven, [&] { rings.emplace_back("empty"); }};
  FoodItem* first = AddFood("first", "food");
  FoodItem* second = AddFood("second", "food");
  game.Step();
  oven->StartCooking();
  Put(first, place);
  game.Wait(2);
  Put(second, place);
  game.Wait(2.5f);
  EXPECT_THAT(rings, ElementsAre("empty", "done")) << "the second one has not begun anew";
  game.Wait(2);
  EXPECT_THAT(rings, ElementsAre("empty", "done", "done"));
  oven->StopCooking();
  game.Wait(5);
  EXPECT_FALSE(first->isBurned || second->isBurned);
  EXPECT_EQ(rings.size(), 3u);
}

// --- the microwave ---

TEST_F(Food, TheMicrowaveWaitsWhileItsDoorIsOpen) {
  Socket* plate = game.AddSocket("plate", "food", {4, 4});
  auto* door = SceneObject::Create("door")->Add<ActionSceneObjectAnimator>();
  door->changeInterval = 0;
  for (int i = 0; i < 2; ++i) door->sceneObjects.emplace_back(SceneObject::Create("state"));
  auto* hot = MakeAsset<KeyTag>("hot");
  auto* oven = AddTo<MicrowaveOven>(SceneObject::Create("oven"), [&](MicrowaveOven& made) {
    made.socket = plate;
    made.doorAnimator = door;
    made.doorClickable = made.buttonClickable = SceneObject::Create("button")->Add<Clickable>();
    made.smokePsEntity = made.metalPsEntity = AddStream(made.transform);
    made.workingDuration = 3;
    made.microwaveableDraggableKeyTag = hot;
    for (int i = 0; i < 10; ++i) made.digitalSprites.emplace_back(MakeObject<Sprite>());
    for (int i = 0; i < 2; ++i) {
      made.digitalSpriteRenderers.emplace_back(SceneObject::Create("digit")->Add<SpriteRenderer>());
    }
  });
  Draggable* corn = game.AddThing("corn", "food");
  corn->keyTag = hot;
  auto* swap = corn->object->Add<ActionSceneObjectSwap>();
  swap->actionModule.targetSceneObject = SceneObject::Create("cob");
  game.Step();
  const auto shows = [&](int number) {
    return oven->intToSpritesConverter.currentShowingNumber == number &&
           oven->digitalSpriteRenderers[0]->sprite == oven->digitalSprites[number % 10] &&
           oven->digitalSpriteRenderers[1]->sprite == oven->digitalSprites[number / 10];
  };
  Put(corn, plate);
  oven->StartMicrowave();
  game.Wait(1.5f);
  EXPECT_TRUE(shows(2));
  oven->ToggleDoorAnimator();
  game.Wait(2);
  EXPECT_TRUE(shows(2));
  EXPECT_FALSE(swap->IsOn());
  oven->ToggleDoorAnimator();
  game.Wait(0.9f);
  EXPECT_TRUE(shows(2)) << "for a whole second again";
  game.Wait(1.3f);
  EXPECT_TRUE(swap->IsOn());
  EXPECT_TRUE(oven->isOn);
  game.Wait(1);
  EXPECT_FALSE(oven->isOn);
  EXPECT_TRUE(shows(0));
  oven->intToSpritesConverter.ShowNumber(123);
  EXPECT_EQ(oven->digitalSpriteRenderers[1]->sprite, oven->digitalSprites[2])
      << "the first digit has no place";
}

}  // namespace
