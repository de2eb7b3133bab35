#include "framework/serializer/RecordSkipper.h"

#include <algorithm>
#include <bit>
#include <stdexcept>

#include "framework/serializer/SerializationMappings.h"

namespace {

constexpr int kCount = 4;                           // bytes
constexpr int kType = 4, kLength = 12, kHead = 16;  // bytes from the start of a record
constexpr int kNoChance = 100;                      // so many in a row do not look like records by chance
constexpr std::uint32_t kNearlyAll = 250;           // of so many records one may be missing

}  // namespace

RecordSkipper::RecordSkipper(SerializationReader& reader)
    : _reader(reader),
      _countPosition(reader.Position()),
      _count(std::uint32_t(reader.ReadInt())),
      _sure(reader.Position()) {}

std::optional<RecordSkipper::Record> RecordSkipper::Next() {
  Record record{.start = _reader.Position()};
  if (_reader.Size() - record.start < kHead) return EndAt(record.start), std::nullopt;
  record.identifier = _reader.ReadInt();
  record.typeId = _reader.Read<std::int64_t>();
  record.content = _reader.Position();
  std::int32_t length = _reader.ReadInt();
  if (length < 0 || !LeadsOn(std::int64_t{_reader.Position()} + length)) {
    length = Mended(length);
    _reader.WriteIntAt(record.content, length);
  }
  const bool isNone = record.typeId == 0;  // a block of the disk that was never written
  if (isNone || length < 0 || length > _reader.Size() - _reader.Position()) {
    return FindNext(record.start) ? Next() : (EndAt(record.start), std::nullopt);
  }
  _reader.Skip(length);
  // Things come first, and behind them what they show. Behind a gap nobody knows the number.
  const bool isThing = record.identifier > 0;
  _isAppended |= _number >= _count || (_isBehindGap && _hasShown && isThing);
  record.isAppended = _isAppended;
  if (!_isAppended) ++_number;
  _hasShown |= record.identifier < 0;
  return record;
}

bool RecordSkipper::FindNext(std::int32_t position) {
  _isDamaged = _isBehindGap = true;
  _hasLostThings |= !_hasShown;
  _reader.SetPosition(position);
  for (++position; position <= _reader.Size() - kHead; ++position) {
    const std::int32_t length = Peek<std::int32_t>(position + kLength).value_or(-1);
    if (length < 0 || !IsRecord(position) || !LeadsOn(std::int64_t{position} + kHead + length)) continue;
    _reader.SetPosition(position);
    return true;
  }
  return false;
}

void RecordSkipper::EndAt(std::int32_t position) {
  _reader.SetPosition(position);
  const bool isCut = position < _reader.Size();
  // Such as nothing but blocks that were never written. It must not pass for an empty room.
  if (isCut && position == _countPosition + kCount) throw std::out_of_range("there is no record at all");
  _isDamaged |= isCut || _number < _count;
  if (_number >= _count) return;
  const bool isCountWrong = !isCut && _number > 0 && std::has_single_bit(_number ^ _count);
  const bool areThingsLost = _hasLostThings || !_hasShown;  // or only what the game knows by its number
  if (areThingsLost && !isCountWrong && _count - _number > std::max(_count / kNearlyAll, 1u)) {
    throw std::out_of_range("the stream ends before its last record");
  }
  _reader.WriteIntAt(_countPosition, std::int32_t(_number));
}

template <Plain T>
std::optional<T> RecordSkipper::Peek(std::int64_t position) {
  if (position < _reader.Position() || position + std::int64_t{sizeof(T)} > _reader.Size()) return {};
  const SerializationReader::Excursion look(_reader);
  _reader.SetPosition(std::int32_t(position));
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
      position += std::int64_t{kHead} + length;
    }
  }
  return true;
}

std::int32_t RecordSkipper::Mended(std::int32_t length) {
  for (std::uint32_t bit = 1; bit; bit <<= 1) {
    const auto other = std::int32_t(std::uint32_t(length) ^ bit);
    if (!IsRecord(std::int64_t{_reader.Position()} + other)) continue;
    _isDamaged = true;
    return other;
  }
  return length;
}
