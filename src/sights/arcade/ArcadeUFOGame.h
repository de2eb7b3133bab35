#pragma once

#include "town/places/Watch.h"

class KeyTag;
class SocketHandlerBase;
class UFOBot;

// UFOs come down a screen before two seats. Whoever sits on the left shoots with her left hand, and hits all
// that are on the left then; the other one the same on the right. Enough of them that get through end the
// game.
class ArcadeUFOGame : public Component {
 public:
  std::vector<Ref<UFOBot>> ufoArray;
  Ref<Socket> leftCharacterSocket, rightCharacterSocket;
  int maxMissedPointsAllowed = 10;
  Ref<KeyTag> gunUfoKeyTag;
  bool isOn = false;

  void StartGame();
  void StopGame();
  void ResetGame();  // the same, but it counts as on
  void ResetPoints() { _missedPoints = 0; }
  void StopRegerenatingUfos() { CancelInvoke(&ArcadeUFOGame::PlaceRandomUfosOnStartingPosition); }
  void HildeAllUfos();
  void ShootUfos(bool fromLeftPartofScreen);
  bool CharacterHasGunInHand(const Socket* socketToSearch) const;
  void IncrementMissedPoints(int valueToIncrement);
  void DiscardCharactersOnGameHide();

 private:
  void OnStart() override;
  void GoOn();
  Socket* Seat(bool isLeft) const { return isLeft ? leftCharacterSocket : rightCharacterSocket; }
  void Sit(const SocketHandlerBase* guest, bool isLeft);
  void Shoot(bool isLeft);
  void PlaceRandomUfosOnStartingPosition();

  Watch _leftHand{{this, [this] { Shoot(true); }}};
  Watch _rightHand{{this, [this] { Shoot(false); }}};
  int _missedPoints = 0;

 public:
  // Kept for files.
  KEPT_BEFORE(leftCharacterSocket) std::vector<float> ufoXStartingPositions;
  KEPT_BEFORE(leftCharacterSocket) float ufoYStartingPosition = 0;
};
