/*
 * Moves one position through a borrowed block of bytes and turns what lies there into values.
 * Bytes are fetched through Take, which compares with _end, the limit of the innermost Frame,
 * before it moves on. SetPosition is held only against the whole block, so a jump past the frame
 * shows at the next Take. The string readers work out their end with EndOf first and jump to it
 * afterwards, however much they consumed.
 */
#include "framework/serializer/SerializationReader.h"

#include <stdexcept>

#include "engine/log/Log.h"
#include "engine/reflection/Utf16.h"

namespace {

[[noreturn]] void OutOfRange() { throw std::out_of_range("$$$ _position + length is out of range"); }

}  // namespace

SerializationReader::Frame::Frame(SerializationReader& reader, std::int32_t end)
    : _reader(reader), _outerEnd(reader._end) {
  // A frame can only narrow. When this throws, _end is still untouched, which matters because no
  // destructor runs for a frame that was not completed.
  if (end < reader._position || end > reader._end) OutOfRange();
  reader._end = end;
}

void SerializationReader::SetPosition(std::int32_t position) {
  if (position < 0 || position > Size()) OutOfRange();
  _position = position;
}

std::int32_t SerializationReader::EndOf(std::int32_t length) const {
  // Added in 64 bits: a length near the int32 maximum would otherwise wrap to a negative sum and
  // pass.
  if (length < 0 || std::int64_t{_position} + length > _end) OutOfRange();
  return _position + length;
}

const std::uint8_t* SerializationReader::Take(std::int64_t size) {
  if (size < 0 || _position + size > _end) OutOfRange();
  const std::uint8_t* bytes = _bytes.data() + _position;
  _position += std::int32_t(size);
  return bytes;
}

std::int32_t SerializationReader::PeekInt() {
  const std::int32_t value = ReadInt();
  _position -= std::int32_t(sizeof value);
  return value;
}

std::int32_t SerializationReader::ReadCount(std::int32_t smallest) {
  const std::int32_t count = ReadInt();
  // With 100 bytes left and a smallest size of 4, a count of 25 passes and 26 throws.
  if (count < 0 || std::int64_t{count} * smallest > _end - _position) OutOfRange();
  return count;
}

template <>
bool SerializationReader::Read<bool>() {
  return Read<std::uint8_t>() == 1;
}

template <>
Color SerializationReader::ReadField<Color>() {
  Skip(sizeof(std::int32_t));
  // Separate declarations fix the order of the reads; as arguments of one call they could run in
  // any order.
  const float a = Read<float>(), r = Read<float>(), g = Read<float>(), b = Read<float>();
  return Color(r, g, b, a);
}

std::string SerializationReader::ReadUnits(std::int64_t count) {
  if (count <= 0) return {};
  const std::uint8_t* bytes = Take(count * 2);
  const auto size = std::size_t(count);
  std::string letters(size, '\0');
  unsigned all = 0;  // bits of all units: most texts are plain letters
  for (std::size_t i = 0; i < size; ++i) {
    letters[i] = char(bytes[2 * i]);
    all |= bytes[2 * i] | unsigned(bytes[2 * i + 1]) << 8;
  }
  // Below 0x80 each unit is one byte of UTF-8, so the low bytes already are the text.
  if (all < 0x80) return letters;
  std::u16string units(size, u'\0');
  std::memcpy(units.data(), bytes, size * 2);
  return ToUtf8(units);
}

std::optional<std::string> SerializationReader::ReadStringField() {
  const std::int32_t length = ReadInt();
  if (length < 0) return std::nullopt;
  const std::int32_t end = EndOf(length);
  // An odd length leaves a byte over: 7 gives 3 units, and the jump to end passes the seventh
  // byte.
  std::string text = ReadUnits(length / 2);
  SetPosition(end);
  return text;
}

std::optional<std::vector<std::string>> SerializationReader::ReadStringArrayField() {
  const std::int32_t length = ReadInt();
  if (length < 0) return std::nullopt;
  if (length == 0) return std::vector<std::string>();
  const std::int32_t end = EndOf(length);
  const Frame frame(*this, end);
  std::vector<std::string> texts(std::size_t(ReadCount(sizeof(std::int32_t))));
  // These lengths count units, not bytes as in ReadStringField.
  for (std::string& text : texts) text = ReadUnits(ReadInt());
  SetPosition(end);
  return texts;
}

void SerializationReader::IgnoreField() {
  const std::int32_t length = ReadInt();
  if (length < 0) {
    Log::Information(std::to_string(length));
  } else {
    Take(length);
  }
}

void SerializationReader::WriteIntAt(std::int32_t position, std::int32_t value) {
  if (position < 0 || position + 4 > Size()) OutOfRange();
  std::memcpy(&_bytes[position], &value, sizeof value);
}
