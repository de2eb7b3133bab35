/*
 * Splits a date into six whole-number settings and joins them again. Each key is the identifier
 * with the suffix of a part: "vip" gives "vip_year" to "vip_second".
 */
#include "game/progress/rewards/StoredDates.h"

#include "engine/device/Settings.h"
#include "framework/utility/Debug.h"

namespace {

// A setting for each part.
constexpr std::pair<const char*, int Date::Parts::*> kParts[] = {
    {"_year", &Date::Parts::year}, {"_month", &Date::Parts::month},   {"_day", &Date::Parts::day},
    {"_hour", &Date::Parts::hour}, {"_minute", &Date::Parts::minute}, {"_second", &Date::Parts::second}};

}  // namespace

void StoredDates::Save(Date date, const std::string& identifier) {
  const Date::Parts parts = date.ToParts();
  for (const auto& [key, part] : kParts) Settings::SetInt(identifier + key, parts.*part);
}

std::optional<Date> StoredDates::Load(const std::string& identifier) {
  // Save writes all six together, so the year stands for the rest.
  if (!Settings::Has(identifier + kParts[0].first)) return {};
  Date::Parts parts{};
  for (const auto& [key, part] : kParts) parts.*part = Settings::GetInt(identifier + key);
  try {
    // Parts that make no real date, such as 30 February, throw and end as no date.
    return Date::FromParts(parts.year, parts.month, parts.day, parts.hour, parts.minute, parts.second);
  } catch (const std::out_of_range&) {
    Debug::LogWarning("No date found!");
    return {};
  }
}
