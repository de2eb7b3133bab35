#include "framework/input/IBlocker.h"

#include <algorithm>

#include "engine/maths/Lists.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/utility/space/Physics2DExtensions.h"
#include "framework/utility/space/SortingGroupExtensions.h"

namespace {

IBlocker* FindBlocker(const Collider2D& collider) {
  if (auto* own = collider.Get<IBlocker>()) return own;
  const Rigidbody2D* body = collider.Body();
  return body ? body->Get<IBlocker>() : nullptr;
}

const Blockers& Collect(const Physics::Hits& hits) {
  static Blockers found;  // kept for its memory
  found.blockers.clear();
  found.colliders.clear();
  for (const Physics::Hit& hit : hits) {
    if (!hit.collider->isTrigger) continue;
    IBlocker* blocker = FindBlocker(*hit.collider);
    if (!blocker || !blocker->IsValidBlocker()) continue;
    if (!Contains(found.blockers, blocker)) found.blockers.push_back(blocker);
    found.colliders.push_back(hit.collider);
  }
  return found;
}

// Its own, or the one that it is drawn in.
const SortingGroup* GroupOf(IBlocker* blocker) {
  if (const SortingGroup* own = blocker->GetSortingGroup()) return own;
  const auto* component = dynamic_cast<Component*>(blocker);
  return component ? component->object->GetAbove<SortingGroup>() : nullptr;
}

// What is equal stands in the order of drawing, where later things cover earlier ones. Being in front is no
// strict order between groups that are nested differently, so that neither std::sort nor a binary search
// would do.
void SortFrontToBack(std::vector<IBlocker*>& blockers) {
  for (auto next = blockers.begin(); next != blockers.end(); ++next) {
    const auto place =
        std::find_if(blockers.begin(), next, [&](IBlocker* one) { return !IsInFront(one, *next); });
    std::rotate(place, next, next + 1);
  }
}

struct Sorting {
  std::vector<IBlocker*> sorted, inFront, all;
  std::vector<Collider2D*> collidersInFront;

  void RemoveHidden() {
    for (std::size_t i = sorted.size(); i-- > 1;) {
      if (IsHidden(i)) sorted.erase(sorted.begin() + i);
    }
  }

  bool IsHidden(std::size_t index) {
    IBlocker* blocker = sorted[index];
    const Collider2D* collider = blocker->GetCollider();
    if (!collider) return false;
    inFront.clear();
    collidersInFront.clear();
    for (std::size_t i = index; i-- > 0;) {
      Collider2D* other = sorted[i]->GetCollider();
      if (!other || !sorted[i]->CanBlock(blocker)) continue;
      inFront.push_back(sorted[i]);
      collidersInFront.push_back(other);
    }
    return blocker->CanBeBlockedBy(inFront) && IsColliderAInsideColliders(collider, collidersInFront);
  }

  void AddAllOfTheirObjects() {
    all.clear();
    for (IBlocker* blocker : sorted) {
      if (const auto* component = dynamic_cast<Component*>(blocker)) {
        component->object->Visit<IBlocker>([this](IBlocker* one) { return all.push_back(one), false; });
      } else {
        all.push_back(blocker);
      }
    }
  }
};

}  // namespace

// What is drawn in no group lies behind the others.
bool IsInFront(IBlocker* a, IBlocker* b) {
  const SortingGroup *groupA = GroupOf(a), *groupB = GroupOf(b);
  return groupA && (!groupB || IsInFront(groupA, groupB));
}

const Blockers& PointCastForBlockers(Vector2 point, LayerMask layers) {
  return Collect(Physics::AtPoint(point, layers));
}

const Blockers& CircleCastForBlockers(Vector2 point, float radius, LayerMask layers) {
  return Collect(Physics::InCircle(point, radius, layers));
}

const Blockers& BoxCastForBlockers(Vector2 point, Vector2 size, float angle, LayerMask layers) {
  return Collect(Physics::InBox(point, size, angle, layers));
}

const Blockers& CastColliderForBlockers(const Collider2D* collider, LayerMask layers) {
  return Collect(collider ? collider->Overlapping(layers) : Physics::Hits());
}

const std::vector<IBlocker*>& GetSortedBlockers(const std::vector<IBlocker*>& blockers) {
  static Sorting kept;
  Sorting sorting = std::exchange(kept, {});  // blockers that are asked may sort others meanwhile
  sorting.sorted = blockers;
  SortFrontToBack(sorting.sorted);
  sorting.RemoveHidden();
  sorting.AddAllOfTheirObjects();
  kept = std::move(sorting);
  return kept.all;
}
