#pragma once

#include "engine/objects/Routine.h"
#include "framework/events/FrameworkEvent.h"

// Tells when its object comes, goes or is hidden.
class ComponentLifecycleEvents : public Component {
 public:
  bool waitAFrameAfterOnEnable = false;  // until everything else has come too
  FrameworkEvent onEnable, onDisable, onDestroy;

  Event<Component*> OnEnabled, OnDisabled, OnDestroyed;

  void DispatchOnEnableEvent();

 private:
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;
  void OnDestroy() override;
  Routine DispatchEventAfterAFrame();

  bool _inited = false;  // the first time counts when it starts
};
