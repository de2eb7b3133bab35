#pragma once

#include "engine/physics/BoxCollider2D.h"
#include "town/phonegames/PhoneMiniGameBase.h"

// A piece of the strip that scrolls past, with a picture that tells how long it is, and obstacles on it.
class PhoneJukeObstaclesObstacleBlock : public Component {
 public:
  bool isActive = false;  // it is in the strip

  float Extent() const;  // half its length
};

// On the character: it may not touch anything of a block.
class PhoneJukeObstaclesCharacter : public Component {
 private:
  void OnTriggerEnter(const ContactReport& contact) override;
};

// The child holds a character, and a strip of obstacles scrolls past as long as it does. That time counts.
class PhoneJukeObstacles : public PhoneMiniGameBase {
 public:
  float blockXLocalPositionLimit = -20;  // where blocks leave the strip
  // With a BoxCollider2D and a PhoneJukeObstaclesCharacter. An Animator plays "Waits" and "Held" on it.
  Ref<Transform> character;
  // One more than the strip is long is enough. Those that are not in it are parked elsewhere.
  std::vector<Ref<PhoneJukeObstaclesObstacleBlock>> obstacleBlocks;
  Ref<PhoneJukeObstaclesObstacleBlock> startingObstacleBlock;  // where every run begins
  int maxNumberOfActiveBlocks = 5;

 private:
  using Block = PhoneJukeObstaclesObstacleBlock;

  void OnStart() override;
  void BeginRun() override { ResetGame(); }
  void EndRun() override { Hold(false); }
  void PointerDown(Vector2 position);
  void PointerHold(Vector2 position);
  void Hold(bool isHeld);
  bool MoveCharacter(Vector2 position);  // false when it has met an obstacle on its way

  void ResetGame();
  void MoveBlocks();
  void MakeBlockActive(Block* block, bool putInFirstPosition);
  void Park(Block* block);
  Block* PickParked() const;

  std::vector<Ref<Block>> _strip;  // from left to right
  Vector3 _characterStart;
  float _heldTime = 0;  // seconds in this run
  bool _isHeld = false;
};
