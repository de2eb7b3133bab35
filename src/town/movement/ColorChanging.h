#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/drawing/SpriteRenderer.h"

// Each tap gives its sprites the next colour.
class ColorChanging : public Component {
 public:
  std::vector<Ref<SpriteRenderer>> renderers;
  std::vector<Color> colors;  // the first tap shows the second one
  Ref<AudioClip> tapSound;

 private:
  void OnStart() override;
  void ShowNext();

  std::size_t _current = 0;
};
