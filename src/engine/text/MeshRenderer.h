#pragma once

#include "engine/drawing/LitRenderer.h"

// Shows the letters of the TextMesh on its object.
class MeshRenderer : public LitRenderer {
 public:
  // Kept for files; they change nothing.
  NOT_STORED Ref<Transform> probeAnchor;
  NOT_STORED Ref<SceneObject> lightProbeProxyVolumeOverride;

  Bounds WorldBounds() const override;
  void Draw(DrawList& list) const override;
};
