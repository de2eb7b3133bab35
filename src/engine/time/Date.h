#pragma once

#include <chrono>
#include <compare>
#include <cstdint>
#include <string>

// A calendar date with its time of day. Whether it means UTC or local time is for its holder to know.
// Lengths of time are those of std::chrono: `Date::Local() + std::chrono::days(1)`.
struct Date {
  using Ticks = std::chrono::duration<std::int64_t, std::ratio<1, 10'000'000>>;  // of 100 ns

  struct Parts {
    int year, month, day;
    int hour, minute, second;
    int dayOfYear;  // 1 to 366
  };

  std::int64_t ticks = 0;  // since the start of year 1

  static Date Utc();
  static Date Local();
  static Date FromUnixSeconds(std::int64_t seconds);
  // Throws std::out_of_range when there is no such moment.
  static Date FromParts(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);

  std::int64_t UnixSeconds() const;  // of a UTC date
  Date ToLocal() const;
  Date ToUtc() const;
  Parts ToParts() const;
  // In the numeric conversions of strftime, which are the same in every region: "%H:%M".
  std::string Format(const char* format) const;

  auto operator<=>(const Date&) const = default;
};

inline Date operator+(Date date, Date::Ticks length) { return {date.ticks + length.count()}; }
inline Date operator-(Date date, Date::Ticks length) { return {date.ticks - length.count()}; }
inline Date::Ticks operator-(Date later, Date earlier) { return Date::Ticks(later.ticks - earlier.ticks); }
