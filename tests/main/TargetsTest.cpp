#include <gmock/gmock.h>

#include "backstage/Rooms.h"
#include "framework/actions/ActionSceneObjectActivator.h"
#include "framework/reactions/ActionConditions.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/ManagerRunner.h"
#include "tests/TestGame.h"

namespace {

// A pause is a save without a load: the file holds no targets, but the child plays on with them.
TEST(Targets, ComeBackAfterAPause) {
  TestGame game({.content = "content"});
  OpenRoom("Kitchen");
  ASSERT_TRUE(game.WaitUntil([] {
    const auto* runner = ManagerRunner::FindManagerRunner();
    const auto* rooms = runner ? runner->GetManager<RoomManager>() : nullptr;
    return rooms && !rooms->IsLoadingRoom() && rooms->CurrentRoom();
  }));
  auto* asker = SceneObject::Create("asker")->Add<ActionConditions>();
  auto* hider = SceneObject::Create("hider")->Add<ActionSceneObjectActivator>();
  game.Step();
  asker->modules.resize(1);
  asker->modules[0].block.Parse("target name is cup");
  asker->modules[0].component = hider;
  Transform* cup = game.Find("cup")->transform;
  asker->Execute(cup);
  EXPECT_EQ(hider->target, cup);

  game.Pause();
  EXPECT_EQ(hider->target, nullptr);
  game.Resume();
  game.Step(3);
  EXPECT_EQ(hider->target, cup);
  EXPECT_EQ(asker->target, cup);
}

}  // namespace
