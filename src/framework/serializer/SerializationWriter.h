#pragma once

#include <cstdint>
#include <cstring>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/maths/Color.h"

class Stream;

// The binary form of every save: fields of key, length and content, little-endian, one after the other.
// Whoever does not know a key skips the field by its length. A length of -1 means null.

inline constexpr std::int32_t kNull = -1;

// What is written as it lies in memory.
template <class T>
concept Plain = std::is_trivially_copyable_v<T> && !std::is_pointer_v<T>;

class SerializationWriter {
 public:
  std::int32_t Length() const { return std::int32_t(_length); }
  // Valid until the next write.
  std::span<const std::uint8_t> Content() const { return {_buffer.get(), _length}; }
  void Clear() { _length = 0; }
  void FlushContent(Stream& stream);  // and begins anew

  // --- fields ---
  template <Plain T>
  void WriteField(std::int32_t key, const T& value) {
    WriteHashAndLength(key, sizeof value);
    Write(value);
  }
  // Alpha comes first, but only here: arrays of colours lie as in memory.
  void WriteField(std::int32_t key, const Color& value);
  void WriteStringField(std::int32_t key, std::string_view text);
  void WriteNullField(std::int32_t key) { WriteHashAndLength(key, kNull); }
  void WriteEmptyField(std::int32_t key) { WriteHashAndLength(key, 0); }  // its presence is the information
  template <Plain T>
  void WriteArrayField(std::int32_t key, std::span<const T> values) {
    WriteHashAndLength(key, std::int32_t(values.size_bytes()));
    WriteBytes(values.data(), values.size_bytes());
  }
  void WriteStringArrayField(std::int32_t key, std::span<const std::string> texts);
  void WriteHashAndLength(std::int32_t key, std::int32_t length) {
    const std::int32_t head[] = {key, length};
    std::memcpy(Append(sizeof head), head, sizeof head);
  }
  void WriteFieldBytes(std::int32_t key, const void* bytes, std::size_t size) {
    WriteHashAndLength(key, std::int32_t(size));
    WriteBytes(bytes, size);
  }

  // Around the fields of a nested object. What Begin answers goes to End.
  std::int32_t BeginObject();
  void EndObject(std::int32_t key, std::int32_t start);

  // --- without a key ---
  template <Plain T>
  void Write(const T& value) {
    std::memcpy(Append(sizeof value), &value, sizeof value);
  }
  void WriteString(std::string_view text);
  template <Plain T>
  void WriteArray(std::span<const T> values) {
    Write(std::int32_t(values.size_bytes()));
    WriteBytes(values.data(), values.size_bytes());
  }
  void WriteBytes(const void* bytes, std::size_t size) {
    if (size > 0) std::memcpy(Append(size), bytes, size);
  }

  std::int32_t BeginLengthTracker();
  void EndLengthTracker(std::int32_t start) { WriteIntAt(start - 4, Length() - start); }
  void WriteIntAt(std::int32_t position, std::int32_t value);

 private:
  void WriteUnits(std::string_view text, std::int32_t lengthPerUnit);
  std::uint8_t* Append(std::size_t size) {
    if (_capacity - _length < size) Grow(size);
    _length += size;
    return _buffer.get() + _length - size;
  }
  void Grow(std::size_t size);

  std::unique_ptr<std::uint8_t[]> _buffer;
  std::size_t _length = 0;
  std::size_t _capacity = 0;
};
