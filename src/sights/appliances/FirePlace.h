#pragma once

#include "framework/actions/ActionAudioControl.h"
#include "framework/actions/ActionParticleSystemControl.h"
#include "framework/interaction/Clickable.h"

class Draggable;
class Socket;
class SocketHandlerBase;

// Burns logs, each for its own time. A tap lights it and puts it out.
class FirePlace : public Component {
 public:
  // One that has burnt, and may do so again.
  class Log {
   public:
    MAYBE Ref<Draggable> draggable;
    float startTime = 0;       // game time since which it burns; below 0 it does not
    float remainingTime = 30;  // seconds from then on
    MAYBE Ref<FirePlace> firePlace;
  };

  MAYBE Ref<Clickable> clickable;
  MAYBE Ref<Socket> socket;                                     // the grate
  std::vector<Ref<ActionParticleSystemControl>> firePsControl;  // the flames, and the sparks of a new log
  MAYBE Ref<ActionAudioControl> fireAudioControl;
  bool workingWhenFull = false;  // it burns while the grate is full, and taps do nothing
  FrameworkEvent onFireOn;
  FrameworkEvent onFireOff;  // not after the last log: what belongs to the flames hears of their action
  std::vector<Log> logs;
  float destroyDelayTime = 10;  // seconds that a fresh log burns
  bool fireIsOn = false;

  void ToggleFire();

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;

  void SwitchFire();
  void HearTapsOn(SocketHandlerBase* item, bool hear);
  void Receive(SocketHandlerBase* item);
  void Remove(SocketHandlerBase* item);
  void LightAll();
  void StartBurningLog(Draggable* item);
  void NoteWhatIsLeft();
  void Rest();
  void BurnDown(const Log& log);
  void PutOut();
  void EndFlames();
};
