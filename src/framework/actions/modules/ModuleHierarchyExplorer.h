#pragma once

#include <span>
#include <string>

#include "engine/objects/Transform.h"

// One step from an object to another one near it. Several make a way.
class ModuleHierarchyExplorer {
 public:
  enum class Find {
    Parent = 0,
    NthParent = 1,
    ParentByName = 2,  // the nearest one above that has it
    ChildByName = 3,
    ChildByIndex = 4,
    SiblingByName = 5,  // the object itself counts as well
    SiblingByIndex = 6,
  };

  Find find = Find::Parent;
  int nth = 0;
  int byIndex = 0;
  std::string byName;
  bool strictCompare = false;  // or a part of the name will do, in capitals or not
  bool recursive = false;      // among all that is active below

  // nullptr when it leads nowhere.
  Transform* GetTransform(Transform* from) const;
  static Transform* GetTransform(std::span<const ModuleHierarchyExplorer> way, Transform* from);

 private:
  bool IsMeant(const Transform* found) const;
  Transform* FindChild(const Transform* parent) const;
};
