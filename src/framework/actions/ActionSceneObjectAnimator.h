#pragma once

#include "engine/maths/Lists.h"
#include "framework/actions/ActionBaseAnimator.h"

// Switches one object after the other on, and the others off.
class ActionSceneObjectAnimator : public ActionBaseAnimator {
 public:
  std::vector<Ref<SceneObject>> sceneObjects;
  int additionalObjects = 0;        // so many after the present one are on as well, or before it below 0
  bool additionalLoop = false;      // ... beyond the last one from the first
  bool crossFade = false;           // they stay on, and only the present one can be seen
  float crossFadeDuration = 0.25f;  // seconds

  int AnimationStatesCount() const override { return Count(sceneObjects); }
  void PushItem(Object* sceneObject);  // at the end; nothing but scene objects
  SceneObject* PopItem();              // the last one, or nullptr

 private:
  bool Init() override { return !sceneObjects.empty(); }
  bool Show(int index) override;
  bool IsInWindow(int index, int present) const;
  void FadeTo(const SceneObject* present);
};
