#pragma once

#include "framework/actions/ActionAudioControl.h"
#include "town/characters/CharacterController.h"
#include "town/particles/ParticleSystemEntity.h"
#include "town/places/Watch.h"

class KeyTag;

// Drums with a seat. They play all the time, and are heard while whoever sits there holds a drumstick.
class DrumsController : public Component {
 public:
  MAYBE Ref<CharacterController> characterController;  // who sat there last
  MAYBE Ref<Socket> handRight, handLeft;               // hers, while she sits there
  MAYBE Ref<ParticleSystemEntity> psEntity;
  Ref<KeyTag> keyTag;  // of drumsticks
  FrameworkEvent OnMusicPlay, OnMusicStop;

  void CheckForDrumStick();
  void StopBehaviour();
  bool IsInHand() const;
  void TogglePs(bool play);

 private:
  void OnStart() override;
  void GoOn();
  void SocketReceive(SocketHandlerBase* item);
  void SocketRemove(SocketHandlerBase* item);
  void HandEmptied();

  Watch _hands{{this, &DrumsController::CheckForDrumStick}, {this, &DrumsController::HandEmptied}};
};
