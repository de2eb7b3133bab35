#include <gmock/gmock.h>

#include "engine/log/ShowFrom.h"
#include "framework/rooms/CurrencyManager.h"
#include "game/progress/rewards/MenuOrvelPass.h"
#include "tests/Visits.h"
#include "tests/games/PlayOn.h"
#include "tests/games/RandomGame.h"
#include "tests/games/Scripts.h"

namespace {

constexpr int kShortestLife = 250, kLongestLife = 450;  // gestures
constexpr int kDiamonds = 500;                          // in the season pass, where nothing takes any

using Counts = std::map<std::string, int>;  // by name

std::string NameOf(const ObjectState& state) { return state.name.substr(state.name.rfind('/') + 1); }

Counts CountThings(const TownState& town) {
  Counts counts;
  for (const auto& [id, state] : town) {
    if (state.isThing) ++counts[NameOf(state)];
  }
  return counts;
}

// What has to be there whatever a child does. Of all copies of somebody one stays, with what that one wears;
// what any of them holds stays too.
Counts CountBelongings(const TownState& town) {
  Counts belongings;
  using Homes = std::set<std::string>;
  std::map<std::string, Homes> homes;                              // of each person
  std::map<std::pair<std::string, std::string>, Homes> wardrobes;  // in which she has such clothes
  for (const auto& [id, state] : town) {
    if (!state.person.empty()) homes[state.person].insert(RoomOf(state));
  }
  for (const auto& [id, state] : town) {
    if (!state.isThing || !state.isLasting) continue;
    if (state.person.empty() || state.name.find("/Hand ") != state.name.npos) {
      ++belongings[NameOf(state)];
    } else {
      wardrobes[{state.person, NameOf(state)}].insert(RoomOf(state));
    }
  }
  for (const auto& [owned, rooms] : wardrobes) {
    if (rooms.size() == homes[owned.first].size()) ++belongings[owned.second];
  }
  return belongings;
}

// Of a town that has been seen whole, only what the games of the family know of pictures and sounds. To pack
// these anew takes longer than a whole life.
void KeepPictures(const std::filesystem::path& data, const std::filesystem::path& in) {
  for (const auto& file : std::filesystem::recursive_directory_iterator(data)) {
    if (file.path().stem() != "DiskAssets") continue;
    const auto copy = in / std::filesystem::relative(file.path(), data);
    std::filesystem::create_directories(copy.parent_path());
    std::filesystem::copy_file(file.path(), copy);
  }
}

// The pass looks at the clock when a room opens.
int DiamondsBehindADoor(TestGame& game) {
  GoTo(game, IsIn("Kitchen") ? "Playroom" : "Kitchen");
  return Find<CurrencyManager>()->GetDiamonds();
}

// Long lives of a child in a new town: from the main menu on, with several starts, and other games of the
// family in between.
class LongGames : public testing::TestWithParam<int> {
 protected:
  static void SetUpTestSuite() {
    Log::ShowFrom(Log::Kind::Exception);
    rooms = InhabitedRooms();
    Faults faults;
    const Folder folder;
    const TownState town = LookAt(folder.path, rooms, faults, Purpose::Count);
    belongings = CountBelongings(town);
    for (const auto& [id, state] : town) {
      if (!state.trouble.empty()) outOfReach.insert(NameOf(state));
    }
    ASSERT_THAT(faults, testing::IsEmpty());
    newTown = new Folder;
    KeepPictures(folder.path, newTown->path);
  }
  static void TearDownTestSuite() { delete newTown; }

  static Faults Try(Gestures& gestures, std::optional<unsigned> seed = {}, std::string* story = nullptr);

  static inline Folder* newTown = nullptr;
  static inline std::vector<std::string> rooms;
  static inline Counts belongings;
  static inline std::set<std::string> outOfReach;  // from the beginning
};

Faults LongGames::Try(Gestures& gestures, std::optional<unsigned> seed, std::string* story) {
  const Folder folder(*newTown);
  Faults faults;
  {
    RandomGame child(folder.path, "MainMenu");
    // In a pass that has begun, and written down.
    Scenes::Get<MenuOrvelPass>(Inactive::Include)->ShowButtons(true);
    Find<CurrencyManager>()->AddDiamonds(kDiamonds);
    child.game.Pause();
    child.game.Resume();
    child.game.WaitUntil(PlayedRoom);
    if (seed) {
      Plans plans(*seed);
      child.Play(plans, kShortestLife + int(*seed * 7 % (kLongestLife - kShortestLife)));
      gestures = child.Gestures();
    } else {
      child.Play(gestures);
    }
    child.LetGo();
    child.SetClockRight();
    TryToPlayOn(child.game, faults);
    const bool isOwnPass =
        child.Story().find("--app") == std::string::npos;  // here two games share the record
    if (isOwnPass && DiamondsBehindADoor(child.game) < kDiamonds) faults.emplace_back("the pass is lost");
    child.game.Quit();
    if (story) *story = child.Story() + "quit\n";
    AddErrors(child.game, faults);
  }
  const TownState town = LookAt(folder.path, rooms, faults, Purpose::Count);
  for (const auto& [id, state] : town) {
    if (!state.trouble.empty() && !outOfReach.contains(NameOf(state))) {
      faults.push_back(state.name + " " + state.trouble);
    }
  }
  Counts counts = CountThings(town);
  for (const auto& [name, count] : belongings) {
    if (counts[name] < count) {
      faults.push_back(name + ": " + std::to_string(counts[name]) + " of " + std::to_string(count));
    }
  }
  return faults;
}

TEST_P(LongGames, LoseNothing) {
  const int seed = GetParam();
  Gestures gestures;
  if (Try(gestures, unsigned(seed)).empty()) return;
  gestures = Shrink(std::move(gestures), [](Gestures shorter) { return !Try(shorter).empty(); });
  std::string story;
  const Faults faults = Try(gestures, {}, &story);
  ADD_FAILURE() << "game " << seed << "\n" << story << testing::PrintToString(faults);
}

INSTANTIATE_TEST_SUITE_P(Seeds, LongGames, Seeds(12));

}  // namespace
