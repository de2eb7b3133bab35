#include <gmock/gmock.h>
#include <sys/wait.h>
#include <unistd.h>

#include <random>
#include <set>

#include "engine/drawing/SpriteRenderer.h"
#include "framework/interaction/Draggable.h"
#include "framework/navigation/RoomNavigator.h"
#include "main/Rooms.h"
#include "tests/TestGame.h"
#include "tests/engine/device/TestFolder.h"

using namespace Framework::Core;
using testing::IsEmpty;

namespace {

struct Player {
  explicit Player(const std::filesystem::path& data, const char* room = "Kitchen")
      : game({.content = "content", .data = data}) {
    OpenRoom(room);
    EXPECT_TRUE(game.WaitUntil([&] { return IsIn(room); }));
    rooms = Managers::ManagerRunner::FindManagerRunner()->GetManager<Managers::RoomManager>();
  }

  static bool IsIn(const std::string& room) {
    const auto* runner = Managers::ManagerRunner::FindManagerRunner();
    const auto* manager = runner ? runner->GetManager<Managers::RoomManager>() : nullptr;
    return manager && manager->CurrentRoom() && manager->CurrentRoom()->name == room &&
           !manager->IsLoadingRoom();
  }

  template <class T>
  T* Any() {
    std::vector<T*> all;
    Scenes::GetAll(all);
    return all.empty() ? nullptr : all[random() % all.size()];
  }

  // Carries things about, through doors too, and puts the game away now and then.
  void PlayForEver(unsigned seed) {
    for (random.seed(seed);;) {
      try {
        if (auto* thing = Any<Draggable>()) game.Press(thing->object);
        const float x = std::uniform_real_distribution(-7.0f, 7.0f)(random);
        game.Move({x, std::uniform_real_distribution(1.0f, 8.0f)(random)}, 0.1f);
        if (random() % 4 == 0) {
          if (auto* door = Any<RoomNavigator>()) game.Tap(door->object, 1);
          game.Wait(1);
        }
        game.Release();
      } catch (const std::exception&) {
        // It was off the screen.
      }
      if (random() % 5 == 0) game.Pause(), game.Resume();
      game.Wait(0.3f);
    }
  }

  std::multiset<std::string> AllThings() {
    std::multiset<std::string> things;
    for (const char* room : {"Kitchen", "Playroom", "Town"}) {
      if (!IsIn(room)) rooms->SaveUnloadAndGoToRoom(room, Managers::RoomManager::kOwnStart);
      EXPECT_TRUE(game.WaitUntil([&] { return IsIn(room); })) << room;
      std::vector<Draggable*> found;
      Scenes::GetAll(found, Inactive::Include);
      for (const Draggable* thing : found) things.insert(thing->object->name);
    }
    return things;
  }

  TestGame game;
  Managers::RoomManager* rooms;
  std::mt19937 random;
};

// KILLS=200 takes its time.
TEST(Town, AProcessKilledAtAnyMomentNeitherLosesNorDoublesAThing) {
  const char* kills = std::getenv("KILLS");
  const TestFolder folder;
  const auto things = Player(folder.path).AllThings();
  EXPECT_GT(things.size(), 5u);
  std::mt19937 random(3);
  for (int i = 0; i < (kills ? std::atoi(kills) : 10); ++i) {
    const pid_t child = fork();
    if (child == 0) {
      Guarded("playing", nullptr, [&] { Player(folder.path).PlayForEver(static_cast<unsigned>(i)); });
      _exit(1);
    }
    usleep(std::uniform_int_distribution(100'000, 600'000)(random));
    kill(child, SIGKILL);
    int end;
    waitpid(child, &end, 0);
    ASSERT_TRUE(WIFSIGNALED(end) && WTERMSIG(end) == SIGKILL) << "it ended by itself: " << end;
    Player player(folder.path);
    ASSERT_EQ(player.AllThings(), things) << i;
    ASSERT_THAT(player.game.Errors(), IsEmpty()) << i;
  }
}

TEST(Town, APreviewIsNeverSaved) {
  const TestFolder folder;
  const auto countVases = [] {
    std::vector<SpriteRenderer*> pictures;
    Scenes::GetAll(pictures);
    return std::ranges::count_if(pictures,
                                 [](const auto* one) { return one->sprite && one->sprite->name == "vase"; });
  };
  {
    Player player(folder.path, "Playroom");
    EXPECT_EQ(countVases(), 1);
    player.game.Press("vase");
    player.game.Move({0, 6}, 0.3f);
    player.game.Move("stand", 0.3f);
    player.game.Wait(0.3f);
    EXPECT_EQ(countVases(), 2) << "where it would stand";
    player.game.Pause();
  }
  const Player player(folder.path, "Playroom");
  EXPECT_EQ(countVases(), 1);
}

}  // namespace
