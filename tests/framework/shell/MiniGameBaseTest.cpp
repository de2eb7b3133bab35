#include <gmock/gmock.h>

#include "engine/objects/World.h"
#include "tests/framework/shell/actors/ArcadeGame.h"

using testing::ElementsAre;

namespace {

TEST(MiniGameBase, TheRunnerKnowsHowManyAreRunning) {
  auto* runner = SceneObject::Create("managers")->Add<ManagerRunner>();
  auto* darts = SceneObject::Create("darts")->Add<ArcadeGame>();
  auto* fishing = SceneObject::Create("fishing")->Add<ArcadeGame>();
  darts->GameName = "Darts";
  std::vector<std::string> told;
  darts->OnGameStart += {darts, [&](const std::string& name) {
                           told.push_back(name + (darts->IsPlaying ? " too late" : " starts"));
                         }};
  darts->OnGameStop += {darts, [&](int score, int highScore) {
                          told.push_back(std::to_string(score) + " of " + std::to_string(highScore));
                        }};
  darts->StartGame();
  fishing->StartGame();
  EXPECT_TRUE(darts->IsPlaying);
  darts->StopGame(20, 60);
  EXPECT_FALSE(darts->IsPlaying);
  EXPECT_EQ(runner->RunningMiniGames, 1);
  EXPECT_THAT(told, ElementsAre("Darts starts", "20 of 60"));

  fishing->StopGame(0, 0);
  fishing->StopGame(0, 0);
  EXPECT_EQ(runner->RunningMiniGames, 0);
  EndGame();
}

}  // namespace
