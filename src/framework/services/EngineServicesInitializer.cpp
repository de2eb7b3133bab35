/*
 * Starts the cloud services along with the component, and turns a standard exception into log
 * lines so that the game goes on.
 */
#include "framework/services/EngineServicesInitializer.h"

#include "engine/device/Cloud.h"
#include "framework/utility/Debug.h"

Task<> EngineServicesInitializer::StartServices() {
  try {
    co_await Cloud::Get().StartServices(Environment);
  } catch (const std::exception& exception) {
    Debug::LogWarning("Something went wrong while the online services were started", this);
    Debug::LogException(exception, this);
  }
}
