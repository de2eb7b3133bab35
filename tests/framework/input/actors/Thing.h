/*
 * A test double that takes part in input both as receiver and as blocker. Its public flags are the
 * answers it gives to the blocker questions, so a test can change one and ask again. What fingers
 * do to it goes as text into a list shared by all things of one game, which shows the order of
 * events between several of them.
 */
#pragma once

#include <string>

#include "engine/drawing/SortingGroup.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/Collider2D.h"
#include "engine/time/PerGame.h"
#include "framework/input/IBlocker.h"
#include "framework/input/IInput.h"

inline PerGame<std::vector<std::string>> told;

// Something with a box, that writes down what fingers do to it.
class Thing : public Component, public IInput, public IBlocker {
 public:
  bool isValid = true;
  bool blocks = true;
  bool canBeBlocked = true;
  bool takesHolds = true;
  Ref<SortingGroup> group;
  Ref<Collider2D> collider;

  // Collider and group are set by hand here. A Thing added directly to an object has neither until
  // somebody sets them.
  static Thing* Make(const char* name, int order, Vector2 position = {}, Vector2 size = {1, 1}) {
    SceneObject* object = SceneObject::Create(name);
    object->transform->SetPosition(position);
    auto* box = object->Add<BoxCollider2D>();
    box->isTrigger = true;
    box->SetSize(size);
    auto* thing = object->Add<Thing>();
    thing->collider = box;
    thing->group = object->Add<SortingGroup>();
    thing->group->sortingOrder = order;
    return thing;
  }

  void PointerDown(Vector2, int finger, int index) override { Tell("down", finger, index); }
  void PointerHold(Vector2, int finger, int index) override { Tell("hold", finger, index); }
  void PointerUp(Vector2, int finger, int index, bool discarded) override {
    Tell(discarded ? "discarded" : "up", finger, index);
  }
  bool ShouldIgnoreBackground(Vector2, int, int) override { return takesHolds; }

  SortingGroup* GetSortingGroup() override { return group; }
  Collider2D* GetCollider() override { return collider; }
  bool CanBlock(IBlocker*) override { return blocks; }
  bool CanBeBlockedBy(const std::vector<IBlocker*>&) override { return canBeBlocked; }
  bool IsValidBlocker() override { return isValid; }

 private:
  void Tell(const char* what, int finger, int index) {
    // Finger 1 with index 0 pressing "car" gives "car down 1/0".
    told->push_back(object->name + " " + what + " " + std::to_string(finger) + "/" + std::to_string(index));
  }
};
