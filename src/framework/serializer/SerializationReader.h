#pragma once

#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "framework/serializer/SerializationWriter.h"

// Reads back what SerializationWriter wrote. The bytes come from files that several apps write, so every
// length and count is held against what surrounds it: nothing outside the current object is read, and no more
// memory is taken than the bytes can fill. Whatever does not fit throws std::out_of_range.
class SerializationReader {
 public:
  SerializationReader() = default;
  explicit SerializationReader(std::span<std::uint8_t> bytes) : _bytes(bytes), _end(Size()) {}

  std::int32_t Size() const { return std::int32_t(_bytes.size()); }
  std::int32_t Position() const { return _position; }
  void SetPosition(std::int32_t position);
  void Skip(std::int32_t bytes) { SetPosition(_position + bytes); }

  // Confines all reading to the bytes up to `end` while it lives.
  class Frame {
   public:
    Frame(SerializationReader& reader, std::int32_t end);
    ~Frame() { _reader._end = _outerEnd; }
    Frame(const Frame&) = delete;
    Frame& operator=(const Frame&) = delete;

   private:
    SerializationReader& _reader;
    std::int32_t _outerEnd;
  };
  // Frees the reader from all frames, for a look elsewhere, and brings it back in the end.
  class Excursion {
   public:
    explicit Excursion(SerializationReader& reader)
        : _reader(reader), _position(reader._position), _end(reader._end) {
      reader._end = reader.Size();
    }
    ~Excursion() {
      _reader._position = _position;
      _reader._end = _end;
    }
    Excursion(const Excursion&) = delete;
    Excursion& operator=(const Excursion&) = delete;

   private:
    SerializationReader& _reader;
    std::int32_t _position;
    std::int32_t _end;
  };

  bool InObject(std::int32_t end) const { return _position < end; }
  // The end of what begins here and is so long.
  std::int32_t EndOf(std::int32_t length) const;

  // --- fields, behind their key ---
  template <Plain T>
  T ReadField() {
    Skip(sizeof(std::int32_t));  // the kind of a field fixes its length
    return Read<T>();
  }
  std::optional<std::string> ReadStringField();
  std::optional<std::vector<std::string>> ReadStringArrayField();
  template <Plain T>
  std::optional<std::vector<T>> ReadArrayField();
  void IgnoreField();

  // --- without a key ---
  template <Plain T>
  T Read() {
    T value;
    std::memcpy(&value, Take(sizeof value), sizeof value);
    return value;
  }
  std::int32_t ReadInt() { return Read<std::int32_t>(); }
  std::int32_t PeekInt();
  void ReadBytes(void* to, std::size_t size) {
    if (size > 0) std::memcpy(to, Take(std::int64_t(size)), size);  // else there may be no memory
  }
  // A count of things that take at least so many bytes each.
  std::int32_t ReadCount(std::int32_t smallest);

  // Overwrites what has been read.
  void WriteIntAt(std::int32_t position, std::int32_t value);

 private:
  friend class Frame;
  const std::uint8_t* Take(std::int64_t size);
  std::string ReadUnits(std::int64_t count);

  std::span<std::uint8_t> _bytes;
  std::int32_t _position = 0;
  std::int32_t _end = 0;
};

template <>
bool SerializationReader::Read<bool>();
template <>
Color SerializationReader::ReadField<Color>();

template <Plain T>
std::optional<std::vector<T>> SerializationReader::ReadArrayField() {
  const std::int32_t length = ReadInt();
  if (length < 0) return std::nullopt;
  const std::uint8_t* bytes = Take(length);
  std::vector<T> values(std::size_t(length) / sizeof(T));
  if constexpr (std::is_same_v<T, bool>) {
    for (std::size_t i = 0; i < values.size(); ++i) values[i] = bytes[i] != 0;
  } else if (!values.empty()) {
    std::memcpy(values.data(), bytes, values.size() * sizeof(T));
  }
  return values;
}
