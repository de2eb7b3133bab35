#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/maths/Lists.h"
#include "framework/actions/ActionBaseAnimator.h"

// Lets the sprite of its target show one picture after the other.
class ActionSpriteAnimator : public ActionBaseAnimator {
 public:
  std::vector<Ref<Sprite>> sprites;

  int AnimationStatesCount() const override { return Count(sprites); }
  void PushItem(Object* sprite);  // at the end; nothing but sprites
  Sprite* PopItem();              // the last one, or nullptr

 private:
  bool Init() override;
  bool Show(int index) override;
  SpriteRenderer* Renderer() const { return target ? target->Get<SpriteRenderer>() : nullptr; }
};
