#pragma once

#include "framework/utility/Framework.h"

namespace Framework::Core {

// Another game of the family, as tests in the app pretend that it is.
struct SimulatedAppData {
  int gameId = 0;
  bool simulatedIsInstalled = false;
  bool simulatedInPublished = false;
};

}  // namespace Framework::Core
