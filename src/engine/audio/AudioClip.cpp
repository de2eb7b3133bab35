/*
 * Holds a sound as 16-bit values and makes the buffers that are played from it. Load takes only
 * the length, channels and frequency from the file; the values come ahead of time through ReadSoon
 * when the speakers are open, or else when Values first needs them. Buffer prefers what was read
 * ahead, and NextBuffer takes turns between the file and its numbered recordings. Write changes
 * the values and drops the buffer, so that the next one is made from them.
 */
#include "engine/audio/AudioClip.h"

#include <fmt/format.h>
#include <sndfile.h>

#include <algorithm>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <stdexcept>
#include <utility>

#include "engine/audio/Speakers.h"
#include "engine/log/Border.h"

namespace {

constexpr float kFullScale = 32767;
constexpr int kMostChannels = 2;
constexpr int kMostSamples = 1 << 28;  // an hour and a half

class SoundFile {
 public:
  explicit SoundFile(const std::string& path) : _file(sf_open(path.c_str(), SFM_READ, &info)) {
    if (!_file) throw std::runtime_error(path + ": " + sf_strerror(nullptr));
    sf_command(_file, SFC_SET_CLIPPING, nullptr, SF_TRUE);  // or loud places turn into cracks
  }
  // A copy would close the same file twice.
  SoundFile(const SoundFile&) = delete;
  ~SoundFile() { sf_close(_file); }

  std::vector<std::int16_t> Read() {
    // What the file promises but does not deliver stays 0, which is silence.
    std::vector<std::int16_t> values(std::size_t(info.frames) * std::size_t(info.channels));
    sf_read_short(_file, values.data(), sf_count_t(values.size()));
    return values;
  }

  // Has to stand before _file: members are initialised in this order, and the other way round the
  // braces would wipe what sf_open wrote.
  SF_INFO info = {};

 private:
  SNDFILE* _file;
};

// What a Vorbis file says at its start and its end. To open it would take a hundred times as long, and
// hundreds are loaded at once. Nothing for other files.
std::optional<SF_INFO> QuickInfo(const std::string& path) {
  constexpr std::size_t kHead = 44, kLongestPage = 65'307;  // bytes
  constexpr std::size_t kSamples = 6;                       // where a page has the number of its last one
  std::ifstream file(path, std::ios::binary);
  std::string head(kHead, '\0');
  // The first packet starts at byte 28. After 7 bytes of signature and 4 of version come the
  // channels at 39 and the frequency at 40 to 43, which is why 44 bytes are enough.
  if (!file.read(head.data(), kHead) || !head.starts_with("OggS") || head.substr(28, 7) != "\1vorbis")
    return {};
  const auto size = std::size_t(file.seekg(0, std::ios::end).tellg());
  // A page has at most 27 + 255 + 255 * 255 = 65307 bytes, so the last one starts within this
  // piece.
  std::string end(std::min(size, kLongestPage), '\0');
  file.seekg(std::streamoff(size - end.size())).read(end.data(), std::streamsize(end.size()));
  const std::size_t page = end.rfind("OggS");
  // Whatever does not fit the pattern goes the slow way through SoundFile in Load.
  if (!file || page == end.npos || page + kHead > end.size()) return {};
  SF_INFO info{};
  info.channels = head[39];
  // Copied byte by byte because the numbers lie at odd places. They are little-endian in the file,
  // and the machine has to be so, too.
  std::memcpy(&info.samplerate, &head[40], sizeof info.samplerate);
  std::memcpy(&info.frames, &end[page + kSamples], sizeof info.frames);
  return info;
}

// Load narrows the 64-bit length to an int after this, which the upper limit makes possible.
void Check(std::int64_t samples, int channels, int frequency) {
  if (samples < 0 || samples > kMostSamples || channels < 1 || channels > kMostChannels || frequency < 1) {
    throw std::invalid_argument("no sound can have " + std::to_string(samples) + " samples in " +
                                std::to_string(channels) + " channels, " + std::to_string(frequency) +
                                " a second");
  }
}

}  // namespace

AudioClip* AudioClip::Load(const std::string& file) {
  auto* clip = MakeObject<AudioClip>();
  clip->name = std::filesystem::path(file).stem();
  clip->file = file;
  // The clip is returned even if this fails; it is then not read ahead.
  clip->isReadable = Guarded("reading a sound", clip, [&] {
    const auto quick = QuickInfo(file);
    const SF_INFO info = quick ? *quick : SoundFile(file).info;
    Check(info.frames, info.channels, info.samplerate);
    clip->samples = int(info.frames);
    clip->channels = info.channels;
    clip->frequency = info.samplerate;
  });
  if (clip->isReadable && Speakers::Get().AreOpen()) clip->ReadSoon();
  return clip;
}

// So that it is there before it is heard, rather than in the middle of the game.
void AudioClip::ReadSoon() {
  // Takes copies of the numbers, so the job does not need the clip for them. The other recordings
  // get the channels and frequency of the first, so they have to match it.
  const auto read = [channels = channels, frequency = frequency](const std::string& recording) {
    return [=] { return std::make_shared<SoundBuffer>(ReadFile(recording), channels, frequency); };
  };
  _reading.emplace(read(file));
  const std::filesystem::path path = file;
  // For "bark.ogg" it looks for "bark_2.ogg", then "bark_3.ogg", and stops at the first gap:
  // without a 3, a 4 is not found.
  for (int number = 2;; ++number) {
    const std::string other =
        path.parent_path() / fmt::format("{}_{}{}", name, number, path.extension().string());
    if (!std::filesystem::exists(other)) break;
    _others.emplace_back(read(other));
  }
}

std::vector<std::int16_t> AudioClip::ReadFile(const std::string& file) { return SoundFile(file).Read(); }

AudioClip* AudioClip::Create(int samples, int channels, int frequency) {
  Check(samples, channels, frequency);
  auto* clip = MakeObject<AudioClip>();
  clip->samples = samples;
  clip->channels = channels;
  clip->frequency = frequency;
  return clip;
}

// Reads the file at the first need. If that fails, isReadable keeps it from being tried again, and
// the resize fills the clip with silence.
std::vector<std::int16_t>& AudioClip::Values() {
  if (!_values.empty()) return _values;
  if (!file.empty() && isReadable) {
    isReadable = Guarded("reading a sound", this, [&] { _values = ReadFile(file); });
  }
  _values.resize(CountValues());
  return _values;
}

void AudioClip::Read(std::span<float> values, int fromSample) {
  const std::vector<std::int16_t>& from = Values();
  // Channels lie side by side: in stereo, sample 100 starts at value 200. A start below 0 counts
  // as 0.
  std::size_t at = std::size_t(std::max(fromSample, 0)) * std::size_t(channels);
  for (float& value : values) value = at < from.size() ? float(from[at++]) / kFullScale : 0;
}

void AudioClip::Write(std::span<const float> values, int fromSample) {
  std::vector<std::int16_t>& to = Values();
  std::size_t at = std::size_t(std::max(fromSample, 0)) * std::size_t(channels);
  for (const float value : values) {
    if (at >= to.size()) break;
    // Louder values are cut off first, as they would not fit into 16 bits: 1.5 becomes 32767.
    to[at++] = std::int16_t(std::clamp(value, -1.0f, 1.0f) * kFullScale);
  }
  // Both have to go, or Buffer would return the sound from before the change.
  _buffer = nullptr;
  _reading.reset();
}

const std::shared_ptr<SoundBuffer>& AudioClip::NextBuffer() {
  // With two other recordings the turns are 0, 1, 2, 0: 0 is the clip's own file, and the others
  // start at index 0.
  const std::size_t turn = std::exchange(_turn, (_turn + 1) % (_others.size() + 1));
  const std::shared_ptr<SoundBuffer>* other = nullptr;
  if (turn > 0) Guarded("reading a sound", this, [&] { other = &_others[turn - 1].Get(); });
  // A recording that cannot be read is replaced by the clip's own sound.
  return other ? *other : Buffer();
}

const std::shared_ptr<SoundBuffer>& AudioClip::Buffer() {
  if (_reading) {
    isReadable = Guarded("reading a sound", this, [&] { _buffer = _reading->Get(); });
    _reading.reset();
  }
  if (!_buffer) {
    // Asked before Values fills them: values that Read or Write already needed are kept, and those
    // read only for this buffer are dropped.
    const bool isInUse = !_values.empty();
    _buffer = std::make_shared<SoundBuffer>(Values(), channels, frequency);
    if (!isInUse && !file.empty()) _values = {};  // can be read again
  }
  return _buffer;
}
