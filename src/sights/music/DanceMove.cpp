#include "sights/music/DanceMove.h"

#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Socket.h"

namespace {

// Degrees, by the names of the moves. An arm that holds something is raised by its hand.
constexpr float kRightArmAngles[] = {-25, -100, -70, 0};
constexpr float kLeftArmAngles[] = {25, 100, 75, 0};
constexpr float kStep = 0.1f;    // units to one side
constexpr float kHeadShake = 8;  // degrees
constexpr float kBodyShake = 5;  // degrees

Tween* TurnArm(const Socket* hand, float angle, float seconds) {
  return hand ? Tweens::RotateLocal(hand->transform->Parent(), {0, 0, angle}, seconds) : nullptr;
}

}  // namespace

DanceMove::Running DanceMove::PlayDanceMove(CharacterController* character,
                                            float maxDistanceToDanceOnX) const {
  return {AnimateRightHand(character), AnimateLeftHand(character),
          AnimateBody(character->transform, maxDistanceToDanceOnX)};
}

Tween* DanceMove::AnimateRightHand(CharacterController* character) const {
  if (character->handRightFull) character->ChangeRightHandState(false);
  const float angle = kRightArmAngles[int(_rightHandMove)];
  Tween* turn = TurnArm(character->socketData.handRight, angle, danceMovesDuration);
  if (_rightHandMove == RightHandMove::HasSomethingInHand) character->ChangeRightHandState(true);
  return turn;
}

Tween* DanceMove::AnimateLeftHand(CharacterController* character) const {
  if (character->handLeftFull) character->ChangeLeftHandState(false);
  const float angle = kLeftArmAngles[int(_leftHandMove)];
  Tween* turn = TurnArm(character->socketData.handLeft, angle, danceMovesDuration);
  if (_leftHandMove == LeftHandMove::HasSomethingInHand) character->ChangeLeftHandState(true);
  return turn;
}

Tween* DanceMove::AnimateBody(Transform* body, float maxDistanceToDanceOnX) const {
  body->SetLocalAngle(0);
  switch (_socketMove) {
    case SocketMove::Steady:
      return nullptr;
    case SocketMove::MoveLeftRight: {
      const float x = body->LocalPosition().x, step = Random::Range(-kStep, kStep);
      const bool leaves = std::abs(x + step) > maxDistanceToDanceOnX;
      return Tweens::MoveLocalX(body, x + (leaves ? -step : step), danceMovesDuration);
    }
    case SocketMove::HeadShake:
      return Tweens::ShakeRotation(body, {0, 0, kHeadShake}, danceMovesDuration, 0, 0);
    case SocketMove::BodyShake:
      return Tweens::PunchRotation(body, {0, 0, kBodyShake}, danceMovesDuration, 1, 2);
  }
  return nullptr;
}
