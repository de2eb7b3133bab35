#pragma once

#include "engine/objects/Task.h"
#include "framework/services/BaseManager.h"

// Asks once, at the start, whether the service on the net can be used. What depends on it waits for the
// answer, or does without.
class ServicesManager : public BaseManager<ServicesManager> {
 public:
  enum class State { Unknown = 0, Initializing = 1, Initialized = 2, InitializationError = 3 };
  RUNTIME State CloudLoadState = State::Unknown;

  static bool IsCloudReady();
  // While the answer may still come soon. No child has to wait for one that does not.
  static bool IsWorthWaiting();
  static bool IsInternetConnectionAvailable();

  void Initialize() override;

 private:
  void OnCreate() override;
  Task<> CheckDependencies();

  double _checkBegan = 0;
};
