/*
 * Checks when an AudioSource counts as playing and what then comes out of the speakers. Clips of
 * one constant value make a short recording tell the volume directly. SoundTimeTest counts frames
 * and runs with and without speakers, for the game clock must agree in both. HeardTest opens
 * speakers in memory and mostly compares a loudness with one measured before. Settings reach the
 * speakers in a frame, so the helpers step once before they record.
 */
#include "engine/audio/AudioSource.h"

#include <gmock/gmock.h>

#include <fstream>
#include <numeric>

#include "engine/audio/AudioListener.h"
#include "engine/objects/World.h"
#include "engine/time/FrameLoop.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/support/Allocations.h"

namespace {

constexpr int kFrequency = 8000;
// A clip of one second takes thirty frames in the tests below, which is this length of frame.
constexpr float kFrame = 1.0f / 30;

class AudioSourceTest : public testing::Test {
 protected:
  void TearDown() override { EndGame(); }

  // The same value all the time, so that a moment of it tells how loud it is.
  static AudioClip* Hum(float seconds, float value = 0.5f) {
    const int samples = int(seconds * kFrequency);
    AudioClip* clip = AudioClip::Create(samples, 1, kFrequency);
    clip->Write(std::vector<float>(std::size_t(samples), value));
    return clip;
  }
  static AudioSource* Add(AudioClip* clip) {
    auto* source = SceneObject::Create("radio")->Add<AudioSource>();
    source->clip = clip;
    return source;
  }
  static int CountFrames(const AudioSource* source) {
    int frames = 0;
    // The limit turns a sound that does not end into a wrong number instead of a test that hangs.
    for (; source->IsPlaying() && frames < 1000; ++frames) FrameLoop::Step();
    return frames;
  }

  struct Level {
    float left = 0, right = 0;
  };
  // What comes out of the speakers now.
  static Level Hear() {
    FrameLoop::Step();
    // Thrown away: levels glide to a new value, and the average below should see just the settled
    // one.
    Speakers::Get().Record(0.05f);  // no level jumps at once
    const std::vector<float> heard = Speakers::Get().Record(0.02f);
    Level level;
    // Left and right alternate, so half of the values belong to each side, and doubling before
    // dividing by the size gives the mean of a side. A constant 0.5 gives 0.5.
    for (std::size_t i = 0; i < heard.size(); i += 2) {
      level.left += std::abs(heard[i]) * 2 / float(heard.size());
      level.right += std::abs(heard[i + 1]) * 2 / float(heard.size());
    }
    return level;
  }
  static float Loudness() {
    const Level level = Hear();
    // Joins both sides in one number: 0.3 and 0.4 make 0.5. Tests compare such numbers with each
    // other, so their scale does not matter.
    return std::hypot(level.left, level.right);
  }
};

// With speakers or without.
class SoundTimeTest : public AudioSourceTest, public testing::WithParamInterface<bool> {
 protected:
  void SetUp() override {
    if (GetParam()) Speakers::Get().OpenInMemory();
  }
};
INSTANTIATE_TEST_SUITE_P(Speakers, SoundTimeTest, testing::Bool());

TEST_P(SoundTimeTest, GameClockCountsWhereItIs) {
  AudioSource* source = Add(Hum(1));
  source->Play();
  EXPECT_EQ(CountFrames(source), 30);
  source->pitch = 2;
  // The wait of 0.5 s takes 15 frames whatever the pitch, and the clip at double pitch another 15.
  // The source counts as playing during the wait.
  source->PlayAfter(0.5f);
  EXPECT_TRUE(source->IsPlaying());
  EXPECT_EQ(CountFrames(source), 30);

  source->pitch = 1;
  source->loop = true;
  source->Play();
  // 1.5 s into a loop of one second is the middle of the clip. Without the loop its other half
  // takes 15 frames, and the position then returns to 0.
  for (int i = 0; i < 45; ++i) FrameLoop::Step();
  EXPECT_NEAR(source->SamplePosition(), kFrequency / 2, 2);
  source->loop = false;
  EXPECT_EQ(CountFrames(source), 15);
  EXPECT_EQ(source->SamplePosition(), 0);
}

TEST_P(SoundTimeTest, EndsWithItsObjectOrClip) {
  AudioClip* clip = Hum(1);
  AudioClip* other = Hum(1);
  const struct {
    const char* what;
    std::function<void(AudioSource*)> end;
  } cases[] = {
      {"stopped", [](AudioSource* source) { source->Stop(); }},
      {"another clip", [&](AudioSource* source) { source->clip = other; }},
      {"no clip", [](AudioSource* source) { source->clip = nullptr; }},
      {"disabled", [](AudioSource* source) { source->SetEnabled(false); }},
      {"inactive", [](AudioSource* source) { source->object->SetActive(false); }},
      {"clip destroyed", [](AudioSource* source) { DestroyNow(source->clip.Get()); }},
  };
  // The last case destroys the clip that the cases before it share, so it has to stay last.
  for (const auto& [what, end] : cases) {
    AudioSource* source = Add(clip);
    // Otherwise becoming active again below would start the sound, and the test could not tell
    // that from one that had not ended.
    source->playOnStart = false;
    source->Play();
    FrameLoop::Step();
    EXPECT_TRUE(source->IsPlaying()) << what;
    end(source);
    // Asked before the next frame, so the end has to show at once.
    EXPECT_FALSE(source->IsPlaying()) << what;
    source->object->SetActive(true);
    source->SetEnabled(true);
    FrameLoop::Step();
    EXPECT_FALSE(source->IsPlaying()) << what;
  }
}

TEST_P(SoundTimeTest, PlaysWheneverItBecomesActive) {
  AudioSource* source = Add(Hum(1));
  source->object->SetActive(false);
  // Has no effect while inactive. The start comes from becoming active, with playOnStart left as
  // it is by default.
  source->Play();
  EXPECT_FALSE(source->IsPlaying());
  source->object->SetActive(true);
  EXPECT_TRUE(source->IsPlaying());
}

// Without speakers, for what their library takes is its own business.
TEST_F(AudioSourceTest, TakesNoMemoryPerFrame) {
  SceneObject::Create("camera")->Add<AudioListener>();
  AudioClip* clip = Hum(0.1f);
  // Twice as many sources as voices, so they have to compete. Those that do not loop end after 0.1
  // s, within the ten frames that are counted.
  for (int i = 0; i < 2 * Speakers::kVoices; ++i) {
    AudioSource* source = Add(clip);
    source->loop = i % 2;
    source->spatialBlend = 1;
    source->Play();
  }
  FrameLoop::Step();
  const Allocations allocations;
  for (int i = 0; i < 10; ++i) FrameLoop::Step();
  EXPECT_EQ(allocations.Count(), 0u);
}

class HeardTest : public AudioSourceTest {
 protected:
  void SetUp() override { Speakers::Get().OpenInMemory(); }
};

TEST_F(HeardTest, SettingsAndDistanceMakeItQuieter) {
  auto* listener = SceneObject::Create("camera")->Add<AudioListener>();
  // Ten units of depth that must not count: the distances expected below come from x alone.
  listener->transform->SetPosition({0, 0, -10});
  AudioSource* source = Add(Hum(60));
  source->Play();
  const float full = Loudness();
  ASSERT_GT(full, 0.2f);

  // With the full spread the side does not matter, which leaves just the effect of distance.
  const auto place = [&](AudioSource::Rolloff rolloff, float x, float blend = 1) {
    source->rolloff = rolloff;
    source->transform->SetPosition({x, 0, 0});
    source->spatialBlend = blend;
    source->maxDistance = 15;
    source->spread = 360;
  };
  using enum AudioSource::Rolloff;
  auto* group = MakeAsset<AudioMixerGroup>();
  group->volume = 0.3f;
  // Linear falls from 1 at distance 1 to 0 at 15, so 8 gives 7/14. Logarithmic gives 1/4 at 4 and
  // stops at the maximum, 1/15. The custom curve is read at 7.5/15, half way between 1 and 0.8.
  const struct {
    const char* what;
    std::function<void()> set;
    float volume;
  } cases[] = {
      {"quiet", [&] { source->volume = 0.5f; }, 0.5f},
      {"too loud", [&] { source->volume = 7; }, 1},
      {"mute", [&] { source->mute = true; }, 0},
      {"quiet listener", [&] { listener->volume = 0.25f; }, 0.25f},
      {"quiet group", [&] { source->outputGroup = group; }, 0.3f},
      {"near", [&] { place(Linear, 0.9f); }, 1},
      {"half way", [&] { place(Linear, 8); }, 0.5f},
      {"far", [&] { place(Linear, 15); }, 0},
      {"far but everywhere", [&] { place(Linear, 15, 0); }, 1},
      {"four times as far", [&] { place(Logarithmic, -4); }, 0.25f},
      {"beyond the maximum distance", [&] { place(Logarithmic, -100); }, 1.0f / 15},
      {"own curve",
       [&] {
         place(Custom, 7.5f);
         source->customRolloff = AnimationCurve::Linear(0, 1, 1, 0.8f);
       },
       0.9f},
  };
  for (const auto& [what, set, volume] : cases) {
    // Undoes what the case before has set. Rolloff and position may stay, for without spatial
    // blend they have no effect.
    source->volume = 1;
    source->mute = false;
    listener->volume = 1;
    source->outputGroup = nullptr;
    source->spatialBlend = 0;
    set();
    EXPECT_NEAR(Loudness() / full, volume, 0.02f) << what;
  }
}

TEST_F(HeardTest, ComesFromItsSide) {
  SceneObject::Create("camera")->Add<AudioListener>();
  AudioSource* source = Add(Hum(60));
  source->spatialBlend = 1;
  // The source is nearer than this, so distance takes nothing away and just the side is tested.
  source->minDistance = 20;
  source->Play();
  source->transform->SetPosition({-10, 0, 0});
  const Level left = Hear();
  EXPECT_GT(left.left, left.right * 2);
  source->spread = 360;
  const Level around = Hear();
  EXPECT_NEAR(around.left, around.right, 0.01f);
  // Without spatial blend the position no longer counts, and pan alone moves the sound to the
  // right.
  source->spatialBlend = 0;
  source->pan = 1;
  const Level right = Hear();
  EXPECT_GT(right.right, right.left * 2);
}

TEST_F(HeardTest, StandsStillWhileTheAppIsPaused) {
  AudioSource* source = Add(Hum(0.5f));
  source->Play();
  EXPECT_GT(Loudness(), 0.2f);
  World::Get().TellPause(true);
  // Leaves time for the fade; after it two seconds must be exactly silent.
  Speakers::Get().Record(0.1f);
  for (const float value : Speakers::Get().Record(2)) ASSERT_EQ(value, 0);
  World::Get().TellPause(false);
  EXPECT_GT(Loudness(), 0.2f);
  // Half a second is 15 frames, of which the two measurements took one each. The time recorded
  // during the pause must not count.
  EXPECT_EQ(CountFrames(source), 13);
}

// A wave that is cut off in the middle cracks.
TEST_F(HeardTest, FadesWhateverCutsItOff) {
  // Has the opposite sign, so a hard change from one clip to the other would be a jump of 1.
  AudioClip* other = Hum(60, -0.5f);
  const struct {
    const char* what;
    std::function<void(AudioSource*)> cut;
  } cases[] = {
      {"stopped", [](AudioSource* source) { source->Stop(); }},
      {"begun again", [](AudioSource* source) { source->Play(); }},
      {"another clip",
       [&](AudioSource* source) {
         source->clip = other;
         source->Play();
       }},
      {"destroyed", [](AudioSource* source) { DestroyNow(source->object); }},
      {"paused", [](AudioSource*) { World::Get().TellPause(true); }},
  };
  for (const auto& [what, cut] : cases) {
    AudioSource* source = Add(Hum(60));
    source->loop = true;
    source->Play();
    std::vector<float> heard;
    for (int frame = 0; frame < 6; ++frame) {
      // Two frames at the steady level, then the cut, then four frames in which a fade has to
      // finish without a wide step.
      if (frame == 2) cut(source);
      FrameLoop::Step();
      const std::vector<float> more = Speakers::Get().Record(kFrame);
      heard.insert(heard.end(), more.begin(), more.end());
    }
    float widestStep = 0;
    for (std::size_t i = 2; i < heard.size(); ++i) {
      // The neighbour in the recording belongs to the other side, so the step is taken over two
      // values.
      widestStep = std::max(widestStep, std::abs(heard[i] - heard[i - 2]));  // of the same side
    }
    EXPECT_LT(widestStep, 0.02f) << what;
  }
}

// Two fingers on two buttons are no louder than one; a little later they are.
TEST_F(HeardTest, OneOfTwoAtOnceIsHeard) {
  AudioClip* clip = Hum(60, 0.2f);
  AudioSource* soft = Add(clip);
  soft->volume = 0.5f;
  soft->Play();
  const float softOne = Loudness();
  AudioSource* loud = Add(clip);
  loud->Play();
  // The loud one began a frame after the soft one, which still counts as at once: it is heard
  // alone, at twice the soft level instead of three times.
  EXPECT_NEAR(Loudness(), 2 * softOne, 0.01f);
  loud->Stop();
  // The soft one was just not heard and had not ended, so it comes back.
  EXPECT_NEAR(Loudness(), softOne, 0.01f);
  loud->Play();
  // Now the loud one begins well after the soft one, and both add up: 1 + 2 = 3.
  EXPECT_NEAR(Loudness(), 3 * softOne, 0.01f);
}

TEST_F(HeardTest, RecordingsTakeTurns) {
  const TestFolder folder;
  const auto write = [&](const std::string& name, char high) {  // the high byte of each sample
    using namespace std::literals;
    std::ofstream file(folder / name, std::ios::binary);
    file
        << "RIFF\xa4\x3e\0\0WAVEfmt \x10\0\0\0\x01\0\x01\0\x40\x1f\0\0\x80\x3e\0\0\x02\0\x10\0data\x80\x3e\0\0"sv;
    for (int i = 0; i < kFrequency; ++i) file << '\0' << high;
  };
  write("pop.wav", 0x20);
  write("pop_2.wav", 0x40);
  write("pop_3.wav", 0x10);
  // Just the first file is loaded by name, and the numbered ones beside it take their turns with
  // it.
  AudioSource* source = Add(AudioClip::Load(folder / "pop.wav"));
  std::vector<float> heard;
  for (int i = 0; i < 4; ++i) {
    source->Play();
    heard.push_back(Loudness());
    source->Stop();
  }
  const float first = heard[0];
  // The second recording is twice as high as the first and the third half as high; the fourth Play
  // begins again with the first.
  EXPECT_THAT(heard, testing::Pointwise(testing::FloatNear(0.01f), {first, 2 * first, first / 2, first}));
}

TEST_F(HeardTest, TheMostImportantOnesAreHeard) {
  AudioSource* bell = Add(Hum(60));
  bell->Play();
  const float alone = Loudness();
  AudioClip* silence = Hum(60, 0);
  std::vector<AudioSource*> others;
  // Silent sources take up all the voices, so whatever is heard comes from the bell. A lower
  // number is more important: their 10 goes before the default of the bell.
  for (int i = 0; i < Speakers::kVoices; ++i) {
    others.push_back(Add(silence));
    others.back()->Play();
    others.back()->priority = 10;
  }
  EXPECT_EQ(Loudness(), 0);
  // Losing its voice does not end a sound; its time goes on.
  EXPECT_TRUE(bell->IsPlaying());
  bell->priority = 0;
  EXPECT_NEAR(Loudness(), alone, 0.01f);
  bell->priority = 128;
  FrameLoop::Step();
  // One voice is free again, and the bell gets it without a new Play.
  others.front()->Stop();
  EXPECT_NEAR(Loudness(), alone, 0.01f);
}

}  // namespace
