/*
 * Checks Date against known calendar values, in both directions between parts, ticks and Unix
 * seconds, and then its local time. A tick is a ten-millionth of a second, counted from the first
 * day of year 1. The local time test changes the TZ variable of the process and the clock of Time,
 * and undoes both before it ends.
 */
#include "engine/time/Date.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>
#include <stdexcept>

#include "engine/time/PerGame.h"
#include "engine/time/Time.h"

namespace {

using std::chrono::days;
using std::chrono::hours;

TEST(DateTest, ConvertsBetweenPartsTicksAndUnixSeconds) {
  const struct {
    Date date;
    std::int64_t ticks, unixSeconds;
    const char* text;
    int dayOfYear;
  } cases[] = {
      {Date(), 0, -62135596800, "1-01-01 00:00:00", 1},
      {Date::FromParts(1970, 1, 1), 621355968000000000, 0, "1970-01-01 00:00:00", 1},
      {Date::FromParts(2000, 2, 29, 23, 59, 59), 630874655990000000, 951868799, "2000-02-29 23:59:59", 60},
      {Date::FromParts(2024, 12, 31, 7, 5), 638712255000000000, 1735628700, "2024-12-31 07:05:00", 366},
  };
  for (const auto& [date, ticks, unixSeconds, text, dayOfYear] : cases) {
    EXPECT_EQ(date.ticks, ticks) << text;
    EXPECT_EQ(date.UnixSeconds(), unixSeconds) << text;
    EXPECT_EQ(Date::FromUnixSeconds(unixSeconds), date) << text;
    EXPECT_EQ(date.Format("%Y-%m-%d %H:%M:%S"), text);
    EXPECT_EQ(date.ToParts().dayOfYear, dayOfYear) << text;
  }
  EXPECT_EQ(Date::FromUnixSeconds(0) - Date::Ticks(1), Date{621355967999999999});
  // One tick before 1970 rounds down to -1, not towards zero.
  EXPECT_EQ((Date::FromUnixSeconds(0) - Date::Ticks(1)).UnixSeconds(), -1);
}

TEST(DateTest, RefusesPartsThatAreNoDate) {
  EXPECT_THROW(Date::FromParts(2023, 2, 29), std::out_of_range);
  EXPECT_THROW(Date::FromParts(2023, 13, 1), std::out_of_range);
  EXPECT_THROW(Date::FromParts(0, 1, 1), std::out_of_range);
  // Midnight at the end of a day has to be written as hour 0 of the next.
  EXPECT_THROW(Date::FromParts(2023, 1, 1, 24), std::out_of_range);
  EXPECT_THROW(Date::FromParts(2023, 1, -1), std::out_of_range);
}

TEST(DateTest, LocalTimeFollowsTheClockSummerTimeIncluded) {
  // One hour ahead of UTC, two from the last Sunday in March to the last in October. The C library
  // takes the change over in tzset.
  setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
  tzset();
  const Date winter = Date::FromParts(2024, 1, 15, 23, 30);
  const Date summer = Date::FromParts(2024, 7, 15, 23, 30);
  EXPECT_EQ(winter.ToLocal(), winter + hours(1));
  EXPECT_EQ(summer.ToLocal(), summer + hours(2));
  // The night in which summer time begins: 1:30 UTC is 3:30.
  const Date change = Date::FromParts(2024, 3, 31, 1, 30);
  // The change and the hour before it lie on either side of the skipped local hour.
  for (const Date date : {winter, summer, change, change - hours(1), change + days(1)}) {
    EXPECT_EQ(date.ToLocal().ToUtc(), date) << date.Format("%F %T");
  }
  unsetenv("TZ");
  tzset();

  ManualClock clock;
  clock.utcTicks = winter.ticks;
  clock.utcOffsetSeconds = 3600;
  Time::SetClock(&clock);
  // 23:30 on 15 January plus 3600 seconds is 0:30 on the 16th.
  EXPECT_EQ(Date::Local().ToParts().dayOfYear, 16);
  clock.Advance(1);
  EXPECT_EQ(Date::Utc() - winter, std::chrono::seconds(1));
  // Lets go of the clock while it still exists, as it is local to this test.
  GameState::End();
}

}  // namespace
