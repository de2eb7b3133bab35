#pragma once

#include "market/promotion/catalogue/ScriptableCrossPromoEvents.h"

// What every view of other games needs. Whoever makes the view hands it over before the view starts.
struct RUNTIME CrossPromoServices {
  Ref<CrossPromoCoreBehaviour> Core;
  Ref<FileClientCore> Files;
  Ref<ScriptableCrossPromoEvents> Events;
};

// Shows a group of games: those that are not on this device yet, in the order that the group asks for.
class GroupLoader : public Component {
 public:
  RUNTIME CrossPromoServices Services;
  std::string _newGamePropertyKey = "new_game";  // the option of an entry, or of its game

  const std::vector<ResolvedGameInfo>& ShownGames() const { return _shownGames; }

 protected:
  void OnStart() override;

  virtual bool ShouldShow(const GamesGroup& /*group*/) { return true; }
  virtual bool ShouldShowGame(const ResolvedGameInfo& game);
  // What the view has to fetch before it can show these games. They are not shown yet.
  virtual Task<> PrepareAsync(AppConfigTracker::GroupPointer, std::vector<ResolvedGameInfo>,
                              CancellationToken) {
    co_return;
  }
  virtual void UseShownGames() = 0;

  // Downloads hosted files, so that they are at hand when the view shows them.
  Task<> Fetch(std::vector<std::string> keys, CancellationToken token);

 private:
  Task<> Updated(AppConfigTracker::GroupPointer group);

  STORED std::string _groupKey;
  STORED int _shownGamesNumber = 4;
  STORED std::string _enabledPropertyKey = "enabled";  // these are options of the group
  STORED std::string _randomizeItemsPropertyKey = "randomize_order";
  STORED std::string _orderNewGames = "order_new";
  STORED bool _showInstalledApps = false;

  std::vector<ResolvedGameInfo> _shownGames;
  CancellationSource _update;

  // Kept for files.
  KEPT_BEFORE(_showInstalledApps) STORED std::string _urlSchemeKey = "url_scheme";
};

// Loads a group's games before somebody wants to see them.
class CrossPromoPreloadGames : public GroupLoader {
 private:
  void UseShownGames() override {}
};
