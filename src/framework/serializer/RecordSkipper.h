#pragma once

#include <cstdint>
#include <optional>

#include "framework/serializer/SerializationReader.h"

namespace FastSerializer {

// Leads from each record of a stream to the next one. One wrong bit in a length would cost all that lies
// behind it: the right length is the one that ends where another record begins, and takes its place in the
// stream.
class RecordSkipper {
 public:
  // The reader stands in front of the first record.
  explicit RecordSkipper(SerializationReader& reader) : _reader(reader), _sure(reader.Position()) {}

  // The reader stands in front of the length of a record.
  void Skip();
  bool HasMended() const { return _hasMended; }

 private:
  template <Plain T>
  std::optional<T> Peek(std::int64_t position);
  bool IsRecord(std::int64_t position);
  bool LeadsOn(std::int64_t position);
  std::int32_t Mended(std::int32_t length);

  SerializationReader& _reader;
  std::int64_t _sure;  // records follow each other up to here
  bool _hasMended = false;
};

}  // namespace FastSerializer
