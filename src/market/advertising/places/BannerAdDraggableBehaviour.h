#pragma once

#include "market/advertising/places/BannerAdHandler.h"

// Hides the strip while a finger holds something in front of it.
class BannerAdDraggableBehaviour : public Component {
 public:
  static void Create(BannerAdHandler* handler, float maxYPos);

 private:
  void OnUpdate() override;
  bool IsAnythingAbove() const;

  Ref<BannerAdHandler> _handler;
  float _maxYPos = 0;  // of the middle of a thing
  bool _isHiding = false;
  RefCounter::Handle _handle;
};
