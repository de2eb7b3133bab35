#pragma once

#include <memory>
#include <string>

#include "engine/reflection/Markers.h"

namespace CrossPromo {

// Names the place where a game is shown, step by step: a view, then a part of it.
struct RUNTIME Customizer {
  std::string Name;
  std::shared_ptr<Customizer> Children;

  std::string FullPath() const { return Children ? Name + '.' + Children->FullPath() : Name; }
};

}  // namespace CrossPromo
