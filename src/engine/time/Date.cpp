/*
 * Converts between calendar dates, Unix seconds and a count of 100 ns ticks from the start of year
 * 1. The calendar work is left to std::chrono, whose days count from 1970, so conversions to and
 * from it shift by kYearOne. The current time and the offset from UTC come from the Clock of Time.
 */
#include "engine/time/Date.h"

#include <ctime>
#include <stdexcept>

#include "engine/time/Time.h"

using namespace std::chrono;

namespace {

constexpr sys_days kYearOne = sys_days(year(1) / 1 / 1);

}  // namespace

Date Date::Utc() { return {Time::GetClock().UtcTicks()}; }

Date Date::Local() { return Utc().ToLocal(); }

Date Date::FromUnixSeconds(std::int64_t unixSeconds) {
  return {Ticks(seconds(unixSeconds) - kYearOne.time_since_epoch()).count()};
}

Date Date::FromParts(int year, int month, int day, int hour, int minute, int second) {
  const year_month_day date{std::chrono::year(year), std::chrono::month(unsigned(month)),
                            std::chrono::day(unsigned(day))};
  const auto isBelow = [](int value, int limit) { return value >= 0 && value < limit; };
  if (year < 1 || year > 9999 || !date.ok() || !isBelow(hour, 24) || !isBelow(minute, 60) ||
      !isBelow(second, 60)) {
    throw std::out_of_range("there is no such date");
  }
  return {Ticks(sys_days(date) - kYearOne + hours(hour) + minutes(minute) + seconds(second)).count()};
}

std::int64_t Date::UnixSeconds() const {
  // Rounds down, not towards zero: half a second before 1970 is -1.
  return floor<seconds>(Ticks(ticks) + kYearOne.time_since_epoch()).count();
}

Date Date::ToLocal() const { return *this + seconds(Time::GetClock().UtcOffsetSeconds(ticks)); }

Date Date::ToUtc() const {
  Clock& clock = Time::GetClock();
  // The offset is looked up by UTC ticks, which are not known yet, so a first guess finds a nearby
  // moment and the second lookup counts. If +1 h becomes +2 h at 01:00 UTC, local 01:30 first
  // gives 23:30, where +1 h holds, and so 00:30.
  const Date nearby = *this - seconds(clock.UtcOffsetSeconds(ticks));
  return *this - seconds(clock.UtcOffsetSeconds(nearby.ticks));
}

Date::Parts Date::ToParts() const {
  const sys_days day = kYearOne + floor<days>(Ticks(ticks));
  const year_month_day date(day);
  const hh_mm_ss time(floor<seconds>(Ticks(ticks) - (day - kYearOne)));
  return {int(date.year()),
          int(unsigned(date.month())),
          int(unsigned(date.day())),
          int(time.hours().count()),
          int(time.minutes().count()),
          int(time.seconds().count()),
          int((day - sys_days(date.year() / 1 / 1)).count()) + 1};
}

std::string Date::Format(const char* format) const {
  const Parts parts = ToParts();
  std::tm time = {};
  time.tm_year = parts.year - 1900;
  time.tm_mon = parts.month - 1;
  time.tm_mday = parts.day;
  time.tm_hour = parts.hour;
  time.tm_min = parts.minute;
  time.tm_sec = parts.second;
  time.tm_yday = parts.dayOfYear - 1;
  char text[128];
  // strftime returns 0 when the text does not fit, which makes an empty string.
  return {text, std::strftime(text, sizeof text, format, &time)};
}
