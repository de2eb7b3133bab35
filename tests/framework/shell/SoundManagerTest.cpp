#include <gmock/gmock.h>

#include "engine/audio/AudioSource.h"
#include "engine/objects/Copy.h"
#include "engine/objects/World.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/sound/LoopedSound.h"
#include "framework/shell/sound/SoundManagerData.h"
#include "tests/support/Heard.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

constexpr int kFrequency = 8000;

class SoundManagerTest : public testing::Test {
 protected:
  SoundManagerTest() {
    SceneObject* object = SceneObject::CreateTemplate("managers");
    runner = object->Add<ManagerRunner>();
    auto* sounds = MakeAsset<SoundManager>();
    sounds->soundManagerData = data = MakeAsset<SoundManagerData>();
    runner->instanceManagers = {sounds};
    BringToLife(object);
    clip->name = "ding";
  }
  ~SoundManagerTest() override { EndGame(); }

  static void Wait(float seconds) {
    for (int i = RoundToInt(seconds * float(FrameLoop::FrameRate())); i > 0; --i) FrameLoop::Step();
  }

  ManagerRunner* runner;
  SoundManagerData* data;
  AudioClip* clip = AudioClip::Create(kFrequency, 1, kFrequency);  // one second
  Transform* toy = SceneObject::Create("toy")->transform;
};

TEST_F(SoundManagerTest, SoundsOverlapAndPlayersServeAgain) {
  std::vector<AudioController*> players;
  for (int i = 0; i < 3; ++i) {
    players.push_back(SoundManager::Play(clip));
    Wait(0.1f);
  }
  for (const AudioController* player : players) {
    EXPECT_TRUE(player->IsPlaying());
    EXPECT_EQ(player->object->name, "sound_ding");
  }
  EXPECT_THAT(std::set(players.begin(), players.end()), testing::SizeIs(3));
  players.front()->SetPitch(2);
  Wait(1);
  EXPECT_EQ(SoundManager::Play(clip), players.front());
  EXPECT_EQ(players.front()->source->pitch, 1);
  EXPECT_EQ(SoundManager::Play(clip, {.delay = 5}), players[1]);
  EXPECT_EQ(SoundManager::Play(clip), players[2]);  // one that waits is taken
}

TEST_F(SoundManagerTest, WhoHumsStopsNobodyElse) {
  auto* machine = SceneObject::Create("machine")->Add<AudioSource>();
  LoopedSound hum;
  hum.Play(clip, machine);
  Wait(3);
  EXPECT_TRUE(hum.IsPlaying());
  machine->object->SetActive(false);
  EXPECT_FALSE(hum.IsPlaying());
  const AudioController* other = SoundManager::Play(clip);
  hum.Stop();
  hum.FadeOut(1);
  EXPECT_TRUE(other->IsPlaying()) << "it has got the player of the hum";
}

TEST_F(SoundManagerTest, AnOwnedPlayerServesNobodyElse) {
  AudioController* own = SoundManager::Allocate(clip, true);
  AudioController* shared = SoundManager::Allocate(clip, false);
  EXPECT_FALSE(own->IsPlaying());
  EXPECT_NE(own, shared);
  shared->SetLoop(true);
  shared->SetVolume(0.1f);
  EXPECT_EQ(SoundManager::Allocate(clip, false), shared);
  EXPECT_FALSE(shared->source->loop);
  EXPECT_EQ(shared->Volume(), 1);
  EXPECT_EQ(SoundManager::Play(clip), shared);
  EXPECT_EQ(SoundManager::Allocate(nullptr, false)->object->name, "empty_sound");
  EXPECT_EQ(SoundManager::Play(static_cast<AudioClip*>(nullptr)), nullptr);
}

TEST_F(SoundManagerTest, ComesFromItsTarget) {
  const AudioController* player = SoundManager::Play(clip, {.target = toy, .distance = 3});
  const AudioSource* source = player->source;
  EXPECT_EQ(player->transform->Parent(), toy);
  EXPECT_EQ(source->spatialBlend, 1);
  EXPECT_EQ(source->minDistance, 3);
  EXPECT_EQ(source->maxDistance, 15);
  EXPECT_EQ(source->rolloff, AudioSource::Rolloff::Linear);
  EXPECT_EQ(source->spread, 360);

  // Put away in the middle of it: the next one is heard all the same.
  toy->object->SetActive(false);
  EXPECT_FALSE(player->IsPlaying());
  EXPECT_EQ(SoundManager::Play(clip, {.target = toy}), player);
  EXPECT_TRUE(player->IsPlaying());
  EXPECT_EQ(player->transform->Parent(), runner->transform);
  EXPECT_EQ(source->spatialBlend, 0);

  toy->object->SetActive(true);
  const Ref<AudioController> lost = SoundManager::Play(clip, {.target = toy});
  DestroyNow(toy->object);
  EXPECT_FALSE(lost);
  EXPECT_TRUE(SoundManager::Play(clip));
}

TEST_F(SoundManagerTest, FadesOutAndHasItsVolumeBack) {
  AudioController* player = SoundManager::Play(clip, {.volume = 0.8f, .loop = true});
  player->FadeOut(1);
  Wait(0.4f);
  EXPECT_NEAR(player->Volume(), 0.4f, 0.05f);
  player->FadeOut(1);  // again: the volume before is still the first
  Wait(0.3f);
  EXPECT_TRUE(player->IsPlaying());
  Wait(0.2f);
  EXPECT_FALSE(player->IsPlaying());
  EXPECT_FLOAT_EQ(player->Volume(), 0.8f);

  player->FadeOut(1);
  EXPECT_TRUE(player->IsPlaying());
  Wait(0.4f);
  player->Stop();
  EXPECT_FLOAT_EQ(player->Volume(), 0.8f);

  player->SetParent(toy);
  toy->object->SetActive(false);
  player->FadeOut(1);  // it cannot be heard
  toy->object->SetActive(true);
  player->SetVolume(0);
  player->Stop();
  EXPECT_EQ(player->Volume(), 0);

  player->FadeIn(0.5f);
  Wait(0.2f);
  EXPECT_NEAR(player->Volume(), 0.4f, 0.07f);
  Wait(0.4f);
  EXPECT_EQ(player->Volume(), 1);
  EXPECT_TRUE(player->IsPlaying());
}

TEST_F(SoundManagerTest, TellsOnceWhenItBeginsAndEnds) {
  AudioController* player = SoundManager::Allocate(clip, true);
  std::vector<std::string> told;
  player->OnSoundStart +=
      Handler<void(AudioController*)>(player, [&](AudioController*) { told.push_back("start"); });
  player->OnSoundEnd += Handler<void(AudioController*)>(
      player, [&](AudioController* ended) { told.push_back(ended->IsPlaying() ? "too early" : "end"); });
  player->Play(0.5f);
  Wait(1.4f);
  EXPECT_THAT(told, ElementsAre("start"));
  Wait(0.2f);
  player->FadeIn(0.1f);
  Wait(2);
  EXPECT_THAT(told, ElementsAre("start", "end", "start", "end"));
  player->Play();
  player->Stop();
  Wait(2);
  EXPECT_THAT(told, ElementsAre("start", "end", "start", "end", "start"));
}

TEST_F(SoundManagerTest, DestroysThoseThatAreDone) {
  const Ref<AudioController> player = SoundManager::Allocate(clip, true);
  player->DestroyWhenFinished = true;
  player->Play();
  Wait(1.2f);
  player->Play();  // goes on beyond the end of the first
  Wait(0.9f);
  EXPECT_TRUE(player->IsPlaying());
  Wait(0.9f);
  EXPECT_FALSE(player);

  const Ref<AudioController> slow = SoundManager::Allocate(clip, true);
  slow->DestroyWhenFinished = true;
  slow->SetPitch(0.5f);
  slow->Play();
  Wait(1.9f);
  EXPECT_TRUE(slow->IsPlaying());
  Wait(0.7f);
  EXPECT_FALSE(slow);
}

TEST_F(SoundManagerTest, KindsOfThingsShareSounds) {
  using enum SoundManager::DefaultDropSounds;
  data->dropSounds = {{Wood, clip, 0.4f}, {Glass, clip, 0.6f}};
  EXPECT_FLOAT_EQ(SoundManager::Play(Glass, {.volume = -1})->Volume(), 0.6f);
  EXPECT_FLOAT_EQ(SoundManager::Play(Glass, {.volume = 0.5f})->Volume(), 0.3f);

  const Heard log;
  EXPECT_EQ(SoundManager::Play(SoundManager::DefaultConsumeSounds::Bite), nullptr);
  EXPECT_THAT(log.Lines(), ElementsAre("ConsumeSound not found: Bite"));
}

TEST_F(SoundManagerTest, SettingsStayWithinTheirLimits) {
  AudioController* player = SoundManager::Allocate(clip, true);
  const AudioSource* source = player->source;
  const struct {
    void (AudioController::*set)(float);
    const float AudioSource::*field;
    float given, taken;
  } cases[] = {
      {&AudioController::SetVolume, &AudioSource::volume, 1.7f, 1},
      {&AudioController::SetVolume, &AudioSource::volume, -0.2f, 0},
      {&AudioController::SetMinDistance, &AudioSource::minDistance, 0, 1},
      {&AudioController::SetMinDistance, &AudioSource::minDistance, 500, 1},
      {&AudioController::SetMaxDistance, &AudioSource::maxDistance, 600, 500},
      {&AudioController::SetMaxDistance, &AudioSource::maxDistance, 20, 20},
      {&AudioController::SetSpread, &AudioSource::spread, 0.5f, 180},
      {&AudioController::SetSpread, &AudioSource::spread, 1.5f, 0},
  };
  for (const auto& [set, field, given, taken] : cases) {
    (player->*set)(given);
    EXPECT_EQ(source->*field, taken) << given;
  }
}

}  // namespace
