#pragma once

#include "engine/animation/Animator.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/particles/ParticleSystem.h"
#include "framework/interaction/Clickable.h"
#include "game/progress/cards/OrvelPassRewardData.h"

// A bag with a prize.
class GiftShopBag : public Component {
 public:
  MAYBE NOT_STORED Ref<OrvelPassRewardData> rewardData;
  NOT_STORED Ref<ParticleSystem> ps;
  NOT_STORED Ref<Animator> animator;
  NOT_STORED Ref<SpriteRenderer> open, close;

  Event<OrvelPassRewardData*> OnBagOpened;

  void SetSprites(Sprite* closed, Sprite* opened);
  void Open();

  // Called by its animation.
  void StartPS();
  void AnimationDone() { OnBagOpened(rewardData); }
};

// Carries a bag along the belt, and goes on without it.
class GiftShopHook : public Component {
 public:
  NOT_STORED Ref<Clickable> _clickable;
  NOT_STORED Ref<GiftShopBag> Bag;

  Event<GiftShopHook*, GiftShopBag*> OnTapped;  // its clickable is off from then on

  void ReactivateCollider() const { _clickable->SetEnabled(true); }

 private:
  void OnCreate() override;
  void GiveBag();
};
