/*
 * Sample components for the tests of the object tables. Lamp combines a chain of templates with
 * two abstract bases that are not components, and Horn wraps Lamp in another template. The tests
 * rely on the default values and on which hooks are overridden.
 */
#pragma once

#include <set>

#include "engine/objects/Event.h"
#include "engine/objects/Routine.h"

// Components with what the reflector finds hard.
namespace Samples {

class Ringing {
 public:
  virtual ~Ringing() = default;
  virtual void Ring() = 0;
};

template <class T>
class Holding {
 public:
  virtual ~Holding() = default;
  virtual T Held() const = 0;
};

template <class T>
class Glow : public Component {
 public:
  std::vector<T> lights;
  float strength = 1;
  void AddLight(const T& light) { lights.push_back(light); }
};

template <class T>
class Shade : public Glow<T>, public Holding<T> {
 public:
  T shade{};
  T Held() const override { return shade; }
};

class Lamp : public Shade<int>, public Ringing {
 public:
  Ref<Lamp> next;
  Ref<Ringing> bell;
  Event<const Lamp*, float> onLit;
  // A set cannot be passed on by name, so this event gets no entry in the table.
  Event<std::set<int>> onCounted;

  void Ring() override { ++rings; }
  void Follow(Lamp* other) { next = other; }
  Routine Blink() { co_await NextFrame{}; }

  RUNTIME int rings = 0;
  std::vector<Lamp*> seen;
  Question<bool(Lamp*)> mayRing;
  std::optional<RoutineHandle> blinking;

 protected:
  STORED int _colour = 5;

 private:
  void OnCreate() override {}
  void OnUpdate() override {}
};

// Adds something to any component.
template <class Base>
class Loud : public Base {
 public:
  int volume = 3;
  void Shout() { volume *= 2; }

 protected:
  // Makes the template abstract, so an object of it exists only as part of a class such as Horn.
  virtual int Echo() const = 0;
};

class Horn : public Loud<Lamp> {
 public:
  int echoes = 1;

 private:
  int Echo() const override { return echoes; }
  void OnEnable() override {}
};

}  // namespace Samples
