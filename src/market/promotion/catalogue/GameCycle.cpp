/*
 * Shows games in turn until its token is cancelled. SetGames chooses where to start, Begin
 * replaces a running loop, and Run lets the view's callback show a game, then moves on and waits.
 */
#include "market/promotion/catalogue/GameCycle.h"

#include <algorithm>

#include "engine/maths/Lists.h"
#include "framework/utility/Debug.h"

void GameCycle::SetGames(std::vector<Game> games, std::optional<std::size_t> seen) {
  _games = std::move(games);
  // An empty `seen` stays empty, and an index past the end is dropped. With 4 games and 3 seen,
  // the next is 0.
  _seen = seen < _games.size() ? seen : std::nullopt;
  _next = _seen ? (*_seen + 1) % _games.size() : 0;
}

void GameCycle::Begin(Component* view, float secondsForEach, ShowGame show, Report report) {
  _running.Cancel();
  _running = {};
  if (!_games.empty()) Run(view, secondsForEach, std::move(show), std::move(report), _running);
}

Task<> GameCycle::Run(Component*, float secondsForEach, ShowGame show, Report report,
                      CancellationToken token) {
  std::vector<const GameInfo*> reported;
  while (true) {
    const std::size_t number = _next;
    bool isSeen = false;
    try {
      const Task<bool> showing = show(_games[number]);
      isSeen = co_await showing;
    } catch (const OperationCancelled&) {
      throw;
    } catch (const std::exception& exception) {
      // A game that fails to show counts as not seen, and the cycle goes on.
      Debug::LogException(exception);
    }
    token.ThrowIfCancelled();
    // Moves on only after the check above, so a cycle cancelled during a showing begins with the
    // same game again.
    _next = (number + 1) % _games.size();
    if (isSeen) {
      _seen = number;
      const GameInfo* game = _games[number].Info.get();
      if (!Contains(reported, game)) {
        reported.push_back(game);
        report(_games[number]);
      }
    }
    co_await Delay(secondsForEach, token);
  }
}
