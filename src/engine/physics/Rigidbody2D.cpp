#include "engine/physics/Rigidbody2D.h"

#include "engine/objects/World.h"

void Rigidbody2D::OnCreate() { ++World::Get().hierarchyChanges; }  // colliders look for their body again
