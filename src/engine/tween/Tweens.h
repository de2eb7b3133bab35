#pragma once

#include <span>

#include "engine/maths/Color.h"
#include "engine/objects/Transform.h"
#include "engine/tween/PropertyTween.h"
#include "engine/tween/TweenSequence.h"

// How a rotation gets to its angles.
enum class RotateMode {
  Shortest = 0,    // never more than half a turn
  Full = 1,        // as many turns as the angles tell
  AddToWorld = 2,  // the angles come on top, about the axes of the world
  AddToOwn = 3,    // ... about the object's own axes
};

// Starts tweens; Tween.h tells what can be set about them. Each writes only what it is named for, so that a
// move along x and another along y get along.
namespace Tweens {

Tween* Move(Transform* transform, const Vector3& to, float seconds);
Tween* Move(Transform* transform, const Vector2& to, float seconds);  // keeps z
Tween* MoveX(Transform* transform, float to, float seconds);
Tween* MoveY(Transform* transform, float to, float seconds);
Tween* MoveLocal(Transform* transform, const Vector3& to, float seconds);
Tween* MoveLocal(Transform* transform, const Vector2& to, float seconds);
Tween* MoveLocalX(Transform* transform, float to, float seconds);
Tween* MoveLocalY(Transform* transform, float to, float seconds);

Tween* Scale(Transform* transform, const Vector3& to, float seconds);
Tween* Scale(Transform* transform, float to, float seconds);  // on all axes
Tween* ScaleX(Transform* transform, float to, float seconds);
Tween* ScaleY(Transform* transform, float to, float seconds);

Tween* Rotate(Transform* transform, const Vector3& angles, float seconds,
              RotateMode mode = RotateMode::Shortest);
Tween* RotateLocal(Transform* transform, const Vector3& angles, float seconds,
                   RotateMode mode = RotateMode::Shortest);

// In hops, the last of which ends at `to`. Local, as all that follows.
Tween* Jump(Transform* transform, const Vector3& to, float height, int count, float seconds);
// Straight from point to point, at an even speed.
Tween* MoveAlong(Transform* transform, std::span<const Vector3> points, float seconds);

// Swings out by `strength` and back, a number of times and ever less. Elasticity tells how far it swings to
// the other side, from 0, not at all, to 1, as far.
Tween* PunchPosition(Transform* transform, const Vector3& strength, float seconds, int vibrations = 10,
                     float elasticity = 1);
Tween* PunchScale(Transform* transform, const Vector3& strength, float seconds, int vibrations = 10,
                  float elasticity = 1);
Tween* PunchRotation(Transform* transform, const Vector3& degrees, float seconds, int vibrations = 10,
                     float elasticity = 1);

// Shakes by up to `strength`. Randomness, from 0 to 180 degrees, tells how far each shake may miss the
// direction of the strength.
Tween* ShakePosition(Transform* transform, const Vector3& strength, float seconds, int vibrations = 10,
                     float randomness = 90, bool fadeOut = true);
Tween* ShakeScale(Transform* transform, const Vector3& strength, float seconds, int vibrations = 10,
                  float randomness = 90, bool fadeOut = true);
Tween* ShakeRotation(Transform* transform, const Vector3& degrees, float seconds, int vibrations = 10,
                     float randomness = 90, bool fadeOut = true);

Tween* Start(PropertyTween tween);

// Anything made of floats: numbers, vectors, colours.
//
//   Tweens::Change(lamp, &Lamp::brightness, 1, 0.5f);
//   Tweens::Change(rect, &RectTransform::SizeDelta, &RectTransform::SetSizeDelta, {200, 80}, 0.5f);
//   Tweens::Change(this, [this] { return _level; }, [this](float level) { Fill(level); }, 1, 0.5f);
template <class T, class Class, class Value>
Tween* Change(T* target, Value Class::*field, std::type_identity_t<Value> to, float seconds) {
  return Start({TweenProperty::Of(target, field), detail::ToNumbers(to), seconds});
}
template <class T, class Getter, class Setter>
Tween* Change(T* target, Getter get, Setter set, detail::AnswerOf<Getter, T> to, float seconds) {
  return Start({TweenProperty::Of(target, get, set), detail::ToNumbers(to), seconds});
}

// For whatever has a colour.
template <class T>
Tween* Tint(T* target, const Color& to, float seconds) {
  return Change(target, &T::color, to, seconds);
}
template <class T>
Tween* Fade(T* target, float alpha, float seconds) {
  return Change(
      target, [](T& t) { return t.color.a; }, [](T& t, float a) { t.color.a = a; }, alpha, seconds);
}

// An empty one: see TweenSequence.h.
TweenSequence* Sequence();

// Ends all tweens of this very object, whoever started them, but none of what is below it.
void Kill(const Object* target, bool complete = false);
void Halt(const Object* target);  // where they are

}  // namespace Tweens
