#pragma once

#include "engine/objects/SceneObject.h"

// Something that designers let happen to an object, and undo: they wire events to its methods,
// "lamp.Execute", "lamp.Revert", or "lamp.ExecuteRevert" to do one after the other.
class ActionBase : public Component {
 public:
  ~ActionBase() override = 0;

  static constexpr bool kIsOnFirst = false;  // whoever hears it begin finds it still off

  Ref<Transform> target;  // what it happens to: its own object unless set

  virtual void Execute() { _isOn = true; }
  virtual void Revert() { _isOn = false; }
  virtual void ExecuteRevert() { _isOn ? Revert() : Execute(); }
  virtual void SetTarget(Transform* newTarget) { target = newTarget; }

  Transform* Target() const { return target; }
  bool IsOn() const { return _isOn; }
  void SetIsOn(bool isOn) { _isOn = isOn; }

 protected:
  void OnCreate() override {
    if (!target) target = transform;
  }
  void OnDestroy() override { SetEnabled(false); }  // what comes late has no effect

 private:
  STORED bool _isOn = false;
};

inline ActionBase::~ActionBase() = default;

// For parts that a machine may lack.
inline void Switch(ActionBase* action, bool on) {
  if (action) on ? action->Execute() : action->Revert();
}
