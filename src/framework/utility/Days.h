#pragma once

#include "engine/time/Date.h"

// For all that comes once a day, or lasts for some. Clocks are wrong now and then: set by somebody, or after
// the battery was flat. Then nothing may be lost, and nobody may have to wait for years.
namespace Days {

int Of(Date date);  // counted from 1970

// Whether another day has begun since. A last day later than tomorrow comes from a clock that was wrong, and
// counts as long ago; tomorrow does not, or whoever sets the clock to and fro would get everything twice.
bool HasPassed(int lastDay, int today);

// More than a day: then the clock was wrong, or is so now.
bool IsFarAhead(Date date, Date now);

}  // namespace Days
