#include "engine/device/TwoCopies.h"

#include <gmock/gmock.h>

#include <map>
#include <stdexcept>

#include "tests/support/Heard.h"

namespace {

class TwoCopiesTest : public testing::Test {
 protected:
  TwoCopiesTest() { Write(kText); }

  void Write(const std::string& text) {
    TwoCopies::Write(kFirst, text, [this](const auto& path, const auto& written) { files[path] = written; });
  }
  TwoCopies::Found Read() {
    return TwoCopies::Read(kFirst, [this](const std::string& path) {
      if (path == unreadable) throw std::runtime_error("the disk is old");
      return files[path];
    });
  }
  // Without the checksum.
  std::string Text() { return Read().text.substr(0, std::string_view(kText).size()); }

  static constexpr char kFirst[] = "save/stars.json", kSecond[] = "save/stars.copy.json";
  static constexpr char kText[] = R"({"stars":5,"names":["Böll","fish"],"pass":{"day":18262}})";

  std::map<std::string, std::string> files;
  std::string unreadable;
};

TEST_F(TwoCopiesTest, OneWrongBitCostsNothing) {
  const auto whole = files;
  ASSERT_EQ(whole.size(), 2u);
  for (const auto& [path, text] : whole) {
    for (std::size_t bit = 0; bit < text.size() * 8; ++bit) {
      files = whole;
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
  const std::string newer = R"({"stars":4})";  // one bit off
  files[kFirst] = newer;
  EXPECT_EQ(Read().text, newer);
  EXPECT_FALSE(Read().isWhole) << "it is still to be written twice";
  EXPECT_FALSE(Read().isDamaged);
  files[kFirst].pop_back();
  EXPECT_EQ(Text(), kText);
  EXPECT_TRUE(Read().isDamaged);
  files.erase(kSecond);
  EXPECT_EQ(Read().text, R"({"stars":4)") << "whoever reads it will say what is wrong";
}

TEST_F(TwoCopiesTest, TheSecondOneCountsWhereTheFirstCannotBeHad) {
  const Heard log;
  files.erase(kFirst);
  EXPECT_EQ(Text(), kText);
  EXPECT_FALSE(Read().isDamaged);
  unreadable = kFirst;
  EXPECT_EQ(Text(), kText);
  EXPECT_TRUE(Read().isDamaged);
  files.clear();
  EXPECT_THROW(Read(), std::runtime_error);
  unreadable = kSecond;
  EXPECT_EQ(Read().text, "");
}

TEST_F(TwoCopiesTest, OfTwoDamagedOnesWhatCanStillBeReadCounts) {
  const std::string renamed = R"({"stbrs":5,"names":["Böll","fish"],"pass":{"day":18262}})";
  files[kFirst].replace(0, renamed.size(), renamed);
  files[kSecond].resize(20);
  EXPECT_EQ(Text(), renamed);
  std::swap(files[kFirst], files[kSecond]);
  EXPECT_EQ(Text(), renamed);
  EXPECT_TRUE(Read().isDamaged);
}

}  // namespace
