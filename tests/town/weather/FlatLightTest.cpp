/*
 * Checks how the flat light computes what is shown from an unlit color, the ambient light of day
 * or night and the lamps nearby. House supplies the managers and the sprites with receivers; a
 * test changes the time of day, the lamps or the unlit color, lets frames pass and compares the
 * color of the renderer. Expected values follow from a night that halves each channel indoors. The
 * receiver keeps the unlit color apart from the shown one, so setters, fades and tweens have to go
 * through it or through FlatLightStatic.
 */
#include "engine/tween/Tweens.h"
#include "tests/support/Allocations.h"
#include "tests/town/weather/House.h"
#include "town/light/FlatLightAmbient.h"
#include "town/light/FlatLightEngine.h"
#include "town/light/FlatLightPSEntity.h"
#include "town/light/FlatLightStatic.h"

using testing::IsEmpty;

namespace {

// What a white sprite shows indoors at night without a lamp.
constexpr Color kHalf{0.5f, 0.5f, 0.5f};

struct FlatLightTest : testing::Test, House {
  // Looks at the sprite's own object, so it suits sprites that AddSprite made without a parent.
  static FlatLightReceiver* PartOf(const SpriteRenderer* sprite) { return sprite->Get<FlatLightReceiver>(); }
  template <class T>
  T* AddLight(Vector2 place, const std::function<void(T&)>& describe) {
    // The place and the fields are set while the lamp is still a template, so it comes to life
    // with them.
    SceneObject* lamp = SceneObject::CreateTemplate("lamp");
    lamp->transform->SetPosition(place);
    describe(*lamp->Add<T>());
    BringToLife(lamp);
    return lamp->Get<T>();
  }
  // An error logged anywhere in a test fails it, even if the colors come out right.
  void TearDown() override { EXPECT_THAT(Errors(), IsEmpty()); }
};

TEST_F(FlatLightTest, NightFallsWithinASecond) {
  const SpriteRenderer* cup = AddSprite({}, {1, 0.8f, 0.6f});
  std::vector<bool> told;
  manager->onDaytimeChanging += {manager.Get(), [&](bool isDay) { told.push_back(isDay); }};
  manager->SwapDayTime();
  Step(15);
  // Fifteen of thirty steps are half the way: the ambient is then 0.75, midway between 1 and 0.5,
  // and the green of the cup is 0.8 * 0.75 = 0.6.
  EXPECT_NEAR(light().currentPercent, 0.5f, 1e-4f);
  EXPECT_NEAR(cup->color.g, 0.8f * 0.75f, 1e-4f);
  Step(15);
  EXPECT_EQ(cup->color, Color(0.5f, 0.4f, 0.3f));
  EXPECT_EQ(AddSprite()->color, kHalf) << "what is made at night is dark at once";
  manager->SwapDayTime();
  Step(30);
  EXPECT_EQ(cup->color, Color(1, 0.8f, 0.6f));
  EXPECT_THAT(told, testing::ElementsAre(false, true));
}

TEST_F(FlatLightTest, PartsAreLitAsTheyAskFor) {
  BecomeNight();
  SpriteRenderer* thing = AddSprite({}, {1, 0.8f, 0.6f});
  FlatLightReceiver* part = PartOf(thing);
  AddLight<FlatLightSource>({}, [](auto& lamp) {
    lamp.color = Color::kRed;
    lamp.intensity = 0.2f;
  });
  Step();
  // The lamp stands on the thing and has full weight: red is 1 * (0.5 + 0.2), green and blue get
  // just the ambient half, and the intensity is added to the alpha as well.
  EXPECT_EQ(thing->color, Color(0.7f, 0.4f, 0.3f, 1.2f));
  part->selfLight = 0.25f;
  part->Refresh();
  // Self light moves the lit color towards the unlit one by its share: red 0.7 + 0.25 * (1 - 0.7)
  // = 0.775, alpha 1.2 + 0.25 * (1 - 1.2) = 1.15.
  EXPECT_EQ(thing->color, Color(0.775f, 0.5f, 0.375f, 1.15f));
  // A share above 1 counts as 1, so the unlit color is shown and not overshot.
  part->selfLight = 3;
  part->Refresh();
  EXPECT_EQ(thing->color, Color(1, 0.8f, 0.6f));
  part->selfLight = 0;
  part->receiveSources = 0;
  part->ambientOverride = EnvironmentType::Outdoors;
  part->Refresh();
  // Without lamps, and with the outdoor night of House, which is pure blue, only the blue channel
  // is left.
  EXPECT_EQ(thing->color, Color(0, 0, 0.6f));
}

TEST_F(FlatLightTest, APartFurtherDownKeepsItsOwnRenderers) {
  SpriteRenderer* shelf = AddSprite();
  // The board is added when the shelf is already alive, and receivers do not pick up such
  // latecomers by themselves.
  SpriteRenderer* board = AddSprite({}, Color::kWhite, shelf->transform);
  SpriteRenderer* cup = AddSprite();
  cup->transform->SetParent(shelf->transform);
  SceneObject* made = SceneObject::CreateTemplate("cupboard");
  made->Add<FlatLightReceiver>();
  SceneObject::CreateTemplate("door", made->transform)->Add<SpriteRenderer>();
  SceneObject* box = SceneObject::CreateTemplate("box", made->transform);
  box->Add<SpriteRenderer>();
  box->Add<FlatLightReceiver>();
  BringToLife(made);
  // Just the door: the box below has a receiver of its own and belongs to that one.
  EXPECT_EQ(made->Get<FlatLightReceiver>()->renderers.size(), 1u);
  EXPECT_EQ(FlatLightBase::GetReceiver(box->Get<SpriteRenderer>()), box->Get<FlatLightReceiver>());
  EXPECT_EQ(FlatLightBase::GetReceiver(board), nullptr) << "it came later";
}

TEST_F(FlatLightTest, WhoeverSetsAColorMeansTheUnlitOne) {
  BecomeNight();
  SpriteRenderer* thing = AddSprite();
  SpriteRenderer* hat = AddSprite({}, Color::kGreen, thing->transform);
  FlatLightReceiver* part = PartOf(thing);
  // The hat has no receiver yet, so the call returns null and leaves the color alone.
  EXPECT_EQ(FlatLightStatic::FlatLightSpriteRendererSetColor(hat, Color::kRed), nullptr);
  EXPECT_EQ(hat->color, Color::kGreen);
  EXPECT_EQ(part->AddTarget(hat, Color::kGreen), 1);
  EXPECT_EQ(FlatLightStatic::FlatLightSpriteRendererSetColor(hat, Color::kRed), hat);
  // The red passed in is kept as the unlit color and shown at half strength; the alpha set next is
  // not dimmed.
  EXPECT_EQ(hat->color, Color(0.5f, 0, 0));
  FlatLightStatic::FlatLightSpriteRendererSetAlpha(hat, 0.5f);
  EXPECT_EQ(hat->color, Color(0.5f, 0, 0, 0.5f));
  part->RemoveTargets({hat}, false);
  EXPECT_EQ(hat->color, Color(1, 0, 0, 0.5f)) << "or the next one that lights it would darken it twice";
}

TEST_F(FlatLightTest, SteamCanGetAnotherColor) {
  BecomeNight();
  SceneObject* kettle = SceneObject::CreateTemplate("kettle");
  auto* steam = kettle->Add<ParticleSystem>();
  auto* part = kettle->Add<FlatLightPSEntity>();
  BringToLife(kettle);
  EXPECT_EQ(part->GetOriginalColor(steam), Color::kWhite);
  part->SetOriginalColor(steam, Color::kRed, false);
  // With false the new color is stored but the tint stays as it was; with true it is applied at
  // once.
  EXPECT_EQ(steam->tint, kHalf) << "until the light changes";
  part->SetOriginalColor(steam, Color::kRed, true);
  EXPECT_EQ(steam->tint, Color(0.5f, 0, 0));
  EXPECT_EQ(part->GetOriginalColor(steam), Color::kRed);
  EXPECT_EQ(part->GetOriginalColor(nullptr), Color::kClear);
  manager->SetActiveFlatLight(false);
  part->SetOriginalColor(steam, Color::kGreen, true);
  EXPECT_EQ(steam->tint, Color::kGreen);
}

TEST_F(FlatLightTest, ColorsShowAtOnceWhileTheLightIsOff) {
  manager->SetActiveFlatLight(false);
  SpriteRenderer *hair = AddSprite(), *wall = AddSprite();
  FlatLightStatic::FlatLightSpriteRendererSetColor(hair, Color::kRed);
  EXPECT_EQ(hair->color, Color::kRed);
  PartOf(wall)->CallFadeOriginalColor(wall, Color::kGreen, 0.5f);
  Wait(0.6f);
  EXPECT_EQ(wall->color, Color::kGreen);
  manager->SetActiveFlatLight(true);
  BecomeNight();
  // The red set while the light was off was remembered as unlit, so the night can now halve it.
  EXPECT_EQ(hair->color, Color(0.5f, 0, 0));
}

TEST_F(FlatLightTest, FadesFindTheUnlitColor) {
  BecomeNight();
  SpriteRenderer* body = AddSprite();
  SpriteRenderer* hat = AddSprite({}, Color::kWhite, body->transform);
  // The hat is a child without a receiver, so the body's one has to take it in before a tween of
  // it can be lit.
  PartOf(body)->AddTarget(hat, Color::kWhite);
  // Each with a delay of its own, and one of them only writes the transparency.
  FlatLightStatic::FlatLightTweenUpdate(Tweens::Fade(body, 0, 1), body);
  FlatLightStatic::FlatLightTweenUpdate(Tweens::Tint(hat, Color::kRed, 0.5f)->SetDelay(0.5f), hat);
  Wait(0.25f);
  EXPECT_EQ(body->color.r, 0.5f);
  EXPECT_LT(body->color.a, 0.95f);
  // The tint waits for half a second, so after a quarter the hat is merely dimmed white while the
  // body is already fading.
  EXPECT_EQ(hat->color, kHalf);
  Wait(1);
  EXPECT_EQ(body->color, Color(0.5f, 0.5f, 0.5f, 0));
  EXPECT_EQ(hat->color, Color(0.5f, 0, 0));
  manager->SetDayTime(true);
  Wait(1.1f);
  // Daylight shows the colors undimmed, which proves that the tweens left their end values in the
  // unlit colors.
  EXPECT_EQ(hat->color, Color::kRed);
  EXPECT_EQ(body->color, Color(1, 1, 1, 0));
}

TEST_F(FlatLightTest, AFadeOfTheOriginalColorTakesOverFromTheLastOne) {
  SpriteRenderer* puddle = AddSprite();
  FlatLightReceiver* part = PartOf(puddle);
  int ended = 0;
  part->CallFadeOriginalColor(puddle, Color::kBlack, 1, [&] { ++ended; });
  Wait(0.5f);
  EXPECT_NEAR(puddle->color.r, 0.5f, 0.04f);
  part->CallFadeOriginalColor(
      puddle, Color::kWhite, 1, [&] { ++ended; }, 0.5f);
  // The second fade is still in its delay, yet the first has stopped: the puddle stays where it
  // was at the call.
  Wait(0.4f);
  EXPECT_NEAR(puddle->color.r, 0.5f, 0.04f);
  Wait(1.2f);
  EXPECT_EQ(puddle->color, Color::kWhite);
  // The callback of the fade that was replaced is not called; only the second one counts.
  EXPECT_EQ(ended, 1);
  part->object->SetActive(false);
  // On an inactive object the fade jumps to its end and calls back at once.
  part->CallFadeOriginalColor(puddle, Color::kBlack, 1, [&] { ++ended; });
  EXPECT_EQ(part->GetOriginalColor(puddle), Color::kBlack);
  EXPECT_EQ(ended, 2);
}

TEST_F(FlatLightTest, AmbientsDarkenBeforeTheyLighten) {
  light().JumpToAmbient(0.9f);
  const SpriteRenderer* thing = AddSprite();
  auto* curtain = AddLight<FlatLightAmbient>({}, [](auto& ambient) { ambient.amount = -0.5f; });
  auto* lamp = AddLight<FlatLightAmbient>({}, [](auto& ambient) { ambient.amount = 0.3f; });
  Step();
  // The amount runs from 0 for day to 1 for night. The curtain takes 0.9 + 0.5 to the limit of 1,
  // then the lamp takes off 0.3, which leaves 0.7 and a color of 1 - 0.5 * 0.7. Lightening first
  // would end at 1.
  EXPECT_FLOAT_EQ(light().GetRealAmbientAmount(), 0.7f);
  EXPECT_EQ(thing->color, Color(0.65f, 0.65f, 0.65f));
  lamp->Toggle();
  Step();
  EXPECT_EQ(thing->color, kHalf);
  curtain->object->SetActive(false);
  Step();
  // The lamp is still toggled off, so 0.9 alone remains: 1 - 0.5 * 0.9.
  EXPECT_EQ(thing->color, Color(0.55f, 0.55f, 0.55f));
}

// An untouched lamp reaches 3 units, so at a distance of 2 its weight is 1 - 2 / 3. The squared
// fade gives 1 - d * d / 3, which is used up before 2. A rectangle of 2 x 2 is fully lit up to 1
// from its middle and fades out over 1 more, so 1.5 gives one half.
TEST_F(FlatLightTest, LampsReachWhatIsNear) {
  using Lamp = FlatLightSource;
  const auto rectangle = [](Lamp& lamp) {
    lamp.type = Lamp::LightType::RectangleArea;
    lamp.area = lamp.fadeArea = {2, 2};
  };
  const auto spot = [](float from, float to) {
    return [=](Lamp& lamp) {
      lamp.type = Lamp::LightType::SpotLight;
      lamp.angles = {from, to};
    };
  };
  const struct {
    const char* what;
    Vector2 place;
    float weight;
    std::function<void(Lamp&)> describe;
  } cases[] = {
      {"a lamp", {2, 0}, 1 / 3.0f, [](Lamp&) {}},
      {"out of reach", {3.1f, 0}, 0, [](Lamp&) {}},
      {"too near", {0.5f, 0}, 0, [](Lamp& lamp) { lamp.bias = 1; }},
      {"squared", {1, 0}, 2 / 3.0f, [](Lamp& lamp) { lamp.fadeType = Lamp::AreaFadeType::Squared; }},
      {"squared, far", {2, 0}, 0, [](Lamp& lamp) { lamp.fadeType = Lamp::AreaFadeType::Squared; }},
      {"in the light", {1, 1}, 1 - std::sqrt(2.0f) / 3, spot(0, 90)},
      {"beside the light", {-1, 0}, 0, spot(0, 90)},
      {"around the right", {1, 0.1f}, 0.665f, spot(-30, 30)},
      {"below the right", {1, -0.1f}, 0.665f, spot(-30, 30)},
      {"beyond", {1, -1}, 0, spot(-30, 30)},
      {"mirrored",
       {-1, 1},
       1 - std::sqrt(2.0f) / 3,
       [&](Lamp& lamp) {
         spot(0, 90)(lamp);
         lamp.transform->SetLocalScale({-1, 1, 1});
       }},
      {"inside a rectangle", {0.9f, -0.9f}, 1, rectangle},
      {"on its border", {1.5f, 0}, 0.5f, rectangle},
      {"outside", {2.1f, 0}, 0, rectangle},
      {"in its hole",
       {1.5f, 0},
       0,
       [&](Lamp& lamp) {
         rectangle(lamp);
         lamp.biasArea = {4, 4};
       }},
  };
  const SpriteRenderer* thing = AddSprite();
  for (const auto& one : cases) {
    // The thing stays at the origin and the lamp goes to the opposite place, so that place is
    // where the thing lies as seen from the lamp.
    const Lamp* lamp = AddLight<Lamp>(one.place * -1, one.describe);
    EXPECT_NEAR(lamp->WeightFor(*PartOf(thing)), one.weight, 1e-3f) << one.what;
  }
}

TEST_F(FlatLightTest, AFrameAllocatesNothing) {
  BecomeNight();
  AddSprite();
  auto* lamp = AddLight<FlatLightSource>({}, [](auto&) {});
  // Some frames run first, so that what is allocated once at the start is not counted.
  Step(3);
  auto* engine = Scenes::Get<FlatLightEngine>();
  // The move gives the measured frame a change of light to work out.
  lamp->transform->SetPosition({1, 0});
  const Allocations allocations;
  engine->AfterUpdate();
  EXPECT_EQ(allocations.Count(), 0u);
}

TEST_F(FlatLightTest, LampsThatAreOffGoneOrPutAwayReachNothing) {
  BecomeNight();
  const SpriteRenderer* thing = AddSprite();
  auto* lamp = AddLight<FlatLightSource>({1.5f, 0}, [](auto&) {});
  Step();
  // At 1.5 of its reach of 3 the lamp has half its weight: 0.5 + 0.5. Right on the thing it adds a
  // whole 1, and the sum of 1.5 is not cut off.
  EXPECT_EQ(thing->color.r, 1);
  lamp->transform->SetPosition({5, 0});
  Step();
  EXPECT_EQ(thing->color, kHalf) << "carried away";
  thing->transform->SetPosition({5, 0});
  Step();
  EXPECT_EQ(thing->color.r, 1.5f) << "or followed";
  lamp->Toggle();
  Step();
  EXPECT_EQ(thing->color, kHalf);
  // Switched on again first, so that the dark below comes from the inactive object alone.
  lamp->Toggle();
  lamp->object->SetActive(false);
  Step();
  EXPECT_EQ(thing->color, kHalf);
  lamp->object->SetActive(true);
  Step();
  EXPECT_EQ(thing->color.r, 1.5f);
  DestroyNow(lamp->object);
  Step();
  EXPECT_EQ(thing->color, kHalf);
}

}  // namespace
