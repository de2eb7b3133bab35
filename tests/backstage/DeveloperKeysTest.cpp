/*
 * Presses developer keys in the kitchen, listening for them before the room is entered, and
 * expects an empty error log in the destructor, while the game still exists.
 */
#include <gmock/gmock.h>

#include "backstage/DeveloperKeys.h"
#include "engine/audio/AudioSource.h"
#include "engine/input/Keys.h"
#include "framework/shell/sound/AudioController.h"
#include "tests/Visits.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class DeveloperKeysTest : public testing::Test {
 protected:
  DeveloperKeysTest() {
    DeveloperKeys::Listen();
    Enter(game, "Kitchen");
  }
  ~DeveloperKeysTest() override { EXPECT_THAT(game.Errors(), IsEmpty()); }

  // One frame passes with the key down and one with it up, so that pressing the same key again
  // counts anew.
  void Press(Key key) {
    Keys::Press(key);
    game.Step();
    Keys::Release(key);
    game.Step();
  }
  static std::vector<bool> Bells() {
    const std::vector<AudioController*> players = Scenes::All<AudioController>();
    std::vector<bool> areRinging;
    for (AudioController* player : players) {
      if (player->object->name == "sound_bell") areRinging.push_back(player->IsPlaying());
    }
    return areRinging;
  }

  TestGame game{{.content = "content"}};
};

TEST_F(DeveloperKeysTest, BellsOverlap) {
  for (int i = 0; i < 3; ++i) Press(Key::Bell);
  EXPECT_THAT(Bells(), ElementsAre(true, true, true));
  game.Wait(5);
  // The three players have fallen silent but still exist. The next bell takes the first of them
  // again, as a fourth player would make the list longer.
  Press(Key::Bell);
  EXPECT_THAT(Bells(), ElementsAre(true, false, false));
}

TEST_F(DeveloperKeysTest, ReloadingKeepsWhatWasDone) {
  game.Press("cup");
  game.Move("hook", 0.3f);
  game.Release();
  game.Wait(0.5f);
  // The reference turns empty when the old runner is gone, so the wait below cannot end with the
  // runner from before the reload.
  const Ref<ManagerRunner> runner = ManagerRunner::FindManagerRunner();
  Press(Key::Reload);
  ASSERT_TRUE(game.WaitUntil([&] { return !runner && ManagerRunner::FindManagerRunner(); }));
  EXPECT_TRUE(game.Get<AudioSource>("sound_jingle")->IsPlaying());
  Arrive(game, "Kitchen");
  EXPECT_TRUE(game.Find("hook/cup"));
}

}  // namespace
