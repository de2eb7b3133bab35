#pragma once

#include "framework/rooms/RoomManager.h"
#include "framework/shell/ScriptableHandle.h"
#include "framework/shell/SplashAnimation.h"

// Wants the banners to be seen in main menus, once the splash is over.
class CrossPromoEnabler : public Component {
 public:
  Ref<ScriptableHandle> CornerBannerShowHandle, VerticalBannerShowHandle;

  void Enable();
  void Disable();

 private:
  void OnStart() override;
  void BeginShowing();
  void ShowAtTitle();

  RefCounter::Handle _cornerBannerShowHandle, _verticalBannerShowHandle;
  bool _isEnabled = false;
  bool _canEnable = false;
};
