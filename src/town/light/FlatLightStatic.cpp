/*
 * Lets other code read and write sprite colours without knowing whether they are lit. If a
 * FlatLightReceiver has the sprite, its stored unlit colour is used, otherwise the sprite's own.
 * The framework's colour hooks and the tween helper take the same route.
 */
#include "town/light/FlatLightStatic.h"

#include "framework/utility/space/SpriteColor.h"
#include "town/light/FlatLightReceiver.h"
#include "town/light/FlatLightReceiverUI.h"

namespace FlatLightStatic {
namespace {

FlatLightReceiver* ReceiverOf(const SpriteRenderer* renderer) {
  // A part of another kind also gives nullptr here, and the sprite then counts as unlit.
  return As<FlatLightReceiver>(FlatLightBase::GetReceiver(renderer));
}

// The framework's GetSpriteColor and SetSpriteColor mean the unlit colours, too.
const struct UnlitColors {
  // The constructor of this static object installs both hooks, so nothing has to call it.
  UnlitColors() {
    spriteColoring.get = [](const SpriteRenderer* sprite) {
      const FlatLightReceiver* receiver = ReceiverOf(sprite);
      return receiver ? receiver->GetOriginalColor(sprite) : sprite->color;
    };
    spriteColoring.set = [](SpriteRenderer* sprite, const Color& color) {
      if (!FlatLightSpriteRendererSetColor(sprite, color)) sprite->color = color;
    };
  }
} unlitColors;

}  // namespace

SpriteRenderer* FlatLightSpriteRendererSetColor(SpriteRenderer* renderer, const Color& color) {
  FlatLightReceiver* receiver = ReceiverOf(renderer);
  if (!receiver) return nullptr;
  receiver->SetOriginalColor(renderer, color, true);
  return renderer;
}

SpriteRenderer* FlatLightSpriteRendererSetAlpha(SpriteRenderer* renderer, float alpha) {
  const FlatLightReceiver* receiver = ReceiverOf(renderer);
  if (!receiver) return nullptr;
  // The base is the unlit colour, not the sprite's present one, which already contains the light
  // and would be lit a second time.
  return FlatLightSpriteRendererSetColor(renderer, receiver->GetOriginalColor(renderer).WithAlpha(alpha));
}

void FlatLightTweenUpdate(Tween* tween, Component* renderer) {
  // Without a tween there is nothing to follow, so part stays null and both casts below are passed
  // over.
  FlatLightBase* part = tween ? FlatLightBase::GetReceiver(renderer) : nullptr;
  if (auto* sprites = As<FlatLightReceiver>(part)) sprites->FollowTween(tween, As<SpriteRenderer>(renderer));
  if (auto* controls = As<FlatLightReceiverUI>(part)) controls->FollowTween(tween, As<Graphic>(renderer));
}

}  // namespace FlatLightStatic
