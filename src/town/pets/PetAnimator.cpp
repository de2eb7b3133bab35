#include "town/pets/PetAnimator.h"

#include "framework/utility/Debug.h"

void PetAnimator::OnCreate() {
  _animator = Get<Animator>();
  if (!_animator) Debug::LogErrorCat(Class().name, " Requires an animator component on it!");
}

void PetAnimator::Play(const char* state) {
  if (!_animator) return;
  _animator->ResetTrigger(std::exchange(_last, state));  // it may not have come to that yet
  _animator->SetTrigger(state);
}
