#pragma once

#include "engine/controls/Button.h"
#include "market/advertising/ads/FullScreen.h"

// An advertisement of our own. Closing it unloads its scene.
class CustomAdPage : public Component {
 public:
  NOT_STORED Ref<Button> closeButton;

 private:
  void OnStart() override;
  void Close() { Scenes::Unload(object->scene); }

  std::optional<FullScreen> _screen;
};
