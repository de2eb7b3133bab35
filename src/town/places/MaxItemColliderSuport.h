#pragma once

#include "engine/objects/Component.h"
#include "framework/input/IInput.h"

class Draggable;

// A surface that holds only so many things: the next one falls through. What lies on it from the beginning
// stands in `draggables`.
class MaxItemColliderSuport : public Component {
 public:
  int maxDraggable = 3;
  MAYBE std::vector<Ref<Draggable>> draggables;

  void Drop(Draggable* item);

 private:
  void OnStart() override;
  void OnContactBegin(const ContactReport& contact) override;
  void Taken(DragInputData drag);
};
