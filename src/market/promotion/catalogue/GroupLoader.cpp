/*
 * Keeps a view's list of games in step with one group of the configuration. The subscription made
 * at the start leads to Updated, which loads the group's games, orders, filters and cuts them,
 * lets the view prepare, and only then replaces the shown ones.
 */
#include "market/promotion/catalogue/GroupLoader.h"

#include "engine/device/Device.h"
#include "framework/utility/Debug.h"
#include "market/promotion/catalogue/GameOrder.h"

void GroupLoader::OnStart() {
  const char* missing = _groupKey.empty()  ? "_groupKey"
                        : !Services.Core   ? "CrossPromoCore"
                        : !Services.Files  ? "FileClientCore"
                        : !Services.Events ? "Events"
                                           : nullptr;
  if (missing) throw std::invalid_argument(missing);
  Services.Core->Tracker().SubscribeGroupChange({this, &GroupLoader::Updated}, _groupKey);
}

// Until the new games are known, those of the last update count.
Task<> GroupLoader::Updated(AppConfigTracker::GroupPointer group) {
  // Comes before the checks below, so that a group which gets disabled also stops a load under
  // way.
  _update.Cancel();
  _update = {};
  if (!group->IsOn(_enabledPropertyKey, true)) {
    Debug::LogFormat("Won t show {0} group because its disabled", group->GroupKey);
    co_return;
  }
  if (!ShouldShow(*group)) co_return;
  const CancellationToken token = _update;
  std::vector<ResolvedGameInfo> games = co_await LoadInfosAsync(Services.Files->FileClient(), group, token);
  // A newer update may have begun during the wait, and this one must not overwrite its games.
  token.ThrowIfCancelled();
  // Shuffling after the new games were put first would scatter them again.
  if (group->IsOn(_randomizeItemsPropertyKey)) Randomize(games);
  if (group->IsOn(_orderNewGames)) PutNewOnesFirst(games, _newGamePropertyKey);
  // Filters before the cut, so that later games fill the gaps: of 6 games with 1 installed, 4 are
  // still shown.
  std::erase_if(games, [this](const auto& game) { return !ShouldShowGame(game); });
  games.resize(std::min(games.size(), std::size_t(std::max(_shownGamesNumber, 0))));
  co_await PrepareAsync(group, games, token);
  token.ThrowIfCancelled();
  _shownGames = std::move(games);
  UseShownGames();
}

bool GroupLoader::ShouldShowGame(const ResolvedGameInfo& game) {
  const std::string& app = game.Info->BundleIdentifier;
  // The running app is left out even when installed ones are shown.
  return app != Device::Get().app && (_showInstalledApps || !Device::Get().IsInstalled(app));
}

Task<> GroupLoader::Fetch(std::vector<std::string> keys, CancellationToken token) {
  const auto client = Services.Files->FileClient();
  for (const std::string& key : keys) {
    const auto fetching = client->GetFileAsync(GetFileParameters(key), token);
    co_await fetching;
  }
}
