/*
 * Follows puddles, snow and lightning through changes of the weather. The fixture builds a garden
 * whose elements grow and shrink, and a saver that finds it by its word and carries progress from
 * one state to the next. Tests raise the manager's weather event themselves, let time pass and
 * read the widths of the sprites. The garden has to be alive before AddSaver is called.
 */
#include "engine/audio/AudioSource.h"
#include "framework/actions/ActionAudioControl.h"
#include "tests/town/weather/House.h"
#include "town/weather/WeatherRoomElementSaver.h"
#include "town/weather/WeatherRoomInAirElement.h"
#include "town/weather/WeatherThunderAndLightning.h"

using testing::IsEmpty;
using WeatherState = EnvironmentManagerBase::WeatherState;

namespace {

// Snow that grows from 0 to 2, and icicles of rain for want of a better thing that grows in it.
struct WeatherRoomTest : testing::Test, House {
  WeatherRoomTest() {
    SceneObject* garden = SceneObject::CreateTemplate("garden");
    auto* guid = garden->Add<GuidComponent>();
    guid->word = "garden";
    guid->FillReferences();
    auto* air = garden->Add<WeatherRoomInAirElement>();
    using Type = WeatherRoomElementBase::WeatherElementType;
    for (const Type type : {Type::Snow, Type::Rain}) {
      SceneObject* one = SceneObject::CreateTemplate(type == Type::Snow ? "snow" : "rain", garden->transform);
      air->weatherElements.push_back({one->Add<SpriteRenderer>(), type, {}, {2, 2}, {}});
    }
    BringToLife(garden);
  }
  // The arguments stand for what an earlier visit left behind, so they are written before the
  // saver comes to life.
  WeatherRoomElementSaver* AddSaver(WeatherState left = WeatherState::sunny, float rain = 0) {
    SceneObject* object = SceneObject::CreateTemplate("saver");
    auto* saver = object->Add<WeatherRoomElementSaver>();
    saver->weatherElementsParent.Parse("garden");
    saver->savedWeatherState = left;
    saver->rainProgressPercent = rain;
    BringToLife(object);
    Step();
    return saver;
  }
  float Width(const char* name) const {
    const auto* sprite = Find(name)->Get<SpriteRenderer>();
    // A disabled renderer counts as width 0, whatever size it still holds.
    return sprite->IsEnabled() ? sprite->size.x : 0;
  }
  // Raises the event directly, so what answers is its listeners; onRoomLoad tells them that the
  // weather was already there.
  void Change(WeatherState state, bool onRoomLoad = false) { manager->OnWeatherChanged(state, onRoomLoad); }
  void TearDown() override { EXPECT_THAT(Errors(), IsEmpty()); }
};

TEST_F(WeatherRoomTest, PuddlesGrowWithTheRainAndDryQuickly) {
  WeatherRoomElementSaver* saver = AddSaver();
  Change(WeatherState::sunny, true);
  Change(WeatherState::rain);
  Wait(10);
  Change(WeatherState::sunny);
  // Full growth takes 20 seconds, so 10 seconds of rain give a half.
  EXPECT_NEAR(saver->rainProgressPercent, 0.5f, 0.01f);
  Wait(1);
  Change(WeatherState::rain);
  // Drying takes 5 seconds from full, so one second costs 0.2 of the 0.5.
  EXPECT_NEAR(saver->rainProgressPercent, 0.3f, 0.01f);
  Change(WeatherState::rain, true);  // after a pause: nothing new
  // From 0.3 the remaining 0.7 needs 14 seconds; had the repeated event started the growth anew,
  // the puddle would not be full yet.
  Wait(14.5f);
  EXPECT_EQ(Width("rain"), 2);
  Change(WeatherState::snow);
  Wait(5.1f);
  EXPECT_EQ(Width("rain"), 0);
  EXPECT_GT(Width("snow"), 0);
}

TEST_F(WeatherRoomTest, AChildComesBackToWhatWasLeft) {
  AddSaver(WeatherState::rain, 0.5f);
  Change(WeatherState::rain, true);
  // Half of the full width of 2 is there at once, and the other half takes the 10 seconds that
  // remain.
  EXPECT_EQ(Width("rain"), 1);
  Wait(10.1f);
  EXPECT_EQ(Width("rain"), 2);
}

TEST_F(WeatherRoomTest, WhatWasLeftInOtherWeatherMeltsFromItsFullHeight) {
  WeatherRoomElementSaver* saver = AddSaver(WeatherState::snow);
  Change(WeatherState::rain, true);
  // The snow that was left starts at its full size and is gone 5 seconds later, while the rain has
  // to grow from nothing.
  EXPECT_EQ(Width("snow"), 2);
  EXPECT_EQ(Width("rain"), 0);
  Wait(5.1f);
  EXPECT_EQ(Width("snow"), 0);
  EXPECT_EQ(saver->savedWeatherState, WeatherState::rain);
}

TEST_F(WeatherRoomTest, EachThunderHasItsNumberOfFlashes) {
  SceneObject* object = SceneObject::CreateTemplate("storm");
  auto* storm = object->Add<WeatherThunderAndLightning>();
  storm->audioControl = object->Add<ActionAudioControl>();
  auto* flash = object->Add<SpriteRenderer>();
  storm->lightningSprites = {flash};
  for (int i = 0; i < 3; ++i) storm->thunderSounds.push_back(AudioClip::Create(100, 1, 44100));
  storm->randomTimeUntilThunderHeavy = storm->randomTimeUntilThunderLight = {1, 1};
  storm->timeOfLightning = 0.1f;
  BringToLife(object);
  Change(WeatherState::rain, true);
  std::set<std::size_t> seen;
  int flashes = 0, darkFrames = 0;
  for (int frame = 0; frame < 1'000; ++frame) {
    Step();
    if (flash->IsEnabled()) {
      // Counts a flash when the sprite lights up after darkness, not for each frame it stays lit.
      if (darkFrames > 0) ++flashes;
      // Ten dark frames in a row end a thunder; the shorter gaps between its flashes do not.
      darkFrames = 0;
    } else if (++darkFrames == 10 && flashes > 0) {
      // One flash belongs to the first sound, two to the second and three to the third. The count
      // goes back to 0 for the next thunder.
      const std::size_t number = std::size_t(std::exchange(flashes, 0)) - 1;
      ASSERT_LT(number, 3u);
      EXPECT_EQ(storm->audioControl->control.Player()->Source()->clip, storm->thunderSounds[number]);
      seen.insert(number);
    }
  }
  // The number of flashes is random, and the run is long enough for one, two and three to turn up.
  EXPECT_EQ(seen.size(), 3u);
  Change(WeatherState::snow);
  Wait(5);
  EXPECT_FALSE(flash->IsEnabled());
}

}  // namespace
