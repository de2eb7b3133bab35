#include "framework/rooms/RoomManager.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "tests/games/KnownTown.h"
#include "tests/games/RandomGame.h"

namespace {

constexpr int kMostGestures = 40;
constexpr float kPatience = 14;  // seconds, in which a balloon reaches the ceiling, and all else is over too

class RandomGames : public KnownTown {
  Faults FaultsAfter(std::unique_ptr<RandomGame> child, const Folder& played, std::string& story) override;
};

// The child was called away in the middle of something: the room has to be as if it had played on and waited
// until that was over.
Faults RandomGames::FaultsAfter(std::unique_ptr<RandomGame> child, const Folder& played, std::string& story) {
  story = child->Story() + "quit\n";
  child->game.Pause();
  const Folder left(played);
  // Both go on to count from here, and may give one number to two different fruits.
  const SceneObject* firstNew = SceneObject::Create("firstNew");
  const int firstNewNumber = Find<RoomManager>()->AssetDatabase().GetIdentifier(firstNew->InstanceId());
  child->game.Resume();
  KeepPetsQuiet();
  child->LetGo();
  child->game.WaitUntil([&] { return !child->Room().empty(); });
  child->game.Wait(kPatience);
  TownState waited = LookAround(child->game);
  std::erase_if(waited, [&](const auto& one) { return one.first >= firstNewNumber; });
  Faults faults;
  AddErrors(child->game, faults);
  child.reset();
  const TownState now = ComeBackTo(left.path, faults);
  if (!HasMovedOn(waited, now)) std::ranges::copy(Compare(waited, now), std::back_inserter(faults));
  return faults;
}

TEST_P(RandomGames, LeaveEverythingWhereAChildFindsItAgain) {
  const int seed = GetParam();
  const std::string& room = _town->rooms[std::size_t(seed) % _town->rooms.size()];
  Gestures gestures;
  std::string story;
  const auto improvise = [&](RandomGame& child) {
    Ideas ideas{unsigned(seed)};
    child.Play(ideas, 1 + seed * 7 % kMostGestures);
    gestures = child.Gestures();
  };
  if (FaultsOf(room, improvise, story).empty()) return;
  const auto faultsOf = [&](const Gestures& script) {
    return FaultsOf(
        room, [&](RandomGame& child) { child.Play(script); }, story);
  };
  gestures = Shrink(gestures, [&](const Gestures& shorter) { return !faultsOf(shorter).empty(); });
  const Faults faults = faultsOf(gestures);
  ADD_FAILURE() << "game " << seed << "\n" << story << testing::PrintToString(faults);
}

INSTANTIATE_TEST_SUITE_P(Seeds, RandomGames, Seeds(100));

}  // namespace
