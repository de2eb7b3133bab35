#pragma once

#include <vector>

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

// Names assets that nothing in the room refers to yet, so that they are saved and loaded along with it.
class DependenciesBehaviour : public Component {
 public:
  std::vector<Ref<Object>> Dependencies;
};
