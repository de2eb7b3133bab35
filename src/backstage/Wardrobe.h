#pragma once

#include <map>
#include <string>

#include "engine/reflection/Markers.h"

class SceneObject;
class SocketTag;

// All that can be worn in a room, in rows to leaf through. What it gives are copies; nothing of the room is
// ever worn, and no copy saved.
class RUNTIME Wardrobe {
 public:
  // Kinds of clothes, for Outfits: what one stands in for. They add up.
  enum Clothes { kShirt = 1, kJacket = 2, kPants = 4, kForBabies = 8 };

  // The next copy for that kind of place, or for the one before it with the step -1. nullptr for an empty
  // row.
  SceneObject* Next(SocketTag* place, int step);
  SceneObject* NextOutfit(int clothes);

 private:
  template <class Filter>
  SceneObject* NextOf(const std::string& row, int step, Filter&& belongs);

  std::map<std::string, int> _places;  // in each row
};
