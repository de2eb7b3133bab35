#pragma once

#include <array>

#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Routine.h"

// A tap lets a white flash run outwards, from ring to ring. Each of their sprites has an ActionSpriteTint.
class FairvaleRippleEffect : public Component {
 public:
  std::vector<Ref<SpriteRenderer>> middle, middleOuter1, middleOuter2;
  std::vector<Ref<SpriteRenderer>> outterOutside1, outterOutside2, outterOutside3;

 private:
  struct Light {
    Ref<SpriteRenderer> sprite;
    Color atRest;
  };
  using Ring = std::vector<Light>;

  void OnStart() override;
  void Flash() { Start(Run()); }
  Routine Run();
  static void Show(const Ring& ring, float white);

  std::array<Ring, 6> _rings;
};
