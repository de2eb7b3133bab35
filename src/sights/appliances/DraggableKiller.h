#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/objects/Routine.h"
#include "framework/interaction/SocketTag.h"

class Draggable;

// Sucks in the litter that it touches, one piece after the other.
class DraggableKiller : public Component {
 public:
  float cooldownTime = 0.1f;  // seconds between two pieces
  Ref<AudioClip> sound;
  Ref<SocketTag> ignoreDraggableWithTag;  // what is litter has it, whatever the name says
  float suckeSpeed = 0.1f;                // a piece is gone at 0.5; growth per second

  void StartKilling() { SetKilling(true); }
  void StopKilling() { SetKilling(false); }
  void PlaySound();
  void DestroyDraggable(Draggable* item);

 private:
  void OnStart() override;
  void OnTriggerEnter(const ContactReport& contact) override;
  void SetKilling(bool on);
  void EndCooldown() { _isCoolingDown = false; }
  bool IsLitter(const Draggable* item) const;
  Routine Suck(Ref<Draggable> item);
  void Swallow();

  std::vector<Ref<Draggable>> _caught;
  bool _isCoolingDown = false;
  float _pitch = 1;  // wide things sound higher
};
