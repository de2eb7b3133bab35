#pragma once

#include "engine/objects/Event.h"
#include "framework/events/EventListener.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/events/Interogation.h"
#include "framework/texts/Localization.h"
#include "framework/utility/SerializableDictionary.h"

enum class Weather { Sunny = 3, Rainy = 1 };

class Lamp : public Component {
 public:
  FrameworkEvent switched;
  Event<Lamp*, int> onSwitched;

  void SetOn(bool on) {
    isOn = on;
    switched.Invoke();
    onSwitched(this, on ? 1 : 0);
  }
  bool IsOn() const { return isOn; }
  void Toggle() { SetOn(!isOn); }
  void Vanish(const std::string& note) {
    DestroyNow(object);
    lastNote = note;
  }

  RUNTIME bool isOn = false;
  RUNTIME std::string lastNote;
};

class Counter : public Component {
 public:
  void Add(int amount) { sum += amount; }
  void Add(int amount, int times) { sum += amount * times; }
  void Follow(Transform* whom) { followed = whom; }
  void Meet(Lamp* lamp) { followed = lamp->transform; }
  void Look(Weather seen, const SerializableType& at) {
    weather = seen;
    type = at;
  }
  void Count() { ++sum; }
  void Take(INDEX_OF(prices) int number) { sum -= prices[number]; }

  std::vector<int> prices{5, 3};

  RUNTIME int sum = 0;
  RUNTIME Ref<Transform> followed;
  RUNTIME Weather weather = Weather::Sunny;
  RUNTIME const ValueType* type = nullptr;
};

// Supplies the component of a lamp somewhere else.
class LampFinder : public DynamicEventParameter {
 public:
  Ref<Lamp> lamp;
  Value GetObject() override { return lamp.Get(); }
  const ValueType* GetObjectType() const override { return &valueType<Lamp*>; }
};

class Gate : public Component {
 public:
  FrameworkEventTransform passed;
};

// Something that others can hold back.
class Toy : public Component {
 public:
  Interogation<int> shouldLeave;  // seconds until bedtime
};

class Glue : public Component {
 public:
  RUNTIME bool isDry = true;
  RUNTIME int asked = 0;

 private:
  void OnEnable() override { Get<Toy>()->shouldLeave += {this, &Glue::LetsGo}; }
  void OnDisable() override { Get<Toy>()->shouldLeave -= {this, &Glue::LetsGo}; }
  bool LetsGo() {
    ++asked;
    return !isDry;
  }
};

class Sign : public Component, public ILocalize {
 public:
  void OnLocalize() override { ++changes; }
  RUNTIME int changes = 0;
};

// Colours the things that it knows.
class Paintbox : public Component {
 public:
  ObjectColorDictionary colors;
};
