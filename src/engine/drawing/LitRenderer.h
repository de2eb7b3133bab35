/*
 * Adds five settings of light, shadow and motion to Renderer and has no methods that act on them.
 */
#pragma once

#include "engine/drawing/Renderer.h"

// What files know about light and shadow. They are kept for them; they change nothing.
class LitRenderer : public Renderer {
 public:
  enum class ShadowCastingMode { Off, On, TwoSided, ShadowsOnly };
  enum class MotionVectorGenerationMode { Camera, Object, ForceNoMotion };
  // The numbers are written out because 3 is skipped; counted on by itself, CustomProvided would
  // be 3 instead of 4.
  enum class LightProbeUsage { Off = 0, BlendProbes = 1, UseProxyVolume = 2, CustomProvided = 4 };
  enum class ReflectionProbeUsage { Off, BlendProbes, BlendProbesAndSkybox, Simple };

  NOT_STORED LightProbeUsage lightProbeUsage = LightProbeUsage::Off;
  NOT_STORED ReflectionProbeUsage reflectionProbeUsage = ReflectionProbeUsage::Off;
  NOT_STORED ShadowCastingMode shadowCastingMode = ShadowCastingMode::Off;
  NOT_STORED bool receiveShadows = false;
  NOT_STORED MotionVectorGenerationMode motionVectorGenerationMode = MotionVectorGenerationMode::Camera;
};
