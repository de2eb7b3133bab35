/*
 * Gives the random games their temporary folders, their rooms, their numbers and the errors they
 * logged. FIRST, GAMES and DAY in the environment change which numbers are played.
 */
#include "tests/games/Scripts.h"

#include <cstdlib>
#include <numeric>

#include "tests/Visits.h"

namespace fs = std::filesystem;

namespace {

// The sample games share one list of all of them, where each finds itself.
constexpr const char* kSampleError = "in promotion screen, please remove it!";

int FromEnvironment(const char* name, int otherwise) {
  const char* value = std::getenv(name);
  return value ? std::atoi(value) : otherwise;
}

}  // namespace

Folder::Folder() {
  std::string name = fs::temp_directory_path() / "town-games-XXXXXX";
  // mkdtemp writes the real name over the six X, so the string must not be constant.
  path = mkdtemp(name.data());
}
// Makes a folder of its own first and fills it, so that each object removes only its own files.
Folder::Folder(const Folder& other) : Folder() {
  fs::copy(other.path, path, fs::copy_options::recursive | fs::copy_options::overwrite_existing);
}
Folder::~Folder() { fs::remove_all(path); }

std::vector<std::string> InhabitedRooms() {
  TestGame game({.content = "content"});
  std::vector<std::string> rooms = RoomsToVisit();
  std::erase(rooms, "MainMenu");
  return rooms;
}

void AddErrors(const TestGame& game, Faults& faults) {
  for (const std::string& error : game.Errors()) {
    if (!error.ends_with(kSampleError)) faults.push_back("while playing: " + error);
  }
}

static testing::internal::ParamGenerator<int> Games(int first, int count) {
  first = FromEnvironment("FIRST", first);
  return testing::Range(first, first + FromEnvironment("GAMES", count));
}

testing::internal::ParamGenerator<int> Seeds(int count) { return Games(0, count); }

testing::internal::ParamGenerator<int> Turns(int count) {
  // With DAY 2 and a count of 3 the games are 6, 7 and 8; FIRST goes before this.
  return Games(FromEnvironment("DAY", 0) * count, count);
}

std::size_t TurnOf(int turn, std::size_t count) {
  // With 40 rooms the turns give 0, 9, 18, 27 and so on. The count must not be 0.
  std::size_t step = 1009;
  while (std::gcd(step, count) > 1) ++step;  // so that none is left out
  return std::size_t(turn) * step % count;
}
