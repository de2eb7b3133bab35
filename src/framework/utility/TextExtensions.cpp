/*
 * Compares texts through IsSameLetter, whatever the capitals; only Without wants the exact
 * letters.
 */
#include "framework/utility/TextExtensions.h"

#include <algorithm>
#include <cctype>

namespace {

bool IsSameLetter(unsigned char one, unsigned char other) { return std::tolower(one) == std::tolower(other); }

}  // namespace

bool IsSameText(std::string_view one, std::string_view other) {
  return std::ranges::equal(one, other, IsSameLetter);
}

bool HasText(std::string_view text, std::string_view part) {
  // The search returns an empty range for an empty part, which would look like no match.
  return part.empty() || !std::ranges::search(text, part, IsSameLetter).empty();
}

std::string Without(std::string text, std::string_view part) {
  // Starts over after each cut, since a cut can join a new match: "aabb" without "ab" becomes
  // empty.
  for (auto at = text.find(part); at != text.npos; at = text.find(part)) text.erase(at, part.size());
  return text;
}
