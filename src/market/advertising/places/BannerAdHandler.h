#pragma once

#include <memory>
#include <vector>

#include "framework/rooms/Room.h"
#include "framework/shell/ScriptableHandle.h"
#include "market/advertising/places/AdHandler.h"

class BannerAdBehaviour;

// Keeps a strip on the screen while nobody wants it away.
class BannerAdHandler : public AdHandler {
 public:
  BannerAdHandler();
  ~BannerAdHandler() override;

  float _maxYPos = 0;  // things that are held so high hide it, unless it is 0
  std::vector<Ref<Room>> _ignoreRooms;
  Ref<ScriptableHandle> _hideHandle;  // held by whoever wants it away, in any scene

  [[nodiscard]] RefCounter::Handle GetHideCounterHandle() { return _hideHandle->GetHandle(); }

 private:
  void OnStart() override;
  void OnDestroy() override;
  bool CanShow() const override;
  void ShowOrHide();

  std::unique_ptr<BannerAdBehaviour> _inGameBehaviour;
};
