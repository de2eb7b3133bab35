/*
 * Paints hair in one colour and derives a lighter shine and a darker back from it, so that one
 * call recolours the assigned parts together. SetColor does the deriving; the first start runs it
 * with the stored colour, which is kept as the one to return to. The safe variants swap the
 * front's sprite and hide parts, and leave colours alone.
 */
#include "town/characters/CharacterHair.h"

#include "engine/objects/SceneObject.h"
#include "engine/tween/Tweens.h"
#include "town/characters/CharacterBase.h"

namespace {

constexpr float kLighter = 0.15f, kDarker = 0.225f;
constexpr float kDarkest = 0.17f;       // where hair is not darker itself, or its outline would be lost
constexpr float kLeastContrast = 0.2f;  // of the shine, or nobody would see it
constexpr int kSortingFront = 200, kSortingBack = -200, kSortingShine = 201;
constexpr int kFacialOrder = 198, kFacialShineOrder = 199;

float Luma(const Color& color) {
  return 0.299f * Clamp01(color.r) + 0.587f * Clamp01(color.g) + 0.114f * Clamp01(color.b);
}

Color ShineOn(const Color& color, const Color::Hsv& hsv) {
  const Color light = Color::FromHsv(hsv.hue, hsv.saturation, hsv.value + kLighter);
  const float missing = std::max(kLeastContrast - (Luma(light) - Luma(color)), 0.0f);
  const float more = 4 * missing * missing;
  return light + Color{more, more, more, more};
}

void Paint(SpriteRenderer* part, const Color& color) {
  if (!part) return;
  // A tween still running on this part could paint over the new colour.
  Tweens::Kill(part);
  CharacterBase::SetRendererColor(part, color);
}

void SetOrder(SpriteRenderer* part, int order) {
  if (part) part->sortingOrder = order;
}

void Show(const SpriteRenderer* part, bool isShown) {
  if (part) part->object->SetActive(isShown);
}

}  // namespace

void CharacterHair::OnStart() {
  SetOrder(front, kSortingFront);
  SetOrder(back, kSortingBack);
  SetOrder(shine, kSortingShine);
  SetOrder(facialHair, kFacialOrder);
  SetOrder(facialShine, kFacialShineOrder);
  // Without a front the flag stays set. Later starts skip this, or a dyed colour would replace the
  // original.
  if (front && std::exchange(firstStart, false)) {
    originalHairColor = color;
    SetColor(color);
  }
}

void CharacterHair::SetColor(const Color& newColor) {
  color = newColor;
  const Color::Hsv hsv = color.ToHsv();
  const Color light = ShineOn(color, hsv);
  // A value of 0.8 becomes 0.575; 0.3 stops at 0.17 instead of 0.075; 0.1 stays 0.1.
  const float shade = std::max(hsv.value - kDarker, std::min(hsv.value, kDarkest));
  const Color dark = Color::FromHsv(hsv.hue, hsv.saturation, shade);
  for (SpriteRenderer* part : {front, facialHair}) Paint(part, color);
  for (SpriteRenderer* part : {shine, facialShine}) Paint(part, light);
  Paint(back, dark);
  for (const auto& [renderer, mode] : otherRenderers) {
    Paint(renderer, mode == ColorMode::Normal ? color : mode == ColorMode::Light ? light : dark);
  }
}

void CharacterHair::SetSafeHair(bool safe) {
  if (front) front->sprite = safe ? safeSprite : normalSprite;
  Show(back, !safe);
  Show(shine, !safe);
}

void CharacterHair::SetSafeFacial(bool safe) {
  Show(facialHair, !safe);
  Show(facialShine, !safe);
}

void CharacterHair::SetSafeHairAndFacial(bool safe) {
  SetSafeHair(safe);
  SetSafeFacial(safe);
}
