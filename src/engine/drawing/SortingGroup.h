#pragma once

#include "engine/drawing/SortingLayer.h"
#include "engine/objects/Component.h"

// All below it is drawn as one: nothing else comes in between. A disabled group counts as none.
class SortingGroup : public Component {
 public:
  SortingLayer sortingLayer = SortingLayer::Default;
  int sortingOrder = 0;

 private:
  void OnEnable() override;
  void OnDisable() override;
};
