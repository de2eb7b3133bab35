#include "town/light/FlatLightPrimitive.h"

#include "framework/utility/Debug.h"
#include "town/light/FlatLightManagerBase.h"

namespace Framework::Core {

FlatLightPrimitive::~FlatLightPrimitive() = default;

void FlatLightPrimitive::OnEnable() {
  if (!_manager) _manager = Find<FlatLightManagerBase>();
  if (_manager && !Light())
    Debug::LogWarning("FlatLightController not found for <b>" + object->name + "</b>");
  transform->AddFollower(&_follower);
  OnEnabled(this);
  Enabled.Invoke(transform);
}

void FlatLightPrimitive::OnDisable() {
  transform->RemoveFollower(&_follower);
  OnDisabled(this);
  Disabled.Invoke(transform);
}

FlatLightController* FlatLightPrimitive::Light() const {
  return _manager ? _manager->flatLightManager.get() : nullptr;
}

}  // namespace Framework::Core
