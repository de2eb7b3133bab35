/*
 * Checks that a thing which travels between rooms, such as the wagon or the doll, belongs to one
 * place at a time and comes back whole. Leaving a room writes its travellers to numbered files,
 * and another room can load them from there as guests. Keep makes a guest part of the current
 * room, and without it the guest goes back where it came from. The tests change rooms, save or
 * kill the game in between, and then compare the files with what is in the scene.
 */
#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

#include "engine/scenes/Resources.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "tests/framework/navigation/RoomsTest.h"

using testing::HasSubstr;

namespace {

// The attic has a wagon with a brick in it, and the main menu a doll.
struct ShareableTest : RoomsTest {
  // Their names, of all kinds.
  std::vector<std::filesystem::path> Files() const {
    std::vector<std::filesystem::path> files;
    for (const auto& file : std::filesystem::directory_iterator(Manager<SaveManager>()->GetSharablesPath())) {
      files.push_back(file.path());
    }
    return files;
  }
  RoomSaver& Saver() const { return Manager<RoomManager>()->CurrentRoom()->RoomSaver(); }
  SceneObject* LoadWagon() const { return Saver().LoadShareable(Resources::Load<ShareableRoomTag>("WAGON")); }
  void Keep(SceneObject* object) const {
    Scenes::Move(object, Manager<RoomManager>()->CurrentRoom()->SaveScene());
  }
  // A pause makes the game save without leaving the room, and the wait gives it time to do so.
  void Save() {
    game.Pause();
    game.Resume();
    game.Wait(0.1f);
  }
};

TEST_F(ShareableTest, AThingThatTravelsBelongsToOneRoom) {
  EXPECT_THAT(Files(), IsEmpty()) << "as designers have left it, it is the same everywhere";
  // The new name tells this brick from the one designers have put there, so finding it later
  // proves that the saved wagon was loaded.
  game.Find("brick")->name = "red brick";
  EXPECT_EQ(LoadWagon(), nullptr);
  Go("Stage");
  EXPECT_EQ(Files().size(), 1u) << "the brick comes along in the wagon";

  // A guest leaves its file behind.
  ASSERT_TRUE(LoadWagon());
  EXPECT_TRUE(Has("red brick"));
  EXPECT_EQ(LoadWagon(), nullptr) << "it is here already";
  Go("Attic");
  EXPECT_TRUE(Has("red brick"));
  Go("Stage");
  EXPECT_FALSE(Has("wagon"));

  Keep(LoadWagon());
  Save();
  // Comes after the save, so the file still has the brick. The next change of rooms has to write
  // the wagon again without it.
  DestroyNow(game.Find("red brick"));
  Go("Attic");
  EXPECT_FALSE(Has("wagon"));
  EXPECT_EQ(Files().size(), 1u);
  game.Restart(TestGame::Ending::Killed);
  Enter("Attic");
  EXPECT_FALSE(Has("wagon"));
  ASSERT_TRUE(LoadWagon());
  EXPECT_FALSE(Has("red brick"));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

// What happens between two saves must not be undone, or done twice, by the next one.
TEST_F(ShareableTest, WhatIsTakenOutOfAGuestIsNoLongerInItsFile) {
  Go("Stage");
  Keep(LoadWagon());
  Saver().MoveSceneObjectToRoom(game.Find("brick"), "Attic");
  // The game ends before the stage has saved the wagon as its own, so the wagon is back in the
  // attic. The brick was already moved there by itself, and must not turn up a second time inside
  // the wagon.
  game.Restart(TestGame::Ending::Killed);
  Enter("Attic");
  EXPECT_TRUE(Has("brick"));
  EXPECT_TRUE(Has("wagon"));
  EXPECT_THROW(game.Find("brick#2"), std::exception);
  EXPECT_THROW(game.Find("wagon/brick"), std::exception);

  Go("Stage");
  EXPECT_EQ(Saver().LoadCharacters().size(), 0u);
  Keep(LoadWagon());
  EXPECT_FALSE(Has("brick"));
  Go("Attic");
  EXPECT_TRUE(Has("brick"));
  EXPECT_FALSE(Has("wagon"));

  // One that ended together with what it had in it.
  Go("Stage");
  SceneObject::Create("drawing", game.Find("wagon")->transform);
  Go("Attic");
  Keep(LoadWagon());
  DestroyNow(game.Find("drawing"));
  Go("Stage");
  EXPECT_FALSE(Has("drawing"));
}

// An apple on a plate that somebody of another room had in her hand, and that is eaten up here.
TEST_F(ShareableTest, WhatEndsOnAThingOfAGuestIsNoLongerInItsFile) {
  SceneObject::Create("apple", game.Find("brick")->transform);
  Go("Stage");
  ASSERT_TRUE(LoadWagon());
  SceneObject* brick = game.Find("brick");
  brick->transform->SetParent(nullptr);
  // The brick stays here while the wagon remains a guest and goes home. Brick and apple must both
  // leave the wagon's file, although the apple no longer exists when the room is saved.
  Keep(brick);
  DestroyNow(game.Find("apple"));
  Save();
  Go("Attic");
  EXPECT_TRUE(Has("wagon"));
  EXPECT_FALSE(Has("brick"));
  EXPECT_FALSE(Has("apple"));
  Go("Stage");
  EXPECT_TRUE(Has("brick"));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(ShareableTest, CharactersOfTheMainMenuCanBeHadForEver) {
  // The doll is in the menu just the first time. Afterwards its file stands for it, and each visit
  // to the stage must still find one character.
  for (int visit = 0; visit < 3; ++visit) {
    Go("Menu");
    EXPECT_EQ(Has("doll"), visit == 0);
    Go("Stage");
    EXPECT_EQ(Saver().LoadCharacters().size(), 1u) << visit;
  }
  Keep(game.Find("doll"));
  Go("Menu");
  Go("Attic");
  ASSERT_TRUE(Saver().LoadCharacter("DOLL"));
  Go("Stage");
  EXPECT_TRUE(Has("doll"));
  EXPECT_EQ(Saver().LoadCharacters().size(), 0u);
}

TEST_F(ShareableTest, EachLoadHasItsOwnTaste) {
  Go("Menu");
  const int number = Manager<RoomManager>()->AssetDatabase().GetIdentifier(game.Find("doll")->InstanceId());
  const auto doll = Manager<SaveManager>()->GetSharablesPath() + "/" + std::to_string(number) + ".share";
  Go("Stage");
  // Overwrites 4 bytes of the doll's file in place. Opening it for reading as well keeps the rest,
  // since out alone would empty the file.
  const auto set = [&](int offset, std::int32_t value) {
    std::fstream(doll, std::ios::in | std::ios::out | std::ios::binary)
        .seekp(offset)
        .write(reinterpret_cast<const char*>(&value), sizeof value);
  };
  const auto* tag = Resources::Load<CharacterTag>("DOLL");
  const auto* otherTag = MakeAsset<CharacterTag>("KNIGHT");
  // Ends the loaded guests after each count, because a thing that is already here is not loaded
  // again and the next way of loading would find nothing.
  const auto count = [&](auto&& load) {
    const auto loaded = load(Saver());
    Saver().EndLoadedShareables();
    return loaded;
  };
  const auto one = [](SceneObject* object) { return object ? 1u : 0u; };
  const struct {
    int category;
    bool isFavorite;
    // With category 3, for example, LoadShareable finds nothing, while LoadCharacter and the list
    // for category 3 find the doll. The last entry asks for category 5 with favorites and finds it
    // only once it is marked as one.
    std::array<std::size_t, 7> loads;  // in the order below
  } cases[] = {
      {0, false, {1, 1, 0, 1, 0, 1, 0}},  {3, false, {0, 1, 0, 1, 1, 1, 0}},
      {3, true, {0, 1, 0, 1, 1, 1, 1}},   {-1, false, {1, 0, 0, 0, 0, 0, 0}},
      {-2, false, {1, 1, 0, 0, 0, 0, 0}},
  };
  for (const auto& [category, isFavorite, loads] : cases) {
    set(8, category);
    set(12, isFavorite);
    const std::array<std::size_t, 7> loaded{
        count([&](RoomSaver& saver) { return one(saver.LoadShareable(tag)); }),
        count([&](RoomSaver& saver) { return one(saver.LoadCharacter(tag)); }),
        count([&](RoomSaver& saver) { return saver.LoadCharacters(otherTag).size(); }),
        count([&](RoomSaver& saver) { return saver.LoadCharacters(tag).size(); }),
        count([&](RoomSaver& saver) { return saver.LoadCharactersForCategory(3, false).size(); }),
        count([&](RoomSaver& saver) { return saver.LoadCharacters().size(); }),
        count([&](RoomSaver& saver) { return saver.LoadCharactersForCategory(5, true).size(); }),
    };
    EXPECT_EQ(loaded, loads) << category << isFavorite;
  }
}

TEST_F(ShareableTest, ErrandsStayWhateverTheRoomsDo) {
  SceneObject* taxi = SceneObject::Create("Taxi");
  taxi->Add<ShareableTask>()->ShareOptions = ShareableFlags::PhoneCalledShareable;
  SceneObject::Create("case", taxi->transform);
  Saver().SaveShareableToDisk(taxi);
  Texture2D* icon = Texture2D::Create(4, 2);
  icon->name = "Taxi";
  Saver().SaveTextureToDisk(icon);
  // Such names are empty or lead out of the folder. Nothing may be written for them, so the count
  // below stays at two: the taxi and its picture.
  for (const char* name : {"../Taxi", "", ".."}) {
    taxi->name = icon->name = name;
    Saver().SaveShareableToDisk(taxi);
    Saver().SaveTextureToDisk(icon);
    EXPECT_EQ(Saver().LoadShareableTask(name), nullptr);
  }
  EXPECT_EQ(Files().size(), 2u);
  DestroyNow(taxi);

  Go("Stage");
  EXPECT_EQ(Saver().LoadShareableTaskTexture("Taxi")->width, 4);
  EXPECT_EQ(Saver().LoadShareableTaskTexture("Bus"), nullptr);
  EXPECT_EQ(Saver().LoadShareableTasksTextures().size(), 1u);
  SceneObject* loaded = Saver().LoadShareableTask("Taxi");
  EXPECT_EQ(Saver().LoadShareableTask("Taxi"), loaded) << "no second one of the same number";
  Keep(loaded);
  EXPECT_TRUE(Has("case"));
  Go("Attic");
  EXPECT_FALSE(Has("Taxi"));
  ASSERT_EQ(Saver().LoadShareableTasks().size(), 1u);
  EXPECT_TRUE(Has("case"));
}

TEST_F(ShareableTest, AThingStaysWhenOnlyItsFileGoes) {
  Go("Stage");
  Saver().DeleteShareableFile(LoadWagon());
  EXPECT_THAT(Files(), IsEmpty());
  // Ending the guests would take the wagon away as well, but without its file it has nowhere to go
  // back to and stays.
  Saver().EndLoadedShareables();
  EXPECT_TRUE(Has("wagon"));
}

// One of whom a part is missing must not take the place of the whole one.
TEST_F(ShareableTest, ADamagedFileLeavesTheThingInItsRoom) {
  Go("Stage");
  const auto file = Files().at(0);
  std::stringstream bytes;
  bytes << std::ifstream(file, std::ios::binary).rdbuf();
  // The name is stored with two bytes a letter. The length of 10 has to be given, or the string
  // would end at the first zero.
  const std::size_t name = bytes.str().find(std::string("b\0r\0i\0c\0k\0", 10));
  ASSERT_NE(name, std::string::npos);
  // Changes a single byte shortly before the name and leaves the rest of the file as it was.
  std::fstream(file, std::ios::in | std::ios::out | std::ios::binary).seekp(std::streamoff(name) - 2).put(1);
  EXPECT_FALSE(LoadWagon());
  EXPECT_FALSE(Has("wagon"));
  EXPECT_TRUE(std::filesystem::exists(file.native() + ".damaged"));
  Go("Attic");
  // The unreadable file is put aside under another name, so it no longer counts as the wagon, and
  // the attic shows its own again.
  EXPECT_TRUE(Has("wagon") && Has("brick"));
}

TEST_F(ShareableTest, ADamagedFileKeepsNobodyFromTheOthers) {
  Go("Menu");
  Go("Stage");
  const auto whole = Files();
  ASSERT_EQ(whole.size(), 2u);
  for (const std::size_t length : {0u, 10u, 22u, 60u, 300u}) {
    for (const auto& file : whole) {
      // Copies one whole file under a new number, such as 910.share for a length of 10, and cuts
      // it off there. The whole files remain, so the doll and the wagon must still load, which
      // makes two.
      std::filesystem::copy(file, file.parent_path() / ("9" + std::to_string(length) + ".share"));
      std::filesystem::resize_file(file.parent_path() / ("9" + std::to_string(length) + ".share"), length);
      break;
    }
    EXPECT_EQ(Saver().LoadCharacters().size() + (LoadWagon() ? 1 : 0), 2u) << length;
    Saver().EndLoadedShareables();
  }
  // One message for each of the five lengths: a damaged copy is put aside when it is first met,
  // and not reported again in later rounds.
  EXPECT_THAT(game.Errors(), testing::Contains(HasSubstr("damaged and kept")).Times(5));
}

}  // namespace
