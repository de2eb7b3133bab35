/*
 * Drives the weather controller directly: it sets up emitters for a room, switches rain and snow
 * and darkens the light. The fixture supplies small emitters with known gradients and an outdoor
 * street, and writes down the manager's rain and snow events in the order they come.
 * SetUpWeatherForRoom comes before ControlWeatherEffects, since the emitters have to stand there
 * before they can fall. The last tests check the order of the weathers and the elements that grow
 * and melt in a room.
 */
#include "engine/particles/ParticleSystem.h"
#include "tests/town/weather/House.h"
#include "town/weather/EnvironmentParticles.h"
#include "town/weather/WeatherRoomInAirElement.h"
#include "town/weather/WeatherRoomOnGroundElement.h"

using testing::ElementsAre;
using testing::IsEmpty;
using WeatherState = EnvironmentManagerBase::WeatherState;

namespace {

struct WeatherTest : testing::Test, House {
  WeatherTest() {
    auto* data = MakeAsset<WeatherControllerData>();
    data->rain = MakeEmitter("rain");
    data->snow = MakeEmitter("snow");
    // With a single key the gradient is gray by day and by night, so dark weather is easy to
    // recognize.
    data->darkWeatherOutsideFlatLightGradient.colorKeys = {{Color::kGray, 0}};
    weather.data = data;
    weather.Init(manager);
    street->environmentType = EnvironmentType::Outdoors;
    street->RightLimit = 20;
    street->UpperLimit = 10;
    manager->onRainStart += {manager.Get(), [this] { told.push_back("rain"); }};
    manager->onRainStop += {manager.Get(), [this] { told.push_back("no rain"); }};
    manager->onSnowStart += {manager.Get(), [this] { told.push_back("snow"); }};
    manager->onSnowStop += {manager.Get(), [this] { told.push_back("no snow"); }};
  }
  static SceneObject* MakeEmitter(const char* name) {
    SceneObject* emitter = SceneObject::CreateTemplate(name);
    auto* system = emitter->Add<ParticleSystem>();
    system->playOnStart = false;
    // The width of one emitter, and so the distance between neighbors in a row.
    system->shape.scale.x = 6;
    auto* particles = emitter->Add<EnvironmentParticles>();
    // An alpha of 0.5 at the end marks this gradient, so a test can tell it from the one for
    // fading out, which is 0 throughout.
    particles->originalGradient.alphaKeys = {{1, 0}, {0.5f, 1}};
    particles->fadeOutGradient.alphaKeys = {{0, 0}};
    return emitter;
  }
  std::vector<float> PlacesOf(const std::string& name) const {
    std::vector<float> places;
    // Emitters are named by their index; numbers that do not exist are skipped, and more than ten
    // would go unnoticed.
    for (int i = 0; i < 10; ++i) {
      const SceneObject* emitter = Scenes::FindObject(name + std::to_string(i));
      if (emitter) places.push_back(emitter->transform->Position().x);
    }
    return places;
  }
  bool Falls(const char* name) const { return Find(name)->Get<ParticleSystem>()->ParticleCount() > 0; }
  void TearDown() override { EXPECT_THAT(Errors(), IsEmpty()); }

  // Bound to the manager of House, which as a base is complete before this member is set.
  WeatherController& weather = manager->weatherController;
  Room* const street = MakeAsset<Room>("street");
  std::vector<std::string> told;
};

TEST_F(WeatherTest, EmittersStandInARowOverTheWholeRoom) {
  street->LeftLimit = -2;
  street->RightLimit = 18;
  weather.SetUpWeatherForRoom(*street);
  // The room is 20 wide, which takes four emitters of 6. The first stands half a width in from the
  // left, at -2 + 3 = 1, and the last covers 16 to 22.
  EXPECT_THAT(PlacesOf("rain"), ElementsAre(1, 7, 13, 19));
  EXPECT_EQ(Find("rain0")->transform->Position().y, 10);
  EXPECT_EQ(Find("rain0")->Get<ParticleSystem>()->lifetime.max, 12);
  street->RightLimit = 8;
  weather.SetUpWeatherForRoom(*street);
  // A width of 10 needs two, and those of the earlier setup are gone.
  EXPECT_THAT(PlacesOf("snow"), ElementsAre(1, 7));
  // The right end now lies left of the left one: the row is empty, and no error may be logged.
  street->RightLimit = -8;  // somebody forgot a sign
  weather.SetUpWeatherForRoom(*street);
  EXPECT_THAT(PlacesOf("snow"), IsEmpty());
}

TEST_F(WeatherTest, ItRainsOnlyOutdoorsButDarkensEveryRoom) {
  weather.SetUpWeatherForRoom(*street);
  weather.ControlWeatherEffects(WeatherState::rain, street);
  // Snow is stopped before the rain starts, even though none was falling.
  EXPECT_THAT(told, ElementsAre("no snow", "rain"));
  Wait(1);
  EXPECT_TRUE(Falls("rain0"));
  EXPECT_EQ(light().GetGlobalLight(true, false), Color::kGray);
  EXPECT_EQ(light().data->outside.Evaluate(0), Color::kWhite) << "the shared asset stays as it is written";

  Room* cellar = MakeAsset<Room>("cellar");
  cellar->RightLimit = 20;
  weather.SetUpWeatherForRoom(*cellar);
  weather.ControlWeatherEffects(WeatherState::rain, cellar);
  // The cellar is not marked as outdoors, so nothing falls there, yet the light is gray as in the
  // street.
  EXPECT_FALSE(Falls("rain0"));
  EXPECT_EQ(light().GetGlobalLight(true, false), Color::kGray);
  weather.ControlWeatherEffects(WeatherState::sunny, cellar);
  EXPECT_EQ(light().GetGlobalLight(true, false), Color::kWhite);
}

TEST_F(WeatherTest, QuickTapsEndWithTheLastWeather) {
  weather.SetUpWeatherForRoom(*street);
  for (const WeatherState state :
       {WeatherState::rain, WeatherState::snow, WeatherState::sunny, WeatherState::rain}) {
    weather.ControlWeatherEffects(state, street);
    // Much shorter than a fade, so each change catches the one before it halfway.
    Wait(0.1f);
  }
  Wait(1);
  EXPECT_TRUE(Falls("rain0"));
  EXPECT_FALSE(Falls("snow0"));
  // The rain was fading out when it was called back, so its own gradient must be in place again
  // and not the fading one.
  EXPECT_EQ(Find("rain0")->Get<ParticleSystem>()->colorOverLifetime.Evaluate(1).a, 0.5f);
}

TEST_F(WeatherTest, SnowIsFollowedBySunshine) {
  std::vector<WeatherState> states;
  manager->OnWeatherChanged += {manager.Get(), [&](WeatherState state, bool) { states.push_back(state); }};
  for (int i = 0; i < 3; ++i) manager->StartNextWeather();
  EXPECT_THAT(states, ElementsAre(WeatherState::rain, WeatherState::snow, WeatherState::sunny));
}

TEST_F(WeatherTest, WhatLiesInARoomGrowsAndMelts) {
  SceneObject* made = SceneObject::CreateTemplate("street");
  SpriteRenderer* puddle = SceneObject::CreateTemplate("puddle", made->transform)->Add<SpriteRenderer>();
  SpriteRenderer* icicle = SceneObject::CreateTemplate("icicle", made->transform)->Add<SpriteRenderer>();
  auto* ground = made->Add<WeatherRoomOnGroundElement>();
  ground->flatLightReceiver = made->Add<FlatLightReceiver>();
  ground->weatherElements.resize(1);
  ground->weatherElements[0].spriteRenderer = puddle;
  ground->weatherElements[0].weatherType = WeatherRoomElementBase::WeatherElementType::Rain;
  // Without a random delay the puddle's progress can be foretold from the time alone.
  ground->weatherElements[0].randomDelay = {};
  auto* air = made->Add<WeatherRoomInAirElement>();
  air->weatherElements.resize(1);
  air->weatherElements[0].spriteRenderer = icicle;
  BringToLife(made);
  Step();
  EXPECT_EQ(puddle->color.a, 0);
  EXPECT_FALSE(icicle->IsEnabled());

  using Type = WeatherRoomElementBase::WeatherElementType;
  for (WeatherRoomElementBase* one :
       {static_cast<WeatherRoomElementBase*>(ground), static_cast<WeatherRoomElementBase*>(air)}) {
    // Growing takes 2 seconds and melting 1.
    one->Setup(2, 1);
    // Both kinds of weather go to both components; the puddle answers to rain and the icicle to
    // snow, and neither is moved by the other.
    one->GrowElements(Type::Rain, 0, false);
    one->GrowElements(Type::Snow, 0.5f, true);
  }
  // A start at 0.5 shows at once as half of the full size of 2; the rest then takes half of the 2
  // seconds.
  EXPECT_EQ(icicle->size, Vector2(1, 1));
  Wait(1);
  EXPECT_NEAR(puddle->color.a, 0.45f, 0.1f);
  EXPECT_EQ(icicle->size, Vector2(2, 2));
  Wait(1.5f);
  EXPECT_GE(puddle->color.a, 0.9f);
  ground->ShrinkElements(Type::Rain, 1, false);
  air->ShrinkElements(Type::Snow, 1, false);
  // Longer than the second that melting takes. The puddle ends transparent, the icicle with its
  // renderer disabled.
  Wait(1.3f);
  EXPECT_EQ(puddle->color.a, 0);
  EXPECT_FALSE(icicle->IsEnabled());
}

}  // namespace
