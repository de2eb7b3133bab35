/*
 * Checks textures and picture files from pixel to screen and from bytes to pixel. Pixels set by
 * hand are looked up in screenshots of the Stage, raw bytes and a PNG file are written and read
 * back, and malformed or oversized pictures have to end in exceptions. One test also measures the
 * memory of the process while it reads a small file with much packed text.
 */
#include "engine/drawing/Texture2D.h"

#include <sys/resource.h>

#include <fstream>

#include "engine/drawing/PictureFile.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/engine/drawing/Stage.h"

namespace {

class Texture2DTest : public Stage {};

TEST_F(Texture2DTest, PicturesMadeWhilePlaying) {
  SpriteRenderer* wall = Add("wall", kRed);
  Texture2D* texture = wall->sprite->texture;
  EXPECT_EQ(Seen({0.05f, 0.05f}), kRed);
  texture->SetPixel(10, 10, kBlue);
  EXPECT_EQ(Seen({0.05f, 0.05f}), kBlue) << "changes are seen in the next picture";
  // This write lies outside the 20 x 20 texture and has to do no harm. The read at (50, -3) then
  // answers with pixel (19, 0), which is still red.
  texture->SetPixel(-1, 20, kGreen);
  EXPECT_EQ(texture->Pixel(50, -3), kRed) << "outside counts the nearest pixel";
  // From here on the pixels cannot be read, yet the sprite is still drawn with its last colours.
  // Only destroying the texture lets the black background through.
  texture->DropPixels();
  EXPECT_FALSE(texture->isReadable);
  EXPECT_THROW(texture->Pixel(0, 0), std::logic_error);
  EXPECT_EQ(Seen({0.05f, 0.05f}), kBlue);
  DestroyNow(texture);
  EXPECT_EQ(Seen({0, 0}), kBlack);
}

TEST_F(Texture2DTest, RawBytesOfAllMips) {
  // The levels are 4 x 2, 2 x 1 and 1 x 1 pixels.
  Texture2D* texture = Texture2D::Create(4, 2, 0);
  EXPECT_EQ(texture->mipCount, 3);
  // Only the upper row turns white. It starts at byte 4 * 4 = 16, behind the lower row, and in the
  // 1 x 1 level the mean of 0 and 255 is 127.5, rounded to 128.
  for (int x = 0; x < 4; ++x) texture->SetPixel(x, 1, kWhite);
  const std::vector<std::byte> bytes = texture->RawBytes();
  ASSERT_EQ(bytes.size(), 4u * (4 * 2 + 2 * 1 + 1));
  EXPECT_EQ(int(bytes[0]), 0) << "the lowest row comes first";
  EXPECT_EQ(int(bytes[16]), 255);
  EXPECT_EQ(int(bytes.back()), 128);
  Texture2D* twin = Texture2D::Create(4, 2, 0);
  twin->SetRawBytes(bytes);
  EXPECT_EQ(twin->RawBytes(), bytes);
  // The largest level alone takes 4 * 2 * 4 = 32 bytes, so 31 are one too few even for that.
  EXPECT_THROW(twin->SetRawBytes(std::span(bytes).first(31)), std::invalid_argument);
  EXPECT_THROW(Texture2D::Create(0, 5), std::invalid_argument);
}

// From the net, a few bytes may say anything. Nothing is decoded or allocated for them.
TEST_F(Texture2DTest, RefusesBytesThatAreNoPictureToDraw) {
  using namespace std::string_literals;
  // The suffix s keeps the length of the literal. Without it each text would end at its first zero
  // byte.
  const std::string png = "\x89PNG\r\n\x1A\n\0\0\0\rIHDR"s, more(200, '\0');
  const std::string cases[] = {
      png + "\0\0\x75\x30\0\0\x75\x30\x08\x06\0\0\0"s,  // 30,000 pixels to each side
      png + "\xFF\xFF\xFF\xFF\0\0\0\1"s,
      png,
      png + "\0\0\0\1\0\0\0\1\x08\x06\0\0\0\x1F\x15\xC4\x89\0\x80\0\0tEXt"s + more,  // and no end
      "\xFF\xD8\xFF\xC0\0\x11\x08\xFF\xFF\xFF\xFF"s + more,
      "\xFF\xD8\xFF\xE0\0\0\0\0"s,
      "\xFF\xD8\xFF"s + std::string(100, '\xFF'),
      "BM"s + more,
      "GIF89a\x10\0\x10\0"s + more,
      more,
      "",
  };
  for (const std::string& bytes : cases) {
    EXPECT_THROW(Texture2D::Create(std::as_bytes(std::span(bytes))), std::runtime_error) << bytes;
  }
  const TestFolder folder;
  for (const char* svg :
       {R"(<svg width="100000" height="1"/>)", R"(<svg width="1e30" height="nan"/>)", "<svg"}) {
    // The stream is a temporary, so the file is closed and complete before the next line reads it.
    std::ofstream(folder / "picture.svg") << svg;
    EXPECT_THROW(PictureFile(folder.path / "picture.svg").Read(), std::runtime_error) << svg;
  }
}

// Whoever decodes it must not find more than its head has told, or memory ends.
TEST_F(Texture2DTest, RefusesHeadsThatHideTheRealSize) {
  using namespace std::string_literals;
  const std::string small = "\0\x0B\x08\0\x10\0\x10\1\1\x11\0"s,
                    large = "\0\x0B\x08\x75\x30\x75\x30\1\1\x11\0"s;
  const std::string cases[] = {
      "\xFF\xD8\xFF\x01\0\x0F\xFF\xC0"s + large + "\xFF\xC0"s + small,
      "\xFF\xD8\xFF\xD7\0\x0F\xFF\xC0"s + large + "\xFF\xC0"s + small,
      "\x89PNG\r\n\x1A\n\0\0\0\x08niCe\0\0\0\x10\0\0\0\x10\0\0\0\0"s +
          "\0\0\0\rIHDR\0\0\x75\x30\0\0\x75\x30\x08\x06\0\0\0\0\0\0\0\0\0\0\0IEND\0\0\0\0"s,
      R"(<svg width="16" height="16"><path d="M0,0 L1e9,0" stroke="#000" stroke-dasharray="0.001"/></svg>)",
  };
  // The constructor itself has to refuse these, before anyone calls Read().
  for (const std::string& bytes : cases) EXPECT_THROW(PictureFile{bytes}, std::runtime_error) << bytes;
}

long PeakMemory() {  // kilobytes
  // This is the highest use since the process began and it never falls, so a caller has to compare
  // two readings.
  rusage usage;
  getrusage(RUSAGE_SELF, &usage);
  return usage.ru_maxrss;
}

TEST_F(Texture2DTest, SmallFilesTakeLittleMemoryAndTime) {
  using namespace std::string_literals;
  // Four megabytes of the letter a, packed.
  const std::string text =
      "\0\0\x0F\xBAzTXta\0\0\x78\xDA\xED\xC1\x81\0\0\0\0\xC3\x20\xD6\xF9\x4B\x1C\xE4\x55\x01"s +
      std::string(3999, '\0') + "\xEF\x06\x52\xF3\x43\x12\xC9\x07\x43\xEB";
  // The PNG signature takes 8 bytes and the IHDR chunk 4 + 4 + 13 + 4 = 25, so the texts go in
  // between two whole chunks.
  constexpr std::size_t kEndOfHead = 33;
  std::string png = PictureFile::Png(Bitmap(16, 16)), texts;
  // Unpacked, the 200 texts would come to about 800 megabytes, far above the 100,000 kilobytes of
  // growth allowed below.
  for (int i = 0; i < 200; ++i) texts += text;
  png.insert(kEndOfHead, texts);
  const long before = PeakMemory();
  EXPECT_EQ(PictureFile(png).Read().width, 16);
  EXPECT_LT(PeakMemory() - before, 100'000);

  std::string jpeg = "\xFF\xD8\xFF\xC0\0\x0B\x08\0\x10\0\x10\1\1\x11\0"s;
  // These two cases pin the limit: 100 repeats are still accepted, and one more is refused.
  for (int i = 0; i < 100; ++i) jpeg += "\xFF\xDA\0\2"s;
  EXPECT_EQ(PictureFile(jpeg).width, 16);
  EXPECT_THROW(PictureFile(jpeg + "\xFF\xDA\0\2"s), std::runtime_error);
}

TEST_F(Texture2DTest, PngBytes) {
  const TestFolder folder;
  const std::string path = folder / "picture.png";
  Bitmap image(3, 2);
  // The marked pixel is in a corner, so a picture that comes back upside down or mirrored would
  // fail the check below. Its alpha of 40 also shows that the colours are kept unchanged beside a
  // low alpha.
  image.Row(1)[2] = {10, 20, 30, 40};
  PictureFile::WritePng(image, path);
  std::ifstream file(path, std::ios::binary);
  const std::string bytes(std::istreambuf_iterator<char>(file), {});
  Texture2D* texture = Texture2D::Create(std::as_bytes(std::span(bytes)));
  EXPECT_EQ(texture->width, 3);
  EXPECT_EQ(texture->Pixel(2, 1), Color32(10, 20, 30, 40));
  EXPECT_THROW(Texture2D::Create(std::as_bytes(std::span("no picture"))), std::runtime_error);
}

}  // namespace
