#include <gmock/gmock.h>

#include <set>

#include "engine/log/ShowFrom.h"
#include "engine/reflection/Hash.h"
#include "tests/games/RandomGame.h"
#include "tests/games/Scripts.h"
#include "tests/games/TownState.h"

namespace {

constexpr int kMostGestures = 40;
constexpr float kPatience = 14;  // seconds, in which a balloon reaches the ceiling, and all else is over too

struct Script {
  std::string room;
  Gestures gestures;
};

// Plays in a town in which every room has been opened once, and knows how all things are there.
class RandomGames : public testing::TestWithParam<int> {
 protected:
  static void SetUpTestSuite() {
    Log::ShowFrom(Log::Kind::Exception);
    _town = new Town;
    _town->rooms = InhabitedRooms();
    Faults faults;
    LookAt(_town->folder.path, _town->rooms, faults);
    _town->state = LookAt(_town->folder.path, _town->rooms, faults);
    _town->files = ReadRoomFiles(_town->folder.path);
    ASSERT_THAT(faults, testing::IsEmpty());
  }
  static void TearDownTestSuite() { delete _town; }

  // Plays the script, or writes a new one from the seed.
  static Faults Try(Script& script, std::optional<unsigned> seed = {}, std::string* story = nullptr);
  static std::string RoomFor(int seed) { return _town->rooms[std::size_t(seed) % _town->rooms.size()]; }

 private:
  struct Town {
    Folder folder;
    std::vector<std::string> rooms;
    TownState state;
    SavedRooms files;
  };

  static std::vector<std::string> ChangedRooms(const std::filesystem::path& data);
  static bool HasCopies(const std::string& person);

  static inline Town* _town = nullptr;
};

std::vector<std::string> RandomGames::ChangedRooms(const std::filesystem::path& data) {
  const SavedRooms files = ReadRoomFiles(data);
  std::vector<std::string> changed;
  for (const std::string& room : _town->rooms) {
    const std::string file = std::to_string(GetInt32Hash(room));
    if (files.contains(file) && files.at(file) != _town->files.at(file)) changed.push_back(room);
  }
  return changed;
}

// Only one of them stays where two meet.
bool RandomGames::HasCopies(const std::string& person) {
  std::set<std::string> homes;
  for (const auto& [id, state] : _town->state) {
    if (state.person == person) homes.insert(RoomOf(state));
  }
  return !person.empty() && homes.size() > 1;
}

// What a child finds wrong the next time. It was called away in the middle of something: the room has to be
// as if it had played on and waited until that was over.
Faults RandomGames::Try(Script& script, std::optional<unsigned> seed, std::string* story) {
  const Folder played(_town->folder);
  Faults faults;
  TownState waited;
  std::optional<Folder> left;
  {
    RandomGame child(played.path, script.room);
    if (seed) {
      script.gestures = child.Play(*seed, 1 + int(*seed * 7 % kMostGestures));
    } else {
      child.Play(script.gestures);
    }
    child.game.Pause();
    left.emplace(played);
    child.game.Resume();
    KeepPetsQuiet();
    child.LetGo();
    if (story) *story = child.Story() + "quit\n";
    child.game.WaitUntil([&] { return !child.Room().empty(); });
    child.game.Wait(kPatience);
    waited = LookAround(child.game);
    AddErrors(child.game, faults);
  }
  const std::vector<std::string> rooms = ChangedRooms(left->path);
  if (rooms.empty()) return faults;
  const TownState now = LookAt(left->path, rooms, faults);
  for (const auto& [id, state] : now) {
    const auto before = _town->state.find(id);
    const bool isNew = before == _town->state.end() || before->second.trouble.empty();
    if (isNew && !state.trouble.empty()) faults.push_back(state.name + " " + state.trouble);
  }
  for (const auto& [id, state] : _town->state) {
    const bool hasLeft = std::ranges::count(rooms, RoomOf(state));  // the file in which it was
    if (hasLeft && !state.isLasting) continue;                      // a coin may have been spent
    if (state.isThing && hasLeft != now.contains(id) && !HasCopies(state.person)) {
      faults.push_back(state.name + (hasLeft ? " is gone" : " is there twice"));
    }
  }
  std::ranges::copy(Compare(waited, now), std::back_inserter(faults));
  return faults;
}

TEST_P(RandomGames, LeaveEverythingWhereAChildFindsItAgain) {
  const int seed = GetParam();
  Script script{RoomFor(seed), {}};
  if (Try(script, unsigned(seed)).empty()) return;
  script.gestures = Shrink(std::move(script.gestures), [&](const Gestures& shorter) {
    Script other{script.room, shorter};
    return !Try(other).empty();
  });
  std::string story;
  const Faults faults = Try(script, {}, &story);
  ADD_FAILURE() << "game " << seed << "\n" << story << testing::PrintToString(faults);
}

INSTANTIATE_TEST_SUITE_P(Seeds, RandomGames, Seeds(100));

}  // namespace
