#pragma once

#include "engine/maths/Lists.h"
#include "framework/services/ResolvedGameInfo.h"

// In which order a group's games are shown, when it asks for that.

template <class T>
void Randomize(std::vector<T>& list) {
  for (T& one : list) std::swap(one, list[Numbers().Range(0, Count(list))]);
}

// Swaps each new game with the first old one. The key is that of an option of the entry, or of its game.
void PutNewOnesFirst(std::vector<ResolvedGameInfo>& games, const std::string& newGamePropertyKey);
