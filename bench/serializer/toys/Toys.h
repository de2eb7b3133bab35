/*
 * Two components to fill a benchmark's room with, holding between them flags, numbers, text, a
 * list, vectors, a colour and a reference.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/maths/Color.h"
#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

class Toy : public Component {
 public:
  bool isNew = true;
  float weight = 1;
  Vector2 grip;
  std::string label;
  std::vector<float> notes;
  Ref<Toy> neighbour;
};

class Lamp : public Component {
 public:
  Color color;
  int level = 0;
  float rest = 0.5f;
  bool isOn = false;
  Vector3 aim;
};
