/*
 * Builds the ready-made tweens of a transform and hands them to the runner. A tween gets a
 * TweenProperty, which knows how to read and write one value of the transform, and a target of
 * four floats. Moves and scales share AxesOf, turns have a reader and writer of their own, and
 * punches and shakes work out a row of peaks that Swing starts. Kill and Halt pass on to the
 * runner as well.
 */
#include "engine/tween/Tweens.h"

#include <algorithm>
#include <cmath>

#include "engine/time/FrameLoop.h"
#include "engine/time/Random.h"
#include "engine/tween/TweenRunner.h"

namespace {

// One bit for each axis, so that they can be combined: kXY is 3 and kAll is 7.
enum Axes { kX = 1, kY = 2, kZ = 4, kXY = kX | kY, kAll = kX | kY | kZ };

constexpr Vector4 Numbers(const Vector3& v) { return {v.x, v.y, v.z, 0}; }

// Axes left out read as 0, like the zeros in the targets of MoveX and its kin, so they show no
// difference between start and end.
Vector4 Pick(const Vector3& v, Axes axes) {
  return {axes & kX ? v.x : 0, axes & kY ? v.y : 0, axes & kZ ? v.z : 0, 0};
}

// A vector of the transform, of which only some axes are changed.
template <auto get, auto set>
TweenProperty AxesOf(Transform* transform, Axes axes) {
  // Captures nothing: the accessors are template arguments, and the axes travel inside the
  // property.
  const auto read = [](TweenProperty& property) {
    return Pick((property.Owner<Transform>().*get)(), property.As<Axes>());
  };
  const auto write = [](const TweenProperty& property, const Vector4& to) {
    Transform& owner = property.Owner<Transform>();
    const Axes written = property.As<Axes>();
    Vector3 value{to.x, to.y, to.z};
    if (written != kAll) {
      // Asks for the current value at each write, not the one at the start. That is why a second
      // tween may move the other axes at the same time.
      const Vector3 old = (owner.*get)();
      if (!(written & kX)) value.x = old.x;
      if (!(written & kY)) value.y = old.y;
      if (!(written & kZ)) value.z = old.z;
    }
    (owner.*set)(value);
  };
  return {transform, axes, read, write};
}

constexpr auto Position = AxesOf<&Transform::Position, &Transform::SetPosition>;
constexpr auto LocalPosition = AxesOf<&Transform::LocalPosition, &Transform::SetLocalPosition>;
constexpr auto LocalScale = AxesOf<&Transform::LocalScale, &Transform::SetLocalScale>;

// Angles in degrees: those of the object, or what is added to its rotation at the start.
struct Turn {
  Vector3 to;
  RotateMode mode;
  bool isLocal;
  // Filled in by ReadTurn when the start is read; the modes that add build on it in WriteTurn.
  Quaternion start = Quaternion::kIdentity;

  bool operator==(const Turn&) const = default;
};

Vector4 ReadTurn(TweenProperty& property) {
  // A reference, so that the start rotation noted below stays in the property for WriteTurn.
  Turn& turn = property.As<Turn>();
  const Transform& transform = property.Owner<Transform>();
  turn.start = turn.isLocal ? transform.LocalRotation() : transform.Rotation();
  // Here the angles are what is added, and that begins at zero.
  if (turn.mode == RotateMode::AddToWorld || turn.mode == RotateMode::AddToOwn) return {};
  const Vector3 angles = turn.start.EulerAngles();
  if (turn.mode == RotateMode::Full) return Numbers(angles);
  // Shifts the start by whole turns until it is within half a turn of the target. From 350 to 10
  // degrees the difference is 20, so the start becomes -10 and the object turns by 20 degrees
  // instead of 340.
  return {turn.to.x - DeltaAngle(angles.x, turn.to.x), turn.to.y - DeltaAngle(angles.y, turn.to.y),
          turn.to.z - DeltaAngle(angles.z, turn.to.z), 0};
}

void WriteTurn(const TweenProperty& property, const Vector4& angles) {
  const Turn& turn = property.As<Turn>();
  Quaternion rotation = Quaternion::Euler(angles.x, angles.y, angles.z);
  // The order of the factors decides about the axes: on the left the added rotation turns about
  // the outer ones, which for a local turn are those of the parent, and on the right about the
  // object's own. Both add to the rotation at the start, so the steps do not pile up.
  if (turn.mode == RotateMode::AddToWorld) rotation = rotation * turn.start;
  if (turn.mode == RotateMode::AddToOwn) rotation = turn.start * rotation;
  Transform& transform = property.Owner<Transform>();
  turn.isLocal ? transform.SetLocalRotation(rotation) : transform.SetRotation(rotation);
}

Tween* StartTurn(Transform* transform, const Vector3& angles, float seconds, RotateMode mode, bool isLocal) {
  return Tweens::Start(
      {{transform, Turn{angles, mode, isLocal}, ReadTurn, WriteTurn}, Numbers(angles), seconds});
}

TweenProperty LocalTurn(Transform* transform) {
  // The angles swing around zero and are added to the rotation found at the start. This mode does
  // not look at the target angles in Turn, so they stay empty.
  return {transform, Turn{{}, RotateMode::AddToOwn, true}, ReadTurn, WriteTurn};
}

// Those that a punch or shake is meant for.
Axes Touched(const Vector3& strength) {
  // An axis with strength 0 is not written and stays free for other tweens: (1, 0, 2) gives kX |
  // kZ, which is 5.
  return static_cast<Axes>((strength.x != 0) * kX | (strength.y != 0) * kY | (strength.z != 0) * kZ);
}

// Swings out and back are told apart as long as each takes two frames.
int CountPeaks(int vibrations, float seconds) {
  const int visible = int(seconds * FrameLoop::FrameRate() / 2);
  // At 60 frames per second, half a second has room for 15 swings, so 10 vibrations give 14 peaks
  // instead of 19. There is at least one, however short the time, which also keeps the divisions
  // by the number of peaks valid.
  return std::max(std::min(vibrations * 2, visible) - 1, 1);
}

Tween* Swing(const TweenProperty& property, std::span<const Vector4> peaks, float seconds) {
  PropertyTween tween(property, {}, seconds);
  tween.Swing(peaks);
  // Sets a linear ease in place of the default; a caller who sets another one on the result
  // replaces it.
  return Tweens::Start(std::move(tween))->SetEase(Ease::Linear);
}

Tween* Punch(const TweenProperty& property, const Vector3& strength, float seconds, int vibrations,
             float elasticity) {
  std::vector<Vector4> peaks(CountPeaks(vibrations, seconds));
  for (std::size_t i = 0; i < peaks.size(); ++i) {
    const float left = 1 - float(i) / peaks.size();
    // Four peaks with strength 10 and elasticity 0.5 come to 10, -3.75, 5 and -1.25. With
    // elasticity 0 the odd peaks are at rest.
    peaks[i] = Numbers(strength) * (i % 2 ? -elasticity * left : left);
  }
  return Swing(property, peaks, seconds);
}

Tween* Shake(const TweenProperty& property, const Vector3& strength, float seconds, int vibrations,
             float randomness, bool fadeOut) {
  // The cosine of a random angle: 0 degrees gives the full strength, up to 90 anything from none
  // to full, and up to 180 the opposite direction as well.
  const auto along = [&] { return std::cos(Random::Range(0.0f, randomness) * kRadiansPerDegree); };
  std::vector<Vector4> peaks(CountPeaks(vibrations, seconds));
  for (std::size_t i = 0; i < peaks.size(); ++i) {
    const float left = fadeOut ? 1 - float(i) / peaks.size() : 1;
    // Draws anew for each axis, so the direction changes from peak to peak, while no axis goes
    // beyond its strength.
    const Vector4 peak{strength.x * along(), strength.y * along(), strength.z * along(), 0};
    // Odd peaks are turned round, so that even without randomness it goes to and fro.
    peaks[i] = peak * (i % 2 ? -left : left);
  }
  return Swing(property, peaks, seconds);
}

}  // namespace

namespace Tweens {

Tween* Start(PropertyTween tween) { return TweenRunner::Get().Start(std::move(tween)); }

Tween* Move(Transform* transform, const Vector3& to, float seconds) {
  return Start({Position(transform, kAll), Numbers(to), seconds});
}
Tween* Move(Transform* transform, const Vector2& to, float seconds) {
  // The z that the conversion fills in does not matter, as kXY keeps it from being written.
  return Start({Position(transform, kXY), Numbers(to), seconds});
}
Tween* MoveX(Transform* transform, float to, float seconds) {
  return Start({Position(transform, kX), {to, 0, 0, 0}, seconds});
}
Tween* MoveY(Transform* transform, float to, float seconds) {
  return Start({Position(transform, kY), {0, to, 0, 0}, seconds});
}
Tween* MoveLocal(Transform* transform, const Vector3& to, float seconds) {
  return Start({LocalPosition(transform, kAll), Numbers(to), seconds});
}
Tween* MoveLocal(Transform* transform, const Vector2& to, float seconds) {
  return Start({LocalPosition(transform, kXY), Numbers(to), seconds});
}
Tween* MoveLocalX(Transform* transform, float to, float seconds) {
  return Start({LocalPosition(transform, kX), {to, 0, 0, 0}, seconds});
}
Tween* MoveLocalY(Transform* transform, float to, float seconds) {
  return Start({LocalPosition(transform, kY), {0, to, 0, 0}, seconds});
}

Tween* Scale(Transform* transform, const Vector3& to, float seconds) {
  return Start({LocalScale(transform, kAll), Numbers(to), seconds});
}
Tween* Scale(Transform* transform, float to, float seconds) {
  return Scale(transform, Vector3::kOne * to, seconds);
}
Tween* ScaleX(Transform* transform, float to, float seconds) {
  return Start({LocalScale(transform, kX), {to, 0, 0, 0}, seconds});
}
Tween* ScaleY(Transform* transform, float to, float seconds) {
  return Start({LocalScale(transform, kY), {0, to, 0, 0}, seconds});
}

Tween* Rotate(Transform* transform, const Vector3& angles, float seconds, RotateMode mode) {
  return StartTurn(transform, angles, seconds, mode, false);
}
Tween* RotateLocal(Transform* transform, const Vector3& angles, float seconds, RotateMode mode) {
  return StartTurn(transform, angles, seconds, mode, true);
}

Tween* Jump(Transform* transform, const Vector3& to, float height, int count, float seconds) {
  PropertyTween tween(LocalPosition(transform, kAll), Numbers(to), seconds);
  // A count of zero or less still makes one hop.
  tween.HopOnTheWay(height, std::max(count, 1));
  return Start(std::move(tween))->SetEase(Ease::Linear);
}

Tween* MoveAlong(Transform* transform, std::span<const Vector3> points, float seconds) {
  // Without points it stays where it is now but still takes its time, so a caller waiting for
  // onComplete is told as usual.
  if (points.empty()) return MoveLocal(transform, transform->LocalPosition(), seconds);
  std::vector<Vector4> stops;
  for (const Vector3& point : points) stops.push_back(Numbers(point));
  // The last point is the target of the tween, and all of them, in order, are its stops.
  PropertyTween tween(LocalPosition(transform, kAll), stops.back(), seconds);
  tween.GoThrough(stops);
  return Start(std::move(tween));
}

Tween* PunchPosition(Transform* transform, const Vector3& strength, float seconds, int vibrations,
                     float elasticity) {
  return Punch(LocalPosition(transform, Touched(strength)), strength, seconds, vibrations, elasticity);
}
Tween* PunchScale(Transform* transform, const Vector3& strength, float seconds, int vibrations,
                  float elasticity) {
  return Punch(LocalScale(transform, Touched(strength)), strength, seconds, vibrations, elasticity);
}
Tween* PunchRotation(Transform* transform, const Vector3& degrees, float seconds, int vibrations,
                     float elasticity) {
  // No choice of axes as with position and scale: a rotation is written as a whole, and an angle
  // of 0 just adds nothing.
  return Punch(LocalTurn(transform), degrees, seconds, vibrations, elasticity);
}

Tween* ShakePosition(Transform* transform, const Vector3& strength, float seconds, int vibrations,
                     float randomness, bool fadeOut) {
  return Shake(LocalPosition(transform, Touched(strength)), strength, seconds, vibrations, randomness,
               fadeOut);
}
Tween* ShakeScale(Transform* transform, const Vector3& strength, float seconds, int vibrations,
                  float randomness, bool fadeOut) {
  return Shake(LocalScale(transform, Touched(strength)), strength, seconds, vibrations, randomness, fadeOut);
}
Tween* ShakeRotation(Transform* transform, const Vector3& degrees, float seconds, int vibrations,
                     float randomness, bool fadeOut) {
  return Shake(LocalTurn(transform), degrees, seconds, vibrations, randomness, fadeOut);
}

// Runs from now on, though it is empty. It has to get its parts before its phase comes round,
// since a step with a length of 0 completes it.
TweenSequence* Sequence() { return TweenRunner::Get().Start(TweenSequence()); }

// Inside a sequence this reaches only the tweens of that object; the others play on, and the
// sequence ends once none of its parts is alive.
void Kill(const Object* target, bool complete) { TweenRunner::Get().KillAll(target, complete); }
void Halt(const Object* target) { TweenRunner::Get().HaltAll(target); }

}  // namespace Tweens
