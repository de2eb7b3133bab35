/*
 * Pins down the byte format of saved fields from both sides: literal bytes are compared with what
 * SerializationWriter produces, and SerializationReader must give the written values back. A field
 * is a four byte key, a four byte payload length and the payload, lowest byte first. Input that is
 * cut off or claims more than it holds has to end in std::out_of_range. The last test covers
 * packed files, which are reused while an old enough source file keeps its time.
 */
#include <gmock/gmock.h>

#include <cmath>
#include <fstream>
#include <functional>

#include "framework/serializer/Packing.h"
#include "framework/serializer/SerializationReader.h"

using testing::ElementsAreArray;

namespace {

std::vector<std::uint8_t> Written(const std::function<void(SerializationWriter&)>& write) {
  SerializationWriter writer;
  write(writer);
  return {writer.Content().begin(), writer.Content().end()};
}

TEST(Codec, ValuesKeepTheirBytes) {
  const std::vector<std::string> texts = {"ab", ""};
  const Color32 red(255, 0, 1, 2);
  // A list stores the first component first, a single colour field stores the last one first. So
  // Color(1, 0, 0, 0) in the list and Color(0, 0, 0, 1) alone give the same sixteen payload bytes.
  const std::vector<Color> colors = {Color(1, 0, 0, 0)};
  struct Case {
    const char* name;
    std::function<void(SerializationWriter&)> write;
    std::vector<std::uint8_t> bytes;
  };
  // A null has the length -1, which keeps it apart from an empty list with the length 0. Text is
  // UTF-16, so U+1F600 becomes the pair D83D DE00. A field's length counts bytes, but a string in
  // a list counts code units: "ab" and "" take 4 + 4 + 4 + 4 = 16 bytes, and "ab" is marked 2.
  const Case cases[] = {
      {"int", [](auto& w) { w.WriteField(7, -2); }, {7, 0, 0, 0, 4, 0, 0, 0, 0xFE, 0xFF, 0xFF, 0xFF}},
      {"bool", [](auto& w) { w.WriteField(7, true); }, {7, 0, 0, 0, 1, 0, 0, 0, 1}},
      {"null", [](auto& w) { w.WriteNullField(7); }, {7, 0, 0, 0, 0xFF, 0xFF, 0xFF, 0xFF}},
      {"text", [](auto& w) { w.WriteStringField(7, "ab"); }, {7, 0, 0, 0, 4, 0, 0, 0, 'a', 0, 'b', 0}},
      {"beyond the first plane",
       [](auto& w) { w.WriteStringField(7, "\U0001F600"); },
       {7, 0, 0, 0, 4, 0, 0, 0, 0x3D, 0xD8, 0x00, 0xDE}},
      {"texts",
       [&](auto& w) { w.WriteStringArrayField(7, texts); },
       {7, 0, 0, 0, 16, 0, 0, 0, 2, 0, 0, 0, 2, 0, 0, 0, 'a', 0, 'b', 0, 0, 0, 0, 0}},
      {"no texts", [](auto& w) { w.WriteStringArrayField(7, {}); }, {7, 0, 0, 0, 0, 0, 0, 0}},
      {"colour",
       [](auto& w) { w.WriteField(7, Color(0, 0, 0, 1)); },
       {7, 0, 0, 0, 16, 0, 0, 0, 0, 0, 0x80, 0x3F, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0}},
      {"colours in a list",
       [&](auto& w) { w.template WriteArrayField<Color>(7, colors); },
       {7, 0, 0, 0, 16, 0, 0, 0, 0, 0, 0x80, 0x3F, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0}},
      {"colour of bytes", [&](auto& w) { w.WriteField(7, red); }, {7, 0, 0, 0, 4, 0, 0, 0, 255, 0, 1, 2}},
      {"long",
       [](auto& w) { w.WriteField(7, std::int64_t{-2}); },
       {7, 0, 0, 0, 8, 0, 0, 0, 0xFE, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF}},
      {"place",
       [](auto& w) { w.WriteField(7, Vector2(1, 0)); },
       {7, 0, 0, 0, 8, 0, 0, 0, 0, 0, 0x80, 0x3F, 0, 0, 0, 0}},
      {"object",
       [](auto& w) {
         // The key is passed at the end although it stands in front of the content; start links
         // the two calls. The length of 12 is the inner field's key, length and value.
         const auto start = w.BeginObject();
         w.WriteField(5, 9);
         w.EndObject(7, start);
       },
       {7, 0, 0, 0, 12, 0, 0, 0, 5, 0, 0, 0, 4, 0, 0, 0, 9, 0, 0, 0}},
  };
  for (const Case& one : cases) EXPECT_THAT(Written(one.write), ElementsAreArray(one.bytes)) << one.name;
}

TEST(Codec, ReadsBackWhatItWrote) {
  auto bytes = Written([](SerializationWriter& writer) {
    writer.WriteField(1, 1.5f);
    // The first three bytes are the UTF-8 form of a lone surrogate, U+D800. It has no partner in
    // UTF-16 and must still come back unchanged.
    writer.WriteStringField(2, "\xED\xA0\x80 half a pair");
    writer.WriteField(3, Color(0.25f, 0.5f, 0.75f, 1));
    writer.WriteArrayField<float>(4, std::vector<float>{1, 2, 3});
    writer.WriteNullField(5);
  });
  const auto read = [](std::vector<std::uint8_t> from) {
    SerializationReader reader(from);
    EXPECT_EQ(reader.ReadInt(), 1);
    EXPECT_EQ(reader.ReadField<float>(), 1.5f);
    reader.ReadInt();
    EXPECT_EQ(reader.ReadStringField(), "\xED\xA0\x80 half a pair");
    reader.ReadInt();
    EXPECT_EQ(reader.ReadField<Color>(), Color(0.25f, 0.5f, 0.75f, 1));
    reader.ReadInt();
    EXPECT_THAT(*reader.ReadArrayField<float>(), testing::ElementsAre(1, 2, 3));
    reader.ReadInt();
    EXPECT_EQ(reader.ReadStringField(), std::nullopt);
    EXPECT_FALSE(reader.InObject(reader.Size()));
  };
  read(bytes);
  // The cut has to be noticed before a wrong value is returned, or the expectations inside read
  // would fail first. The empty input is tried last.
  while (!bytes.empty()) {  // cut off anywhere
    bytes.pop_back();
    EXPECT_THROW(read(bytes), std::out_of_range) << bytes.size();
  }
}

TEST(Codec, LengthsThatLieAreRefused) {
  std::vector<std::uint8_t> tooLong = {16, 0, 0, 0, 'a', 0};
  EXPECT_THROW(SerializationReader(tooLong).ReadStringField(), std::out_of_range);
  EXPECT_THROW(SerializationReader(tooLong).ReadArrayField<int>(), std::out_of_range);
  EXPECT_THROW(SerializationReader(tooLong).IgnoreField(), std::out_of_range);
  // The field length of 8 is true here, but the count inside claims 2147483647 strings.
  std::vector<std::uint8_t> tooMany = {8, 0, 0, 0, 0xFF, 0xFF, 0xFF, 0x7F, 0, 0, 0, 0};
  EXPECT_THROW(SerializationReader(tooMany).ReadStringArrayField(), std::out_of_range);
}

TEST(Codec, AFileIsPackedOnceUntilItChanges) {
  const std::string path = "drawing";  // beside the test: what is kept of it is the same file every time
  std::ofstream(path) << "a cat";
  int count = 0;
  const auto now = std::filesystem::last_write_time(path);
  // An hour of age makes the kept result count as settled. The second call therefore returns cat
  // without running the callback again.
  std::filesystem::last_write_time(path, now - std::chrono::hours(1));
  const auto pack = [&](const std::vector<std::uint8_t>& bytes) {
    return Unpack(PackFile(path, [&] { return ++count, bytes; }), 100);
  };
  const std::vector<std::uint8_t> cat{1, 2, 3}, dog{4, 5};
  EXPECT_EQ(pack(cat), cat);
  EXPECT_EQ(pack(dog), cat);
  EXPECT_EQ(count, 1);
  // The new time makes the kept result stale, and it is also so recent that the next result is not
  // relied on either: cat replaces dog although the time stays the same.
  std::filesystem::last_write_time(path, now);
  EXPECT_EQ(pack(dog), dog);
  EXPECT_EQ(pack(cat), cat) << "it may still be written";
  std::filesystem::remove(path);
}

}  // namespace
