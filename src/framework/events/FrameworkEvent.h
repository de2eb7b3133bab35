#pragma once

#include <array>
#include <concepts>
#include <span>
#include <vector>

#include "engine/objects/Event.h"
#include "engine/objects/SceneObject.h"
#include "framework/events/FrameworkEventListener.h"

// What happens to an object, for designers: they wire it to methods of other objects, without code. Each
// listener is called in order.

class STORED FrameworkEvent {
 public:
  std::vector<FrameworkEventListener> listeners;

  void Invoke() { Raise({}); }
  Values InvokeForResults() { return Ask({}); }  // none for a listener that called nothing

  // Throws where a method would never be called, since it takes something else than this event has.
  void CheckContent();

 protected:
  friend class EventListener;  // hands on whatever it has heard
  void Raise(std::span<const Value> arguments);
  Values Ask(std::span<const Value> arguments);
};

// The same with arguments, which listeners may pass on. Fields have a named class of their own, such as
// FrameworkEventTransform.
template <class... T>
class FrameworkEventOf : public FrameworkEvent {
 public:
  void Invoke(T... arguments) { Raise(std::array<Value, sizeof...(T)>{Value(arguments)...}); }
  Values InvokeForResults(T... arguments) {
    return Ask(std::array<Value, sizeof...(T)>{Value(arguments)...});
  }

  static std::span<const ValueType* const> TypeProvider() {
    static constexpr std::array<const ValueType*, sizeof...(T)> types{&valueType<T>...};
    return types;
  }

  void OnAfterDeserialize() {
    for (FrameworkEventListener& listener : listeners) listener.SetDynamicTypes(TypeProvider());
  }
};

// Tells code and designers, in the order in which they stand here:
//
//   Tell(OnCookingEnded, cookingEnded);
//   Tell(socketReceived, onReceivedBySocket, socket);
//
// Designers who want an argument get the first one, or its transform when there is no other.
inline void TellDesigners(FrameworkEvent& designers, const auto&...) { designers.Invoke(); }
template <class T, class First, class... Others>
void TellDesigners(FrameworkEventOf<T>& designers, const First& first, const Others&...) {
  if constexpr (std::is_convertible_v<First, T>) {
    designers.Invoke(first);
  } else {
    static_assert(sizeof...(Others) == 0, "designers want the transform of one of them");
    designers.Invoke(first ? first->transform : nullptr);
  }
}
template <class... Args, std::derived_from<FrameworkEvent> Designers>
void Tell(const Event<Args...>& code, Designers& designers, std::type_identity_t<Args>... arguments) {
  code(arguments...);
  TellDesigners(designers, arguments...);
}
template <class... Args, std::derived_from<FrameworkEvent> Designers>
void Tell(Designers& designers, const Event<Args...>& code, std::type_identity_t<Args>... arguments) {
  TellDesigners(designers, arguments...);
  code(arguments...);
}

class STORED FrameworkEventTransform : public FrameworkEventOf<Transform*> {};
class STORED FrameworkEventVector2 : public FrameworkEventOf<Vector2> {};

// A question to designers' listeners, which answer a bool each.
class STORED FrameworkBoolEvent {
 public:
  std::vector<FrameworkEventListener> listeners;

  // Nothing when a listener answers anything but a bool.
  std::optional<std::vector<bool>> Invoke();
  void CheckContent();

  bool CheckAnyTrue() { return CheckAny(true); }
  bool CheckAnyFalse() { return CheckAny(false); }
  bool CheckAllTrue() { return CheckAll(true); }
  bool CheckAllFalse() { return CheckAll(false); }

 private:
  bool CheckAny(bool wanted);
  bool CheckAll(bool wanted);
};
