#pragma once

#include "engine/maths/Vector.h"

class CharacterController;
class CharacterHair;
class SceneObject;

// A style for another head, at that place. The hair of a person is lit with all of her, this one is not.
SceneObject* CopyHair(const CharacterHair* hair, Vector2 place);

// In place of the old one, also for whoever dyes, washes and lights it.
void ReplaceHair(const CharacterController* who, const CharacterHair* old, SceneObject* made);
