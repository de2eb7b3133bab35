#include <gmock/gmock.h>

#include <set>

#include "engine/log/ShowFrom.h"
#include "engine/reflection/Hash.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Draggable.h"
#include "tests/Visits.h"
#include "tests/games/RandomGame.h"
#include "tests/games/Scripts.h"
#include "tests/games/TownState.h"

namespace {

constexpr int kMostGestures = 40, kMeddling = 400;
constexpr float kPatience = 14;  // seconds, in which a balloon reaches the ceiling, and all else is over too
constexpr float kLongestWork = 60, kGivesBack = 3;  // seconds, of a machine
constexpr float kSamePlace = 0.1f;                  // units

struct Script {
  std::string room;
  Gestures gestures;
};

// Plays in a town in which every room has been opened once, and knows how all things are there.
class RandomGames : public testing::TestWithParam<int> {
 protected:
  static void SetUpTestSuite() {
    if (_town) return;  // it takes long
    Log::ShowFrom(Log::Kind::Exception);
    _town = std::make_unique<Town>();
    _town->rooms = InhabitedRooms();
    Faults faults;
    LookAt(_town->folder.path, _town->rooms, faults);
    _town->state = LookAt(_town->folder.path, _town->rooms, faults);
    _town->files = ReadRoomFiles(_town->folder.path);
    ASSERT_THAT(faults, testing::IsEmpty());
  }

  // Plays the script, or writes a new one from the seed.
  static Faults Try(Script& script, std::optional<unsigned> seed = {}, std::string* story = nullptr);
  static std::string RoomFor(int seed) { return _town->rooms[std::size_t(seed) % _town->rooms.size()]; }
  // Whatever has changed. What is lost, or cannot be had any more, is a fault.
  static TownState ComeBackTo(const std::filesystem::path& data, Faults& faults);
  static std::vector<std::string> ChangedRooms(const std::filesystem::path& data);

  struct Town {
    Folder folder;
    std::vector<std::string> rooms;
    TownState state;
    SavedRooms files;
  };
  static inline std::unique_ptr<Town> _town;

 private:
  static bool HasCopies(const std::string& person);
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

TownState RandomGames::ComeBackTo(const std::filesystem::path& data, Faults& faults) {
  const std::vector<std::string> rooms = ChangedRooms(data);
  if (rooms.empty()) return {};
  TownState now = LookAt(data, rooms, faults);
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
  return now;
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
  std::ranges::copy(Compare(waited, ComeBackTo(left->path, faults)), std::back_inserter(faults));
  return faults;
}

// Tells the shortest story that still goes wrong.
template <class Try>
void Expect(int seed, const std::string& room, Try&& play) {
  Script script{room, {}};
  if (play(script, unsigned(seed), nullptr).empty()) return;
  script.gestures = Shrink(std::move(script.gestures), [&](const Gestures& shorter) {
    Script other{script.room, shorter};
    return !play(other, {}, nullptr).empty();
  });
  std::string story;
  const Faults faults = play(script, {}, &story);
  ADD_FAILURE() << "game " << seed << "\n" << story << testing::PrintToString(faults);
}

TEST_P(RandomGames, LeaveEverythingWhereAChildFindsItAgain) { Expect(GetParam(), RoomFor(GetParam()), Try); }

INSTANTIATE_TEST_SUITE_P(Seeds, RandomGames, Seeds(100));

// While the game goes on, some of them may go.
template <class T>
std::vector<Ref<T>> Kept(const std::vector<T*>& all) {
  return {all.begin(), all.end()};
}

// Here children get in the way of machines, then let go, and wait as long as any machine works.
class MeddlingGames : public RandomGames {
 protected:
  static Faults Try(Script& script, std::optional<unsigned> seed, std::string* story);

 private:
  static void TakeBack(RandomGame& child);
  static void PressWhatHolds(TestGame& game, const Ref<Draggable>& thing);
  static bool IsStuckAt(Vector2 place, const std::string& room);
  static bool IsDead(int id, const TownState& town);
  static void AddStuckThings(const TownState& town, Faults& faults);
};

// What a machine keeps from fingers stands where it had such a thing from the beginning.
bool MeddlingGames::IsStuckAt(Vector2 place, const std::string& room) {
  return std::ranges::none_of(_town->state, [&](const auto& known) {
    const ObjectState& one = known.second;
    return one.isLockedIn && RoomOf(one) == room && (one.place - place).Length() < kSamePlace;
  });
}

// A button that answered at first, and none of its machine does now.
bool MeddlingGames::IsDead(int id, const TownState& town) {
  const auto before = _town->state.find(id);
  if (before == _town->state.end() || before->second.answers != true) return false;
  const auto machineOf = [](const ObjectState& button) {
    return button.name.substr(0, button.name.rfind('/'));
  };
  const std::string machine = machineOf(town.at(id));
  return std::ranges::none_of(
      town, [&](const auto& one) { return one.second.answers == true && machineOf(one.second) == machine; });
}

void MeddlingGames::AddStuckThings(const TownState& town, Faults& faults) {
  for (const auto& [id, state] : town) {
    if (state.isLockedIn && IsStuckAt(state.place, RoomOf(state))) faults.push_back(state.name + " is stuck");
    if (state.answers == false && IsDead(id, town)) faults.push_back(state.name + " is dead");
  }
}

// A machine may wait for the right button before it gives something back.
void MeddlingGames::PressWhatHolds(TestGame& game, const Ref<Draggable>& thing) {
  const Transform* machine = thing->transform;
  while (machine && !machine->object->GetBelow<Clickable>()) machine = machine->Parent();
  if (!machine) return;
  for (const Ref<Clickable>& button : Kept(machine->object->AllBelow<Clickable>())) {
    if (!thing || !IsLockedIn(thing)) return;
    if (button && button->clickableCollider->IsEnabled()) button->SimulateTap();
    game.Wait(kGivesBack);
  }
}

void MeddlingGames::TakeBack(RandomGame& child) {
  for (const Ref<Draggable>& thing : Kept(Scenes::All<Draggable>())) {
    const bool isHeld = thing && IsLockedIn(thing);
    if (isHeld && IsStuckAt(thing->transform->Position().XY(), child.Room())) {
      PressWhatHolds(child.game, thing);
    }
  }
}

Faults MeddlingGames::Try(Script& script, std::optional<unsigned> seed, std::string* story) {
  const Folder played(_town->folder);
  Faults faults;
  {
    RandomGame child(played.path, script.room);
    if (seed) {
      Meddling ideas(*seed);
      script.gestures = child.Play(ideas, kMeddling);
    } else {
      child.Play(script.gestures);
    }
    child.LetGo();
    if (story) *story = child.Story() + "wait 60\nquit\n";
    KeepPetsQuiet();
    child.game.Wait(kLongestWork);
    TakeBack(child);
    AddStuckThings(LookAround(child.game, 1), faults);
    for (const std::string& room : ChangedRooms(played.path)) {
      if (IsIn(room)) continue;
      GoTo(child.game, room);
      TakeBack(child);
    }
    child.game.Quit();
    AddErrors(child.game, faults);
  }
  AddStuckThings(ComeBackTo(played.path, faults), faults);
  return faults;
}

TEST_P(MeddlingGames, GetBackWhatMachinesTake) { Expect(GetParam(), RoomFor(GetParam()), Try); }

INSTANTIATE_TEST_SUITE_P(Seeds, MeddlingGames, Seeds(25));

}  // namespace
