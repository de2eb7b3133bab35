#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

// Posters that take turns behind a frame: each comes from below and leaves upwards.
class MetroAdvertisment : public Component {
 public:
  std::vector<Ref<Transform>> advertisment;
  float startPosY = 0;          // where they wait; local, as the following
  float endPosY = 0;            // where one is seen
  float posOutOfScene = 5.77f;  // where it leaves to
  float animationDuration = 0;  // seconds, of a slide
  float onBoardTime = 3;        // seconds that one is seen

 private:
  void OnStart() override;
  void ChangeAd();
  void Slide(const Transform* poster, float to, int order);

  int index = 0;  // of the one that is seen
};
