#include "game/puzzles/frame/MiniGameButton.h"

#include "engine/animation/Animator.h"
#include "game/puzzles/frame/MiniGameManager.h"

namespace {

constexpr float kBeforeUnlock = 1, kBeforeUnlocked = 2;  // seconds

void Play(const Component* button, const char* trigger) {
  if (auto* animator = button->Get<Animator>()) animator->SetTrigger(trigger);
}

}  // namespace

void MiniGameButton::Setup(const MiniGameData* game, int place) {
  _place = place;
  Sprite* active = game->activeButtonSprite;
  button->spriteState = {active, active, active, game->inactiveButtonSprite};
  if (auto* image = button->Get<Image>()) image->sprite = active;
  button->onClick += {this, &MiniGameButton::OpenGame};
}

void MiniGameButton::OpenGame() { Find<MiniGameManager>()->OpenMiniGame(_place); }

void MiniGameButton::UpdateState(ButtonStates state) {
  CancelRoutine();
  buttonStates = state;
  const bool isOpen = state == ButtonStates::UNLOCKED || state == ButtonStates::USED;
  button->interactable = isOpen;
  lockIcon->object->SetActive(!isOpen);
  notificationIcon->object->SetActive(state == ButtonStates::CLAIMED || state == ButtonStates::UNLOCKED);
  if (state != ButtonStates::CLAIMED) return;
  Play(this, "Claim");
  Invoke(&MiniGameButton::Unlock, kBeforeUnlock);
  Invoke(&MiniGameButton::Unlocked, kBeforeUnlocked);
}

void MiniGameButton::CancelRoutine() { CancelInvokes(); }

void MiniGameButton::Unlock() {
  buttonStates = ButtonStates::UNLOCK;
  Play(this, "Unlock");
}

void MiniGameButton::Unlocked() {
  Find<MiniGameManager>()->SetState(_place, ButtonStates::UNLOCKED);
  UpdateState(ButtonStates::UNLOCKED);
}
