/*
 * Puts a record through the accidents that can befall it: wrong bits, files cut short, a disk that
 * cannot be read or is full, and a second game writing the same record. The disk is a map from
 * path to text, with switches that make chosen paths fail. A record is written to two files with a
 * checksum, and Read decides which of them counts. It also remembers what it has read and what was
 * refused, so it matters whether a test goes on with the same record or starts a new one.
 */
#include "engine/device/TwoCopies.h"

#include <gmock/gmock.h>

#include <map>
#include <stdexcept>

#include "engine/log/Border.h"
#include "tests/support/Heard.h"

namespace {

class TwoCopiesTest : public testing::Test {
 protected:
  TwoCopiesTest() { Write(kText); }

  void Write(const std::string& text) { record.Write(text, disk); }
  // As a game does that begins.
  std::string Read() {
    record = TwoCopies(kFirst);
    return record.Read(disk);
  }
  // Without the checksum.
  std::string Text() { return Read().substr(0, std::string_view(kText).size()); }
  bool IsKept() const { return files.contains(kDamaged); }

  static constexpr char kFirst[] = "save/stars.json", kSecond[] = "save/stars.copy.json";
  static constexpr char kDamaged[] = "save/stars.damaged.json";
  static constexpr char kText[] = R"({"stars":5,"names":["Böll","fish"],"pass":{"day":18262}})";

  std::map<std::string, std::string> files;
  std::string unreadable;
  std::string full;  // nothing can be written there
  // The three functions read, write and move. A missing file reads as an empty text, whereas one
  // that cannot be read throws; the record treats the two differently.
  const TwoCopies::Disk disk{[this](const std::string& path) {
                               if (unreadable == path || unreadable == "all") throw std::runtime_error("old");
                               return files.contains(path) ? files[path] : "";
                             },
                             [this](const std::string& path, const std::string& text) {
                               if (full == path || full == "all") throw std::runtime_error("full");
                               files[path] = text;
                             },
                             [this](const std::string& path, const std::string& source) {
                               if (full == path || full == "all") throw std::runtime_error("full");
                               files[path] = files.extract(source).mapped();
                             }};
  TwoCopies record{kFirst};
};

TEST_F(TwoCopiesTest, OneWrongBitCostsNothing) {
  const Heard log;
  const auto whole = files;
  ASSERT_EQ(whole.size(), 2u);
  for (const auto& [path, text] : whole) {
    for (std::size_t bit = 0; bit < text.size() * 8; ++bit) {
      files = whole;
      // Bit 13, for example, is bit 5 of byte 1. The loop covers the checksum as well as the text.
      files[path][bit / 8] ^= char(1 << bit % 8);
      ASSERT_EQ(Text(), kText) << bit << " in " << path;
    }
    for (std::size_t length = 0; length < text.size(); ++length) {
      files = whole;
      files[path].resize(length);
      ASSERT_EQ(Text(), kText) << length << " letters are left in " << path;
    }
  }
}

// They know no second copy and no checksum.
TEST_F(TwoCopiesTest, WhatAnOlderGameHasWrittenSinceCounts) {
  const Heard log;
  const std::string newer = R"({"stars":4})";  // one bit off
  // It differs from the second copy but has no checksum that could be wrong, so it counts as newer
  // and not as damaged.
  files[kFirst] = newer;
  EXPECT_EQ(Read(), newer);
  EXPECT_TRUE(record.IsBehind()) << "it is still to be written twice";
  files[kFirst].pop_back();
  EXPECT_EQ(Text(), kText);
  // Reading has changed nothing on disk. Only writing sets the damaged file aside, before its
  // place is taken.
  Write(kText);
  EXPECT_EQ(files[kDamaged], R"({"stars":4)");
  files = {{kFirst, R"({"stars":4)"}};
  EXPECT_EQ(Read(), R"({"stars":4)") << "whoever reads it will say what is wrong";
}

TEST_F(TwoCopiesTest, TheSecondOneCountsWhereTheFirstCannotBeHad) {
  const Heard log;
  files.erase(kFirst);
  EXPECT_EQ(Text(), kText);
  Write(kText);
  // A missing file leaves nothing to set aside, but one that cannot be read is kept, since it may
  // still hold something.
  EXPECT_FALSE(IsKept());
  unreadable = kFirst;
  EXPECT_EQ(Text(), kText);
  Write(kText);
  EXPECT_TRUE(IsKept());
}

TEST_F(TwoCopiesTest, OfTwoDamagedOnesWhatCanStillBeReadCounts) {
  const Heard log;
  // One letter differs, so the checksum is wrong, but the text is still complete JSON. The other
  // file breaks off after 20 bytes and cannot be read at all.
  const std::string renamed = R"({"stbrs":5,"names":["Böll","fish"],"pass":{"day":18262}})";
  files[kFirst].replace(0, renamed.size(), renamed);
  files[kSecond].resize(20);
  EXPECT_EQ(Text(), renamed);
  std::swap(files[kFirst], files[kSecond]);
  EXPECT_EQ(Text(), renamed);
}

TEST_F(TwoCopiesTest, WhatTheDiskDoesNotGiveIsNeverWrittenOver) {
  const Heard log;
  const auto whole = files;
  const auto expectUntouched = [&] {
    EXPECT_THROW(Read(), std::runtime_error);
    EXPECT_TRUE(record.IsOutOfReach());
    // As long as the record does not know what is on disk, it refuses to write, and that text is
    // not remembered.
    EXPECT_THROW(Write(R"({"stars":0})"), std::runtime_error);
    EXPECT_EQ(files, whole);
  };
  unreadable = "all";
  expectUntouched();
  unreadable.clear();
  EXPECT_EQ(record.Read(disk).substr(0, std::string_view(kText).size()), kText) << "it is back, and counts";
  Write(R"({"stars":6})");
  EXPECT_THAT(Read(), testing::StartsWith(R"({"stars":6})"));

  files = whole;
  files[kFirst].resize(10);
  EXPECT_EQ(Text(), kText);
  full = kDamaged;
  // Twice, because the first failure must not make the record forget that the damaged file is
  // still in its place.
  for (int i = 0; i < 2; ++i) EXPECT_THROW(Write(kText), std::runtime_error) << "the old one is to be kept";
  EXPECT_EQ(files[kFirst].size(), 10u);
  full.clear();
  Write(kText);
  EXPECT_TRUE(IsKept());
}

TEST_F(TwoCopiesTest, WhatTheDiskRefusesCountsAllTheSame) {
  const std::string newer = R"({"stars":6})";
  for (const std::string where : {"all", kSecond}) {
    Write(kText);
    full = where;
    EXPECT_THROW(Write(newer), std::runtime_error);
    // The same record goes on with the text that was refused, whatever the files say.
    EXPECT_THAT(record.Read(disk), testing::StartsWith(newer));
    EXPECT_TRUE(record.IsBehind());
    full.clear();
    // The text is the one it already remembers, but being behind, the record writes it to both
    // files nevertheless.
    Write(newer);
    EXPECT_FALSE(record.IsBehind());
    EXPECT_EQ(files[kFirst], files[kSecond]);
  }
}

// A game reads its records before it writes them, but not those that are new in this version.
TEST_F(TwoCopiesTest, WhatWasNeverReadAndIsRefusedCounts) {
  // This record has not seen the text that the fixture left on disk. Unlike after a failed read,
  // what it is given now counts.
  record = TwoCopies(kFirst);
  full = "all";
  EXPECT_THROW(Write(R"({"stars":6})"), std::runtime_error);
  EXPECT_THAT(record.Read(disk), testing::StartsWith(R"({"stars":6})"));
}

// Each has read the record, and changes it without having seen what the other one has done to it.
TEST_F(TwoCopiesTest, WhatTwoGamesChangeCounts) {
  // The changes of both games are merged by comparing them with what was there before. Different
  // keys both count, and for the same key the later writer wins. Lists gain what either has added,
  // but one that was emptied stays empty, even though the other game added "z". Objects in a list
  // are matched by position.
  const struct {
    const char *before, *first, *second, *both;
  } cases[] = {
      {R"({"a":1,"b":1})", R"({"a":2,"b":1})", R"({"a":1,"b":2})", R"({"a":2,"b":2})"},
      {R"({"a":1})", R"({"a":2})", R"({"a":3})", R"({"a":3})"},
      {R"({"a":1})", R"({"a":1,"new":{"b":[1]}})", R"({"a":2})", R"({"a":2,"new":{"b":[1]}})"},
      {R"({"list":["x"]})", R"({"list":["x","y"]})", R"({"list":["x","z"]})", R"({"list":["x","y","z"]})"},
      {R"({"list":["x","y"]})", R"({"list":[]})", R"({"list":["x","z"]})", R"({"list":[]})"},
      {R"({"list":[{"a":1},{"a":2}]})", R"({"list":[{"a":3},{"a":2}]})", R"({"list":[{"a":1},{"a":4}]})",
       R"({"list":[{"a":3},{"a":4}]})"},
  };
  for (const auto& [before, first, second, both] : cases) {
    // When refused, the first change exists only in the memory of its record and is merged when
    // that record reads again.
    for (const bool isRefused : {false, true}) {
      Write(before);
      TwoCopies other(kFirst);
      // Reads before the first change is written, so it knows nothing of it.
      other.Read(disk);
      full = isRefused ? "all" : "";
      EXPECT_EQ(isRefused, !Guarded("writing", nullptr, [&] { Write(first); }));
      full.clear();
      // The second time must not undo the merge: in the first case, the "a":1 it repeats is no
      // change of its own and must not replace the 2.
      for (int i = 0; i < 2; ++i) other.Write(second, disk);
      EXPECT_THAT(record.Read(disk), testing::StartsWith(both)) << isRefused;
    }
  }
}

}  // namespace
