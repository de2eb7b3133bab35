#pragma once

#include <array>

#include "engine/tween/Tween.h"
#include "town/characters/CharacterController.h"

// What both arms and the body of a dancer do for a few seconds.
class DanceMove {
 public:
  enum class RightHandMove { Down = 0, Middle = 1, Up = 2, HasSomethingInHand = 3 };
  enum class LeftHandMove { Down = 0, Middle = 1, Up = 2, HasSomethingInHand = 3 };
  enum class SocketMove { Steady = 0, MoveLeftRight = 1, HeadShake = 2, BodyShake = 3 };
  using Running = std::array<TweenHandle, 3>;  // of the arms and the body

  float danceMovesDuration = 5;  // seconds
  STORED RightHandMove _rightHandMove = RightHandMove::Down;
  STORED LeftHandMove _leftHandMove = LeftHandMove::Down;
  STORED SocketMove _socketMove = SocketMove::Steady;

  Running PlayDanceMove(CharacterController* character, float maxDistanceToDanceOnX) const;

 private:
  Tween* AnimateRightHand(CharacterController* character) const;
  Tween* AnimateLeftHand(CharacterController* character) const;
  Tween* AnimateBody(Transform* body, float maxDistanceToDanceOnX) const;
};
