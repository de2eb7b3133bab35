/*
 * Builds one town, opens its inhabited rooms and remembers what they then hold as the measure for
 * later games. Each game plays in a copy; ComeBackTo then looks at the rooms whose files have
 * changed and reports new trouble, losses and doubles. SetUpTestSuite has to run first, as the
 * rest relies on _town.
 */
#include "tests/games/KnownTown.h"

#include <gmock/gmock.h>

#include <algorithm>
#include <set>

#include "engine/log/ShowFrom.h"
#include "engine/reflection/Hash.h"

void KnownTown::SetUpTestSuite() {
  if (_town) return;  // it takes long
  Log::ShowFrom(Log::Kind::Exception);
  _town = std::make_unique<Town>();
  _town->rooms = InhabitedRooms();
  Faults faults;
  // The first look opens the rooms; the second sees what that has left, and is the one kept. The
  // files are read after both, to match it.
  LookAt(_town->folder.path, _town->rooms, faults);
  _town->state = LookAt(_town->folder.path, _town->rooms, faults);
  _town->files = ReadRoomFiles(_town->folder.path);
  ASSERT_THAT(faults, testing::IsEmpty());
}

Faults KnownTown::FaultsOf(const std::string& room, const Play& play, std::string& story) {
  const Folder played(_town->folder);
  auto child = std::make_unique<RandomGame>(played.path, room);
  play(*child);
  return FaultsAfter(std::move(child), played, story);
}

std::vector<std::string> KnownTown::ChangedRooms(const std::filesystem::path& data) {
  const SavedRooms files = ReadRoomFiles(data);
  std::vector<std::string> changed;
  for (const std::string& room : _town->rooms) {
    // Files go by the hash of the room's name. A room without a file in this data counts as
    // unchanged.
    const std::string file = std::to_string(GetInt32Hash(room));
    if (files.contains(file) && files.at(file) != _town->files.at(file)) changed.push_back(room);
  }
  return changed;
}

// Only one of them stays where two meet.
bool KnownTown::HasCopies(const std::string& person) {
  std::set<std::string> homes;
  for (const auto& [id, state] : _town->state) {
    if (state.person == person) homes.insert(RoomOf(state));
  }
  return !person.empty() && homes.size() > 1;
}

// A toy may wait hidden in its box from the beginning, but not in somebody's hand.
static bool IsKept(const ObjectState& before, const ObjectState& now) {
  // The last name but one: Box for Shelf/Box/Toy. A name without a slash is its own holder.
  const auto holderOf = [](const ObjectState& state) {
    const std::string path = state.name.substr(0, state.name.rfind('/'));
    return path.substr(path.rfind('/') + 1);
  };
  return before.person == now.person || holderOf(before) == holderOf(now);
}

TownState KnownTown::ComeBackTo(const std::filesystem::path& data, Faults& faults, int looks) {
  const std::vector<std::string> rooms = ChangedRooms(data);
  if (rooms.empty()) return {};
  TownState now = LookAt(data, rooms, faults, Purpose::Compare, looks);
  for (const auto& [id, state] : now) {
    const auto before = _town->state.find(id);
    const bool wasSo = before != _town->state.end() && before->second.trouble == state.trouble &&
                       IsKept(before->second, state);
    if (!wasSo && !state.trouble.empty()) faults.push_back(state.name + " " + state.trouble);
  }
  for (const auto& [id, state] : _town->state) {
    const bool hasLeft = std::ranges::count(rooms, RoomOf(state));  // the file in which it was
    if (hasLeft && !state.isLasting) continue;                      // a coin may have been spent
    // Must turn up in the changed rooms exactly if its first room is one of them. A toy seen in a
    // changed Playroom while its Kitchen is unchanged still lies in the Kitchen's file, and so is
    // there twice.
    if (state.isThing && hasLeft != now.contains(id) && !HasCopies(state.person)) {
      faults.push_back(state.name + (hasLeft ? " is gone" : " is there twice"));
    }
  }
  return now;
}
