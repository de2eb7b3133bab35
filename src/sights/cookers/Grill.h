#pragma once

#include "framework/interaction/Clickable.h"
#include "framework/shell/sound/LoopedSound.h"
#include "town/kitchen/FoodItem.h"

class Socket;

// Cooks all food that lies on it while it is on. Food switches it on, and only the child switches it off.
class Grill : public Component {
 public:
  Ref<Socket> foodSocket;
  Ref<Clickable> grillSwitch;
  Ref<AudioClip> fireAudioClip;
  FrameworkEvent OnStartGrill, OnStopGrill;
  FrameworkEvent OnGrillNotEmpty, OnGrillEmpty;  // a grill that is off counts as empty
  bool isGrillOn = false;

 private:
  void OnStart() override;
  void PutInOrder();
  void Toggle() { Switch(!isGrillOn); }
  void Switch(bool on);
  void Receive(SocketHandlerBase*);
  void Lose(SocketHandlerBase* item);
  void TellWhetherEmpty();

  LoopedSound _fire;
};
