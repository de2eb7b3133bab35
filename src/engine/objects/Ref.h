#pragma once

#include <cstddef>
#include <functional>
#include <type_traits>
#include <vector>

#include "engine/objects/Object.h"
#include "engine/reflection/ValueTypes.h"

// A reference that keeps nothing alive. It equals nullptr once its object is destroyed; two references are
// compared and hashed by instance id, so that a set still finds what is gone. T may be an interface, or only
// declared so far.
template <class T>
class Ref {
 public:
  constexpr Ref() = default;
  constexpr Ref(std::nullptr_t) {}
  template <class U>
  requires std::is_convertible_v<U*, T*> Ref(U* target) : _target(target), _id(IdOf(target)) {}
  template <class U>
  requires(std::is_convertible_v<U*, T*> && !std::is_same_v<U, T>) Ref(const Ref<U>& other)
      : _target(other.Get()), _id(_target ? other.InstanceId() : 0) {}

  T* Get() const { return Identities::Find(_id) ? _target : nullptr; }
  T* operator->() const {
    if (!Identities::Find(_id)) [[unlikely]]
      throw MissingReference(ClassOf<T>::info);
    return _target;
  }
  T& operator*() const { return *operator->(); }
  operator T*() const { return Get(); }
  explicit operator bool() const { return Identities::Find(_id); }

  // 0 when it never pointed at anything.
  int InstanceId() const { return _id; }

  bool operator==(const Ref& other) const { return _id == other._id; }
  bool operator==(std::nullptr_t) const { return !*this; }
  template <class U>
  requires std::is_convertible_v<U*, const T*>
  bool operator==(U* other) const { return Get() == other; }

 private:
  template <class U>
  static int IdOf(U* target) {
    if (!target) return 0;
    if constexpr (std::is_base_of_v<Object, U>) {
      return target->InstanceId();
    } else {
      const auto* object = dynamic_cast<const Object*>(target);
      return object ? object->InstanceId() : 0;
    }
  }

  T* _target = nullptr;
  int _id = 0;
};

// Lets std::ranges search lists of references for a pointer.
template <class T, class U>
requires std::is_convertible_v<U*, T*>
struct std::common_type<Ref<T>, U*> {
  using type = Ref<T>;
};
template <class T, class U>
requires std::is_convertible_v<U*, T*>
struct std::common_type<U*, Ref<T>> {
  using type = Ref<T>;
};

// What is still there of a list, since a child may have carried some of it off, and content may leave entries
// empty:
//
//   for (Lamp* lamp : Existing(lamps)) lamp->Shine();
template <class T>
class Existing {
 public:
  class Iterator {
   public:
    Iterator(const Ref<T>* at, const Ref<T>* end) : _at(at), _end(end) { SkipWhatIsGone(); }
    T* operator*() const { return _at->Get(); }
    Iterator& operator++() {
      ++_at;
      SkipWhatIsGone();
      return *this;
    }
    bool operator==(const Ref<T>* end) const { return _at == end; }

   private:
    void SkipWhatIsGone() {
      while (_at != _end && !*_at) ++_at;
    }

    const Ref<T>* _at;
    const Ref<T>* _end;
  };

  explicit Existing(const std::vector<Ref<T>>& list) : _list(list) {}
  explicit Existing(std::vector<Ref<T>>&& list) : _own(std::move(list)) {}  // for those that change meanwhile
  Existing(const Existing&) = delete;
  Iterator begin() const { return {_list.data(), end()}; }
  const Ref<T>* end() const { return _list.data() + _list.size(); }

 private:
  const std::vector<Ref<T>> _own;
  const std::vector<Ref<T>>& _list = _own;
};

template <class T>
struct std::hash<Ref<T>> {
  std::size_t operator()(const Ref<T>& reference) const { return std::hash<int>()(reference.InstanceId()); }
};

template <class T>
struct Describe<Ref<T>> {
  static constexpr ValueType Make() {
    ValueType type = detail::Basics<Ref<T>>(Kind::Reference);
    type.record = &ClassOf<T>::info;
    return type;
  }
  static constexpr ValueType value = Make();
};

// References to any class, for code that walks the class tables.
namespace References {
Object* Get(const void* reference);
bool HasTarget(const void* reference);  // also when that is gone by now
bool IsLost(const void* reference);     // that is gone, and nobody has emptied it since
void Lose(void* reference);             // as if it had led to something that is gone
// `wanted` is the record of the reference's ValueType. False when the object is of another class: nothing
// changes.
bool Set(void* reference, const ClassInfo& wanted, Object* object);
}  // namespace References
