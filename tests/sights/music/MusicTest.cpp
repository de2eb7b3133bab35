#include <gmock/gmock.h>

#include "engine/audio/AudioSource.h"
#include "engine/scenes/Resources.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/SocketTag.h"
#include "sights/music/DrumsController.h"
#include "sights/music/JukeBox.h"
#include "sights/music/LightsAnimation.h"
#include "sights/music/MusicChangesSpritesColor.h"
#include "tests/Visits.h"

namespace {

class Music : public VisitTest {
 protected:
  Music() : VisitTest("Club") {}

  void Tap(const char* thing) {
    game.Tap(thing);
    game.Wait(0.3f);
  }
};

TEST_F(Music, ATuneIsMeasuredOnceAndEndsItself) {
  auto* player = game.Get<MusicChangesSpritesColor>("deskLamps");
  auto* silent = player->object->Add<DataHolderInt>();
  silent->values = {0};
  player->SilentSound.listeners = {{silent, "IncrementValue", std::array<Value, 2>{0, 1}}};
  int loud = 0, stops = 0;
  player->OnLoudnessReachedInterval += {player, [&](int) { ++loud; }};
  player->OnSoundStop += {player, [&] { ++stops; }};
  player->loop = false;

  AudioClip* tune = AudioClip::Create(44100, 1, 44100);
  player->SetAudioClip(tune);
  player->StartSound();
  player->StartSound();
  game.Wait(0.55f);
  EXPECT_EQ(silent->GetValue(0), 5);
  game.Wait(0.6f);
  EXPECT_FALSE(player->isOn);
  EXPECT_EQ(stops, 1);

  // As loud everywhere: it lies on the limits of all intervals, and in none.
  tune->Write(std::vector<float>(44100, 0.5f));
  player->SetAudioClip(tune);
  player->StartSound();
  game.Wait(0.5f);
  player->StopSound();
  EXPECT_EQ(loud, 0);
  player->SetAudioClip(nullptr);
  player->StartSound();
  EXPECT_FALSE(player->isOn);
  Destroy(tune);
}

TEST_F(Music, LampsGoOutWithEverySecondTapIfTheyShall) {
  game.Look("fairyLights");
  auto* lights = game.Get<LightsAnimation>("fairyLights");
  lights->disableOnTap = true;
  for (const int pattern : {0, 1, 2, 3, 0}) {
    Tap("fairyLights");
    EXPECT_TRUE(lights->isOn);
    EXPECT_EQ(lights->currentAnimation, pattern);
    Tap("fairyLights");
    EXPECT_FALSE(lights->isOn);
  }
  lights->lightsList.clear();
  for (int i = 0; i < 5; ++i) Tap("fairyLights");
}

TEST_F(Music, RecordsTurnByWholeSteps) {
  auto* box = game.Get<JukeBox>("jukebox");
  Tap("jukeboxRight");
  Tap("jukeboxRight");
  game.Wait(1);
  EXPECT_EQ(box->audioIndex, 2);
  EXPECT_NEAR(std::remainder(box->cdsTransform->LocalAngle() + 240, 360), 0, 0.1);
  for (const int index : {1, 0, 2}) {
    Tap("jukeboxLeft");
    EXPECT_EQ(box->audioIndex, index);
  }
}

TEST_F(Music, DrumsWantAPersonWithAStick) {
  game.Look("drums");
  auto* drums = game.Get<DrumsController>("drumSeat");
  const auto sound = [&] { return drums->Get<ActionAudioControl>()->control.Player()->Source()->volume; };
  auto* seat = drums->Get<Socket>();
  SceneObject* dog = game.Put("templates/pets/dog", seat->transform->Position().XY());
  seat->tags.push_back(Resources::Load<SocketTag>("AREA_PET_SITTING"));
  ASSERT_TRUE(seat->TryToReceive(dog));
  game.Wait(0.5f);
  EXPECT_EQ(drums->handRight, nullptr);
  seat->TryToRemoveAll(true, true);

  game.Carry("karl", "drumSeat");
  Socket* hand = drums->handRight;
  ASSERT_TRUE(hand);
  for (const char* thing : {"templates/clothes/cap", "templates/club/drumstick"}) {
    ASSERT_TRUE(hand->TryToReceive(game.Put(thing, hand->transform->Position().XY())));
    game.Wait(0.5f);
    EXPECT_EQ(drums->IsInHand(), sound() > 0);
    EXPECT_EQ(drums->IsInHand(), std::string_view(thing).ends_with("stick"));
    hand->TryToRemoveAll(true, true);
    game.Step();
    EXPECT_EQ(sound(), 0);
  }
}

}  // namespace
