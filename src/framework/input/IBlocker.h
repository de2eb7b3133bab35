#pragma once

#include <vector>

#include "engine/maths/Rect.h"

class Collider2D;
class SortingGroup;

// Something that lies in front of other things, and may keep fingers and held items away from them.
class IBlocker {
 public:
  virtual ~IBlocker() = default;
  virtual SortingGroup* GetSortingGroup() = 0;  // decides what is in front; may be nullptr
  virtual Collider2D* GetCollider() = 0;        // nullptr neither hides anything nor is hidden
  virtual bool CanBlock(IBlocker* toBlock) = 0;
  virtual bool CanBeBlockedBy(const std::vector<IBlocker*>& blockers) = 0;  // those in front, nearest first
  virtual bool IsValidBlocker() = 0;                                        // false: it is not there at all
};

// As it is drawn. Of what is equal neither is.
bool IsInFront(IBlocker* a, IBlocker* b);

// What lies in one place.
struct Blockers {
  std::vector<IBlocker*> blockers;     // each once
  std::vector<Collider2D*> colliders;  // by which they were found
};

// Only triggers are found. The answer is valid until the next question.
const Blockers& PointCastForBlockers(Vector2 point, LayerMask layers);
const Blockers& CircleCastForBlockers(Vector2 point, float radius, LayerMask layers);
const Blockers& BoxCastForBlockers(Vector2 point, Vector2 size, float angle, LayerMask layers);
const Blockers& CastColliderForBlockers(const Collider2D* collider, LayerMask layers);

// From front to back, without those that others hide completely, and with all blockers of each object. Valid
// until the next call.
const std::vector<IBlocker*>& GetSortedBlockers(const std::vector<IBlocker*>& blockers);
template <class T>
const std::vector<T*>& GetSortedBlockers(const std::vector<IBlocker*>& blockers) {
  static std::vector<T*> sorted;
  sorted.clear();
  for (IBlocker* blocker : GetSortedBlockers(blockers)) {
    if (T* one = dynamic_cast<T*>(blocker)) sorted.push_back(one);
  }
  return sorted;
}
