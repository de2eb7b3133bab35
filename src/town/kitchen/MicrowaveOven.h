#pragma once

#include "engine/tween/Tween.h"
#include "framework/actions/ActionBaseAnimator.h"
#include "framework/actions/ActionSceneObjectSwap.h"
#include "framework/identity/KeyTag.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/QuickTaps.h"
#include "framework/shell/sound/LoopedSound.h"
#include "town/kitchen/IntToSpritesConverter.h"
#include "town/particles/ParticleSystemEntity.h"

class Draggable;
class Socket;
class SocketHandlerBase;

// Turns what is put into it round and round while a display counts down. Some things look different after a
// while; metal makes sparks. An open door lets it wait.
class MicrowaveOven : public Component {
 public:
  static constexpr float kMicrowaveableFoodDelay = 2;  // seconds

  Ref<Socket> socket;  // whose zone has a box collider
  MAYBE Ref<Clickable> buttonClickable;
  MAYBE Ref<ActionBaseAnimator> buttonAnimator;
  MAYBE Ref<Clickable> doorClickable;
  MAYBE Ref<ActionBaseAnimator> doorAnimator;  // is on while the door is open
  Ref<ParticleSystemEntity> smokePsEntity, metalPsEntity;
  Ref<KeyTag> microwaveableDraggableKeyTag;  // things with it look different when they are hot
  Ref<AudioClip> workingSound, workingWithMetalSound, finishSound, openDoorSound, closeDoorSound;
  int workingDuration = 0;             // seconds
  float socketYPositionOffset = 0.1f;  // world units: where the plate rests, and how far it goes up and down
  std::vector<Ref<Sprite>> digitalSprites;
  std::vector<Ref<SpriteRenderer>> digitalSpriteRenderers;
  bool firstStart = true;
  MAYBE Ref<SocketHandlerBase> currentItemInSocket;
  float maxMovingOffset = 0;  // world units, to the left and to the right
  float angle = 0;            // degrees, on its way round
  IntToSpritesConverter intToSpritesConverter;
  bool isOn = false;  // also while the door is open
  bool metalInside = false;
  MAYBE Ref<ActionSceneObjectSwap> microwaveableActionSceneObjectSwap;
  FrameworkEvent Started, Paused, Resumed, Stopped;

  void StartMicrowave();
  void StopMicrowave();
  void ToggleMicrowave() { isOn ? StopMicrowave() : StartMicrowave(); }
  void PauseMicrowave();
  void ResumeMicrowave();
  void ToggleDoorAnimator();
  void StopRotating() { _turn->Kill(); }

 private:
  void OnStart() override;

  void PressButton();
  bool IsDoorOpen() const { return doorAnimator && doorAnimator->IsOn(); }
  void SetDoorOpen(bool open);
  void StartHeating();
  void StopHeating();
  void TriggerMicrowaveablebeActionSwap();
  void Turn();
  void Receive(SocketHandlerBase* item);
  void Lose();
  void FindSwap(const Draggable* item);

  QuickTaps _taps;
  LoopedSound _humming;
  TweenHandle _turn;
};
