#pragma once

#include "engine/objects/SceneObject.h"

// For what opens out of the blue, in any room: the pictures of all controls below it stay on the graphics
// device, so that no frame waits for them.
void KeepPicturesReady(const SceneObject* object);
