#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>
#include <regex>
#include <set>

#include "engine/audio/AudioSource.h"
#include "engine/drawing/Camera.h"
#include "engine/scenes/ContentFile.h"
#include "framework/navigation/RoomNavigator.h"
#include "framework/rooms/CurrencyManager.h"
#include "sights/arcade/BasketBallArcadeGame.h"
#include "tests/Visits.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/main/actors/SongBox.h"
#include "town/characters/CharacterFace.h"

using testing::IsEmpty;

namespace {

// The sample town, with whatever pages of its docs tell a designer to add. Where an example is a whole file,
// or goes into a list of one, a comment above it says so. There may be several in a row.
class TownOfTheDocs {
 public:
  explicit TownOfTheDocs(const std::vector<std::filesystem::path>& pages) {
    const std::filesystem::path project = PROJECT_FOLDER;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(project / "content")) {
      const std::filesystem::path copy = folder.path / entry.path().lexically_relative(project);
      std::filesystem::create_directories(copy.parent_path());
      if (entry.is_regular_file()) std::filesystem::create_symlink(entry, copy);
    }
    const std::regex example(
        R"(\n// (content/\S+\.json)(?:, (among|at the end of) its ("\w+"))?\n([^`]*?)(?=\n// content/|```))");
    for (const std::filesystem::path& page : pages) {
      const std::string text = ReadText(project / "docs/content" / page);
      for (std::sregex_iterator at(text.begin(), text.end(), example), end; at != end; ++at) {
        Add(at->str(1), at->str(3), at->str(2) == "among", at->str(4));
      }
    }
  }

  const TestFolder folder;
  std::set<std::filesystem::path> files;  // that are new or changed

 private:
  void Add(const std::filesystem::path& name, const std::string& list, bool isFirst, std::string text) {
    const std::filesystem::path file = folder.path / name;
    if (!list.empty()) {
      std::string whole = ReadText(file);
      const std::string head = list + ": [";
      const std::size_t place = whole.find(head);
      ASSERT_NE(place, whole.npos) << file << " has no " << list;
      text = isFirst ? whole.insert(place + head.size(), text)
                     : whole.insert(whole.find(']', place), "," + text);
    }
    std::filesystem::remove(file);  // or the sample town itself would be written
    std::ofstream(file) << text;
    files.insert(name.lexically_relative("content"));
  }
};

TEST(Docs, HaveExamplesThatWorkTogether) {
  std::vector<std::filesystem::path> pages;
  for (const auto& page : std::filesystem::directory_iterator(PROJECT_FOLDER / "docs/content")) {
    pages.push_back(page.path().filename());
  }
  std::ranges::sort(pages);
  const TownOfTheDocs town(pages);
  EXPECT_GT(town.files.size(), 30u);
  TestGame game({.content = town.folder / "content"});
  Enter(game, "MainMenu");
  for (const std::filesystem::path& file : town.files) {
    SCOPED_TRACE(file);
    const std::string room = file.stem();
    if (!file.string().starts_with("scenes/")) {
      Resources::Load<Object>(file.string());
    } else if (!room.ends_with("Scenery")) {
      GoTo(game, room);
    }
  }
  EXPECT_THAT(game.Errors(Log::Kind::Warning), IsEmpty());
}

TEST(Docs, HaveARoomThatCanBePlayed) {
  const TownOfTheDocs town({"people.md", "rooms.md"});
  TestGame game({.content = town.folder / "content"});
  const auto view = [] { return Camera::Main()->transform->Position().x; };
  Enter(game, "Bakery");
  EXPECT_NEAR(view(), 0, 0.01f);
  game.Tap("doorToSquare");
  Arrive(game, "Square");
  EXPECT_GT(view(), 1) << "where one has come out of the bakery";
  game.Get<RoomNavigator>("doorToBakery")->LoadRoom();
  Arrive(game, "Bakery");
  EXPECT_LT(view(), 0);
  EXPECT_THAT(game.Errors(Log::Kind::Warning), IsEmpty());
}

// It plays one song after the other, those around it laugh for a moment, and nothing of that is saved.
TEST(Docs, HaveAMachineThatCanBePlayed) {
  const TownOfTheDocs town({"machines.md"});
  TestGame game({.content = town.folder / "content"});
  Enter(game, "Bedroom");
  const auto* songs = game.Get<SongBox>("songBox");
  const auto plays = [&](const char* song) {
    const SceneObject* player = game.Find(std::string("sound_") + song, Inactive::Include);
    return player->Get<AudioSource>()->IsPlaying();
  };
  const auto mouth = [&] { return game.Get<CharacterFace>("tom")->visualData.mouthInner->sprite.Get(); };
  const Sprite* calm = mouth();
  for (const char* song : {"lullaby", "promenade", "waltz", "lullaby"}) {
    game.Press("coin");
    game.Move("slot", 0.3f);
    game.Release();
    ASSERT_TRUE(game.WaitUntil([&] { return songs->lamp->IsActive(); }));
    EXPECT_TRUE(plays(song)) << song;
    EXPECT_NE(mouth(), calm);
    game.Wait(2);
    EXPECT_EQ(mouth(), calm);
    EXPECT_TRUE(plays(song)) << song;
    game.Pause();
    EXPECT_FALSE(songs->lamp->IsActive());
    game.Resume();
    game.Wait(0.5f);
    EXPECT_FALSE(plays(song)) << song;
  }
  EXPECT_THAT(game.Errors(Log::Kind::Warning), IsEmpty());
}

// From ready parts: a cookie for each coin, and a prize for every third one.
TEST(Docs, HaveAnOvenWithoutAClass) {
  const TownOfTheDocs town({"wired.md"});
  TestGame game({.content = town.folder / "content"});
  Enter(game, "Bedroom");
  for (int coin = 1; coin <= 6; ++coin) {
    game.Carry("coin", "slot");
    game.Wait(3);
    EXPECT_TRUE(game.FindIfAny("cookie(Clone)#" + std::to_string(coin))) << coin;
    EXPECT_EQ(Find<CurrencyManager>()->GetStars(), coin / 3 * 5) << coin;
  }
  EXPECT_THAT(game.Errors(Log::Kind::Warning), IsEmpty());
}

TEST(Docs, HaveACabinetThatCountsForACoin) {
  const TownOfTheDocs town({"arcade.md"});
  TestGame game({.content = town.folder / "content"});
  Enter(game, "Arcade");
  const SceneObject* cabinet = game.Put("ringCabinet", {-4, 2});
  auto* machine = cabinet->Get<BasketBallArcadeGame>();
  game.Put("coin", {-4, 1});
  game.Carry("coin", "ringCabinet/slot");
  machine->Triggered();
  EXPECT_EQ(machine->scoreText->text, "01");

  auto* withPrize = game.Put("starCabinet", {2, 2})->Get<BasketBallArcadeGame>();
  for (const auto& [points, prize] : {std::pair(9, 0), {10, 5}}) {
    withPrize->StartGame();
    for (int i = 0; i < points; ++i) withPrize->Triggered();
    game.Wait(float(withPrize->playTime) + 2);
    EXPECT_EQ(Find<CurrencyManager>()->GetStars(), prize) << points;
  }
  EXPECT_THAT(game.Errors(), IsEmpty());
}

}  // namespace
