#pragma once

#include <cstring>
#include <type_traits>

#include "engine/objects/Object.h"

struct ContactReport;
class Routine;
class RoutineHandle;
class SceneObject;
class Transform;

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
  // The same for a method that takes a number, a pointer or a small record.
  template <class T, class Value>
  void Invoke(void (T::*method)(Value), float seconds, std::type_identity_t<Value> value) {
    InvokeLater(TimedCall(static_cast<T*>(this), method, value), seconds, 0);
  }
  template <class T, class... Value>
  void CancelInvoke(void (T::*method)(Value...)) {
    CancelLater(TimedMethod(static_cast<T*>(this), method));
  }
  void CancelInvokes();
  template <class T, class... Value>
  void FinishInvoke(void (T::*method)(Value...)) {  // calls at once what waits
    FinishLater(TimedMethod(static_cast<T*>(this), method));
  }
  template <class T, class... Value>
  bool IsInvoking(void (T::*method)(Value...)) {
    return IsPending(TimedMethod(static_cast<T*>(this), method));
  }

  // Runs the first step now and the others as their waits are over, until the object is deactivated or
  // destroyed. On an inactive object it does nothing.
  RoutineHandle Start(Routine routine);
  void StopRoutines();

  // One of the component's methods.
  struct TimedMethod {
    template <class T, class... Value>
    TimedMethod(T* self, void (T::*called)(Value...)) : receiver(self) {
      static_assert(sizeof called == sizeof method);
      std::memcpy(method, &called, sizeof method);
    }
    bool operator==(const TimedMethod& other) const {
      return receiver == other.receiver && std::memcmp(method, other.method, sizeof method) == 0;
    }

    Component* receiver;
    unsigned char method[16];
  };
  // The same, and what it is to be called with: nothing, or one value.
  struct TimedCall : TimedMethod {
    template <class T, class... Value>
    TimedCall(T* self, void (T::*called)(Value...), const std::type_identity_t<Value>&... given)
        : TimedMethod(self, called) {
      (Keep(given), ...);
      call = [](const TimedCall& timed) {
        void (T::*pointer)(Value...);
        std::memcpy(&pointer, timed.method, sizeof pointer);
        (static_cast<T*>(timed.receiver)->*pointer)(*reinterpret_cast<const Value*>(timed.value)...);
      };
    }

    void (*call)(const TimedCall&);

   private:
    template <class Value>
    void Keep(const Value& given) {
      static_assert(std::is_trivially_copyable_v<Value> && sizeof given <= sizeof value);
      std::memcpy(value, &given, sizeof given);
    }

    alignas(8) unsigned char value[16];
  };

 protected:
  // When the object becomes part of a scene, before anything else and whether it is active or not. For what
  // it will need: the others are not there yet.
  virtual void OnJoin() {}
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
  void CancelLater(const TimedMethod& method);
  void FinishLater(const TimedMethod& method);
  bool IsPending(const TimedMethod& method) const;

  std::uint8_t _state = kEnabled;
  std::uint32_t _hooks = 0;  // all that its class and the bases override
};
