#include "market/promotion/catalogue/GroupLoader.h"

#include "engine/device/Device.h"
#include "framework/utility/Debug.h"

using namespace CrossPromo;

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
  _update.Cancel();
  _update = {};
  if (!group->IsOn(_enabledPropertyKey, true)) {
    Debug::LogFormat("Won t show {0} group because its disabled", group->GroupKey);
    co_return;
  }
  if (!ShouldShow(*group)) co_return;
  const CancellationToken token = _update;
  std::vector<ResolvedGameInfo> games = co_await LoadInfosAsync(Services.Files->FileClient(), group, token);
  token.ThrowIfCancelled();
  if (group->IsOn(_randomizeItemsPropertyKey)) {
    for (ResolvedGameInfo& game : games) std::swap(game, games[Numbers().Range(0, int(games.size()))]);
  }
  if (group->IsOn(_orderNewGames)) PutNewOnesFirst(games);
  std::erase_if(games, [this](const auto& game) { return !ShouldShowGame(game); });
  games.resize(std::min(games.size(), std::size_t(std::max(_shownGamesNumber, 0))));
  co_await PrepareAsync(group, games, token);
  token.ThrowIfCancelled();
  _shownGames = std::move(games);
  UseShownGames();
}

// Each takes the place of the first old one.
void GroupLoader::PutNewOnesFirst(std::vector<ResolvedGameInfo>& games) const {
  for (auto game = games.begin(); game != games.end(); ++game) {
    const auto next = std::find_if(game, games.end(), [this](const auto& one) { return IsNew(one); });
    if (next == games.end()) return;
    std::iter_swap(game, next);
  }
}

bool GroupLoader::IsNew(const ResolvedGameInfo& game) const {
  return game.Reference->IsOn(_newGamePropertyKey, game.Info->IsOn(_newGamePropertyKey));
}

bool GroupLoader::ShouldShowGame(const ResolvedGameInfo& game) {
  const std::string& app = game.Info->BundleIdentifier;
  return app != Device::Get().app && (_showInstalledApps || !Device::Get().IsInstalled(app));
}

Task<> GroupLoader::Fetch(std::vector<std::string> keys, CancellationToken token) {
  const auto client = Services.Files->FileClient();
  for (const std::string& key : keys) {
    const auto fetching = client->GetFileAsync(FileInterface::GetFileParameters(key), token);
    co_await fetching;
  }
}
