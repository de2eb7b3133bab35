/*
 * Decides what a pet does on a tap and when left alone; Pet carries it out. Taps go through a
 * cycle of four steps, and a repeated call now and then picks something at random. Both ask first
 * whether the pet is free.
 */
#include "town/pets/DefaultPet.h"

#include "engine/time/Random.h"
#include "framework/interaction/Draggable.h"
#include "framework/utility/Debug.h"

namespace {

constexpr int kMinRandomAnimationsInterval = 5, kMaxRandomAnimationsInterval = 10;  // seconds

bool IsInTheMood() { return Random::Value() < 0.5f; }

}  // namespace

void DefaultPet::OnCreate() {
  Pet::OnCreate();
  if (auto* item = Get<Draggable>()) item->onPointerTap += {this, &DefaultPet::ShowTrick};
}

void DefaultPet::OnStart() {
  Pet::OnStart();
  // Drawn once, so this pet keeps the same rhythm until it is started again.
  const auto interval = float(Random::Range(kMinRandomAnimationsInterval, kMaxRandomAnimationsInterval));
  Invoke(&DefaultPet::DecideIfShouldPlayRandomAnimation, interval, interval);
}

// --- a tap ---

void DefaultPet::ShowTrick() {
  if (IsFree()) PlayNextTapSequence();
}

void DefaultPet::PlayNextTapSequence() {
  if (currentState != StateType::Standing) return;
  // Moves on 0, 1, 2, 3 and back to 0. A tap while it sits or sleeps has returned above and uses
  // up no step.
  const int step = std::exchange(_nextStep, (_nextStep + 1) % 4);
  if (step == 0) StartMovement();
  if (step == 1) PlayTapSound();
  if (step == 2) ChangeState(StateType::Sitting);
  if (step == 3) ChangeState(StateType::Sleeping);
}

void DefaultPet::StartMovement() {
  // Whatever it was put on or fell on holds it.
  auto* ground = transform->Parent() ? transform->Parent()->Get<Collider2D>() : nullptr;
  if (!ground) {
    return Debug::LogWarningFormat("{0} no polygon or edge collider to move on!", Class().name);
  }
  const bool walks = Random::Range(0, 2) == 1;
  // Set before StartMovementAnimation, which reads it to choose between walking and running.
  currentMovementMode = walks ? MovementMode::Walking : MovementMode::Running;
  walks ? PlayWalkSound() : PlayRunSound();
  GetPetMovementBehaviour()->Move(ground, walks ? walkingSpeed : runningSpeed);
  StartMovementAnimation();
}

void DefaultPet::PlayJumpTrick() {
  if (currentState != StateType::Standing) return;
  // Must come before the trick, as stopping sets the idle animation and ends the sounds, the
  // jump's among them.
  if (currentMovementMode != MovementMode::None) StopMovement();
  PlayTrick(PetTrickType::Jump);
}

// --- left alone ---

void DefaultPet::DecideIfShouldPlayRandomAnimation() {
  if (!IsEnabled()) return;
  const bool isIdle = currentState == StateType::Standing && currentMovementMode == MovementMode::None;
  if (IsInTheMood() && isIdle && IsFree()) PlayRandomAnimation();
  // Has a toss of its own and looks at the state afresh: a pet sent to sleep by the line above may
  // be heard at once.
  if (IsInTheMood() && currentState == StateType::Sleeping) PlaySleepSound();
}

void DefaultPet::PlayRandomAnimation() {
  // The upper bound is not drawn: with 3 the call in case 3 never comes.
  switch (Random::Range(0, CallsByItself() ? 4 : 3)) {
    case 0:
      return Enter(StateType::Sleeping);
    case 1:
      return Enter(StateType::Sitting);
    case 2:
      return PlayTrick(PetTrickType::Jump);
    case 3:
      return PlayTapSound();
  }
}
