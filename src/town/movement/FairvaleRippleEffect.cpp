#include "town/movement/FairvaleRippleEffect.h"

#include "engine/time/Time.h"
#include "framework/actions/ActionSpriteTint.h"
#include "framework/interaction/Clickable.h"
#include "framework/utility/space/SpriteColor.h"

namespace {

constexpr float kFlashSpeed = 10;  // times a second from dark to white

}  // namespace

void FairvaleRippleEffect::OnStart() {
  const std::array rings{&middle,         &middleOuter1,   &middleOuter2,
                         &outterOutside1, &outterOutside2, &outterOutside3};
  for (std::size_t i = 0; i < rings.size(); ++i) {
    for (SpriteRenderer* sprite : *rings[i]) _rings[i].push_back({sprite, GetSpriteColor(sprite)});
  }
  if (auto* clickable = Get<Clickable>()) clickable->onPointerTap += {this, &FairvaleRippleEffect::Flash};
}

Routine FairvaleRippleEffect::Run() {
  for (const Ring& ring : _rings) {
    for (float t = 0; t <= 1; t += Time::Frame() * kFlashSpeed) {
      Show(ring, t);
      co_await NextFrame();
    }
    for (float t = 0; t <= 1; t += Time::Frame() * kFlashSpeed) {
      Show(ring, 1 - t);
      co_await NextFrame();
    }
    Show(ring, 0);
  }
}

void FairvaleRippleEffect::Show(const Ring& ring, float white) {
  for (const Light& light : ring) {
    auto* tint = light.sprite ? light.sprite->Get<ActionSpriteTint>() : nullptr;
    if (!tint) continue;
    tint->SetExecuteColor(Lerp(light.atRest, Color::kWhite, white));
    tint->Execute();
  }
}
