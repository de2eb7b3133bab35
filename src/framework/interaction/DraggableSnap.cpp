#include "framework/interaction/DraggableSnap.h"

#include "engine/maths/Maths.h"
#include "engine/time/Time.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/utility/Debug.h"

namespace {

constexpr float kNearness = 0.01f;  // world units; who moves by less has come
constexpr float kSpeed = 10;        // of the way per second

}  // namespace

void DraggableSnap::Lock(Transform* anchor, Vector2 offset) {
  if (_anchor) return;
  for (Target& target : _targets) target.slideBack->Kill();
  _targets.clear();
  for (const auto& module : _item->snapModules) {
    if (module.transform) {
      _targets.push_back({module.transform, module.rate, module.transform->Position().XY(), {}});
    } else {
      Debug::LogWarningCat(
          "DraggableSnap Snap preview is checked but no transform is defined: you should either set "
          "snap modules to 0 or set specific transforms!");
    }
  }
  if (_item->snapModules.empty() || !_item->snapModules.front().transform) return;
  _anchor = anchor;
  _offset = offset;
  _isAnchored = false;
  _isFirstFrame = true;
}

void DraggableSnap::Update() {
  if (!_anchor) return;
  const Vector3 item = _item->transform->Position();
  const Vector2 place = _anchor->Position().XY() + _offset;
  for (Target& target : _targets) {
    if (!target.transform) continue;
    const float rate = target.rate;
    Vector2 position{snapX ? Lerp(item.x, place.x, rate) : item.x,
                     snapY ? Lerp(item.y, place.y, rate) : item.y};
    if (!_isAnchored) {
      // On the other axis it stays with the item, however quick the finger is.
      Vector2 next{snapX ? target.lastPosition.x : item.x, snapY ? target.lastPosition.y : item.y};
      _isAnchored = Approach(next, position, nextSnapIsInstant);
      position = next;
      if (_isAnchored && !_isFirstFrame) OnLockEnd(_anchor);
    }
    target.transform->SetPosition({position.x, position.y, item.z});
    target.lastPosition = position;
    _isFirstFrame = false;
  }
  nextSnapIsInstant = false;
}

bool DraggableSnap::Approach(Vector2& place, Vector2 goal, bool atOnce) {
  const Vector2 last = std::exchange(place, Lerp(place, goal, atOnce ? 1 : Time::Frame() * kSpeed));
  return Distance(last, place) < kNearness;
}

void DraggableSnap::Unlock() {
  if (!_anchor) return;
  SlideHome(kWayBack);
  OnUnlock(std::exchange(_anchor, nullptr));
}

void DraggableSnap::SlideHome(float duration, const AnimationCurve& ease) {
  for (Target& target : _targets) {
    target.slideBack->Kill();
    if (!target.transform) continue;
    target.slideBack = Tweens::MoveLocal(target.transform, Vector3(), duration)->SetEase(ease);
  }
}

void DraggableSnap::Finish() {
  Unlock();
  for (Target& target : _targets) target.slideBack->Kill(true);
}
