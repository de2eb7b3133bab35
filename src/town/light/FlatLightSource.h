#pragma once

#include "engine/maths/AnimationCurve.h"
#include "engine/maths/Color.h"
#include "town/light/FlatLightPrimitive.h"

class FlatLightBase;

// A lamp: parts near it take some of its colour. Switched off, gone or put away it reaches nothing.
class FlatLightSource : public FlatLightPrimitive {
 public:
  enum class LightType {
    PointLight = 0,
    SpotLight = 1,      // shines only between two angles
    RectangleArea = 2,  // evenly, and fades around the edge
  };
  // Makes the middle larger.
  enum class AreaFadeType { Simple = 0, Squared = 1, Cubed = 2, None = 3 };

  Color color = Color::kWhite;
  float intensity = 1;
  float radius = 3;
  float bias = 0;  // what is nearer gets no light
  // Of rectangles. The hole without light in the middle needs both sides.
  Vector2 area{1, 1};
  Vector2 biasArea;
  Vector2 fadeArea{1, 1};  // how much larger it is with the faded edge
  Vector2 fadeOffset;      // of that edge
  AnimationCurve falloff;  // from where it stands, 0, to as far as it reaches, 1; none: as all lamps
  LightType type = LightType::PointLight;
  AreaFadeType fadeType = AreaFadeType::Simple;
  Vector2 angles;  // of a spot, in degrees counter-clockwise from the right

  void Toggle() { SetEnabled(!IsEnabled()); }

  // How much of its colour a part gets.
  float WeightFor(const FlatLightBase& part) const;

  void OnBeforeSerialize() { wasEnabled = IsEnabled(); }

 private:
  STORED bool wasEnabled = false;  // for other games of the family

  void OnEnable() override;
  void OnDisable() override;
  void OnMoved() override;

  Vector2 Mirrored(Vector2 offset) const;
  bool IsBetweenAngles(Vector2 offset) const;
  float WeightInArea(Vector2 offset) const;
  float Faded(float distance, float reach) const;
};
