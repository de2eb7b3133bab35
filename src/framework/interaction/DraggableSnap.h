#pragma once

#include <vector>

#include "engine/objects/Event.h"
#include "engine/objects/Ref.h"
#include "engine/objects/Transform.h"
#include "engine/tween/Tween.h"

class DraggableSocketHandler;

// Shows where a held item would go: parts of it lean to the socket under it, stay there while the item is
// moved about, and slide back when it moves on.
class DraggableSnap {
 public:
  explicit DraggableSnap(const DraggableSocketHandler* item) : _item(item) {}

  bool snapX = true;  // the axes that follow the anchor
  bool snapY = true;
  bool nextSnapIsInstant = false;

  Event<Transform*> OnLockEnd;  // they have come to the anchor
  Event<Transform*> OnUnlock;

  Transform* Anchor() const { return _anchor; }  // nullptr while they are at home
  void Lock(Transform* anchor, Vector2 offset);  // `offset` leads from the anchor to the place
  void Update();                                 // in each frame
  void Unlock();
  void SlideHome(float duration, const AnimationCurve& ease = {});
  void Finish();  // they are at home at once

  // How everything leans: each frame brings it nearer to its goal. Answers whether it has come there.
  static bool Approach(Vector2& place, Vector2 goal, bool atOnce = false);
  static constexpr float kWayBack = 0.15f;  // seconds

 private:
  struct Target {
    Ref<Transform> transform;
    float rate = 1;
    Vector2 lastPosition;
    TweenHandle slideBack;
  };

  const DraggableSocketHandler* _item;
  std::vector<Target> _targets;
  Ref<Transform> _anchor;
  Vector2 _offset;
  bool _isAnchored = false;  // they have come to the anchor and follow it exactly
  bool _isFirstFrame = false;
};
