#pragma once

#include <string>
#include <string_view>

// Names that people wrote are compared without regard to capitals, of the plain letters a to z.

bool IsSameText(std::string_view one, std::string_view other);
bool HasText(std::string_view text, std::string_view part);  // every text has the empty one

std::string Without(std::string text, std::string_view part);  // wherever it stands, in these letters
