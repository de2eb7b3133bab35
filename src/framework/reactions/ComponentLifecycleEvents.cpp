#include "framework/reactions/ComponentLifecycleEvents.h"

void ComponentLifecycleEvents::OnStart() {
  _inited = true;
  OnEnable();
}

void ComponentLifecycleEvents::OnEnable() {
  if (!_inited) return;
  if (waitAFrameAfterOnEnable) {
    Start(DispatchEventAfterAFrame());
  } else {
    DispatchOnEnableEvent();
  }
}

Routine ComponentLifecycleEvents::DispatchEventAfterAFrame() {
  co_await EndOfFrame{};
  DispatchOnEnableEvent();
}

void ComponentLifecycleEvents::DispatchOnEnableEvent() {
  if (!_inited) return;
  Tell(onEnable, OnEnabled, this);
}

void ComponentLifecycleEvents::OnDisable() { Tell(onDisable, OnDisabled, this); }

void ComponentLifecycleEvents::OnDestroy() { Tell(onDestroy, OnDestroyed, this); }
