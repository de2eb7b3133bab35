#pragma once

#include "engine/controls/RectTransform.h"
#include "engine/objects/Routine.h"

// The first time that a room is seen, the view comes down from the sky, where its title is. Never again.
class Nimbra1FirstTimeCameraAnimation : public Component {
 public:
  Ref<Transform> button;        // swells and vanishes
  Ref<Transform> icon;          // hops, and flies off above
  Ref<RectTransform> gameName;  // leaves to the right
  bool inited = false;

  void StartAnimating();  // also when the child has seen it before

 private:
  void OnCreate() override;
  void StartOnce();
  Routine Animate();
  void ShowTitle(bool isShown);
};
