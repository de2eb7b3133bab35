#pragma once

#include <optional>

#include "engine/reflection/Markers.h"
#include "engine/time/Date.h"

// A date, or none, as files hold it: one number.
class STORED SerializableDateTime {
 public:
  enum class DateKind { Unspecified, Utc, Local };

  SerializableDateTime() = default;
  SerializableDateTime(Date date, DateKind kind) { SetValue(date, kind); }

  // A local date is that of the same moment where it is read.
  std::optional<Date> Value() const;
  DateKind Kind() const;
  void SetValue(std::optional<Date> date, DateKind kind = DateKind::Utc);

 private:
  STORED std::int64_t _binaryRepresentation = 0;  // 62 bits of ticks, in UTC when local, then the kind
};
