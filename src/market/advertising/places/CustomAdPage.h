#pragma once

#include "engine/controls/Button.h"
#include "market/advertising/ads/FullScreen.h"

// A page of our own, in a scene of its own, which goes with it.
class CustomAdPage : public Component {
 public:
  NOT_STORED Ref<Button> closeButton;

 private:
  void OnStart() override;
  void Close() { Scenes::Unload(object->scene); }

  std::optional<FullScreen> _screen;
};
