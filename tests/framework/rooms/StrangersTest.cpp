#include "framework/rooms/Strangers.h"

#include <filesystem>

#include "framework/rooms/Shareable.h"
#include "tests/framework/rooms/FamilyHome.h"

namespace fs = std::filesystem;
using testing::Contains;
using testing::Each;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// A save is copied over another one, which replaces what the copy has and leaves the rest.
class StrangersTest : public FamilyHome {
 protected:
  void Leave() {
    Pause();
    EndGame();
  }
  void TakeCopy(const char* name) const { fs::copy(root, folder.path / name, fs::copy_options::recursive); }
  void PutBack(const char* name) const {
    fs::copy(folder.path / name, root, fs::copy_options::recursive | fs::copy_options::overwrite_existing);
  }
  static std::uintmax_t MarkIn(const fs::path& file) { return file.extension() == ".ids" ? 8 : 24; }  // bytes
  static void TakeMark(const fs::path& file) { fs::resize_file(file, fs::file_size(file) - MarkIn(file)); }

  const fs::path root = saves->GetRootPath();
};

TEST_F(StrangersTest, ARoomThatWasNeverInTheSaveBeginsAnewAndACopyIsKept) {
  const struct {
    const char* what;
    bool hasSameStart;  // both saves were one once
    int things;         // that the child has made where the copy comes from
    bool isMarked;
  } cases[] = {{"a backup", true, 0, true},
               {"a backup from the time of an older game", true, 0, false},
               {"the save of a second computer, on which she has played more", true, 50, true},
               {"that of an old one, on which she has played little", false, 0, true},
               {"that of an old one", false, 50, true}};
  Leave();
  TakeCopy("start");
  for (const auto& [what, hasSameStart, things, isMarked] : cases) {
    SCOPED_TRACE(what);
    Begin();
    Go("Kitchen");
    for (int i = 0; i < things; ++i)
      SceneObject::Create("drawing", Scenes::FindObject("cupboard")->transform);
    Scenes::FindObject("ball")->name = "red ball";
    const std::string found = File("Playroom", ".room"), ids = File("Playroom", ".ids");
    Leave();
    TakeCopy(what);

    fs::remove_all(root);
    if (hasSameStart) PutBack("start");
    Begin();
    Go("Playroom");
    Scenes::FindObject("floor")->name = "carpet";
    Leave();
    Begin();
    Go("Playroom");
    EXPECT_THAT(Things(), ElementsAre("carpet"));
    EXPECT_THAT(errors, IsEmpty());
    EndGame();
    if (!isMarked) TakeMark(ids);

    PutBack(what);
    Begin();
    Go("Playroom");
    EXPECT_THAT(Things(), ElementsAre("floor"));
    EXPECT_TRUE(fs::exists(found + ".damaged"));
    Go("Kitchen");
    EXPECT_THAT(Things(), Contains("red ball"));
    EXPECT_THAT(errors, Each(HasSubstr("another one")));
    errors.clear();
    EndGame();
    fs::remove_all(root);
    PutBack("start");
  }
}

// All of them are things that the backup knows, too: only in other places.
TEST_F(StrangersTest, WhatTravelsThroughAnotherSaveIsSetAside) {
  Leave();
  TakeCopy("backup");
  Begin();
  Go("Kitchen");
  RoomSaver& kitchen = rooms->CurrentRoom()->RoomSaver();
  const int person = rooms->AssetDatabase().GetIdentifier(Scenes::FindObject("cup")->InstanceId());
  Scenes::FindObject("cup")->Add<Shareable>();
  SceneObject* taxi = SceneObject::Create("Taxi");
  taxi->Add<ShareableTask>();
  kitchen.SaveShareableToDisk(taxi);
  kitchen.MoveSceneObjectToRoom(Scenes::FindObject("ball"), "Playroom");
  const fs::path people = saves->GetSharablesPath();
  const fs::path travelling[] = {people / (std::to_string(person) + ".share"), people / "Taxi.task",
                                 File("Playroom", ".append")};
  Leave();

  Begin();
  for (const fs::path& file : travelling) EXPECT_TRUE(fs::exists(file)) << "its own save knows " << file;
  EndGame();
  for (const fs::path& file : travelling) TakeMark(file);  // an older game has written them
  Begin();
  EndGame();
  EXPECT_THAT(errors, IsEmpty());

  PutBack("backup");
  Begin();
  for (const fs::path& file : travelling) {
    EXPECT_FALSE(fs::exists(file)) << file;
    EXPECT_TRUE(fs::exists(file.string() + ".damaged")) << file;
  }
  Go("Playroom");
  EXPECT_THAT(Things(), ElementsAre("floor"));
  Go("Kitchen");
  EXPECT_THAT(Things(), ElementsAre("cupboard", " cup", "ball"));
}

// Where an older game has written her file, only her number tells.
TEST_F(StrangersTest, PeopleWhomTheSaveHasNeverMetAreSetAside) {
  Leave();
  TakeCopy("backup");
  Begin();
  Go("Kitchen");
  SceneObject* anna = SceneObject::Create("Anna");
  anna->Add<Shareable>();
  rooms->CurrentRoom()->RoomSaver().SaveShareableToDisk(anna);
  const int number = rooms->AssetDatabase().GetIdentifier(anna->InstanceId());
  const std::string file = saves->GetSharablesPath() + '/' + std::to_string(number) + ".share";
  EndGame();
  TakeMark(file);
  PutBack("backup");
  Begin();
  EXPECT_FALSE(fs::exists(file));
  EXPECT_TRUE(fs::exists(file + ".damaged"));
}

TEST_F(StrangersTest, ABackupMayBePutBackWhileTheGameIsPutAway) {
  Leave();
  TakeCopy("backup");
  Begin();
  Go("Kitchen");
  RoomSaver& kitchen = rooms->CurrentRoom()->RoomSaver();
  kitchen.MoveSceneObjectToRoom(Scenes::FindObject("ball"), "Playroom");
  Go("Playroom");
  Scenes::FindObject("floor")->name = "carpet";
  Pause();
  PutBack("backup");
  Resume();
  Wait(30);
  EXPECT_THAT(Things(), ElementsAre("floor"));
  Go("Kitchen");
  EXPECT_THAT(Things(), ElementsAre("cupboard", " cup", "ball"));
  Go("Playroom");
  Restart();
  Go("Playroom");
  EXPECT_THAT(Things(), ElementsAre("floor"));
  EXPECT_THAT(errors, Each(HasSubstr("another one")));
}

TEST_F(StrangersTest, NoWrongBitMakesAStrangerOfAFile) {
  Scenes::FindObject("ball")->Add<Shareable>();
  rooms->CurrentRoom()->RoomSaver().SaveShareableToDisk(Scenes::FindObject("ball"));
  const int ball = rooms->AssetDatabase().GetIdentifier(Scenes::FindObject("ball")->InstanceId());
  const std::string share = saves->GetSharablesPath() + '/' + std::to_string(ball) + ".share";
  const std::string home = File("Kitchen", ".ids");
  const struct {
    const std::string& file;
    bool isMarked, isAll;  // or only the mark is damaged
  } cases[] = {{home, true, true}, {home, false, true}, {share, true, false}};
  for (const auto& [file, isMarked, isAll] : cases) {
    if (!isMarked) TakeMark(file);
    const auto bytes = Bytes(file);
    for (std::size_t bit = isAll ? 0 : (bytes.size() - MarkIn(file)) * 8; bit < bytes.size() * 8; ++bit) {
      auto damaged = bytes;
      damaged[bit / 8] ^= std::uint8_t(1 << bit % 8);
      WriteAllBytes(*AppFileInterface::FileInterface(), file, damaged);
      Strangers::SetAside(*saves, rooms->AssetDatabase());
      ASSERT_TRUE(fs::exists(file)) << "bit " << bit;
    }
    WriteAllBytes(*AppFileInterface::FileInterface(), file, bytes);
  }
}

}  // namespace
