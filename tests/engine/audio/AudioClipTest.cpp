/*
 * Checks how an AudioClip gets its samples and gives them out. Some tests write a WAV file into a
 * test folder and load it as an asset, another fills a clip in memory. Reading past the end gives
 * silence.
 */
#include "engine/audio/AudioClip.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

#include "engine/objects/AssetKinds.h"
#include "engine/objects/World.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/support/Heard.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

class AudioClipTest : public testing::Test {
 protected:
  void TearDown() override {
    EndGame();
    std::filesystem::remove(file);
  }
  AudioClip* Load(std::string_view bytes) {
    std::ofstream(file, std::ios::binary) << bytes;
    return As<AudioClip>(LoadAsset(ClassOf<AudioClip>::info, file));
  }

  const TestFolder folder;
  const std::string file = folder / "clink.wav";
};

TEST_F(AudioClipTest, ReadsFiles) {
  using namespace std::literals;
  // The bytes contain zeros, so the text needs its length from the sv suffix; a plain C string
  // would end at the first one.
  const AudioClip* clip = Load(
      "RIFF\x2c\0\0\0WAVEfmt \x10\0\0\0\x01\0\x02\0\x40\x1f\0\0\0\x7d\0\0\x04\0\x10\0"
      "data\x08\0\0\0\xff\x7f\x01\x80\0\0\xff\x3f"sv);
  EXPECT_EQ(clip->name, "clink");
  EXPECT_EQ(clip->samples, 2);
  EXPECT_EQ(clip->channels, 2);
  EXPECT_EQ(clip->frequency, 8000);
  // Two samples in two channels fill four places, and Read has to set the other two to 0.
  float values[6];
  const_cast<AudioClip*>(clip)->Read(values);
  EXPECT_THAT(values, ElementsAre(1, -1, 0, testing::FloatNear(0.5f, 1e-4f), 0, 0));
}

TEST_F(AudioClipTest, StaysSilentWhenItsFileIsBroken) {
  const Heard log;
  AudioClip* clip = Load("no sound at all");
  // Starts with ones, so the zeros below must come from Read. A broken file still gives a clip,
  // with one line in the log that names it.
  float values[] = {1, 1};
  clip->Read(values);
  EXPECT_THAT(values, ElementsAre(0, 0));
  EXPECT_FALSE(clip->isReadable);
  EXPECT_THAT(log.Lines(), ElementsAre(HasSubstr("clink")));
}

TEST_F(AudioClipTest, IsWrittenWhilePlaying) {
  AudioClip* clip = AudioClip::Create(3, 1, 8000);
  EXPECT_FLOAT_EQ(clip->Length(), 3.0f / 8000);
  // Begins at sample 1, where two of the three values have room: 1.2 is limited to 1 and -7 to -1,
  // and the 0.5 is dropped.
  clip->Write(std::vector<float>{1.2f, -7, 0.5f}, 1);
  float values[4];
  clip->Read(values);
  EXPECT_THAT(values, ElementsAre(0, 1, -1, 0));
  // A start far behind the end is allowed and gives silence.
  clip->Read(values, 100);
  EXPECT_THAT(values, ElementsAre(0, 0, 0, 0));
  EXPECT_THROW(AudioClip::Create(3, 0, 8000), std::invalid_argument);
}

}  // namespace
