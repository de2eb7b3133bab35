#pragma once

#include "engine/physics/BoxCollider2D.h"
#include "framework/input/IInput.h"
#include "sights/music/DanceMove.h"

class Socket;

// A dance floor: whoever stands on it makes the moves that it is told.
class CharacterDanceMoves : public Component {
 public:
  Ref<Socket> characterSocket;
  std::vector<DanceMove> danceMovesArray;
  float maxDistanceToDanceOnX = 1.024f;  // units from the middle of the socket
  float moveCoolDown = 0.5f;             // seconds between two moves
  bool animateInSynchrony = false;       // otherwise each dancer is one move further on than the last
  Ref<BoxCollider2D> limiterCollider;    // from its lower to its upper edge there is room for feet
  bool dancingIsOn = false;

  void StartDancing();
  void StopDancing();
  void PlayMoveByIndex(int moveIndex);
  void SetRandomHappyReaction();

 private:
  struct Dancer {
    Ref<CharacterController> who;
    DanceMove::Running move;
  };

  void OnStart() override;
  void Receive(SocketHandlerBase* item);
  void Lose(SocketHandlerBase* item);
  void Watch(const CharacterController* who, bool isOnFloor);
  void Press(DownInputData touch);
  void LetGo(UpInputData touch);
  void Join(CharacterController* who);
  void Leave(const CharacterController* who);
  void PutAllIntoBand() const;
  void PutIntoBand(CharacterController* who) const;
  void ClearFloor();
  void FillFloor();
  static void Release(Dancer& dancer);

  std::vector<Dancer> _dancers;
  std::vector<Ref<SocketHandlerBase>> _sentAway;  // for the time of a pause
  double _lastMoveTime = 0;
};
