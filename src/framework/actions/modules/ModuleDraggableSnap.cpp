#include "framework/actions/modules/ModuleDraggableSnap.h"

#include "engine/tween/Tweens.h"
#include "framework/interaction/DraggableSnap.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketTag.h"

void ModuleDraggableSnap::Lock(Transform* target, Socket* anchor,
                               const std::optional<std::vector<Ref<SocketTag>>>& newTags,
                               std::optional<Vector2> newOffset) {
  if (anchor && anchor->HasTag(newTags ? *newTags : tags))
    Lock(target, anchor->transform, newTags, newOffset);
}

void ModuleDraggableSnap::Lock(Transform* target, Transform* anchor,
                               const std::optional<std::vector<Ref<SocketTag>>>& newTags,
                               std::optional<Vector2> newOffset) {
  if (_hold.anchor || !target || !anchor) return;
  if (newTags) tags = *newTags;
  if (newOffset) offset = *newOffset;
  _hold.slideBack->Kill();
  _hold.lastPosition = target->Position().XY();
  _hold.target = target;
  _hold.anchor = anchor;
  isAnchored = false;
  TellWithTarget(OnLockStart, LockStarted);
}

void ModuleDraggableSnap::Update() {
  if (!_hold.anchor || !_hold.target) return;
  const Vector3 anchor = _hold.anchor->Position();
  const Vector2 goal = anchor.XY() - offset;
  const bool hasCome = !isAnchored && DraggableSnap::Approach(_hold.lastPosition, goal);
  if (isAnchored) _hold.lastPosition = goal;
  _hold.target->SetPosition({_hold.lastPosition.x, _hold.lastPosition.y, isAnchored ? anchor.z : 0});
  if (!hasCome) return;
  isAnchored = true;
  LockEnd();
}

void ModuleDraggableSnap::LockEnd() { TellWithTarget(OnLockEnd, LockEnded); }

void ModuleDraggableSnap::Unlock() {
  if (!_hold.anchor || !_hold.target) return;
  _hold.slideBack->Kill();
  _hold.slideBack = Tweens::MoveLocal(_hold.target, Vector3(), DraggableSnap::kWayBack);
  TellWithTarget(OnUnlock, Unlocked);
  _hold.target = nullptr;
  _hold.anchor = nullptr;
  isAnchored = false;
}

void ModuleDraggableSnap::TellWithTarget(const Told& code, FrameworkEvent& designers) {
  Transform* target = _hold.target;
  Transform* anchor = _hold.anchor;
  SendLockTarget.Invoke(target);
  SendAnchorTarget.Invoke(anchor);
  Tell(code, designers, target, anchor);
}
