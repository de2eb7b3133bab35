/*
 * Keeps a banner active only while its games are loaded, showing is allowed and the component is
 * enabled; changes of these run through Refresh or Leave, whose _isActive flag makes Activate and
 * Deactivate alternate.
 */
#include "market/promotion/banners/BaseBanner.h"

void BaseBanner::SetCanShow(bool canShow) {
  _canShow = canShow;
  Refresh();
}

void BaseBanner::UseShownGames() {
  Leave();  // with the old games
  _loaded = true;
  Refresh();
}

void BaseBanner::Refresh() {
  if (!_loaded || !_canShow || !IsActiveAndEnabled()) return Leave();
  if (std::exchange(_isActive, true)) return;
  Activate();
  Display(!ShownGames().empty());
}

void BaseBanner::Leave() {
  if (std::exchange(_isActive, false)) Deactivate();
}
