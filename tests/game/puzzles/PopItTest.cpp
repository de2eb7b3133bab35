/*
 * Plays the pop-it puzzle with simulated fingers and counts what has popped, to check which finger
 * counts and which board a saved progress brings.
 */
#include "game/puzzles/popit/PopButton.h"
#include "tests/game/puzzles/PuzzleTest.h"

namespace {

class PopItTest : public PuzzleTest {
 protected:
  int Popped() {
    int popped = 0;
    for (const PopButton* button : game.Find("board")->AllBelow<PopButton>()) {
      popped += !button->popSprites->IsActive();
    }
    return popped;
  }
};

TEST_F(PopItTest, OneFingerPopsAllOnItsWay) {
  Open(kButtons);
  game.Press("pop");
  EXPECT_EQ(Popped(), 1);
  game.Press("pop#12", 1);
  game.Move("pop#9", 0, 1);
  game.Release(1);
  EXPECT_EQ(Popped(), 1) << "a second finger";
  // One move leads from the first button to pop#4, and the count rises from 1 to 4, so buttons
  // passed on the way pop too.
  game.Move("pop#4");  // within a frame
  EXPECT_EQ(Popped(), 4);
  game.Release();
  game.Tap("pop#12");
  EXPECT_EQ(Popped(), 5);
}

TEST_F(PopItTest, BoardsComeInTurn) {
  for (const auto& [saved, buttons] : {std::pair(0, 12), {1, 15}, {7, 12}}) {
    Find<SaveManager>()->SaveMiniGameProgress("popIt", saved);
    Open(kButtons);
    EXPECT_EQ(game.Find("board")->AllBelow<PopButton>().size(), std::size_t(buttons)) << saved;
    Leave();
  }
}

}  // namespace
