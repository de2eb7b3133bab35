/*
 * Decides which of two sorting groups lies in front, and turns a height in a room into a sorting
 * order. IsInFront goes through the groups above both in pairs, and the first difference decides.
 */
#include "framework/utility/space/SortingGroupExtensions.h"

#include "engine/objects/SceneObject.h"

namespace {

constexpr int kFrontOrder = 31000;
constexpr float kRoomHeight = 7.68f;  // where the order reaches 0

// Above 0 when `a` is in front, below when `b` is.
int Compare(const SortingGroup* a, const SortingGroup* b) {
  if (a->sortingOrder != b->sortingOrder) return a->sortingOrder > b->sortingOrder ? 1 : -1;
  const float aZ = a->transform->Position().z, bZ = b->transform->Position().z;
  return aZ < bZ ? 1 : aZ > bZ ? -1 : 0;
}

}  // namespace

bool IsInFront(const SortingGroup* a, const SortingGroup* b) {
  // IsBelow also holds for the object itself, so nothing is in front of itself; a child is in
  // front of what it lies below.
  if (!a || !b || b->transform->IsBelow(a->transform)) return false;
  if (a->transform->IsBelow(b->transform)) return true;

  static std::vector<SortingGroup*> aboveA, aboveB;  // kept for their memory
  a->object->GetAllAbove(aboveA);
  b->object->GetAllAbove(aboveB);
  auto nextA = aboveA.rbegin();
  auto nextB = aboveB.rbegin();
  for (; nextA != aboveA.rend() && nextB != aboveB.rend(); ++nextA, ++nextB) {
    if (const int front = Compare(*nextA, *nextB)) return front > 0;
  }
  // After a tie `a` wins only if it has groups left over, hence >= here and > below.
  if (nextA != aboveA.rend()) return Compare(*nextA, b) >= 0;
  return Compare(a, nextB != aboveB.rend() ? *nextB : b) > 0;
}

int GetOrderByY(float y) {
  // y 0 gives 30995 and y 3.84 gives 15495, so what stands higher lies further back. Below 0 the
  // order stays at 31000.
  return y < 0 ? kFrontOrder : int(((y + 0.001f) / -kRoomHeight + 1) * kFrontOrder);
}
