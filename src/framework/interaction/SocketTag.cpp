/*
 * Compares a tag's name with a text: "shelf" is part of "TopShelf", "Shelf" fits only exactly.
 */
#include "framework/interaction/SocketTag.h"

#include <cctype>

bool SocketTag::IsCalled(std::string_view text, bool exactComparison) const {
  if (exactComparison) return name == text;
  const auto isSame = [](unsigned char ours, char wanted) { return std::tolower(ours) == wanted; };
  // In an empty name the search would not count an empty text as found.
  return text.empty() || std::ranges::search(name, text, isSame).begin() != name.end();
}
