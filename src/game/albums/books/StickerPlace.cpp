#include "game/albums/books/StickerPlace.h"

#include "engine/tween/Tweens.h"
#include "framework/shell/sound/SoundManager.h"
#include "game/albums/books/AlbumController.h"
#include "game/albums/books/AlbumManager.h"
#include "game/albums/books/AlbumPage.h"
#include "game/albums/books/CardPurchase.h"

namespace {

constexpr float kGlowing = 0.6f, kFlash = 0.3f;  // seconds
constexpr float kGlow = 0.7f;                    // how opaque it gets

}  // namespace

void StickerPlace::FillReferences() {
  const Transform* shadow = transform->FindChild("shadow");
  auto* image = shadow ? shadow->object->Get<Image>() : nullptr;
  if (image && cardElementData) image->sprite = cardElementData->stickerSprite;
}

void StickerPlace::Init(AlbumPage* page) {
  _page = page;
  for (Image* image : {stickerImage.Get(), highlightImage.Get()}) {
    image->sprite = cardElementData->stickerSprite;
    image->SetEnabled(false);
  }
}

bool StickerPlace::TryToPlaceSticker(const CardElementData* card) {
  if (hasSticker || card != cardElementData) return false;
  _page->Report(_analytics, "sticker_placed");
  return true;
}

void StickerPlace::ActivateSticker() {
  hasSticker = true;
  Tweens::Kill(highlightImage);
  highlightImage->SetEnabled(true);
  Tweens::Tint(highlightImage.Get(), _page->Book()->whiteHighlight.WithAlpha(1), kFlash)->onComplete +=
      {this, &StickerPlace::ShowSticker};
}

void StickerPlace::ShowSticker() {
  ActivateBoughtSticker();
  highlightImage->SetEnabled(true);
  Tweens::Fade(highlightImage.Get(), 0, kFlash)->onComplete += {this, &StickerPlace::HideHighlight};
}

void StickerPlace::ActivateBoughtSticker() {
  hasSticker = true;
  HideHighlight();
  stickerImage->SetEnabled(true);
  stickerPlaced.Invoke();
}

void StickerPlace::ShowHighlight() {
  Tweens::Kill(highlightImage);
  highlightImage->SetEnabled(true);
  highlightImage->color = _page->Book()->whiteHighlight.WithAlpha(0);
  Tweens::Fade(highlightImage.Get(), kGlow, kGlowing)->SetLoops(kEndless, LoopMode::ThereAndBack);
}

void StickerPlace::HideHighlight() {
  Tweens::Kill(highlightImage);
  highlightImage->SetEnabled(false);
}

void StickerPlace::OnPointerClick(const PointerEvent&) {
  AlbumController* book = _page->Book();
  if (hasSticker || book->_albumManager->IsStickerInHand()) return;
  SoundManager::Play(book->showCardPurchaseSound, {.is3D = false});
  book->cardPurchase->Show(this);
}
