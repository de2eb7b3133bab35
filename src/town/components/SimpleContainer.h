#pragma once

#include "engine/objects/Event.h"

// An amount between two bounds, such as water in a tank. Whoever holds it calls RefillTick in each frame.
class SimpleContainer {
 public:
  Event<> OnFull, OnEmpty;  // somebody wanted to go beyond the bound

  float minimum = 0;
  float maximum = 0;
  float refillAmount = 0;  // of each step; below 0 it drains
  float refillPeriod = 0;  // seconds between two steps; 0 is never
  float damp = 0.01f;      // how near to a bound counts as full or empty

  float Current() const { return current; }
  void SetCurrent(float amount);
  float Percent() const;  // 0 to 1
  bool isEmpty() const { return current < minimum + damp; }
  bool isFull() const { return current > maximum - damp; }

  void RefillTick();

 private:
  STORED float current = 0;
  double lastRefill = -1;  // game time; begins with the first tick
};
