/*
 * Leads one bag at a time from its hook to its prize. TakeBag moves it to the front, the end of
 * that move allows the tap for OpenBag, and the bag's own event then calls RemoveBag, which passes
 * the reward on.
 */
#include "game/wheels/shopping/GiftShopBagHandler.h"

#include "engine/tween/Tweens.h"

namespace {

constexpr float kToFront = 0.6f;   // seconds, as the next one
constexpr float kEmptyBag = 0.5f;  // then the panel with the prize hides the bag

}  // namespace

void GiftShopBagHandler::OnCreate() {
  _clickable->SetEnabled(false);
  _clickable->onPointerTap += {this, &GiftShopBagHandler::OpenBag};
}

void GiftShopBagHandler::Init(const std::vector<Ref<GiftShopHook>>& hooks) {
  for (GiftShopHook* hook : hooks) hook->OnTapped += {this, &GiftShopBagHandler::TakeBag};
}

void GiftShopBagHandler::TakeBag(GiftShopHook* hook, GiftShopBag* bag) {
  // The hook has already switched itself off. If it were not reactivated here, its bag could not
  // be tapped later.
  if (_currentBag) return hook->ReactivateCollider();
  _currentBag = bag;
  bag->transform->SetParent(transform);
  Tweens::MoveLocal(bag->transform, Vector3(), kToFront)->SetEase(Ease::InQuart);
  // Moving and turning both take 0.6 seconds, so the end of one serves for both.
  Tweens::RotateLocal(bag->transform, {}, kToFront)->onComplete += {this, &GiftShopBagHandler::LetOpen};
}

void GiftShopBagHandler::LetOpen() { _clickable->SetEnabled(true); }

void GiftShopBagHandler::OpenBag() {
  _clickable->SetEnabled(false);
  _currentBag->OnBagOpened += {this, &GiftShopBagHandler::RemoveBag};
  _currentBag->Open();
  BagOpened.Invoke();
}

void GiftShopBagHandler::RemoveBag(OrvelPassRewardData* reward) {
  Destroy(_currentBag->object, kEmptyBag);
  // The place is free at once, while the opened bag stays visible for another half second.
  _currentBag = nullptr;
  OnPrize(reward);
}
