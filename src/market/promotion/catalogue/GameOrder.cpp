/*
 * Brings new games to the front by swapping, which can change the order of the old ones: A, B, C,
 * new D becomes D, B, C, A.
 */
#include "market/promotion/catalogue/GameOrder.h"

#include <algorithm>

void PutNewOnesFirst(std::vector<ResolvedGameInfo>& games, const std::string& newGamePropertyKey) {
  const auto isNew = [&](const ResolvedGameInfo& game) {
    return game.Reference->IsOn(newGamePropertyKey, game.Info->IsOn(newGamePropertyKey));
  };
  for (auto game = games.begin(); game != games.end(); ++game) {
    const auto next = std::find_if(game, games.end(), isNew);
    if (next == games.end()) return;
    std::iter_swap(game, next);
  }
}
