#pragma once

#include "engine/drawing/SpriteRenderer.h"

class SeedPlant;

// What knows how a plant looks while it grows, and what hangs on it in the end: a seed, or a packet of them.
class SeedBase : public Component {
 public:
  ~SeedBase() override = 0;

  struct FruitSetup {
    Vector2 fruitPosition;
    Vector2 fruitMaxScale{1, 1};
    float fruitRotation = 0;  // degrees
  };

  std::vector<Ref<Sprite>> plantStates;  // from the first leaves on
  std::vector<FruitSetup> fruitPositions;
  bool startPlantGrowth = true;    // at once
  MAYBE Ref<SceneObject> fruit;    // the plant keeps its own unless set
  MAYBE Ref<SeedPlant> seedPlant;  // that grows from it

  void SetupPlant() const;
};

inline SeedBase::~SeedBase() = default;
