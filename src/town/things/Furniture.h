#pragma once

#include "engine/objects/Component.h"

// Stands on the floor of a room: its SortingGroup gets the order that belongs to the lower edge of its
// picture, so that what stands lower is in front of it, as with things that are put down.
class Furniture : public Component {
 public:
  NOT_STORED float depth = 0;  // from that edge to where it stands: earth lies flat around its plant

  void FillReferences();  // in content; saves keep the order
};
