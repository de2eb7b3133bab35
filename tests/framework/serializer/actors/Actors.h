/*
 * Declares components and assets whose fields between them cover plain values, lists, optional and
 * shared values, and references to components, objects and assets. Guest and Plate also act in
 * OnCreate, which leaves a trace of what was filled in by then and how often it ran.
 */
#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "engine/maths/AnimationCurve.h"
#include "engine/maths/Color.h"
#include "engine/objects/DataAsset.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/serializer/RComponent.h"

// Sour is 7 although it comes second, so a value cannot be mistaken for a position.
enum class Taste : std::uint8_t { Sweet, Sour = 7 };

struct Filling {
  std::string name;
  int grams = 0;
  std::vector<Filling> inside;
};

// One field of every kind.
class Cake : public Component {
 public:
  bool isBaked = false;
  int slices = 0;
  float height = 0;
  std::string label;
  std::optional<std::string> greeting;
  Vector2 size;
  Color icing;
  Taste taste = Taste::Sweet;
  std::vector<Taste> tastes;
  // std::vector<bool> packs its elements, so there is no bool to point at.
  std::vector<bool> candles;
  std::vector<float> layers;
  std::vector<Color> sprinkles;
  std::vector<std::string> guests;
  Ref<Cake> twin;
  std::vector<Ref<SceneObject>> plates;
  Filling filling;
  std::vector<Filling> fillings;
  std::shared_ptr<Filling> secret;
  AnimationCurve rise;
  FrameworkEvent eaten;

  void Bake() { isBaked = true; }
  void Cut(int into) { slices = into; }
};

class Toy : public Component {
 public:
  RComponent home;
  std::vector<RComponent> otherHomes;
};

class Guest : public Component {
 public:
  Ref<Cake> host;
  RUNTIME int seenSlices = 0;

 private:
  // seenSlices stays 0 unless host, and the slices of that Cake, are filled in before this runs.
  void OnCreate() override {
    if (host) seenSlices = host->slices;
  }
};

class Plate : public Component {
 public:
  Ref<Component> holds;

 private:
  void OnCreate() override { ++created; }
  int created = 0;
};

class Recipe : public DataAsset {
 public:
  int minutes = 0;
  MAYBE Ref<Recipe> next;
};

class Cook : public Component {
 public:
  Ref<Recipe> recipe;
};
