#pragma once

#include <optional>
#include <string>

#include "engine/time/Date.h"

// Dates in local time among the player's settings, by an identifier each.
namespace StoredDates {

void Save(Date date, const std::string& identifier);
std::optional<Date> Load(const std::string& identifier);  // none for a date that does not exist

}  // namespace StoredDates
