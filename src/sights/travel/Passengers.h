#pragma once

#include "engine/objects/SceneObject.h"
#include "engine/objects/Transform.h"
#include "town/places/SocketAutoDiscarder.h"

// Who sits in a cabin gets out before each save. Only the one before the cabin leaves lets them stay. The
// inside is another one at each visit, so nobody keeps it.
inline void KeepPassengers(const Transform* cabin, bool keep) {
  auto* discarder = cabin->object->GetBelow<SocketAutoDiscarder>();
  if (discarder) discarder->ShouldDiscard(!keep);
}
