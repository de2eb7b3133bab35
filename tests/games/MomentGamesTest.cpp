/*
 * Plays one moment in one room, gives the machines time to end, and checks that nothing is stuck,
 * lost or still running. ExpectAt picks the moment from the list that PlacesOf makes for each
 * finder, and plays it through FaultsOf, which hands the game on to FaultsAfter. There the child
 * presses what still holds something, looks around and quits, and the saved rooms are compared
 * with the known town. _leavesNoTrace and _noticed carry what the moment told over to that check.
 */
#include <map>

#include "framework/interaction/Clickable.h"
#include "framework/interaction/Draggable.h"
#include "tests/Visits.h"
#include "tests/games/KnownTown.h"
#include "tests/games/Moments.h"

namespace {

constexpr float kLongestWork = 60, kGivesBack = 3;  // seconds, of a machine
constexpr float kSamePlace = 0.1f;                  // units
constexpr Vector2 kWidePhone{2400, 1080};           // pixels: two fingers reach far

// Here a child lets go after one of all those moments, and waits as long as any machine works.
class MomentGames : public KnownTown {
 protected:
  using FindMoments = std::vector<Moment> (*)();
  void ExpectAt(int number, FindMoments find);

 private:
  using Places = std::vector<std::pair<std::string, std::size_t>>;  // a room, and a moment in it
  static const Places& PlacesOf(FindMoments find);

  Faults FaultsAfter(std::unique_ptr<RandomGame> child, const Folder& played, std::string& story) override;
  static void TakeBack(RandomGame& child);
  static void PressWhatHolds(TestGame& game, const Ref<Draggable>& thing);
  static bool IsStuckAt(Vector2 place, const std::string& room);
  static bool IsDead(int id, const TownState& town);
  static bool WasBusy(int id);
  static void AddStuckThings(const TownState& town, Faults& faults);

  bool _leavesNoTrace = false;
  Faults _noticed;
};

const MomentGames::Places& MomentGames::PlacesOf(FindMoments find) {
  // Shared by both suites below, since counting opens each room. Only numbers are kept: the
  // moments belong to the game in which they were found, so ExpectAt asks find again in its own.
  static std::map<FindMoments, Places> known;
  Places& places = known[find];
  if (!places.empty()) return places;
  for (const std::string& room : _town->rooms) {
    const Folder folder(_town->folder);
    const RandomGame child(folder.path, room);
    const std::size_t count = find().size();
    for (std::size_t moment = 0; moment < count; ++moment) places.emplace_back(room, moment);
  }
  return places;
}

void MomentGames::ExpectAt(int number, FindMoments find) {
  const Places& places = PlacesOf(find);
  const auto& [room, moment] = places[TurnOf(number, places.size())];
  const auto play = [&](RandomGame& child) {
    child.Do({Gesture::Kind::Screen, 0, kWidePhone});
    Hands hands(child);
    _leavesNoTrace = find().at(moment)(hands);
    _noticed = hands.faults;
  };
  std::string story;
  const Faults faults = FaultsOf(room, play, story);
  if (!faults.empty()) ADD_FAILURE() << "game " << number << "\n" << story << testing::PrintToString(faults);
}

// What a machine keeps from fingers stands where it had such a thing from the beginning.
bool MomentGames::IsStuckAt(Vector2 place, const std::string& room) {
  // Goes by place and not by id, so another thing may lie where a locked one lay. At 0.05 units
  // from such a spot it is not stuck; at 0.2 it is, unless another spot is near.
  return std::ranges::none_of(_town->state, [&](const auto& known) {
    const ObjectState& one = known.second;
    return one.isLockedIn && RoomOf(one) == room && (one.place - place).Length() < kSamePlace;
  });
}

// A button that answered at first, and none of its machine does now.
bool MomentGames::IsDead(int id, const TownState& town) {
  const auto before = _town->state.find(id);
  if (before == _town->state.end() || before->second.answers != true) return false;
  // Buttons under the same parent are one machine: while Oven/Right answers, a silent Oven/Left is
  // not dead.
  const auto machineOf = [](const ObjectState& button) {
    return button.name.substr(0, button.name.rfind('/'));
  };
  const std::string machine = machineOf(town.at(id));
  return std::ranges::none_of(
      town, [&](const auto& one) { return one.second.answers == true && machineOf(one.second) == machine; });
}

bool MomentGames::WasBusy(int id) {
  const auto before = _town->state.find(id);
  return before != _town->state.end() && before->second.isBusy;
}

void MomentGames::AddStuckThings(const TownState& town, Faults& faults) {
  for (const auto& [id, state] : town) {
    if (state.isLockedIn && IsStuckAt(state.place, RoomOf(state))) faults.push_back(state.name + " is stuck");
    if (state.isBusy && !WasBusy(id)) faults.push_back(state.name + " goes on though nothing works on it");
    if (state.answers == false && IsDead(id, town)) faults.push_back(state.name + " is dead");
  }
}

// A machine may wait for the right button before it gives something back.
void MomentGames::PressWhatHolds(TestGame& game, const Ref<Draggable>& thing) {
  // Climbs to the nearest object with a button below it, and does nothing if there is none. Each
  // button gets its three seconds, until the thing is free or gone.
  const Transform* machine = thing->transform;
  while (machine && !machine->object->GetBelow<Clickable>()) machine = machine->Parent();
  if (!machine) return;
  for (const Ref<Clickable>& button : Kept(machine->object->AllBelow<Clickable>())) {
    if (!thing || !IsLockedIn(thing)) return;
    if (button && button->clickableCollider->IsEnabled()) button->SimulateTap();
    game.Wait(kGivesBack);
  }
}

void MomentGames::TakeBack(RandomGame& child) {
  for (const Ref<Draggable>& thing : Kept(Scenes::All<Draggable>())) {
    const bool isHeld = thing && IsLockedIn(thing);
    if (isHeld && IsStuckAt(thing->transform->Position().XY(), child.Room())) {
      PressWhatHolds(child.game, thing);
    }
  }
}

Faults MomentGames::FaultsAfter(std::unique_ptr<RandomGame> child, const Folder& played, std::string& story) {
  // Told now, because the child is gone before the end. The 60 is that of kLongestWork and has to
  // change with it.
  story = child->Story() + "wait 60\nquit\n";
  Faults faults = _noticed;
  child->LetGo();
  KeepPetsQuiet();
  child->game.Wait(kLongestWork);
  // Before the look around, so that what a button can still free does not count as stuck.
  TakeBack(*child);
  AddStuckThings(LookAround(child->game, 1), faults);
  // Things may have been taken through doors and be held elsewhere. The present room has had its
  // turn.
  for (const std::string& room : ChangedRooms(played.path)) {
    if (IsIn(room)) continue;
    GoTo(child->game, room);
    TakeBack(*child);
  }
  child->game.Quit();
  AddErrors(child->game, faults);
  // The game has to be over before the same folder is opened again.
  child.reset();
  const TownState now = ComeBackTo(played.path, faults, _leavesNoTrace ? kLooks : 1);
  AddStuckThings(now, faults);
  // Only for moments that returned true; after the others the town may differ, as long as nothing
  // is lost or stuck.
  if (_leavesNoTrace) std::ranges::copy(Compare(_town->state, now), std::back_inserter(faults));
  return faults;
}

class MeddlingGames : public MomentGames {};
TEST_P(MeddlingGames, GetBackWhatMachinesTake) { ExpectAt(GetParam(), MeddlingMoments); }
INSTANTIATE_TEST_SUITE_P(Seeds, MeddlingGames, Turns(25));

class TravellingGames : public MomentGames {};
TEST_P(TravellingGames, BringEverybodyBackWhole) { ExpectAt(GetParam(), TravellingMoments); }
INSTANTIATE_TEST_SUITE_P(Seeds, TravellingGames, Turns(15));

}  // namespace
