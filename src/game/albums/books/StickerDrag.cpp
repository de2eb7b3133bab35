#include "game/albums/books/StickerDrag.h"

#include "engine/tween/Tweens.h"
#include "game/albums/books/StickerPlace.h"
#include "game/progress/rewards/NewFeaturesManager.h"

namespace {

constexpr float kPickedUpSize = 1.01f, kPickingUp = 0.4f;  // seconds
constexpr float kComingCloser = 0.5f;                      // of the finger's way
constexpr float kGliding = 350;                            // layout units per second
constexpr float kRest = 1.5f;                              // seconds, until it can be taken again

}  // namespace

void StickerDrag::OnCreate() {
  _home = transform->Parent();
  _placeAtHome = transform->LocalPosition();
}

void StickerDrag::ToggleDrag(bool canDrag) {
  _canDrag = canDrag;
  Get<Image>()->isTouchable = canDrag;
}

void StickerDrag::OnPointerDown(const PointerEvent& event) {
  if (_finger != kNoFinger) return;
  _finger = event.finger;
  CancelInvoke(&StickerDrag::ReactivateRaycast);
  transform->SetParent(parentForDragging);
  Tweens::Kill(transform);
  Tweens::Scale(transform, kPickedUpSize, kPickingUp)->SetEase(Ease::OutElastic);
  Get<Image>()->isTouchable = false;  // or it would hide the place below it from the finger
  Find<NewFeaturesManager>()->cards.StickerStartedDragging(cardElementData);
}

void StickerDrag::OnBeginDrag(const PointerEvent& event) {
  if (event.finger == _finger) _fromFinger = transform->Position().XY() - event.position;
}

// It comes to the finger on the way, since that decides where it lands.
void StickerDrag::OnDrag(const PointerEvent& event) {
  if (event.finger != _finger) return;
  _fromFinger = MoveTowards(_fromFinger, {}, event.movement.Length() * kComingCloser);
  transform->SetPosition(event.position + _fromFinger);
}

void StickerDrag::OnPointerUp(const PointerEvent& event) {
  if (event.finger != _finger) return;
  _finger = kNoFinger;
  Tweens::Kill(transform);
  const Ref<CardElementData> card = cardElementData;  // CardUsed puts the next sticker here
  auto* place = event.isCancelled || !event.under ? nullptr : event.under->GetAbove<StickerPlace>();
  if (place && place->TryToPlaceSticker(card)) {
    ResetSticker();
    Find<NewFeaturesManager>()->cards.CardUsed(card);
  } else {
    GlideBack();
  }
  Find<NewFeaturesManager>()->cards.StickerStoppedDragging(card);
}

void StickerDrag::GlideBack() {
  const float unit = parentForDragging->Scale().x;  // pixels
  Tweens::Move(transform, _home->ToWorld(_placeAtHome), 0)->SetSpeed(kGliding * unit)->onComplete +=
      {this, &StickerDrag::GoToDefaultPosition};
}

void StickerDrag::GoToDefaultPosition() {
  ResetSticker();
  Get<Image>()->isTouchable = false;
  Invoke(&StickerDrag::ReactivateRaycast, kRest);
}

void StickerDrag::ResetSticker() {
  transform->SetParent(_home);
  transform->SetLocalPosition(_placeAtHome);
  transform->SetLocalScale({1, 1, 1});
  ToggleDrag(_canDrag);
}

void StickerDrag::ReactivateRaycast() { ToggleDrag(_canDrag); }
