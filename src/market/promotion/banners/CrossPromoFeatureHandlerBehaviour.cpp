/*
 * Creates the banner system and turns the counts of the show and hide handles into one wish to
 * show. A change of either count passes through HandleFeatureVisibility, which subclasses may
 * override.
 */
#include "market/promotion/banners/CrossPromoFeatureHandlerBehaviour.h"

void CrossPromoFeatureHandlerBehaviour::OnCreate() {
  _system.emplace(this, FindServices(), BannerTemplate());
  for (ScriptableHandle* handle : {_showHandle.Get(), _hideHandle.Get()}) {
    handle->Counter().CountChanged += {this, &CrossPromoFeatureHandlerBehaviour::RefCountChanged};
  }
  // Handles may have been taken before this component subscribed, so the counts are read once now.
  RefCountChanged();
}

CrossPromoServices CrossPromoFeatureHandlerBehaviour::FindServices() const {
  auto* files = Scenes::Get<FileClientCore>();
  if (!files) Debug::LogErrorFormat("{0} is null in {1}", "", Class().name);
  return {_coreBehaviour, files, _coreEvents};
}

void CrossPromoFeatureHandlerBehaviour::RefCountChanged() {
  HandleFeatureVisibility(_showHandle->Counter().RefCount(), _hideHandle->Counter().RefCount());
}

void CrossPromoFeatureHandlerBehaviour::HandleFeatureVisibility(unsigned showCount, unsigned hideCount) {
  // Show 1 and hide 1 change nothing; show 1 and hide 2 hide the banner. With show 0 it is hidden
  // whatever the other count.
  if (showCount > 0 && hideCount == 1) return;
  _system->SetShow(showCount > 0 && hideCount == 0);
}
