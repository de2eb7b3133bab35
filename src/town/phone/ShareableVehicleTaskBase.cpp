#include "town/phone/ShareableVehicleTaskBase.h"

#include "framework/rooms/Shareable.h"

const ShareableTag* ShareableVehicleTaskBase::TaskId() const { return Shareable::TagOf(object); }
