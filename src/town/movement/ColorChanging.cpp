#include "town/movement/ColorChanging.h"

#include "framework/interaction/Clickable.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/space/SpriteColor.h"

void ColorChanging::OnStart() {
  if (auto* clickable = Get<Clickable>()) clickable->onPointerTap += {this, &ColorChanging::ShowNext};
}

void ColorChanging::ShowNext() {
  if (colors.empty()) return;
  _current = (_current + 1) % colors.size();
  for (SpriteRenderer* sprite : Existing(renderers)) SetSpriteColor(sprite, colors[_current]);
  SoundManager::Play(tapSound, {.target = transform});
}
