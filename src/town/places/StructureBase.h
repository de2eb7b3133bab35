#pragma once

#include "engine/maths/Quaternion.h"
#include "engine/maths/Vector.h"
#include "engine/objects/Component.h"
#include "engine/objects/DataAsset.h"
#include "engine/objects/Ref.h"

// Describes an object with all below it. Saves hold it; nothing reads it back into objects.
class StructureData : public DataAsset {
 public:
  struct ComponentModule {
    std::string type;
    std::string json;  // its fields
  };
  struct Module {
    std::string name;
    std::string parent;  // its name
    int sibling = 0;     // place among the parent's children
    Vector3 position;    // this and the next two as seen from the parent
    Quaternion rotation;
    Vector3 scale;
    bool active = false;
    int layer = 0;
    std::string tag;
    std::vector<ComponentModule> comps;
  };

  bool includeRoot = false;
  std::vector<Module> modules;
};

// Names the description of its object.
class StructureBase : public Component {
 public:
  int version = 0;
  MAYBE Ref<StructureData> data;
};
