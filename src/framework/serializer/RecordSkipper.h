#pragma once

#include <cstdint>
#include <optional>

#include "framework/serializer/SerializationReader.h"

// Leads from each record of a stream to the next one. One wrong bit in a length would cost all that lies
// behind it: the right length is the one that ends where another record begins, and takes its place in the
// stream. Where the end of the stream or a block of it is missing, the rest counts, if it has nearly all
// things.
class RecordSkipper {
 public:
  struct Record {
    std::int32_t start = 0;
    std::int32_t identifier = 0;
    std::int64_t typeId = 0;
    std::int32_t content = 0;  // where its length stands
    bool isAppended = false;   // after the stream was written
  };

  // The reader stands in front of the count of the records.
  explicit RecordSkipper(SerializationReader& reader);

  // None behind the last whole one, where the reader stands then.
  std::optional<Record> Next();
  bool IsDamaged() const { return _isDamaged; }

 private:
  template <Plain T>
  std::optional<T> Peek(std::int64_t position);
  bool IsRecord(std::int64_t position);
  bool LeadsOn(std::int64_t position);
  std::int32_t Mended(std::int32_t length);
  bool FindNext(std::int32_t position);  // behind that
  void EndAt(std::int32_t position);

  SerializationReader& _reader;
  const std::int32_t _countPosition;
  const std::uint32_t _count;
  std::uint32_t _number = 0;  // of records that were there and are not appended
  std::int64_t _sure;         // records follow each other up to here
  bool _isDamaged = false;
  bool _isAppended = false;
  bool _isBehindGap = false;
  bool _hasShown = false;  // what the game ships, which comes last
  bool _hasLostThings = false;
};
