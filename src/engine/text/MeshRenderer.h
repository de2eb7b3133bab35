#pragma once

#include "engine/drawing/Renderer.h"

// Shows the letters of the TextMesh on its object.
class MeshRenderer : public Renderer {
 public:
  enum class ShadowCastingMode { Off, On, TwoSided, ShadowsOnly };
  enum class MotionVectorGenerationMode { Camera, Object, ForceNoMotion };
  enum class LightProbeUsage { Off = 0, BlendProbes = 1, UseProxyVolume = 2, CustomProvided = 4 };

  enum class ReflectionProbeUsage { Off, BlendProbes, BlendProbesAndSkybox, Simple };

  // Kept for files; they change nothing.
  NOT_STORED LightProbeUsage lightProbeUsage = LightProbeUsage::Off;
  NOT_STORED ReflectionProbeUsage reflectionProbeUsage = ReflectionProbeUsage::Off;
  NOT_STORED Ref<Transform> probeAnchor;
  NOT_STORED ShadowCastingMode shadowCastingMode = ShadowCastingMode::Off;
  NOT_STORED bool receiveShadows = false;
  NOT_STORED MotionVectorGenerationMode motionVectorGenerationMode = MotionVectorGenerationMode::Camera;
  NOT_STORED Ref<SceneObject> lightProbeProxyVolumeOverride;

  Bounds WorldBounds() const override;
  void Draw(DrawList& list) const override;
};
