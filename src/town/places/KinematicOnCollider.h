#pragma once

#include "framework/interaction/Draggable.h"

namespace Framework::Core {

// Holds still what would roll on: things that stay in motion when they land, `kinematicWhenDown` off, lie on
// it until they are touched.
class KinematicOnCollider : public Component {
 public:
  std::vector<Ref<Draggable>> draggables;  // that it holds

 private:
  void OnStart() override;
  void OnContactBegin(const ContactReport& contact) override;
  Routine Hold(Ref<Draggable> item);
  void ResetKinematicWhenDown(DownInputData touch);
};

}  // namespace Framework::Core
