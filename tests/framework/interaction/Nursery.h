/*
 * Builds the room that interaction tests play in and makes the objects they need from code. The
 * constructor starts the input manager, lays the floor and sets the camera, then runs one step.
 * The static helpers share one pattern: create a template, set its layer, place and components,
 * and only then bring it to life. Keep that order when adding a helper, so that an object starts
 * with its parts complete.
 */
#pragma once

#include "engine/drawing/Camera.h"
#include "engine/drawing/SortingGroup.h"
#include "engine/objects/Copy.h"
#include "engine/objects/Layers.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/PlacementCollider.h"
#include "framework/interaction/Zone.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/ManagerRunner.h"
#include "tests/TestGame.h"

// An empty room, ten units high, with a floor at height 1. Fingers reach everything that is put into it.
struct Nursery : TestGame {
  Nursery() : TestGame({.content = "content"}) {
    SceneObject* managers = SceneObject::CreateTemplate("managers");
    // The manager list is filled before the object comes to life, so the runner starts with the
    // input manager in it.
    managers->Add<ManagerRunner>()->uniqueManagers = {input.Get()};
    BringToLife(managers);
    // Minus one has each bit set, so no layer is left out.
    input->raycastLayerMask = LayerMask{-1};
    // The centre at 0.5 and a height of 1 put the upper edge at 0.5 + 0.5 = 1.
    floor = AddSurface("floor", "L_FLOOR", {0, 0.5f}, {20, 1}, false);
    Camera::Main()->transform->SetPosition({0, 5, -10});
    Step();
  }

  // A trigger is seen from above, anything else from its edge.
  static PlacementCollider* AddSurface(const char* name, const char* layer, Vector2 center, Vector2 size,
                                       bool isTrigger) {
    SceneObject* surface = SceneObject::CreateTemplate(name);
    surface->layer = Layers::Find(layer);
    surface->transform->SetPosition(center);
    AddBox(surface, size, isTrigger);
    auto* placement = surface->Add<PlacementCollider>();
    BringToLife(surface);
    return placement;
  }

  static Zone* AddZone(const char* name, Vector2 center, Vector2 size, int order = 0) {
    SceneObject* object = SceneObject::CreateTemplate(name);
    object->layer = Layers::Find("L_ZONE");
    object->transform->SetPosition(center);
    AddBox(object, size, true);
    object->Add<SortingGroup>()->sortingOrder = order;
    auto* zone = object->Add<Zone>();
    zone->FillReferences();
    BringToLife(object);
    return zone;
  }

  // One unit wide and high, with its place in the middle. On its own it falls; below a parent it lies still.
  static Draggable* AddToy(const char* name, Vector2 center = {0, 1.5f}, Transform* parent = nullptr) {
    SceneObject* toy = SceneObject::CreateTemplate(name);
    toy->layer = Layers::Find("L_OBJECT_INTERACTIVE");
    toy->transform->SetPosition(center);
    AddBox(toy, {1, 1}, true);
    // The small solid box is the foot: its middle at -0.4 and height of 0.2 put its lower edge at
    // -0.5, level with that of the large trigger. With the default centre of 1.5 that is 1, just
    // on the floor.
    AddBox(toy, {0.1f, 0.2f}, false, {0, -0.4f});
    toy->Add<Rigidbody2D>();
    toy->Add<SortingGroup>();
    auto* item = toy->Add<Draggable>();
    item->FillReferences();
    // Put to rest before it comes to life, so that it does not start by falling away from its
    // parent.
    if (parent) item->Rest();
    BringToLife(toy, parent);
    return item;
  }

  static BoxCollider2D* AddBox(SceneObject* object, Vector2 size, bool isTrigger, Vector2 offset = {}) {
    auto* box = object->Add<BoxCollider2D>();
    box->SetSize(size);
    box->SetOffset(offset);
    box->isTrigger = isTrigger;
    return box;
  }

  const Ref<InputManager> input = MakeAsset<InputManager>();
  PlacementCollider* floor;
};
