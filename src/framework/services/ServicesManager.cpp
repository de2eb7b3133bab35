/*
 * Runs one check of the cloud's dependencies and keeps the outcome in CloudLoadState, which others
 * poll or wait on. OnCreate starts it through Initialize; the state then moves from Initializing
 * to Initialized or InitializationError.
 */
#include "framework/services/ServicesManager.h"

#include "engine/device/Cloud.h"
#include "engine/device/Device.h"
#include "engine/time/Time.h"
#include "framework/utility/Debug.h"

namespace {

constexpr double kLongestCheck = 5;  // seconds

}  // namespace

bool ServicesManager::IsCloudReady() {
  return Instance() && Instance()->CloudLoadState == State::Initialized;
}

bool ServicesManager::IsWorthWaiting() {
  // With a check begun at 100 this is true until just before 105, even if the check itself goes on
  // for longer.
  return Instance() && Instance()->CloudLoadState == State::Initializing &&
         Time::Now() < Instance()->_checkBegan + kLongestCheck;
}

bool ServicesManager::IsInternetConnectionAvailable() { return Device::Get().IsInternetReachable(); }

void ServicesManager::OnCreate() {
  BaseManager::OnCreate();
  Initialize();
}

void ServicesManager::Initialize() {
  // A second call would start another check and put a settled state back to Initializing.
  if (IsInitialized) return;
  BaseManager::Initialize();
  IsInitialized = true;
  CloudLoadState = State::Initializing;
  _checkBegan = Time::Now();
  CheckDependencies();
}

Task<> ServicesManager::CheckDependencies() {
  try {
    const std::string missing = co_await Cloud::Get().CheckDependencies();
    if (missing.empty()) {
      Debug::LogInfoCat(Tag, "all dependencies are available");
      Cloud::Get().CollectEvents(true);
      CloudLoadState = State::Initialized;
      co_return;
    }
    Debug::LogErrorCat(Tag, "could not resolve all dependencies: ", missing);
  } catch (const std::exception& exception) {
    Debug::LogErrorCat(Tag, "could not check the dependencies: ", exception);
  }
  // Reached both when something is missing and after an exception, so whoever waits for the end of
  // Initializing is released.
  CloudLoadState = State::InitializationError;
}
