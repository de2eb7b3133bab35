#pragma once

#include "engine/physics/BoxCollider2D.h"

// Switches several things on and off together.
class Nimbra1ComponentEnabler : public Component {
 public:
  std::vector<Ref<Component>> components;
  std::vector<Ref<BoxCollider2D>> colliders;
  bool toggle = false;  // the other way round

  void Execute(bool activate) {
    for (Component* one : components) one->SetEnabled(activate != toggle);
    for (BoxCollider2D* one : colliders) one->SetEnabled(activate != toggle);
  }
};
