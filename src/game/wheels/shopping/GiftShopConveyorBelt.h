#pragma once

#include "engine/maths/AnimationCurve.h"
#include "game/progress/cards/RewardHolders.h"
#include "game/wheels/shopping/GiftShopBag.h"

// Bags on hooks that go round and round. A wipe sends them to the left or to the right.
class GiftShopConveyorBelt : public Component {
 public:
  NOT_STORED Ref<Transform> _beltStart, _beltEnd;
  NOT_STORED AnimationCurve _beltArch;  // how high it hangs, from start to end
  NOT_STORED int _itemsSpread = 8;      // how many bags the belt has room for
  NOT_STORED float _speed = 2;          // units a second, as the next two
  NOT_STORED float _acceleration = 2;   // the speed after a wipe
  NOT_STORED float _maxSpeed = 6;
  NOT_STORED std::vector<Ref<Sprite>> _closedSprites, _openSprites;  // for each BagColor
  NOT_STORED Ref<GiftShopHook> giftHookModel;                        // template

  void CreateBags(const std::vector<GiftRewardDataHolder::GiftRewards>& rewards);
  const std::vector<Ref<GiftShopHook>>& Gifts() const { return _gifts; }

 private:
  void OnStart() override;
  void OnUpdate() override;
  void PointerDown(Vector2 position);
  void PointerUp(Vector2 position);
  float Spacing() const;

  std::vector<Ref<GiftShopHook>> _gifts;
  float _travelled = 0;  // by all of them
  std::optional<Vector2> _dragOrigin;
};
