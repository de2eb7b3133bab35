#pragma once

#include <cstring>
#include <type_traits>

#include "engine/objects/Object.h"

class Routine;
class RoutineHandle;
class SceneObject;
class Transform;
struct ContactReport;

enum class Inactive { Skip, Include };

// What gives an object its looks and its behaviour. Derived classes override the hooks they need; a
// constructor only sets members.
class Component : public Object {
 public:
  // Set by the engine when the component is added, for good.
  SceneObject* object = nullptr;
  Transform* transform = nullptr;

  std::string_view Name() const override;  // the object's

  // The component's own flag. A disabled component gets no per-frame hooks, but still contacts, events, timed
  // calls and calls by name.
  bool IsEnabled() const { return _state & kEnabled; }
  void SetEnabled(bool enabled);
  bool IsActiveAndEnabled() const;

  // The first T on the same object, or nullptr. T may be a base class or an interface. More searches:
  // SceneObject.h.
  template <class T>
  T* Get() const;

  // Calls one of its own methods after some seconds of game time, in a later phase or frame, then again every
  // `repeat` seconds if that is not 0. It goes on while the component is disabled or its object inactive.
  template <class T>
  void Invoke(void (T::*method)(), float seconds, float repeat = 0) {
    InvokeLater(TimedCall(static_cast<T*>(this), method), seconds, repeat);
  }
  template <class T>
  void CancelInvoke(void (T::*method)()) {
    CancelLater(TimedCall(static_cast<T*>(this), method));
  }
  void CancelInvokes();
  template <class T>
  bool IsInvoking(void (T::*method)()) {
    return IsPending(TimedCall(static_cast<T*>(this), method));
  }

  // Runs the first step now and the others as their waits are over, until the object is deactivated or
  // destroyed. On an inactive object it does nothing.
  RoutineHandle Start(Routine routine);
  void StopRoutines();

  // One of the component's methods, to be called without arguments.
  struct TimedCall {
    template <class T>
    TimedCall(T* self, void (T::*called)()) : receiver(self) {
      static_assert(sizeof called == sizeof method);
      std::memcpy(method, &called, sizeof method);
      call = [](const TimedCall& timed) {
        void (T::*pointer)();
        std::memcpy(&pointer, timed.method, sizeof pointer);
        (static_cast<T*>(timed.receiver)->*pointer)();
      };
    }
    bool operator==(const TimedCall& other) const {
      return receiver == other.receiver && std::memcmp(method, other.method, sizeof method) == 0;
    }

    Component* receiver;
    unsigned char method[16];
    void (*call)(const TimedCall&);
  };

 protected:
  // Once, when the object is first active; all of a batch before any OnEnable.
  virtual void OnCreate() {}
  virtual void OnEnable() {}
  // Once, before the first contact and the first OnUpdate, and never inside the call that made the component.
  virtual void OnStart() {}
  virtual void OnPhysicsStep() {}
  virtual void OnUpdate() {}
  virtual void OnLateUpdate() {}
  virtual void OnDisable() {}
  virtual void OnDestroy() {}  // only when OnCreate ran

  // Solid contacts and triggers of the colliders on this object or its body's.
  virtual void OnContactBegin(const ContactReport&) {}
  virtual void OnContactStay(const ContactReport&) {}
  virtual void OnContactEnd(const ContactReport&) {}
  virtual void OnTriggerEnter(const ContactReport&) {}
  virtual void OnTriggerStay(const ContactReport&) {}
  virtual void OnTriggerExit(const ContactReport&) {}

  virtual void OnPause(bool /*paused*/) {}
  virtual void OnFocus(bool /*focused*/) {}
  virtual void OnChildrenChanged() {}

 private:
  friend class World;
  friend class Later;
  enum State : std::uint8_t {
    kEnabled = 1,
    kCreated = 2,
    kOn = 4,  // between OnEnable and OnDisable
    kStarted = 8,
    kHasRoutines = 16,
    kHasTimedCalls = 32,
    kDestroyed = 64,
  };
  static constexpr int kRunning = kOn | kStarted;

  void InvokeLater(const TimedCall& call, float seconds, float repeat);
  void CancelLater(const TimedCall& call);
  bool IsPending(const TimedCall& call) const;

  std::uint8_t _state = kEnabled;
  std::uint32_t _hooks = 0;  // all that its class and the bases override
};
