#pragma once

#include <optional>

#include "engine/maths/Rect.h"
#include "engine/objects/SceneObject.h"

// Around the first sprite of an object or below it, as the object sees it.
std::optional<Rect> PictureArea(const SceneObject* object);

// For objects that are read from content: gives box colliders of size 0 the size of the picture. A solid one
// becomes the foot, in the middle of its lower edge.
void FitToPicture(const SceneObject* object);
