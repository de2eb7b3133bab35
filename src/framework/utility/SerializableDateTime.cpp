/*
 * Packs an optional date and its kind into one number: SetValue puts the kind above the ticks, and
 * Value and Kind take them apart again. The number 0 stands for no date.
 */
#include "framework/utility/SerializableDateTime.h"

namespace {

constexpr int kTickBits = 62;
constexpr std::int64_t kAllTicks = (std::int64_t(1) << kTickBits) - 1;
constexpr std::int64_t kTicksPerDay = 864'000'000'000;

}  // namespace

std::optional<Date> SerializableDateTime::Value() const {
  if (_binaryRepresentation == 0) return {};
  Date date{_binaryRepresentation & kAllTicks};
  if (Kind() != DateKind::Local) return date;
  // East of Greenwich the first hours of year 1 lie before it in UTC.
  if (date.ticks > kAllTicks - kTicksPerDay) date.ticks -= kAllTicks + 1;
  return date.ToLocal();
}

SerializableDateTime::DateKind SerializableDateTime::Kind() const {
  const auto kind = std::uint64_t(_binaryRepresentation) >> kTickBits;
  return kind >= 2 ? DateKind::Local : static_cast<DateKind>(kind);
}

void SerializableDateTime::SetValue(std::optional<Date> date, DateKind kind) {
  _binaryRepresentation = 0;
  if (!date) return;
  const std::int64_t ticks = (kind == DateKind::Local ? date->ToUtc() : *date).ticks;
  // The mask takes the sign bits off ticks before year 1, which would otherwise run into the kind;
  // Value puts them back for local dates.
  _binaryRepresentation = (ticks & kAllTicks) | std::int64_t(std::uint64_t(kind) << kTickBits);
}
