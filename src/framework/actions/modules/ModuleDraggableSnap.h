#pragma once

#include <optional>

#include "engine/tween/Tween.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/utility/NotCopied.h"

class Socket;
class SocketTag;

// Lets a part of a held item follow a place smoothly until it sits there, then exactly, and slide back when
// it is let go. The owner calls Update in each frame that the item is held.
class ModuleDraggableSnap {
 public:
  Event<Transform*, Transform*> OnLockStart, OnLockEnd, OnUnlock;  // the target, and what it follows
  FrameworkEventTransform SendLockTarget, SendAnchorTarget;        // before each of the following
  FrameworkEvent LockStarted, LockEnded, Unlocked;  // it follows, it has come there, it is free
  std::vector<Ref<SocketTag>> tags;                 // of the sockets that it follows
  Vector2 offset;                                   // leads from its place to the anchor
  bool isAnchored = false;                          // it has come there

  ModuleDraggableSnap() = default;
  ModuleDraggableSnap(std::vector<Ref<SocketTag>> socketTags, Vector2 placeOffset)
      : tags(std::move(socketTags)), offset(placeOffset) {}

  // Tags and offsets that are named take the places of those from content. While it follows something, it
  // follows nothing else.
  void Lock(Transform* target, Socket* anchor, const std::optional<std::vector<Ref<SocketTag>>>& newTags = {},
            std::optional<Vector2> newOffset = {});
  void Lock(Transform* target, Transform* anchor,
            const std::optional<std::vector<Ref<SocketTag>>>& newTags = {},
            std::optional<Vector2> newOffset = {});
  void Update();
  void LockEnd();
  void Unlock();

 private:
  struct Hold {
    Ref<Transform> target, anchor;
    Vector2 lastPosition;
    TweenHandle slideBack;
  };
  using Told = Event<Transform*, Transform*>;
  void TellWithTarget(const Told& code, FrameworkEvent& designers);

  NotCopied<Hold> _hold;
};
