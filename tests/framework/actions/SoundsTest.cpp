/*
 * Checks the actions that play sounds, one going through a list of clips and one playing at
 * intervals. The fixture brings a sound manager to life before a test begins, and handlers write
 * start and end events into a string that After returns and empties. All clips last one second, so
 * the waits decide whether a sound is interrupted or runs to its end.
 */
#include <gmock/gmock.h>

#include "framework/actions/ActionAudioControls.h"
#include "framework/actions/ActionRandomIntervalAudioPlay.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/sound/SoundManager.h"
#include "tests/TestGame.h"

namespace {

class Sounds : public testing::Test {
 protected:
  Sounds() {
    // A template does not come to life by itself, so the runner has its list of managers before
    // BringToLife starts it.
    SceneObject* managers = SceneObject::CreateTemplate("managers");
    managers->Add<ManagerRunner>()->uniqueManagers = {MakeAsset<SoundManager>()};
    BringToLife(managers);
    game.Step();
  }
  // 100 samples at 100 per second make one second.
  static AudioClip* OneSecond() { return AudioClip::Create(100, 1, 100); }
  std::string After(float seconds) {
    game.Wait(seconds);
    return std::exchange(told, "");
  }

  TestGame game;
  SceneObject* thing = SceneObject::Create("thing");
  std::string told;
};

TEST_F(Sounds, PlayOneAfterTheOther) {
  auto* radio = thing->Add<ActionAudioControls>();
  for (const float volume : {0.1f, 0.2f, 0.3f}) {
    // The reference is used before the next emplace_back, which may move the elements. The
    // differing volumes later tell which clip is playing.
    ActionAudioControls::AudioClipModule& sound = radio->audioClipModules.emplace_back();
    sound.audioClip = OneSecond();
    sound.volume = volume;
  }
  game.Step();
  const std::pair<Event<>*, const char*> events[] = {{&radio->OnExecuteAllStart, "first "},
                                                     {&radio->OnExecuteNextStarted, "next "},
                                                     {&radio->OnExecuteNextEnded, "over "},
                                                     {&radio->OnExecutedAllEnded, "all "}};
  for (const auto& [event, text] : events) *event += {thing, [this, text = text] { told += text; }};

  // The index points to the clip that comes next: playing the first one leaves it at 1, playing
  // the third at 3, and from there it wraps round. 0.7 seconds are too short for a clip to finish.
  for (const int next : {1, 2, 3, 1}) {  // each interrupts the last one, which says nothing any more
    radio->Execute();
    EXPECT_EQ(radio->audioModuleIndex, next);
    EXPECT_NEAR(radio->actionAudioControl.Player()->Volume(), 0.1f * float(next), 1e-4f);
    game.Wait(0.7f);
  }
  EXPECT_EQ(After(1), "first next next first over ");
  EXPECT_FALSE(radio->IsOn());
  radio->autoPlayNext = true;
  radio->Execute();
  // The run goes on from index 1, so two clips remain before the list is done and the index
  // returns to 0.
  EXPECT_EQ(After(4), "next over next over all ");
  EXPECT_EQ(radio->audioModuleIndex, 0);

  radio->autoPlayNext = false;
  radio->audioClipModules[0].loop = true;
  // The one-second clip loops and is over after 2.5 seconds, but its third round sounds until 3.
  radio->audioClipModules[0].duration = 2.5f;
  radio->Execute();
  EXPECT_EQ(After(2.3f), "first ");
  EXPECT_EQ(After(0.3f), "over ");
  EXPECT_TRUE(radio->actionAudioControl.Player()->IsPlaying());  // to its own end
  game.Wait(1);
  EXPECT_FALSE(radio->actionAudioControl.Player()->IsPlaying());

  // An index that is too large is cut to the last clip, or to 0 in an empty list, where Execute
  // plays nothing and reports no error.
  radio->SetIndex(5);
  EXPECT_EQ(radio->audioModuleIndex, 2);
  radio->audioClipModules.clear();
  radio->SetIndex(5);
  radio->Execute();
  EXPECT_EQ(radio->audioModuleIndex, 0);
  EXPECT_THAT(game.Errors(), testing::IsEmpty());
}

TEST_F(Sounds, ComeNowAndThenUntilTheirOwnerGoes) {
  auto* snore = thing->Add<ActionRandomIntervalAudioPlay>();
  snore->audioClip = OneSecond();
  snore->module.playPercentage = 100;
  snore->module.OnExecuteStarted += {thing, [this] { told += "snore "; }};
  snore->module.OnExecuteEnded += {thing, [this] { told += "silence "; }};
  game.Step();
  snore->Execute();
  EXPECT_EQ(After(4.9f), "");
  // The second snore is still sounding when this wait ends. Revert lets it finish and prevents
  // further ones.
  EXPECT_EQ(After(5.5f), "snore silence snore ");
  snore->Revert();
  EXPECT_EQ(After(9), "silence ");
  snore->Execute();
  // The owner goes while a snore is pending, and the wait is long enough for one to come if it
  // still could.
  Destroy(thing);
  EXPECT_EQ(After(9), "");
  EXPECT_THAT(game.Errors(), testing::IsEmpty());
}

}  // namespace
