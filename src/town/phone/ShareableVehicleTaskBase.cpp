#include "town/phone/ShareableVehicleTaskBase.h"

#include "framework/rooms/Shareable.h"

const Framework::Core::ShareableTag* ShareableVehicleTaskBase::TaskId() const {
  const auto* shareable = Get<Framework::Core::Shareable>();
  return shareable ? shareable->shareableTag.Get() : nullptr;
}
