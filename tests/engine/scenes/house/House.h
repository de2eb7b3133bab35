/*
 * Gives content a few components, assets and plain structs to fill, with fields of many kinds:
 * numbers, enums, colours, lists, references and wired calls. Recipe, Socket and Wish refuse bad
 * values in CheckContent by throwing std::invalid_argument. Sign passes the question of its type
 * along its first lead, and Alarm waits before it calls a method by name.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/maths/Color.h"
#include "engine/maths/Rect.h"
#include "engine/objects/Copy.h"
#include "engine/objects/DataAsset.h"
#include "engine/objects/Event.h"
#include "engine/objects/StandIn.h"
#include "engine/objects/WiredCall.h"

// What a small kitchen needs: components and assets that content can describe.

enum class Taste { Sweet, Sour };

class Sound : public Asset {
 public:
  RUNTIME std::string file;
  static Sound* Load(const std::string& path) {
    // The check stands before MakeObject, so a load that fails leaves no half-made sound behind.
    if (path.ends_with(".broken")) throw std::runtime_error("not a sound");
    auto* sound = MakeObject<Sound>();
    sound->file = path;
    return sound;
  }
};

class Recipe : public DataAsset {
 public:
  Taste taste = Taste::Sweet;
  MAYBE Ref<Recipe> next;
  MAYBE Ref<SceneObject> result;
  RUNTIME bool isReady = false;
  // Shared by the whole program and changed by OnCreate and OnDestroy alone; nothing here sets it
  // back to 0.
  static inline int alive = 0;
  void CheckContent() const {
    // Finds a recipe that names itself, but not two that name each other.
    if (next == this) throw std::invalid_argument("it would go on for ever");
  }

 private:
  void OnCreate() override {
    // Worked out once, at creation; a next or result that is set later does not change it.
    isReady = result || next;
    ++alive;
  }
  void OnDestroy() override { --alive; }
};

class Holder {
 public:
  virtual ~Holder() = default;
  virtual int Size() const = 0;
};

class Socket : public Component, public Holder {
 public:
  int size = 1;
  MAYBE Ref<SceneObject> content;
  int Size() const override { return size; }
  void CheckContent() const {
    // Zero passes: a socket may have no room.
    if (size < 0) throw std::invalid_argument("nothing is that small");
  }
};

class Food : public Component {
 public:
  Taste taste = Taste::Sweet;
  float weight = 1;
  Color color = Color::kWhite;
  std::vector<Color> spots;
  Vector2 stem{0, 1};
  LayerMask lands;
  MAYBE Ref<SceneObject> leaf;
  MAYBE Ref<SceneObject> half;
  MAYBE Ref<Recipe> recipe;
  Ref<Sound> bite;
  std::optional<Bounds> bounds;
};

class Lamp : public Component {
 public:
  Ref<Transform> stand;
  Event<Lamp*> onFlashed;

  void FillReferences() {
    // A stand that is already set stays as it is.
    if (!stand) stand = transform;
  }
  void Flash() { Flash(1); }
  void Flash(int times) {
    // Counted before the event, so listeners see the new total. Flash(3) adds 3 but calls them
    // once.
    flashes += times;
    onFlashed(this);
  }
  void Shine(Taste, Transform*, int) {}
  void Break() {}

  RUNTIME int flashes = 0;
};

// Keeps a call that a designer wired.
struct Wish {
  Ref<Object> target;
  void CheckContent() const {
    if (method == "Break") throw std::invalid_argument("nobody wishes that");
  }
  std::string method;
  void Wire(const WiredCall& call) {
    target = call.target;
    method = call.method;
    arguments = call.arguments;
  }
  RUNTIME std::vector<WiredCall::Argument> arguments;
};

// Stands for whom it leads to, or for whom another one stands that it leads to.
class Sign : public Component, public StandIn {
 public:
  std::vector<Wish> leads;
  Value GetObject() override { return {}; }
  const ValueType* GetObjectType() const override {
    const Object* to = leads.empty() ? nullptr : leads.front().target.Get();
    const auto* next = As<const StandIn>(to);
    return next ? next->GetObjectType() : to ? to->Class().value : nullptr;
  }
};

// Calls somebody's method by name after a while.
class Alarm : public Component {
 public:
  float delay = 0;
  Ref<Component> target;
  std::string method;
  std::vector<Wish> wishes;
  Ref<Holder> holder;
  MAYBE std::vector<Ref<Object>> things;

 private:
  // The delay is read here, once; target and method are read when Ring runs, so changes made while
  // it waits still count.
  void OnStart() override { Invoke(&Alarm::Ring, delay); }
  void Ring() { CallByName(target, method); }
};
