/*
 * Damages what a played town has saved and checks that the game can still be played from it. A
 * town in which every room has been visited is built once and then read or copied, so each test
 * harms its own folder or bytes in memory. One test flips each bit of the JSON files, one blanks
 * or cuts all rooms, and one shortens a room that holds a guest. The seeded tests damage one file
 * and play it in a forked child, so a crash or a freeze there is only a bad exit status here.
 */
#include <gmock/gmock.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdlib>
#include <fstream>
#include <random>

#include "engine/device/TwoCopies.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/log/ShowFrom.h"
#include "engine/reflection/Hash.h"
#include "engine/scenes/Resources.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/serializer/SerializationReader.h"
#include "tests/Visits.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/games/RandomGame.h"
#include "tests/support/Heard.h"

namespace fs = std::filesystem;

namespace {

constexpr int kDamages = 6;        // records of a room, or bytes of another file
constexpr int kGestures = 30;      // in it
constexpr int kMostMissing = 200;  // bytes at the end of a room
constexpr rlim_t kLongest = 60;    // seconds of work, until it counts as frozen

// A word that is no number counts as 0, since atoi does not report it.
int Number(const char* name, int otherwise) {
  const char* value = std::getenv(name);
  return value ? std::atoi(value) : otherwise;
}

using Bytes = std::vector<std::uint8_t>;

// A file that cannot be opened gives no bytes, just like an empty one.
Bytes ReadAll(const fs::path& path) {
  std::ifstream file(path, std::ios::binary);
  return {std::istreambuf_iterator<char>(file), {}};
}

// From the start of each record to that of the next.
std::vector<std::int32_t> Records(Bytes& room) {
  // After the two leading fields each record has 12 bytes, a length of 4 bytes, and as much
  // content as that says. The list ends with the end of the last record, so it has one entry more
  // than there are records, and a single entry means that there are none.
  SerializationReader reader(room);
  reader.IgnoreField();  // the roots
  reader.ReadInt();      // the count
  std::vector<std::int32_t> starts{reader.Position()};
  while (reader.Position() < reader.Size()) {
    reader.Skip(12);
    const std::int32_t length = reader.ReadInt();
    reader.Skip(length);
    starts.push_back(reader.Position());
  }
  return starts;
}

// One record is lost, or one bit of it or of its length is another one.
void DamageRecord(Bytes& room, const std::vector<std::int32_t>& starts, std::mt19937& random) {
  // Needs at least two starts, as the last one is only an end. With starts 100 and 140 the length
  // lies at 112, the content at 116, and its size is 24.
  const std::size_t record = random() % (starts.size() - 1);
  const auto at = [&](std::int32_t place) -> std::uint8_t& { return room[place]; };
  const std::int32_t start = starts[record], content = start + 16, size = starts[record + 1] - content;
  const auto kind = random() % 5;
  // Two of five kinds hit the type, one the length and two the content. A record without content
  // has its length hit instead, as there is no byte to choose and the remainder by 0 is undefined.
  if (kind < 2) {
    at(start + 4) ^= 0xff;  // its type
  } else if (kind == 2 || size == 0) {
    at(start + 12 + std::int32_t(random() % 4)) ^= std::uint8_t(1 << random() % 8);  // its length
  } else {
    at(content + std::int32_t(random() % unsigned(size))) ^= std::uint8_t(1 << random() % 8);
  }
}

void DamageFile(const fs::path& path, std::mt19937& random) {
  Bytes bytes = ReadAll(path);
  if (bytes.empty()) return;
  // Only other files are cut before the flips, perhaps down to nothing, which is why the loop
  // below also asks for bytes.
  if (path.extension() != ".room" && random() % 3 == 0) bytes.resize(random() % bytes.size());
  // The starts are found while the room is still whole. Flips do not move anything, so they stay
  // right even after a length has been damaged; the cut comes only after the loop.
  const auto records = path.extension() == ".room" ? Records(bytes) : std::vector<std::int32_t>();
  for (int i = 0; i < kDamages && !bytes.empty(); ++i) {
    if (records.size() > 1) {
      DamageRecord(bytes, records, random);
    } else if (records.empty()) {  // no room: those have at least an end
      bytes[random() % bytes.size()] ^= std::uint8_t(1 << random() % 8);
    }
  }
  if (records.size() > 1 && random() % 5 == 0) bytes.resize(bytes.size() - random() % kMostMissing);
  std::ofstream(path, std::ios::binary)
      .write(reinterpret_cast<const char*>(bytes.data()), std::streamsize(bytes.size()));
}

// A child has been in every room.
struct PlayedTown {
  PlayedTown() {
    Log::ShowFrom(Log::Kind::Exception);
    TestGame game({.content = "content", .data = folder.path});
    Enter(game, "MainMenu");
    rooms = RoomsToVisit();
    // The menu is no room to damage; it is only where the visit begins and ends.
    std::erase(rooms, "MainMenu");
    for (const std::string& room : rooms) GoTo(game, room);
    GoTo(game, "MainMenu");
  }
  static const PlayedTown& Get() {
    // Built at the first call and shared by all tests of the process, so whoever wants to change
    // its files copies them first.
    static const PlayedTown town;
    return town;
  }

  // Comes before the rooms, and has to: the seeded test unpacks the two members by their order.
  TestFolder folder;
  std::vector<std::string> rooms;
};

// Settings, and all else that is kept as JSON: what is written only once loses an entry by one wrong bit, or
// all of them.
TEST(DamagedRecords, LoseNothing) {
  // Compares without what follows the last line break; a text without any is compared whole.
  const auto content = [](const std::string& text) { return text.substr(0, text.rfind('\n')); };
  const Heard log;
  int records = 0;
  for (const auto& entry : fs::recursive_directory_iterator(PlayedTown::Get().folder.path)) {
    const std::string path = entry.path();
    // The copy is no case of its own: it is read, unharmed, while the other file is damaged.
    if (!path.ends_with(".json") || path.ends_with(".copy.json")) continue;
    ++records;
    const Bytes whole = ReadAll(path);
    const std::string text(whole.begin(), whole.end());
    for (std::size_t bit = 0; bit < text.size() * 8; ++bit) {
      const auto read = [&](const std::string& copy) {
        const Bytes bytes = copy == path ? whole : ReadAll(copy);
        std::string damaged(bytes.begin(), bytes.end());
        // Bit 19 is bit 3 of byte 2, so that byte is changed by 8. The file on the disk stays as
        // it is.
        if (copy == path) damaged[bit / 8] ^= char(1 << bit % 8);
        return damaged;
      };
      ASSERT_EQ(content(TwoCopies(path).Read({read, {}, {}})), content(text)) << bit << " of " << path;
    }
  }
  // Without this the test would also pass if it had found no files.
  EXPECT_GE(records, 4);
}

// As after a disk that has lost a block of each file, or its end.
TEST(LostBlocks, TakeNoPictures) {
  static constexpr std::size_t kBlock = 4096;
  using Damage = std::function<void(Bytes&)>;
  struct Pictures {
    std::size_t all, lost;
  };
  const auto block = [](double part) {
    return [=](Bytes& room) {
      // Rounds down to a whole block: in 10,000 bytes, 0.95 gives 9,500 and so a start at 8,192.
      // Only 1,808 bytes are left there, hence the smaller of the two sizes.
      const auto start = std::size_t(double(room.size()) * part) / kBlock * kBlock;
      std::fill_n(room.begin() + std::ptrdiff_t(start), std::min(kBlock, room.size() - start), 0);
    };
  };
  // Harms every room of a fresh copy in the same way, then counts in each room the renderers,
  // inactive ones too, and those without a sprite.
  const auto visit = [](const Damage& damage) {
    const TestFolder data;
    fs::copy(PlayedTown::Get().folder.path, data.path, fs::copy_options::recursive);
    for (const auto& entry : fs::recursive_directory_iterator(data.path)) {
      if (entry.path().extension() != ".room") continue;
      Bytes room = ReadAll(entry.path());
      damage(room);
      std::ofstream(entry.path(), std::ios::binary)
          .write(reinterpret_cast<const char*>(room.data()), std::streamsize(room.size()));
    }
    std::map<std::string, Pictures> found;
    TestGame game({.content = "content", .data = data.path});
    Enter(game, "MainMenu");
    for (const std::string& room : PlayedTown::Get().rooms) {
      GoTo(game, room);
      const auto all = CurrentRoom()->SaveScene()->All<SpriteRenderer>(Inactive::Include);
      const auto lost = std::ranges::count_if(all, [](const SpriteRenderer* one) { return !one->sprite; });
      found[room] = {all.size(), std::size_t(lost)};
    }
    return found;
  };
  // Some renderers may have no sprite even in a whole town, so the damaged visits are measured
  // against this one.
  const auto atFirst = visit([](Bytes&) {});
  const std::pair<const char*, Damage> damages[]{
      {"its end",
       [](Bytes& room) { room.resize(room.size() - std::min<std::size_t>(room.size(), 200'000)); }},
      {"all that was never written", [](Bytes& room) { std::ranges::fill(room, 0); }},
      {"a block of its beginning", block(0.2)},
      {"a block of its middle", block(0.5)},
      {"a block near its end", block(0.95)},
  };
  for (const auto& [name, damage] : damages) {
    for (const auto& [room, pictures] : visit(damage)) {
      SCOPED_TRACE(room + " without " + name);
      EXPECT_LE(pictures.lost, atFirst.at(room).lost);
      // Rounds down: of 10 pictures at least 7 have to be there.
      EXPECT_GE(pictures.all, atFirst.at(room).all * 3 / 4) << "or nothing is there that could lose one";
    }
  }
}

// Who is not at home there waits in the strip of people, or has gone home.
TEST(LostRooms, TakeNoGuestsWithThem) {
  const auto isAnna = [](const SceneObject* person) { return person->name == "anna"; };
  // How many thirds of the room's file are left: nothing, one or two.
  for (const std::uintmax_t part : {0, 1, 2}) {
    SCOPED_TRACE(part);
    const TestFolder data;
    TestGame game({.content = "content", .data = data.path});
    Enter(game, "Bedroom");
    // Anna is held from here, through the door, until the release in the other room.
    game.Press("anna");
    game.Move({0, 6}, 0.5f);
    game.Tap("doorToPlayroom", 1);
    Arrive(game, "Playroom");
    game.Release();
    GoTo(game, "Kitchen");
    GoTo(game, "Playroom");
    // Makes sure that she was kept in the Playroom before its file is cut, or the test would prove
    // nothing.
    ASSERT_TRUE(game.FindIfAny("anna"));
    game.Quit();
    fs::path room;
    for (const auto& entry : fs::recursive_directory_iterator(data.path)) {
      if (entry.path().filename() == std::to_string(GetInt32Hash("Playroom")) + ".room") room = entry.path();
    }
    fs::resize_file(room, fs::file_size(room) * part / 3);
    game.Restart();
    Enter(game, "Playroom");
    GoTo(game, "Kitchen");
    const auto inStrip = std::ranges::count_if(CurrentRoom()->RoomSaver().LoadCharacters(nullptr), isAnna);
    GoTo(game, "Bedroom");
    // Exactly one: 0 would be a lost guest, 2 a doubled one.
    EXPECT_EQ(inStrip + (game.FindIfAny("anna") ? 1 : 0), 1);
  }
}

class DamagedRooms : public testing::TestWithParam<int> {};

// In a process of its own, which has to come to its end.
TEST_P(DamagedRooms, ArePlayedAndSaved) {
  // The seed decides the room, the file and the damage, and also the gestures below, so a failure
  // can be repeated by its number.
  std::mt19937 random{unsigned(GetParam())};
  const TestFolder data;
  const auto& [town, rooms] = PlayedTown::Get();
  fs::copy(town.path, data.path, fs::copy_options::recursive);
  const std::string& name = rooms[random() % rooms.size()];
  std::vector<fs::path> others;
  fs::path file;
  for (const auto& entry : fs::recursive_directory_iterator(data.path)) {
    if (!entry.is_regular_file()) continue;
    const bool isRoom = entry.path().filename() == std::to_string(GetInt32Hash(name)) + ".room";
    isRoom ? void(file = entry.path()) : others.push_back(entry.path());
  }
  // A directory is listed in no fixed order; without sorting, a seed would not choose the same
  // file everywhere.
  std::ranges::sort(others);
  if (random() % 5 == 0) file = others[random() % others.size()];
  DamageFile(file, random);

  // An exception must not leave the child's play, or it would go on through the test runner as a
  // second one. With noexcept it ends the child by a signal.
  const auto play = [&]() noexcept {
    RandomGame played(data.path, name, true);
    Ideas ideas{unsigned(GetParam())};
    played.Play(ideas, kGestures);
    played.game.Quit();
  };
  const pid_t child = fork();
  if (child == 0) {
    // Counts processor time, not time on the clock, and the system kills a child that uses it up.
    const rlimit work{kLongest, kLongest};
    setrlimit(RLIMIT_CPU, &work);
    play();
    // Leaves without the destructors of static objects and without flushing buffers that were
    // copied from the parent.
    _exit(0);
  }
  int end;
  waitpid(child, &end, 0);
  // The status is 0 only after a normal exit with 0; death by a signal gives another number.
  EXPECT_EQ(end, 0) << name << " with seed " << GetParam() << " and " << file.filename();
}

// More of them with tests/damaged.
const int firstDamage = Number("FIRST", 0), damages = Number("ROOMS", 30);
// The end is not part of the range: FIRST=100 and ROOMS=5 give the seeds 100 to 104.
INSTANTIATE_TEST_SUITE_P(Seeds, DamagedRooms, testing::Range(firstDamage, firstDamage + damages));

}  // namespace
