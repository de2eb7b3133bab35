#pragma once

#include "engine/objects/Routine.h"
#include "framework/input/IInput.h"

class Draggable;

// Holds still what would roll on: things that stay in motion when they land, `kinematicWhenDown` off, lie on
// it until they are touched.
class KinematicOnCollider : public Component {
 public:
  MAYBE std::vector<Ref<Draggable>> draggables;  // that it holds

 private:
  void OnStart() override;
  void OnContactBegin(const ContactReport& contact) override;
  Routine Hold(Ref<Draggable> item);
  void ResetKinematicWhenDown(DownInputData touch);
};
