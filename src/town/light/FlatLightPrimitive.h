#pragma once

#include "engine/objects/Event.h"
#include "framework/events/FrameworkEvent.h"

class FlatLightController;
class FlatLightManagerBase;

// What gives light or takes it.
class FlatLightPrimitive : public Component {
 public:
  ~FlatLightPrimitive() override = 0;  // there are only kinds of it

  FrameworkEventTransform Enabled;
  FrameworkEventTransform Disabled;
  Event<FlatLightPrimitive*> OnEnabled;
  Event<FlatLightPrimitive*> OnDisabled;
  Event<> onDestroyed;

 protected:
  STORED bool inited = false;  // it has been set up, perhaps before it was saved

  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override { onDestroyed(); }
  // It may be somewhere else since somebody last asked where it is.
  virtual void OnMoved() {}

  FlatLightController* Light() const;  // nullptr in a game without
  bool IsLightOn() const;              // else colours show as they are set

 private:
  friend FlatLightController;
  class Follower final : public Transform::Follower {
   public:
    explicit Follower(FlatLightPrimitive* part) : _part(part) {}

   private:
    void OnPlaceChanged() override { _part->OnMoved(); }
    FlatLightPrimitive* _part;
  };

  Ref<FlatLightManagerBase> _manager;
  Follower _follower{this};
  int _place = -1;  // among the controller's parts of its kind, while it is switched on
};
