#include "framework/rooms/Strangers.h"

#include <filesystem>
#include <fstream>

#include "tests/framework/rooms/FamilyHome.h"

namespace fs = std::filesystem;
using testing::Contains;
using testing::Each;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

constexpr std::uintmax_t kMark = 8;  // bytes, at the end of an .ids file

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
  void TakeMark(const std::string& ids) const { fs::resize_file(ids, fs::file_size(ids) - kMark); }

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
    if (!isMarked) TakeMark(ids);
    Begin();
    Go("Playroom");
    EXPECT_THAT(Things(), ElementsAre("carpet"));
    EXPECT_THAT(errors, IsEmpty());
    EndGame();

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

TEST_F(StrangersTest, PeopleWhomTheSaveHasNeverMetAreSetAside) {
  const std::string known = saves->GetSharablesPath() + "/1.share",
                    unknown = saves->GetSharablesPath() + "/99.share";
  for (const std::string& path : {known, unknown}) std::ofstream(path) << "somebody";
  Strangers::SetAside(*saves, rooms->AssetDatabase());
  EXPECT_TRUE(fs::exists(known));
  EXPECT_FALSE(fs::exists(unknown));
  EXPECT_TRUE(fs::exists(unknown + ".damaged"));
}

TEST_F(StrangersTest, NoWrongBitMakesAStrangerOfARoom) {
  const std::string ids = File("Kitchen", ".ids");
  for (const bool isMarked : {true, false}) {
    if (!isMarked) TakeMark(ids);
    const auto bytes = Bytes(ids);
    for (std::size_t bit = 0; bit < bytes.size() * 8; ++bit) {
      auto damaged = bytes;
      damaged[bit / 8] ^= std::uint8_t(1 << bit % 8);
      WriteAllBytes(*AppFileInterface::FileInterface(), ids, damaged);
      Strangers::SetAside(*saves, rooms->AssetDatabase());
      ASSERT_TRUE(fs::exists(File("Kitchen", ".room"))) << "bit " << bit;
    }
    WriteAllBytes(*AppFileInterface::FileInterface(), ids, bytes);
  }
}

}  // namespace
