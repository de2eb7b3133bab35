/*
 * Puts the sprite of the given index on the renderer of the target, which is looked up again for
 * each picture instead of being kept.
 */
#include "framework/actions/ActionSpriteAnimator.h"

#include "framework/utility/Debug.h"

bool ActionSpriteAnimator::Init() {
  if (Renderer()) return true;
  const char* missing =
      target ? " SpriteRenderer is null, make sure Target has a SpriteRenderer component on <b>"
             : " target is null, make sure animator has target on <b>";
  Debug::LogErrorCat(Class().name, missing, object->name, "</b>");
  return false;
}

// False tells the caller that the renderer is gone, even if Init found one. The index is not
// checked, so it has to lie within the list.
bool ActionSpriteAnimator::Show(int index) {
  SpriteRenderer* renderer = Renderer();
  if (renderer) renderer->sprite = sprites[index];
  return renderer;
}

void ActionSpriteAnimator::PushItem(Object* sprite) {
  if (auto* added = As<Sprite>(sprite)) sprites.push_back(added);
}

Sprite* ActionSpriteAnimator::PopItem() {
  if (sprites.empty()) return nullptr;
  Sprite* last = sprites.back();
  sprites.pop_back();
  return last;
}
