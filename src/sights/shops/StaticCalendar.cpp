#include "sights/shops/StaticCalendar.h"

#include "engine/time/Date.h"

void StaticCalendar::LookAtDate() {
  const int today = Date::Local().ToParts().dayOfYear;
  const int cells = numberCols * numberLines;
  if (std::exchange(lastDay, today) == today || cells <= 0) return;
  const int cell = std::max(indexDay, 0) % cells;
  indexDay = (cell + 1) % cells;
  mark->transform->SetLocalPosition({float(cell % numberLines) * distanceToMoveMarkOnX,
                                     -float(cell / numberLines) * distanceToMoveMarkOnY, 0});
}
