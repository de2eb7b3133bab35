#pragma once

#include <vector>

#include "engine/objects/SceneObject.h"

// Hides things for as long as somebody is a member: hair below a hat, eggs below a bird.
class HidingGroup : public Component {
 public:
  MAYBE std::vector<Ref<SceneObject>> targets;  // its own object unless set
  MAYBE std::vector<Ref<Transform>> members;
  bool autoDestroy = true;  // goes with its last member

  void Add(Transform* member);
  void Remove(Transform* member);
  void RemoveAll();  // leaves everything as hidden as it is
  void Refresh();

  // The group of that object, which gets one if it has none.
  static HidingGroup* AddTransformToHidingGroup(Transform* groupTarget, Transform* memberTarget);

 private:
  void OnCreate() override { FindTargets(); }
  void FindTargets();
};
