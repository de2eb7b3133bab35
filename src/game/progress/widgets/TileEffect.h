#pragma once

#include "engine/controls/RawImage.h"

// Lets a pattern drift over the screen.
class TileEffect : public Component {
 public:
  Ref<RawImage> image;
  float speedH = 0, speedV = 0;  // tiles per second

 private:
  void OnStart() override;
  void OnUpdate() override;
};
