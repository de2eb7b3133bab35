#pragma once

#include <string>
#include <vector>

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

// Notes for whoever builds the game for a store: what to leave out there. It does nothing while playing.
class DestroyObjectWithSymbol : public Component {
 public:
  enum class SymbolAction { DestroyWhenInvalid, DestroyWhenValid };

 private:
  NOT_STORED SymbolAction _action = SymbolAction::DestroyWhenInvalid;
  STORED std::vector<Ref<Object>> _toDestroy;
  STORED std::vector<std::string> _defineConstraints;
};
