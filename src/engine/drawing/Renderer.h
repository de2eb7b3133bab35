#pragma once

#include "engine/drawing/Material.h"
#include "engine/drawing/SortingLayer.h"
#include "engine/objects/Component.h"

class DrawList;

// Where something is drawn by the masks that reach it.
enum class MaskInteraction { None, VisibleInside, VisibleOutside };

// What makes an object visible. Drawn by sorting layer, then by order; among equals the one with the smaller
// z is in front, then the one that comes later in the hierarchy. Which object a finger meets does not depend
// on the layer.
class Renderer : public Component {
 public:
  NOT_STORED SortingLayer sortingLayer = SortingLayer::Default;
  NOT_STORED int sortingOrder = 0;
  NOT_STORED MaskInteraction maskInteraction = MaskInteraction::None;
  NOT_STORED Ref<Material> material;  // shared with others
  // Multiplied with all that it draws: how light and shade fall on what has no colour that others may change.
  RUNTIME Color tint = Color::kWhite;

  // A copy of the material for this renderer alone; the same one each time.
  Material* OwnMaterial();

  virtual bool IsInWorld() const { return true; }  // else somebody else draws it, and no camera
  virtual Bounds WorldBounds() const = 0;
  virtual void Draw(DrawList& list) const = 0;

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override;

  Bounds InWorld(const Rect& localArea) const;
  Color FullTint() const { return material ? tint * material->Tint() : tint; }

 private:
  Ref<Material> _ownMaterial;
};
