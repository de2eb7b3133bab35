/*
 * Draws one prize box: picture, amount, lock, glow and claimed mark, and a button that works once.
 * SetAccessState and SetState share the lock's tween, so their order matters: for a locked box out
 * of reach, SetState has to come last, as it stops the shaking that SetAccessState began.
 */
#include "game/progress/pass/RewardBox.h"

#include "engine/tween/Tweens.h"
#include "game/progress/widgets/PictureShape.h"

namespace {

constexpr float kSmallBox = 0.9f;    // until its prize is taken
constexpr float kBoxGrowing = 0.4f;  // seconds

}  // namespace

void RewardBox::SetIcon(Sprite* sprite) { ShowInShape(image, aspectRatioFitter, sprite); }

void RewardBox::SetText(const std::string& text) { visualAmount->text = text; }

// Turns the button off before the action runs, so a second tap cannot take the prize again.
// Calling this anew drops the earlier action.
void RewardBox::SetOneTimeButton(const Handler<void()>& action) {
  Button->interactable = true;
  Button->onClick.RemoveAll();
  Button->onClick += {this, [this, action] {
                        Button->interactable = false;
                        Button->onClick.RemoveAll();
                        action();
                      }};
}

void RewardBox::SetAccessState(RewardState::RewardAccessibility access) {
  const bool isLocked = access == RewardState::RewardAccessibility::LOCKED;
  lockedIcon->SetActive(isLocked);
  isLocked ? ShakeLock() : Tweens::Kill(lockedIcon->transform);
}

void RewardBox::SetState(RewardState::RewardStates state) {
  using enum RewardState::RewardStates;
  claimedIcon->SetActive(state == CLAIMED);
  Shine(state == REACHED);
  if (state == UNREACHED) Tweens::Kill(lockedIcon->transform);
  // A box may still be growing from an earlier state, and that tween would overwrite the scale set
  // below.
  Tweens::Kill(transform);
  if (state == CLAIMED) {
    Tweens::Scale(transform, 1, kBoxGrowing)->SetEase(Ease::OutBounce);
  } else {
    transform->SetLocalScale({kSmallBox, kSmallBox, kSmallBox});
  }
}

void RewardBox::ShakeLock() {
  Tweens::Kill(lockedIcon->transform);
  Tweens::ShakeRotation(lockedIcon->transform, {0, 0, 45}, 2, 2, 70)->SetLoops(kEndless);
}

void RewardBox::Shine(bool isShining) {
  glow->object->SetActive(isShining);
  Tweens::Kill(glow->transform);
  isShining ? particleEffect->Play() : particleEffect->Stop();
  if (!isShining) return;
  // A locked prize shakes its lock, and its glow stays still.
  if (lockedIcon->IsActive()) return ShakeLock();
  Tweens::ShakeScale(glow->transform, {0.1f, 0.1f, 0.1f}, 3, 1, 5)->SetLoops(kEndless);
}
