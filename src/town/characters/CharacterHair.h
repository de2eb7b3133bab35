#pragma once

#include <vector>

#include "engine/drawing/SpriteRenderer.h"

// Hair in one colour, with a darker back and a lighter shine. Below hats it lies flat.
class CharacterHair : public Component {
 public:
  enum class ColorMode { Normal = 0, Light = 1, Dark = 2 };
  struct OtherRenderer {
    MAYBE Ref<SpriteRenderer> renderer;
    ColorMode colorMode = ColorMode::Normal;
  };

  Ref<Sprite> normalSprite, safeSprite;  // of the front
  MAYBE Ref<SpriteRenderer> front, back, shine, facialHair, facialShine;
  std::vector<OtherRenderer> otherRenderers;
  bool firstStart = true;
  Color color = Color::kWhite;
  Color originalHairColor;

  void SetColor(const Color& newColor);
  void ResetColor() { SetColor(originalHairColor); }  // whatever it was dyed with
  Color GetColor() const { return color; }

  void SetSafeHair(bool safe);
  void SetSafeFacial(bool safe);
  void SetSafeHairAndFacial(bool safe);

 private:
  void OnStart() override;
};
