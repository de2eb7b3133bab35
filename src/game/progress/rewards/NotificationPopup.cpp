/*
 * Moves a card between its place at rest and the local origin, and runs the actions of its button
 * once per setting. The place at rest is noted before the first movement, and Show, Hide and
 * ResetMe all rely on it. A movement that is still under way is ended before another begins. Parts
 * such as the button, the amount and the particles may be missing, and their setters then do
 * nothing.
 */
#include "game/progress/rewards/NotificationPopup.h"

#include "engine/tween/TweenTask.h"
#include "engine/tween/Tweens.h"
#include "game/progress/widgets/PictureShape.h"

namespace {

constexpr float kCardSliding = 0.2f;  // seconds

}  // namespace

void NotificationPopup::OnCreate() {
  InitialPosition();
  if (popupButton) popupButton->onClick += {this, &NotificationPopup::Answer};
}

// Others may move a card before it was ever active, and thus before OnCreate.
const Vector3& NotificationPopup::InitialPosition() {
  // Noted only once. Read again after a movement, it would take the shown place for the one at
  // rest.
  if (!_initialPosition) _initialPosition = transform->LocalPosition();
  return *_initialPosition;
}

// --- what it shows ---

void NotificationPopup::SetIcon(Sprite* sprite) { image->sprite = sprite; }
void NotificationDoublePopup::SetIcon(Sprite* sprite) {
  NotificationPopup::SetIcon(sprite);
  ShowInShape(Icon2, aspectRationFitter, sprite);
}

void NotificationPopup::SetAmount(const std::string& text) {
  if (amount) amount->text = text;
}
void NotificationPopup::SetButtonText(const std::string& text) {
  if (buttonText) buttonText->text = text;
}
void NotificationPopup::SetButtonSize(float width, float height) {
  if (popupButton) static_cast<RectTransform*>(popupButton->transform)->SetSize({width, height});
}
void NotificationPopup::ToggleButton(bool isShown) {
  if (popupButton) popupButton->object->SetActive(isShown);
}

void NotificationPopup::SetParticleEmisionSize(float width, float height) {
  if (particleEffect) particleEffect->shape.scale = {width, height, 0};
}
void NotificationPopup::SetParticleStartSize(float min, float max) {
  if (particleEffect) particleEffect->size = {min, max};
}
void NotificationPopup::PlayParticle() {
  if (particleEffect && !particleEffect->IsPlaying()) particleEffect->Play();
}
void NotificationPopup::StopParticle() {
  if (particleEffect && particleEffect->IsPlaying()) particleEffect->Stop();
}

// --- its button ---

void NotificationPopup::SetButtonAction(const Action& action) {
  if (!popupButton) return;
  popupButton->interactable = true;
  // Actions add up until the button is pressed: two calls before a press mean that both run.
  _currentActions += action;
}

void NotificationPopup::Answer() {
  // Locked before the actions run, because one of them may call SetButtonAction, which unlocks the
  // button again. Locking afterwards would undo that.
  popupButton->interactable = false;
  const Event<> actions = std::exchange(_currentActions, {});  // they may set new ones
  actions();
}

// --- its way ---

Task<> NotificationPopup::DoMovement(Vector3 target) {
  // Has to come before the tween, while the card still stands where it began.
  InitialPosition();
  _movement->Kill();
  _movement = Tweens::MoveLocal(transform, target, kCardSliding);
  return Over(_movement);
}

Task<> NotificationPopup::Show() { return DoMovement({}); }

Task<> NotificationPopup::Hide() {
  // Leaves on the side opposite to where it rests: a card from (600, 0, 0) slides through the
  // origin's side to (-600, 0, 0). ResetMe then puts it back at 600, so the next Show comes from
  // the same side as before.
  co_await DoMovement(-InitialPosition());
  ResetMe();
}

void NotificationPopup::ResetMe() {
  InitialPosition();
  // A tween left running would carry the card away again from the place set below.
  _movement->Kill();
  transform->SetLocalPosition(*_initialPosition);
}
