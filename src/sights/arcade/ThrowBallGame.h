#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/maths/AnimationCurve.h"
#include "engine/objects/Routine.h"
#include "town/characters/CharacterController.h"
#include "town/places/Watch.h"

class Draggable;
class KeyTag;

// Two who sit opposite each other throw a ball to and fro by themselves, as soon as one of them has it. It
// stops when somebody presses the ball or leaves. Whatever else is put into their hands falls down.
class ThrowBallGame : public Component {
 public:
  Ref<Socket> leftSocket, rightSocket;
  Ref<KeyTag> throwableBallKeyTag;
  AnimationCurve yCurve = AnimationCurve::Linear();  // height on top of the straight way
  float ballSpeed = 1;                               // units a second
  Ref<AudioClip> throwSound;

  bool IsThrowableBall(const Draggable* draggable) const;
  void StopThrowing();
  void LowerLeftCharacterHand();
  void LowerRightCharacterHand();

 private:
  void OnStart() override;
  void GoOn();
  void ListenTo(Socket* seat, Ref<CharacterController>& player);
  void Sit(Ref<CharacterController>& player, const SocketHandlerBase* guest);
  void Leave(Ref<CharacterController>& player);
  void WatchHands();

  void Play();
  Draggable* TidyHands(const CharacterController* player) const;
  Routine ThrowToAndFro();
  void Catch();
  void LetGo();

  Ref<CharacterController> _left, _right;  // who sits there
  Watch _hands{{this, &ThrowBallGame::Play}};
  Ref<Draggable> _ball;  // in the air
  bool _toRight = false;
};
