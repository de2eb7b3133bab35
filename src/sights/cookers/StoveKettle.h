#pragma once

#include "framework/actions/ActionAudioControl.h"

class Draggable;

// On the socket of a hot plate: lets a kettle with enough water in it steam and whistle, also for a while
// after it was taken away. The plate is hot while a flag of its DataHolderBool is set.
class StoveKettle : public Component {
 public:
  static constexpr float kUntilSteam = 3, kUntilQuiet = 5;  // seconds

  MAYBE Ref<Draggable> draggable;  // the kettle that steamed last
  float amountValue = 0.35f;       // it needs more water than that
  MAYBE Ref<ActionAudioControl> whistleSound;

  void Play();  // when the plate gets hot
  void Stop();  // when it cools down

 private:
  void OnStart() override;
  void GoOn();
  Draggable* BoilingKettle() const;
  void Steam();
  void FallSilent();
  void SetSteam(bool on);
};
