/*
 * Ties a part to the controller and reports when it is switched on or off. Derived classes extend
 * OnEnable and OnDisable and call these versions too.
 */
#include "town/light/FlatLightPrimitive.h"

#include "framework/utility/Debug.h"
#include "town/light/FlatLightManagerBase.h"

FlatLightPrimitive::~FlatLightPrimitive() = default;

void FlatLightPrimitive::OnEnable() {
  if (!_manager) _manager = Find<FlatLightManagerBase>();
  // Having no manager is accepted silently; a manager without a controller earns the warning.
  if (_manager && !Light())
    Debug::LogWarning("FlatLightController not found for <b>" + object->name + "</b>");
  transform->AddFollower(&_follower);
  Tell(OnEnabled, Enabled, this);
}

void FlatLightPrimitive::OnDisable() {
  transform->RemoveFollower(&_follower);
  Tell(OnDisabled, Disabled, this);
}

FlatLightController* FlatLightPrimitive::Light() const {
  return _manager ? _manager->flatLightManager.get() : nullptr;
}

bool FlatLightPrimitive::IsLightOn() const { return Light() && Light()->enabled; }
