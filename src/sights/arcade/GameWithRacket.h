#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/maths/AnimationCurve.h"
#include "engine/objects/Routine.h"
#include "framework/interaction/DraggableSocketHandler.h"

class CharacterController;
class Draggable;
class Socket;

// A racket that somebody holds. A ball that is let go on its face flies to another one that is held not too
// near and not too far, and both play it to and fro by themselves until one of them is moved or somebody
// presses it.
class GameWithRacket : public Component {
 public:
  MAYBE Ref<DraggableSocketHandler> draggableSocketHandler;  // the racket's own unless set
  std::vector<Ref<SocketTag>> socketTags;                    // of hands
  bool inHandSocket = false;
  Ref<Socket> ballSocket;                                // its face
  float ballSpeed = 1;                                   // units a second
  AnimationCurve yCurve = AnimationCurve::Linear();      // height on top of the straight way
  float maxRacketsDistance = 7, minRacketsDistance = 2;  // sideways, of the first partner that is found
  Ref<AudioClip> onHitSound;
  MAYBE Ref<CharacterController> character;  // who holds it

  void StopBehaviour();
  static bool IsCharacterVisible(const CharacterController* character);

 private:
  void OnStart() override;
  void TakenInHand(Socket* socket);
  void LetOutOfHand(const Socket* socket);
  void SetFaceOpen(bool isOpen) const;
  bool IsFull() const;
  GameWithRacket* FindClosestInHandRacketInScene() const;
  void ReceiveBall(SocketHandlerBase* ball);
  Routine Rally(Ref<GameWithRacket> partner);
  void LetGo(bool toRight, float speed);
  void Rest();
  void StopOutOfView();

  Ref<Draggable> _ball;  // in the air
};
