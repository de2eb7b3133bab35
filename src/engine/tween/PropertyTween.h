#pragma once

#include <concepts>
#include <cstring>
#include <functional>
#include <new>
#include <span>
#include <type_traits>
#include <vector>

#include "engine/maths/Vector.h"
#include "engine/tween/Tween.h"

namespace detail {

// What is made of one to four floats, as a vector of them and back.
template <class Value>
Vector4 ToNumbers(const Value& value) {
  static_assert(std::is_trivially_copyable_v<Value> && !std::is_integral_v<Value> &&
                    alignof(Value) == alignof(float) && sizeof(Value) <= sizeof(Vector4),
                "a tween changes one to four floats");
  Vector4 numbers;
  std::memcpy(&numbers.x, &value, sizeof value);
  return numbers;
}
template <class Value>
Value FromNumbers(const Vector4& numbers) {
  Value value;
  std::memcpy(static_cast<void*>(&value), &numbers, sizeof value);
  return value;
}

// Calls a getter or setter, which may take the object or know it already.
template <class Function, class T, class... Values>
decltype(auto) Ask(const Function& function, T& target, const Values&... values) {
  if constexpr (std::is_invocable_v<const Function&, T&, const Values&...>) {
    return std::invoke(function, target, values...);
  } else {
    return function(values...);
  }
}
template <class Getter, class T>
using AnswerOf = std::remove_cvref_t<decltype(Ask(std::declval<Getter>(), std::declval<T&>()))>;

}  // namespace detail

// Something about an object that is up to four numbers, and how to get at it.
class TweenProperty {
 public:
  using Read = Vector4 (*)(TweenProperty&);
  using Write = void (*)(const TweenProperty&, const Vector4&);

  TweenProperty() = default;
  // `details` is whatever the two functions need to know.
  template <class Details>
  TweenProperty(Object* object, const Details& details, Read read, Write write)
      : _object(object), _id(object->InstanceId()), _read(read), _write(write), _isSame(AreSame<Details>) {
    static_assert(std::is_trivially_copyable_v<Details> && sizeof(Details) <= kRoom,
                  "too much for a tween to remember: capture only `this`");
    new (_details) Details(details);
  }
  template <class T, class Class, class Value>
  static TweenProperty Of(T* target, Value Class::*field);
  template <class T, class Getter, class Setter>
  static TweenProperty Of(T* target, const Getter& get, const Setter& set);

  Object* Target() const { return Identities::Find(_id); }
  Vector4 Get() { return _read(*this); }
  void Set(const Vector4& value) const { _write(*this, value); }
  // Of the same property, read twice. One that adds to what it finds reads 0, and remembers what it has
  // found.
  bool HasFoundTheSame(const TweenProperty& other) const { return _isSame(*this, other); }

  // For the two functions.
  template <class T>
  T& Owner() const {
    return *static_cast<T*>(_object);
  }
  template <class Details>
  Details& As() {
    return *std::launder(reinterpret_cast<Details*>(_details));
  }
  template <class Details>
  const Details& As() const {
    return *std::launder(reinterpret_cast<const Details*>(_details));
  }

 private:
  static constexpr std::size_t kRoom = 40;

  template <class Details>
  static bool AreSame(const TweenProperty& one, const TweenProperty& other) {
    if constexpr (std::equality_comparable<Details>) return one.As<Details>() == other.As<Details>();
    return true;
  }

  Object* _object = nullptr;
  int _id = 0;
  Read _read = nullptr;
  Write _write = nullptr;
  bool (*_isSame)(const TweenProperty&, const TweenProperty&) = nullptr;
  alignas(void*) unsigned char _details[kRoom] = {};
};

template <class T, class Class, class Value>
TweenProperty TweenProperty::Of(T* target, Value Class::*field) {
  using Field = Value Class::*;
  return {
      target, field,
      [](TweenProperty& property) { return detail::ToNumbers(property.Owner<T>().*property.As<Field>()); },
      [](const TweenProperty& property, const Vector4& numbers) {
        property.Owner<T>().*property.As<Field>() = detail::FromNumbers<Value>(numbers);
      }};
}

template <class T, class Getter, class Setter>
TweenProperty TweenProperty::Of(T* target, const Getter& get, const Setter& set) {
  struct Access {
    Getter get;
    Setter set;
  };
  return {target, Access{get, set},
          [](TweenProperty& property) {
            return detail::ToNumbers(detail::Ask(property.As<Access>().get, property.Owner<T>()));
          },
          [](const TweenProperty& property, const Vector4& numbers) {
            detail::Ask(property.As<Access>().set, property.Owner<T>(),
                        detail::FromNumbers<detail::AnswerOf<Getter, T>>(numbers));
          }};
}

// How something was before a tween changed it for a moment.
struct PosedProperty {
  TweenProperty property;
  Vector4 value;

  static PosedProperty Now(const TweenProperty& property);
  void ComeBack() const { property.Set(value); }
  friend bool operator==(const PosedProperty& one, const PosedProperty& other) {
    return one.value == other.value && one.property.HasFoundTheSame(other.property);
  }
};

// What was halted on its way there and back.
struct HaltedProperty {
  PosedProperty halted, rest;

  bool IsThere() const;  // or it has been moved since
  bool Changes(const TweenProperty& other) const;
};

// Changes one property of an object: straight on, in hops, along a path, or swinging around where it is.
class PropertyTween final : public Tween {
 public:
  PropertyTween() = default;
  PropertyTween(const TweenProperty& property, const Vector4& to, float seconds)
      : Tween(seconds), _property(property), _to(to) {}

  void HopOnTheWay(float height, int count);
  void GoThrough(std::span<const Vector4> points);
  void Swing(std::span<const Vector4> peaks);  // as seen from where it is, where it also ends
  void Settle(const Object* target);           // what comes back is back, up to the next frame

 private:
  struct Stop {
    float progress;
    Vector4 value;
  };

  float Begin() override;
  void Show(float progress, long loop) override;
  bool HasTarget() const override { return _property.Target(); }
  void KillOf(const Object* target, bool complete) override;
  void HaltOf(const Object* target) override;
  void OnStop() override { Settle(_property.Target()); }
  void OnHalt() override;
  void OnEnd() override;
  void TakePose(std::vector<PosedProperty>& before, bool willEnd) override;
  Vector4 OnTheWay(float progress) const;
  bool ComesBack() const { return _swings || LeadsBack(); }

  TweenProperty _property;
  Vector4 _from;
  Vector4 _to;
  Vector4 _change;
  float _hopHeight = 0;
  int _hops = 0;
  bool _swings = false;
  std::vector<Stop> _stops;  // none: straight on
};
