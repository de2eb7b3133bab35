/*
 * Turns dates into day numbers and compares them, with one day of tolerance towards the future.
 */
#include "framework/utility/Days.h"

namespace {

constexpr int kSecondsInDay = 86400;

}  // namespace

int Days::Of(Date date) { return int(date.UnixSeconds() / kSecondsInDay); }

// With 100 as today, 99 and 102 have passed, while 100 and 101 have not.
bool Days::HasPassed(int lastDay, int today) { return lastDay < today || lastDay > today + 1; }

bool Days::IsFarAhead(Date date, Date now) { return date > now + std::chrono::days(1); }
