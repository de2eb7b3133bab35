#include "framework/actions/modules/ModuleLiquidTransform.h"

#include "framework/utility/space/SpriteColor.h"
#include "framework/utility/space/TransformExtensions.h"

void ModuleLiquidTransform::FindSprites() {
  if (std::exchange(_found.isReady, true)) return;
  target->object->VisitBelow<SpriteRenderer>([this](SpriteRenderer* sprite) {
    return _found.sprites.emplace_back(sprite, GetSpriteColor(sprite).a), false;
  });
}

void ModuleLiquidTransform::Update() {
  if (!target) return;
  FindSprites();
  const float present = alpha.Evaluate(amount);
  for (const auto& [sprite, own] : _found.sprites) {
    if (sprite) SetSpriteColor(sprite, GetSpriteColor(sprite).WithAlpha(own * present));
  }
  SetLocalScale(target, scale.Evaluate(amount));
  target->SetLocalPosition(Lerp(minPosition, maxPosition, amount));
}

void ModuleLiquidTransform::Tint(const Color& color) {
  if (!target) return;
  FindSprites();
  const float present = alpha.Evaluate(amount);
  for (const auto& [sprite, own] : _found.sprites) {
    if (sprite) SetSpriteColor(sprite, color.WithAlpha(color.a * own * present));
  }
}
