#pragma once

#include "framework/actions/ActionBase.h"

// What lets a lamp shine: an action that a switch executes and reverts. Files store the numbers.
enum class LampKind { Animator = 0, SceneObjectSwap = 1, SpriteSwap = 2, SceneObjectActivator = 3 };

// All of that kind on an object and below it.
std::vector<ActionBase*> LampsBelow(const SceneObject* lights, LampKind kind);
