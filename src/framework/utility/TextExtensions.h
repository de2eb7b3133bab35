#pragma once

#include <charconv>
#include <optional>
#include <string>
#include <string_view>

// Names that people wrote are compared without regard to capitals, of the plain letters a to z.

bool IsSameText(std::string_view one, std::string_view other);
bool HasText(std::string_view text, std::string_view part);  // every text has the empty one

std::string Without(std::string text, std::string_view part);  // wherever it stands, in these letters

// Nothing unless all of the text is such a number.
template <class Number>
std::optional<Number> ToNumber(std::string_view text) {
  Number number = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}
