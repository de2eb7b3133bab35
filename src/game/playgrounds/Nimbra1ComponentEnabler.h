#pragma once

#include "engine/physics/BoxCollider2D.h"

// Switches several things on and off together.
class Nimbra1ComponentEnabler : public Component {
 public:
  MAYBE std::vector<Ref<Component>> components;
  MAYBE std::vector<Ref<BoxCollider2D>> colliders;
  bool toggle = false;  // the other way round

  void Execute(bool activate) {
    for (Component* one : Existing(components)) one->SetEnabled(activate != toggle);
    for (BoxCollider2D* one : Existing(colliders)) one->SetEnabled(activate != toggle);
  }
};
