#include "framework/serializer/RecordSkipper.h"

#include "framework/serializer/SerializationMappings.h"

namespace FastSerializer {
namespace {

constexpr int kType = 4, kLength = 12, kHead = 16;  // bytes from the start of a record
constexpr int kNoChance = 100;                      // so many in a row do not look like records by chance

}  // namespace

void RecordSkipper::Skip() {
  const std::int32_t start = _reader.Position();
  std::int32_t length = _reader.ReadInt();
  if (length < 0 || !LeadsOn(std::int64_t{_reader.Position()} + length)) {
    length = Mended(length);
    _reader.WriteIntAt(start, length);
  }
  _reader.SetPosition(_reader.EndOf(length));
}

template <Plain T>
std::optional<T> RecordSkipper::Peek(std::int64_t position) {
  if (position < _reader.Position() || position + std::int64_t{sizeof(T)} > _reader.Size()) return {};
  const SerializationReader::Excursion look(_reader);
  _reader.SetPosition(static_cast<std::int32_t>(position));
  return _reader.Read<T>();
}

// Whether a known class begins there. The end of the stream is as good.
bool RecordSkipper::IsRecord(std::int64_t position) {
  if (position == _reader.Size()) return true;
  const auto type = Peek<std::int64_t>(position + kType);
  return type && SerializationMappings::GetObjectSerializer(*type);
}

// Classes that only another game knows may lie in between.
bool RecordSkipper::LeadsOn(std::int64_t position) {
  for (int records = 0; position > _sure && records < kNoChance; ++records) {
    if (IsRecord(position)) {
      _sure = position;
    } else {
      const std::int32_t length = Peek<std::int32_t>(position + kLength).value_or(-1);
      if (length < 0) return false;
      position += kHead + length;
    }
  }
  return true;
}

std::int32_t RecordSkipper::Mended(std::int32_t length) {
  for (std::uint32_t bit = 1; bit; bit <<= 1) {
    const auto other = static_cast<std::int32_t>(static_cast<std::uint32_t>(length) ^ bit);
    if (!IsRecord(std::int64_t{_reader.Position()} + other)) continue;
    _hasMended = true;
    return other;
  }
  return length;
}

}  // namespace FastSerializer
