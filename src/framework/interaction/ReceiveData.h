#pragma once

#include "engine/maths/AnimationCurve.h"
#include "engine/maths/Vector.h"
#include "engine/objects/Ref.h"

class AudioClip;
class Transform;

// How a socket puts an item into its place.
struct ReceiveData {
  // What decides about the item's place along one axis. Files store the numbers.
  enum class SnapAxisMode {
    None = 0,                 // it stays where it was dropped
    PivotToSocket = 10,       // its pivot goes to the snap point
    BaseToSocket = 20,        // the lower or left edge of its support collider does
    AlignToSocket = 30,       // the point at so many percent of its size does
    AlignToCollider = 40,     // it is aligned within the collider
    InsideCollider = 50,      // it stays where it was dropped, but goes no farther out than the collider
    BaseInsideCollider = 60,  // the same for its base: items stand one before the other
  };

  Ref<Transform> snapTransform;  // the snap point; without one items only become the socket's children
  SnapAxisMode snapAxisX = SnapAxisMode::None;
  SnapAxisMode snapAxisY = SnapAxisMode::None;
  bool snapAxisOptionX = false;  // AlignToCollider keeps it inside
  bool snapAxisOptionY = false;
  float percentX = 0;  // 0 to 1
  float percentY = 0;
  Vector2 snapOffset;         // comes on top, but not where the mode is None
  float snapDuration = 0.1f;  // seconds
  bool snapRotation = false;  // it turns upright in the end
  AnimationCurve easeCurve = AnimationCurve::EaseInOut();
  Ref<AudioClip> receiveSound;  // in place of the item's own
  float receiveVolume = 1;
};
