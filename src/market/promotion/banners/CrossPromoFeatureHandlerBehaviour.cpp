#include "market/promotion/banners/CrossPromoFeatureHandlerBehaviour.h"

void CrossPromoFeatureHandlerBehaviour::OnCreate() {
  for (Services::ScriptableHandle* handle : {_showHandle.Get(), _hideHandle.Get()}) {
    handle->Counter().CountChanged += {this, &CrossPromoFeatureHandlerBehaviour::RefCountChanged};
  }
  RefCountChanged();
}

void CrossPromoFeatureHandlerBehaviour::RefCountChanged() {
  HandleFeatureVisibility(_showHandle->Counter().RefCount(), _hideHandle->Counter().RefCount());
}

CrossPromoServices CrossPromoFeatureHandlerBehaviour::FindServices() const {
  auto* files = Scenes::Get<FileInterface::FileClientCore>();
  if (!files) Debug::LogErrorFormat("{0} is null in {1}", "", Class().name);
  return {_coreBehaviour, files, _coreEvents};
}

void CrossPromoHorizontalBannerHandlerBehaviour::OnCreate() {
  _horizontalBannerSystem.emplace(this, FindServices(), _templateProvider);
  CrossPromoFeatureHandlerBehaviour::OnCreate();
}

// A single party that wants it hidden changes nothing: two do.
void CrossPromoHorizontalBannerHandlerBehaviour::HandleFeatureVisibility(unsigned showCount,
                                                                         unsigned hideCount) {
  if (showCount > 0 && hideCount == 1) return;
  _horizontalBannerSystem->SetShow(showCount > 0 && hideCount == 0);
}
