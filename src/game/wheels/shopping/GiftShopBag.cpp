/*
 * Shows a bag, starts its opening, and lets a tapped hook offer its bag to listeners.
 */
#include "game/wheels/shopping/GiftShopBag.h"

void GiftShopBag::SetSprites(Sprite* closed, Sprite* opened) {
  close->sprite = closed;
  open->sprite = opened;
}

void GiftShopBag::Open() { animator->SetTrigger("open"); }

void GiftShopBag::StartPS() { ps->Play(); }

void GiftShopHook::OnCreate() { _clickable->onPointerTap += {this, &GiftShopHook::GiveBag}; }

void GiftShopHook::GiveBag() {
  // Comes before the event, so that a listener who refuses the bag can switch the hook on again.
  _clickable->SetEnabled(false);
  OnTapped(this, Bag);
}
