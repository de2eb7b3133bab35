/*
 * Works out how strongly a lamp reaches a part, and asks for a full relight whenever the lamp is
 * switched or moved. WeightFor turns the offset to the part into a distance, or for rectangles
 * into a share of the faded edge, and both end in Faded, which applies the falloff curve and
 * intensity.
 */
#include "town/light/FlatLightSource.h"

#include "town/light/FlatLightBase.h"
#include "town/light/FlatLightController.h"

void FlatLightSource::OnEnable() {
  FlatLightPrimitive::OnEnable();
  if (!Light()) return;
  // The base class must run first, since it finds the manager that Light() needs.
  Light()->sources.Add(this);
  Light()->Refresh();
}

void FlatLightSource::OnDisable() {
  if (Light()) {
    Light()->sources.Remove(this);
    Light()->Refresh();
  }
  FlatLightPrimitive::OnDisable();
}

void FlatLightSource::OnMoved() {
  if (Light()) Light()->Refresh();
}

float FlatLightSource::WeightFor(const FlatLightBase& part) const {
  const Vector2 place = transform->Position().XY();
  if (type == LightType::RectangleArea)
    return WeightInArea(Mirrored(part.transform->Position().XY() - place));

  const Vector2 offset = part.Pivot() - place;
  const float squared = offset.SquaredLength();
  if (squared > radius * radius) return 0;  // as most are
  const bool isSquared = Light()->optiDistance == FlatLightController::OptiDistance::SquareRoot;
  const float distance = isSquared ? squared : std::sqrt(squared);
  // Bias is measured like distance: under SquareRoot that is the squared length, so a bias of 4
  // ends 2 units away.
  if (distance < bias) return 0;
  if (type == LightType::SpotLight && !IsBetweenAngles(Mirrored(part.transform->Position().XY() - place))) {
    return 0;
  }
  return Faded(distance, isSquared ? radius * radius : radius);
}

// A lamp that is turned round lights the other side.
Vector2 FlatLightSource::Mirrored(Vector2 offset) const {
  const Vector3 scale = transform->Scale();
  // Only the sign of the scale counts, not its size: a scale of -2 turns an x of 3 into -3.
  return {std::copysign(1.0f, scale.x) * offset.x, std::copysign(1.0f, scale.y) * offset.y};
}

bool FlatLightSource::IsBetweenAngles(Vector2 offset) const {
  const float angle = Repeat(SignedAngle(Vector2::kRight, offset), 360);
  const auto isBetween = [&](float degrees) { return angles.x < degrees && degrees < angles.y; };
  // The second test serves ranges that cross the right-hand direction. With angles from -30 to 30,
  // a part at 350 fails the first test but passes as -10.
  return isBetween(angle) || isBetween(angle - 360);
}

float FlatLightSource::WeightInArea(Vector2 offset) const {
  const Vector2 inner = area / 2, hole = biasArea / 2;
  if (std::abs(offset.x) < hole.x && std::abs(offset.y) < hole.y) return 0;
  const Vector2 border = fadeType == AreaFadeType::None ? Vector2() : fadeArea / 2;
  const Vector2 shift = fadeType == AreaFadeType::None ? Vector2() : fadeOffset;
  // With an area 2 wide, a fadeArea of 1 and no offset, the light is full up to 1 from the middle
  // and ends at 1.5.
  const Vector2 low = shift - inner - border, high = shift + inner + border;
  if (offset.x < low.x || offset.x > high.x || offset.y < low.y || offset.y > high.y) return 0;
  const auto strength = [](float at, float edge, float lowest, float highest) {
    if (std::abs(at) <= edge) return 1.0f;
    // In that example a part at 1.25 gets 0.5. With None the outer bounds equal the edge, so this
    // line is not reached.
    return 1 - (at > 0 ? InverseLerp(edge, highest, at) : InverseLerp(-edge, lowest, at));
  };
  // The strengths of both axes are multiplied, so corners fade sooner: 0.5 and 0.5 leave 0.25.
  // Turned round to 0.75, this acts as a distance with a reach of 1 and can use the same falloff
  // curves as round lamps.
  return Faded(1 - strength(offset.x, inner.x, low.x, high.x) * strength(offset.y, inner.y, low.y, high.y),
               1);
}

float FlatLightSource::Faded(float distance, float reach) const {
  if (fadeType == AreaFadeType::Squared) distance *= distance;
  if (fadeType == AreaFadeType::Cubed) distance *= distance * distance;
  const AnimationCurve& curve = falloff.keyframes.empty() ? Light()->data->defaultFalloff : falloff;
  return intensity * curve.Evaluate(distance / reach);
}
