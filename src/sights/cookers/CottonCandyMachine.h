#pragma once

#include "framework/actions/ActionBaseAnimator.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Zone.h"
#include "framework/shell/sound/LoopedSound.h"
#include "town/particles/ParticleSystemEntity.h"

class Draggable;
class Socket;
class SocketHandlerBase;

// Spins sugar around a stick. A bag that is held over the funnel gives sugar for one candy; the target of the
// stick's animator is what grows, and its FoodItem is on when it can be eaten.
class CottonCandyMachine : public Component {
 public:
  static constexpr float maximumCottonCandySize = 0.9f;  // what is larger is ready
  static constexpr float kGrowing = 2;                   // seconds
  static constexpr std::string_view stringCheck = "candybag";

  Ref<Clickable> buttonClickable;
  bool isOn = false;
  MAYBE Ref<ActionBaseAnimator> emptyRotationAnimation;  // of the bowl
  Ref<Zone> sugarZone;
  MAYBE Ref<ParticleSystemEntity> psEntity;  // strands of sugar
  Ref<Socket> candySocket;                   // for the stick, with its turning
  Ref<AudioClip> pourSugar, cottonCandyMachineMotor, cottonCandyReady;

 private:
  void OnStart() override;
  void PutInOrder();
  void Toggle();
  void TurnAround(int order);  // before or behind the rim

  void HoldOver(Draggable* bag);
  void TakeAway(Draggable* bag);
  void TakeSugar();

  Draggable* Stick() const;
  void ReceiveStick();
  void LoseStick(SocketHandlerBase* stick);
  void Grow();
  void EndGrowing();

  bool _hasSugar = false;
  bool _isTurning = false;
  Ref<Draggable> _growing;  // the stick that gets candy now
  LoopedSound _motor;

 public:
  // Kept for files.
  KEPT_BEFORE(pourSugar) Vector2 defaultSocketPos;
};
