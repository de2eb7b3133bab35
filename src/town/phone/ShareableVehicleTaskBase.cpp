#include "town/phone/ShareableVehicleTaskBase.h"

#include "framework/rooms/Shareable.h"

const ShareableTag* ShareableVehicleTaskBase::TaskId() const {
  const auto* shareable = Get<Shareable>();
  return shareable ? shareable->shareableTag.Get() : nullptr;
}
