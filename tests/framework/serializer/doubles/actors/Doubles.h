#pragma once

#include "engine/objects/Component.h"

// "Aa" and "BB" have the same hash, and so has whatever differs in nothing else.
class ToyAa : public Component {};
class ToyBB : public Component {};

class Twins : public Component {
 public:
  int partAa = 0;
  int partBB = 0;
};
