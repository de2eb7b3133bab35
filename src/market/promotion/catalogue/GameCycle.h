#pragma once

#include <functional>

#include "framework/services/ResolvedGameInfo.h"

// The games of a view, one after the other for as long as it is seen.
class RUNTIME GameCycle {
 public:
  using Game = ResolvedGameInfo;
  // Brings a game onto the screen, and answers whether it got there.
  using ShowGame = std::function<Task<bool>(const Game& game)>;
  using Report = std::function<void(const Game& game)>;

  // From the game after the one that was seen last. Each is reported once.
  void Begin(Component* view, float secondsForEach, ShowGame show, Report report);
  void End() { _running.Cancel(); }

  // `seen` counts as seen already, so the cycle begins with the one after it.
  void SetGames(std::vector<Game> games, std::optional<std::size_t> seen = {});
  const Game* Seen() const { return _seen ? &_games[*_seen] : nullptr; }

 private:
  Task<> Run(Component* view, float secondsForEach, ShowGame show, Report report, CancellationToken token);

  std::vector<Game> _games;
  std::optional<std::size_t> _seen;
  std::size_t _next = 0;
  CancellationSource _running;
};
