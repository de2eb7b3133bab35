#include <gmock/gmock.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <array>
#include <random>
#include <set>

#include "engine/drawing/SpriteRenderer.h"
#include "framework/interaction/Draggable.h"
#include "framework/navigation/RoomNavigator.h"
#include "framework/rooms/Shareable.h"
#include "framework/rooms/ShareableClone.h"
#include "tests/Visits.h"
#include "tests/engine/device/TestFolder.h"
#include "town/characters/DraggableCharacterEffects.h"
#include "town/characters/Gloves.h"
#include "town/characters/OutfitBase.h"

using testing::IsEmpty;

namespace {

constexpr std::array kRooms{"Kitchen", "Playroom", "Town"};

struct Player {
  explicit Player(const std::filesystem::path& data, const char* room = "Kitchen")
      : game({.content = "content", .data = data}) {
    Enter(game, room);
    rooms = ManagerRunner::FindManagerRunner()->GetManager<RoomManager>();
  }

  template <class T>
  T* Any() {
    const std::vector<T*> all = Scenes::All<T>();
    return all.empty() ? nullptr : all[random() % all.size()];
  }

  // Carries something about, now and then through a door.
  void CarrySomething() {
    try {
      if (auto* thing = Any<Draggable>()) game.Press(thing->object);
      const float x = std::uniform_real_distribution(-7.0f, 7.0f)(random);
      game.Move({x, std::uniform_real_distribution(1.0f, 8.0f)(random)}, 0.1f);
      if (random() % 4 == 0) {
        auto* door = Any<RoomNavigator>();
        // What is carried further would count as lost.
        if (door && door->goToRoom && std::ranges::count(kRooms, door->goToRoom->name))
          game.Tap(door->object, 1);
        game.Wait(1);
      }
      game.Release();
    } catch (const std::exception&) {
      // It was off the screen.
    }
  }

  void PlayForEver(unsigned seed) {
    for (random.seed(seed);;) {
      CarrySomething();
      if (random() % 5 == 0) game.Pause(), game.Resume();
      game.Wait(0.3f);
    }
  }

  std::multiset<std::string> AllThings() {
    std::multiset<std::string> things;
    for (const char* room : kRooms) {
      if (!IsIn(room)) GoTo(game, room);
      for (const Draggable* thing : Scenes::All<Draggable>(Inactive::Include)) {
        // Of several copies of a person one stays, with what she wears.
        const bool isWearable =
            thing->Get<OutfitBase>() || thing->Get<Gloves>() || thing->Get<DraggableCharacterEffects>();
        if (thing->Get<ShareableClone>() || isWearable) continue;
        // The wagon has come along from room to room with what is in it.
        const bool rides = thing->object->GetAbove<Shareable>(Inactive::Include) &&
                           !thing->object->GetAbove<ShareableClone>(Inactive::Include);
        if (!rides || room == std::string("Town")) things.insert(thing->object->name);
      }
    }
    return things;
  }

  TestGame game;
  RoomManager* rooms;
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
      Guarded("playing", nullptr, [&] { Player(folder.path).PlayForEver(unsigned(i)); });
      _exit(1);
    }
    usleep(std::uniform_int_distribution(100'000, 600'000)(random));
    kill(child, SIGKILL);
    int end;
    waitpid(child, &end, 0);
    ASSERT_TRUE(WIFSIGNALED(end) && WTERMSIG(end) == SIGKILL) << "it ended by itself: " << end;
    Player player(folder.path);
    ASSERT_THAT(player.AllThings(), testing::ElementsAreArray(things)) << i;
    ASSERT_THAT(player.game.Errors(), IsEmpty()) << i;
  }
}

// A game in a process of its own, which plays whenever it is its turn.
class Sibling {
 public:
  Sibling(const std::filesystem::path& data, unsigned seed) {
    int wire[2];
    if (socketpair(AF_UNIX, SOCK_STREAM, 0, wire) != 0) throw std::runtime_error("no wire");
    _process = fork();
    _wire = wire[_process ? 0 : 1];
    close(wire[_process ? 1 : 0]);
    if (_process) return;
    Guarded("playing", nullptr, [&] {
      Player player(data);
      player.random.seed(seed);
      for (char word = 0; read(_wire, &word, 1) == 1;) {
        player.game.Resume();
        player.game.Wait(1);
        for (int i = 0; i < 4; ++i) player.CarrySomething();
        player.game.Pause();
        word = player.game.Errors().empty() ? 'y' : 'n';
        std::ignore = write(_wire, &word, 1);
      }
    });
    _exit(1);
  }
  ~Sibling() {
    close(_wire);
    kill(_process, SIGKILL);
    waitpid(_process, nullptr, 0);
  }
  // Until the game is put away again. False when something went wrong in it.
  bool Play() {
    char word = 0;
    std::ignore = write(_wire, &word, 1);
    return read(_wire, &word, 1) == 1 && word == 'y';
  }

 private:
  int _wire;
  pid_t _process;
};

TEST(Town, GamesThatTakeTurnsNeitherLoseNorDoubleAThing) {
  const TestFolder folder;
  const auto things = Player(folder.path).AllThings();
  {
    Sibling first(folder.path, 1);
    ASSERT_TRUE(first.Play());
    Sibling second(folder.path, 2);
    for (int i = 0; i < 3; ++i) ASSERT_TRUE(second.Play() && first.Play()) << i;
  }
  Player player(folder.path);
  EXPECT_EQ(player.AllThings(), things);
  EXPECT_THAT(player.game.Errors(), IsEmpty());
}

TEST(Town, APreviewIsNeverSaved) {
  const TestFolder folder;
  const auto countVases = [] {
    const std::vector<SpriteRenderer*> pictures = Scenes::All<SpriteRenderer>();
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
