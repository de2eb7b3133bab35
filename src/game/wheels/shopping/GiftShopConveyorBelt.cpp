/*
 * Hangs bags on copies of one hook and carries them round the belt. Each frame works out all
 * places anew from the one distance in _travelled, so the bags keep their order and spacing. The
 * pointer changes nothing but the speed.
 */
#include "game/wheels/shopping/GiftShopConveyorBelt.h"

#include "engine/objects/NamedCopy.h"
#include "engine/time/Time.h"
#include "framework/shell/InputManager.h"
#include "framework/utility/ListExtensions.h"

namespace {

constexpr float kWipe = 0.5f;  // units; a shorter one is a tap

}  // namespace

void GiftShopConveyorBelt::OnStart() {
  if (auto* input = Find<InputManager>()) {
    input->pointerDown += {this, &GiftShopConveyorBelt::PointerDown};
    input->pointerUp += {this, &GiftShopConveyorBelt::PointerUp};
  }
}

void GiftShopConveyorBelt::CreateBags(const std::vector<GiftRewardDataHolder::GiftRewards>& rewards) {
  for (const auto& [reward, isClaimed, color] : rewards) {
    auto* hook = NamedCopy(giftHookModel.Get(), transform);
    const auto* closed = At(_closedSprites, int(color));
    const auto* open = At(_openSprites, int(color));
    // Unless both pictures exist for the color, the bag keeps those of the template.
    if (closed && open) hook->Bag->SetSprites(*closed, *open);
    hook->Bag->rewardData = reward;
    _gifts.push_back(hook);
  }
}

float GiftShopConveyorBelt::Spacing() const {
  // A belt from -8 to 8 with room for 8 bags gives 2 units. The lower limit of 1 prevents a
  // division by zero.
  return (_beltEnd->Position().x - _beltStart->Position().x) / float(std::max(_itemsSpread, 1));
}

// The first one hangs nearest to the end. Those for which the belt is too short wait at its start.
void GiftShopConveyorBelt::OnUpdate() {
  // Without bags the way round would have the length 0, to which nothing can be wrapped.
  if (_gifts.empty()) return;
  const Vector3 start = _beltStart->Position();
  const float end = _beltEnd->Position().x, way = Spacing() * float(_gifts.size());
  _travelled = Repeat(_travelled + _speed * Time::Frame(), way);
  for (std::size_t i = 0; i < _gifts.size(); ++i) {
    // With a spacing of 2 and ten bags the way is 20. After 3 units the second bag is 4 - 3 = 1
    // behind the end, while the first, at 2 - 3 = -1, wraps to 19. On a belt 16 long that lies
    // before the start, so the next line holds it there.
    const float behindEnd = Repeat(Spacing() * float(i + 1) - _travelled, way);
    const float x = std::max(end - behindEnd, start.x);
    _gifts[i]->transform->SetPosition({x, start.y + _beltArch.Evaluate(InverseLerp(start.x, end, x)), 0});
  }
}

void GiftShopConveyorBelt::PointerDown(Vector2 position) {
  // Another press before the release does not move the origin.
  if (!_dragOrigin) _dragOrigin = position;
}

void GiftShopConveyorBelt::PointerUp(Vector2 position) {
  const std::optional<Vector2> origin = std::exchange(_dragOrigin, {});
  if (!origin || Distance(*origin, position) <= kWipe) return;
  // The speed is set, not added to: with an acceleration of 2, a second wipe to the left still
  // gives -2.
  _speed = Clamp(position.x < origin->x ? -_acceleration : _acceleration, -_maxSpeed, _maxSpeed);
}
