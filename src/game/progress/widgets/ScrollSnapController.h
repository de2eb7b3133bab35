#pragma once

#include "engine/controls/ScrollViewControl.h"

// Lets a scroll view come to rest at one of its pages. That one is larger than the others.
class ScrollSnapController : public Component {
 public:
  MAYBE std::vector<Ref<Transform>> elements;  // the pages
  Ref<ScrollViewControl> ScrollRect;
  float scrollPosition = 0;  // where it goes, 0..1; page i of n stands at i / n

 private:
  void OnUpdate() override;
};
