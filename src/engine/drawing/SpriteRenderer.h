#pragma once

#include "engine/drawing/DrawList.h"
#include "engine/drawing/Renderer.h"

// Shows a sprite where the object is.
class SpriteRenderer : public Renderer {
 public:
  Ref<Sprite> sprite;
  Color color = Color::kWhite;  // the picture is multiplied with it
  bool flipX = false;
  bool flipY = false;
  SpriteDrawMode drawMode = SpriteDrawMode::Simple;
  Vector2 size{1, 1};  // in world units; counts only when sliced or tiled

  Rect LocalBounds() const;  // flips applied; empty without a sprite
  Bounds WorldBounds() const override;
  void Draw(DrawList& list) const override;

 protected:
  void OnJoin() override;
  void OnEnable() override;
};
