/*
 * Builds a tween from the settings of a component and starts it. FindChange turns the kind of
 * animation into a property that can be read and set, plus an end value as a Vector4, so Play
 * treats places, angles, colours and alphas alike. Fields of components are found by name and type
 * and reached by their offset.
 */
#include "engine/animation/TweenAnimation.h"

namespace {

// A field inside a component. Without an owner nothing was found, and the offset means nothing.
struct Place {
  Component* owner = nullptr;
  std::size_t offset = 0;

  template <class T>
  TweenProperty As() const {
    const auto at = [offset = offset](Component& owner) {
      // T has to be the very type at this offset, as nothing checks it here.
      return reinterpret_cast<T*>(reinterpret_cast<char*>(&owner) + offset);
    };
    return TweenProperty::Of(
        owner, [at](Component& one) { return *at(one); },
        [at](Component& one, const T& value) { *at(one) = value; });
  }
};

// A field of whichever component has it.
template <class T>
Place FindField(const SceneObject& object, std::string_view name) {
  for (Component* component : object.Components()) {
    const Field* field = component->Class().FindField(name);
    // A field of the right name but another type is passed over, and the next component is asked.
    if (field && field->type == &valueType<T>) return {component, field->offset};
  }
  return {};
}

// Of a group of controls, or of whatever else has a colour.
Place FindAlpha(const SceneObject& object) {
  if (const Place alpha = FindField<float>(object, "alpha"); alpha.owner) return alpha;
  const Place color = FindField<Color>(object, "color");
  return {color.owner, color.offset + offsetof(Color, a)};
}

}  // namespace

void TweenAnimation::OnStart() {
  if (autoPlay) Play();
}

Tween* TweenAnimation::Play() {
  // Before the checks below, so the earlier tween ends even when no new one can start.
  _tween->Kill();
  SceneObject* changed = targetIsSelf ? object : targetGO.Get();
  const auto change = isActive && changed ? FindChange(*changed) : std::nullopt;
  if (!change) return nullptr;

  auto [property, end] = *change;
  // Read before anything is set, as both flags count from it. From 3 with an end of 2, isRelative
  // leads to 5. With isFrom as well, the property jumps to 5 and the tween leads back to 3.
  const Vector4 start = property.Get();
  if (isRelative) end = start + end;
  if (isFrom) property.Set(end);
  Tween* tween = Tweens::Start({property, isFrom ? start : end, duration});
  if (isSpeedBased) tween->SetSpeed(duration);
  tween->SetDelay(delay)->SetLoops(loops, loopType)->SetPhase(updateType);
  easeCurve.keyframes.empty() ? tween->SetEase(easeType) : tween->SetEase(easeCurve);
  if (hasOnUpdate) tween->onUpdate += {this, [this] { onUpdate(); }};
  if (hasOnComplete) tween->onComplete += {this, [this] { onComplete(); }};
  // Set before onPlay, so that a Play from in there ends this tween.
  _tween = tween;
  if (hasOnPlay) onPlay();
  return tween;
}

std::optional<TweenAnimation::Change> TweenAnimation::FindChange(SceneObject& changed) const {
  const auto of = [&](auto get, auto set, const auto& end) {
    return Change{TweenProperty::Of(changed.transform, get, set), detail::ToNumbers(end)};
  };
  switch (animationType) {
    case AnimationType::None:
      return {};
    case AnimationType::Move:
      return of(&Transform::Position, &Transform::SetPosition, endValueV3);
    case AnimationType::LocalMove:
      return of(&Transform::LocalPosition, &Transform::SetLocalPosition, endValueV3);
    case AnimationType::Rotate:
      // Objects turn by one angle, so x and y of the end value are ignored.
      return of(&Transform::Angle, &Transform::SetAngle, endValueV3.z);
    case AnimationType::LocalRotate:
      return of(&Transform::LocalAngle, &Transform::SetLocalAngle, endValueV3.z);
    case AnimationType::Scale:
      return of(&Transform::LocalScale, &Transform::SetLocalScale,
                optionalBool0 ? Vector3::kOne * endValueFloat : endValueV3);
    case AnimationType::Color:
      if (const Place color = FindField<Color>(changed, "color"); color.owner) {
        return Change{color.As<Color>(), detail::ToNumbers(endValueColor)};
      }
      return {};
    case AnimationType::Fade:
      if (const Place alpha = FindAlpha(changed); alpha.owner) {
        return Change{alpha.As<float>(), detail::ToNumbers(endValueFloat)};
      }
      return {};
  }
  return {};
}
