#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

class Collider2D;

// Names for the colliders of an object.
class MultiColliderData : public Component {
 public:
  class Module {
   public:
    std::string name;
    MAYBE Ref<Collider2D> collider;
  };
  std::vector<Module> colliders;

  std::string GetNameByCollider(const Collider2D* collider) const;  // empty when it has none
  // To the letter if strict, otherwise a part of the name, in capitals or not.
  Collider2D* GetColliderByName(std::string_view name, bool strict) const;
};
