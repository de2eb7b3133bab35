#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Event.h"
#include "engine/objects/Ref.h"

class Mover : public Component {
 public:
  RUNTIME float way = 0;
  void OnUpdate() override { way += 1; }
};

// A second one, or the compiler guesses whom the plain loop calls and inlines it.
class Racer : public Mover {
 public:
  void OnUpdate() override { way += 2; }
};

class Rester : public Component {
 public:
  RUNTIME float way = 0;
};

class Listener : public Component {
 public:
  Ref<Listener> neighbour;
  float volume = 1;
  RUNTIME int heard = 0;
  virtual void Hear(int times) { heard += times; }
};
