/*
 * Builds fields in one growing buffer and fills in their lengths afterwards. The Begin methods
 * append a placeholder and answer the position behind it; the End methods measure from there and
 * write the result back in front of it. Positions are kept rather than pointers because the buffer
 * may move as it grows. Between Begin and End it must not be flushed, as that sets the length back
 * to 0.
 */
#include "framework/serializer/SerializationWriter.h"

#include <algorithm>
#include <stdexcept>

#include "engine/reflection/Utf16.h"
#include "framework/files/Stream.h"

void SerializationWriter::FlushContent(Stream& stream) {
  stream.Write(Content());
  Clear();
}

void SerializationWriter::Grow(std::size_t size) {
  // Starting empty, an append of 8 bytes gives a capacity of 8, and 4 more double it to 16. The
  // sum serves appends that doubling could not hold.
  _capacity = std::max(_capacity * 2, _length + size);
  auto larger = std::make_unique_for_overwrite<std::uint8_t[]>(_capacity);
  if (_length > 0) std::memcpy(larger.get(), _buffer.get(), _length);
  _buffer = std::move(larger);
}

void SerializationWriter::WriteField(std::int32_t key, const Color& value) {
  const float channels[] = {value.a, value.r, value.g, value.b};
  WriteHashAndLength(key, sizeof channels);
  WriteBytes(channels, sizeof channels);
}

// The units of a text behind their length, which counts bytes in fields and units in arrays.
void SerializationWriter::WriteUnits(std::string_view text, std::int32_t lengthPerUnit) {
  const std::int32_t start = BeginLengthTracker();
  // A byte never makes more than one unit, but for a character that was cut off at the end.
  std::uint8_t* at = Append((text.size() + 1) * 2);
  VisitUtf16(text, [&at](char16_t unit) {
    std::memcpy(at, &unit, sizeof unit);
    at += sizeof unit;
  });
  // The space was taken for the worst case; this gives back what the text did not need.
  _length = std::size_t(at - _buffer.get());
  // For "abc" six bytes were written: a field stores 3 * 2 = 6, an array entry 3 * 1 = 3.
  WriteIntAt(start - 4, (Length() - start) / 2 * lengthPerUnit);
}

void SerializationWriter::WriteString(std::string_view text) { WriteUnits(text, 2); }

void SerializationWriter::WriteStringField(std::int32_t key, std::string_view text) {
  Write(key);
  WriteString(text);
}

void SerializationWriter::WriteStringArrayField(std::int32_t key, std::span<const std::string> texts) {
  if (texts.empty()) return WriteEmptyField(key);
  const std::int32_t start = BeginObject();
  Write(std::int32_t(texts.size()));
  for (const std::string& text : texts) WriteUnits(text, 1);
  EndObject(key, start);
}

std::int32_t SerializationWriter::BeginObject() {
  WriteHashAndLength(0, 0);
  return Length();
}

void SerializationWriter::EndObject(std::int32_t key, std::int32_t start) {
  // Key and length take four bytes each: with start at 8, the key lies at 0 and the length at 4.
  WriteIntAt(start - 8, key);
  EndLengthTracker(start);
}

std::int32_t SerializationWriter::BeginLengthTracker() {
  Write(std::int32_t{0});
  return Length();
}

void SerializationWriter::WriteIntAt(std::int32_t position, std::int32_t value) {
  if (position < 0 || position + 4 > Length())
    throw std::out_of_range("$$$ position + length is out of range");
  std::memcpy(_buffer.get() + position, &value, sizeof value);
}
