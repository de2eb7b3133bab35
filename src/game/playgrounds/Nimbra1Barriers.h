#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Routine.h"

// Two warning lights. They blink by turns, by turns and quickly, together, together and quickly, or not at
// all.
class Nimbra1Barriers : public Component {
 public:
  Ref<SpriteRenderer> leftLight, rightLight;
  float slowBlink = 0, fastBlink = 0;  // seconds of each state

  void Execute();  // goes on to the next way to blink

 private:
  void OnStart() override;
  Routine Blink(bool isTogether, float pause);
  void Show(bool left, bool right);

  int _typeIndex = 0;
  float _randomStart = 0;  // seconds, so that two barriers do not blink as one
  RoutineHandle _blinking;
};
