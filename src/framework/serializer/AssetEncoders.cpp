/*
 * Turns pictures and sounds into bytes and back. Stored is a head with its own length, the name,
 * the measures and the packed length, and then the packed content. Prepare takes what it needs
 * from the object and returns a function that does the slow part, reading a file and packing,
 * whenever it is called. Deserialize goes the other way and creates its object only after head and
 * content have been read. Lengths that do not fit end in std::out_of_range.
 */
#include "framework/serializer/AssetEncoders.h"

#include <algorithm>
#include <stdexcept>

#include "engine/drawing/PictureFile.h"
#include "framework/files/Stream.h"
#include "framework/serializer/Packing.h"
#include "framework/serializer/SerializationReader.h"
#include "framework/serializer/SerializationWriter.h"

namespace {

constexpr std::int32_t kLongestHead = 100'000;  // bytes: nearly all of it would be the name
constexpr float kLongestSound = 30;             // seconds
constexpr float kFullScale = 32767;             // of a stored sample
constexpr std::int64_t kMostRaw = 100 << 20;    // bytes, a picture of 4096 x 4096 pixels with its mips

std::vector<std::uint8_t> ReadBytes(Stream& stream, std::int64_t size) {
  // Compared with the rest of the stream before memory is taken, so a damaged length cannot ask
  // for more than there is.
  if (size < 0 || size > stream.Length() - stream.Position()) {
    throw std::out_of_range("a stored picture or sound ends too early");
  }
  auto bytes = std::vector<std::uint8_t>(std::size_t(size));
  if (stream.Read(bytes) != bytes.size()) throw std::out_of_range("a stored picture or sound cannot be read");
  return bytes;
}

std::vector<std::uint8_t> ReadHead(Stream& stream) {
  std::vector<std::uint8_t> start = ReadBytes(stream, sizeof(std::int32_t));
  const std::int32_t length = SerializationReader(start).ReadInt();
  if (length > kLongestHead) throw std::out_of_range("a stored picture or sound has a wrong head");
  // The length counts its own 4 bytes, which are read already: of a head of 40, 36 are left. A
  // length below 4 turns negative here, and ReadBytes refuses it.
  return ReadBytes(stream, length - std::int64_t{sizeof length});
}

// What follows a head. Older games have left it as it is; a head that goes on tells how long it is when
// packed.
std::vector<std::uint8_t> ReadRaw(Stream& stream, SerializationReader& head, std::int64_t size) {
  if (size > kMostRaw) throw std::out_of_range("no picture or sound is so large");
  // The caller must have read all its own fields by now, or the next of them would be taken for
  // the packed length.
  if (head.Position() == head.Size()) return ReadBytes(stream, size);
  auto raw = Unpack(ReadBytes(stream, head.ReadInt()), kMostRaw);
  if (std::ssize(raw) != size) throw std::out_of_range("a stored picture or sound has another size");
  return raw;
}

std::vector<std::uint8_t> CopyOf(const SerializationWriter& head) {
  return {head.Content().begin(), head.Content().end()};
}

std::vector<std::uint8_t> BytesOf(const auto& values) {
  const auto* first = reinterpret_cast<const std::uint8_t*>(values.data());
  return {first, first + std::span(values).size_bytes()};
}

// What `read` makes of the file, or of what was made while playing and has none.
std::vector<std::uint8_t> Packed(std::span<const std::uint8_t> head, const std::string& file,
                                 const std::function<std::vector<std::uint8_t>()>& read) {
  const auto packed = file.empty() ? Pack(read()) : PackFile(file, read);
  SerializationWriter bytes;
  bytes.WriteBytes(head.data(), head.size());
  bytes.Write(std::int32_t(packed.size()));
  // Only with the packed length added is the head complete, so the 0 that Prepare wrote in front
  // is replaced here. A head of 40 bytes is stored as 44; the content behind it does not count.
  bytes.WriteIntAt(0, bytes.Length());
  bytes.WriteBytes(packed.data(), packed.size());
  return CopyOf(bytes);
}

// Of all mips, each half as wide and high as the one before.
std::int64_t RawSize(int width, int height, bool hasMips) {
  std::int64_t pixels = std::int64_t{width} * height;
  // A side that has come to 1 waits there for the other. 4 x 2 gives 8 + 2 + 1 = 11 pixels, at 4
  // bytes each 44.
  while (hasMips && (width > 1 || height > 1)) {
    width = std::max(width / 2, 1);
    height = std::max(height / 2, 1);
    pixels += std::int64_t{width} * height;
  }
  return pixels * std::int64_t(sizeof(Color32));
}

using Samples = std::vector<std::int16_t>;

// Where the two before it point, a sample is nearly there already.
std::uint16_t Expected(const Samples& samples, std::size_t at, std::size_t channels) {
  // The first two samples of each channel have no two before them, so they are measured from 0.
  if (at < 2 * channels) return 0;
  // Goes on in a straight line within the same channel: after 100 and 110 it expects 120. Beyond
  // 16 bits it wraps round, and as folding and unfolding do so alike, the sample still comes back
  // exactly.
  return std::uint16_t(2 * samples[at - channels] - samples[at - 2 * channels]);
}

// How far each sample is from there, small numbers on both sides of 0 alike, and all low bytes before the
// high ones: packed, it is half as long.
std::vector<std::uint8_t> Folded(const Samples& samples, std::size_t channels) {
  std::vector<std::uint8_t> bytes(samples.size() * 2);
  for (std::size_t i = 0; i < samples.size(); ++i) {
    const auto off = std::int16_t(samples[i] - Expected(samples, i, channels));
    // Moves the sign into the lowest bit: 0, -1, 1, -2 become 0, 1, 2, 3. A small difference thus
    // has a high byte of 0, whatever its sign.
    const auto folded = std::uint16_t(off << 1 ^ off >> 15);
    bytes[i] = std::uint8_t(folded);
    // The high bytes fill the second half: of three samples, the one at index 1 has its bytes at 1
    // and 4.
    bytes[samples.size() + i] = std::uint8_t(folded >> 8);
  }
  return bytes;
}

Samples Unfolded(std::span<const std::uint8_t> bytes, std::size_t channels) {
  Samples samples(bytes.size() / 2);
  for (std::size_t i = 0; i < samples.size(); ++i) {
    const int folded = bytes[i] | bytes[samples.size() + i] << 8;
    // Undoes the folding: 3 gives 1 ^ -1, which is -2. Expected looks at samples that are restored
    // already, so this must run from the front.
    samples[i] = std::int16_t((folded >> 1 ^ -(folded & 1)) + Expected(samples, i, channels));
  }
  return samples;
}

}  // namespace

// --- pictures ---

bool TextureEncoder::CanSerialize(const Texture2D& texture) {
  return texture.isReadable && std::max(texture.width, texture.height) <= PictureFile::kLargest;
}

Encoding TextureEncoder::Prepare(Texture2D& texture) {
  std::vector<std::uint8_t> own;
  // With a file this stays empty, and the returned function reads the pixels from there.
  if (texture.file.empty()) own = BytesOf(texture.RawBytes());
  // A picture with a file has nothing in own, so it is stored without mips. The same goes for one
  // whose bytes are not exactly a full chain.
  const bool hasMips =
      texture.mipCount > 1 && std::ssize(own) == RawSize(texture.width, texture.height, true);
  const std::int64_t rawSize = RawSize(texture.width, texture.height, hasMips);  // no half a chain

  SerializationWriter head;
  head.Write(std::int32_t{0});  // its length
  head.WriteString(texture.name);
  head.Write(std::uint16_t(texture.width));
  head.Write(std::uint16_t(texture.height));
  head.Write(std::uint8_t(texture.anisotropicLevel));
  for (const TextureWrap wrap : {texture.wrapU, texture.wrapV, texture.wrapW}) {
    head.Write(std::uint8_t(wrap));
  }
  head.Write(hasMips);
  head.Write(texture.format);
  head.Write(std::int32_t(rawSize));
  // Holds copies only and not the texture, which may have changed or gone when this runs.
  return [head = CopyOf(head), own = std::move(own), file = texture.file, rawSize] {
    return Packed(head, file, [&] {
      auto raw = file.empty() ? own : BytesOf(PictureFile(std::filesystem::path(file)).Read().pixels);
      // Brings the bytes to the size that the head promises; without hasMips, what follows the
      // first level is cut off.
      raw.resize(std::size_t(rawSize));
      return raw;
    });
  };
}

void TextureEncoder::Serialize(Texture2D& texture, Stream& stream) { stream.Write(Prepare(texture)()); }

Texture2D* TextureEncoder::Deserialize(Stream& stream) {
  std::vector<std::uint8_t> bytes = ReadHead(stream);
  SerializationReader head(bytes);
  std::string name = head.ReadStringField().value_or("");
  const auto width = head.Read<std::uint16_t>(), height = head.Read<std::uint16_t>();
  const auto anisotropicLevel = head.Read<std::uint8_t>();
  std::uint8_t wraps[3];
  head.ReadBytes(wraps, sizeof wraps);
  const bool hasMips = head.Read<bool>();
  const auto format = head.Read<PixelFormat>();
  // The wraps come as plain bytes, so each must be at most 3 before it is cast further down.
  const bool isKnown = format == PixelFormat::Rgba32 && *std::ranges::max_element(wraps) <= 3;
  // The stored size must be the one that the measures give. It is also the last field of the
  // picture's own, so ReadRaw finds either the end of the head or the packed length after it.
  if (!isKnown || head.ReadInt() != RawSize(width, height, hasMips)) {
    throw std::out_of_range("the stored picture " + name + " is damaged");
  }
  const std::vector<std::uint8_t> raw = ReadRaw(stream, head, RawSize(width, height, hasMips));

  Texture2D* texture = Texture2D::Create(width, height, hasMips ? 0 : 1);
  texture->SetRawBytes(std::as_bytes(std::span(raw)));
  texture->name = std::move(name);
  texture->anisotropicLevel = anisotropicLevel;
  texture->wrapU = static_cast<TextureWrap>(wraps[0]);
  texture->wrapV = static_cast<TextureWrap>(wraps[1]);
  texture->wrapW = static_cast<TextureWrap>(wraps[2]);
  return texture;
}

// --- sounds ---

bool AudioClipEncoder::CanSerialize(const AudioClip& clip) {
  return clip.isReadable && clip.Length() <= kLongestSound;
}

Encoding AudioClipEncoder::Prepare(AudioClip& clip) {
  // Samples of all channels together: a second of stereo at 44100 has 88200.
  const std::size_t count = std::size_t(clip.samples) * std::size_t(clip.channels);
  SerializationWriter head;
  head.Write(std::int32_t{0});  // its length
  head.WriteString(clip.name);
  head.Write(std::int32_t(count));
  head.Write(std::uint8_t(clip.channels));
  head.Write(std::int32_t{clip.frequency});
  Samples own;
  if (clip.file.empty()) {
    std::vector<float> values(count);
    clip.Read(values);
    for (const float value : values) {
      // Clamped first, because 1.5 would become 49150 and not fit into 16 bits. The fraction is
      // cut off, so 0.5 is stored as 16383.
      own.push_back(std::int16_t(std::clamp(value, -1.0f, 1.0f) * kFullScale));
    }
  }
  return [head = CopyOf(head), own = std::move(own), file = clip.file, count, channels = clip.channels] {
    return Packed(head, file, [&] {
      Samples samples = file.empty() ? own : AudioClip::ReadFile(file);
      // Deserialize relies on the count in the head, so a file with more samples is cut, and one
      // with fewer ends in silence.
      samples.resize(count);
      return Folded(samples, std::size_t(channels));
    });
  };
}

AudioClip* AudioClipEncoder::Deserialize(Stream& stream) {
  std::vector<std::uint8_t> bytes = ReadHead(stream);
  SerializationReader head(bytes);
  std::string name = head.ReadStringField().value_or("");
  const std::int32_t count = head.ReadInt();
  const auto channels = head.Read<std::uint8_t>();
  const std::int32_t frequency = head.ReadInt();
  // Checked here because the number of channels is a divisor further down.
  if (channels == 0) throw std::out_of_range("the stored sound " + name + " is damaged");
  // Must be asked before ReadRaw, which reads on in the head. Only packed sounds are folded; the
  // older ones have their samples as they are.
  const bool isFolded = head.Position() < head.Size();
  std::vector<std::uint8_t> raw = ReadRaw(stream, head, std::int64_t{count} * 2);
  // ReadRaw has thrown unless there are exactly two bytes for each sample, so a negative count
  // does not come this far.
  auto samples = Samples(std::size_t(count));
  if (isFolded) {
    samples = Unfolded(raw, channels);
  } else {
    SerializationReader(raw).ReadBytes(samples.data(), raw.size());
  }

  AudioClip* clip = AudioClip::Create(count / channels, channels, frequency);
  clip->name = std::move(name);
  std::vector<float> values;
  for (const std::int16_t sample : samples) values.push_back(float(sample) / kFullScale);
  clip->Write(values);
  return clip;
}
