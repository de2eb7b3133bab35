/*
 * Catches what falls into the pool and sets it into a floating ring. A free ring is used first,
 * then a new copy up to the limit, and after that, if allowed, the last ring is emptied for the
 * newcomer. Those thrown out are remembered until their fall ends, so that the water does not
 * catch them at once.
 */
#include "sights/water/PoolManager.h"

#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/ContactReport.h"
#include "framework/interaction/Socket.h"

// Older saves have rings that shot out of the pool.
void PoolManager::OnStart() {
  for (const PoolSocket* ring : charactersHolders) {
    if (ring) ring->transform->SetPosition(InWater(ring, ring->transform->Position()));
  }
}

void PoolManager::OnTriggerEnter(const ContactReport& contact) {
  auto* handler = contact.object->Get<DraggableSocketHandler>();
  const auto* body = contact.object->Get<Rigidbody2D>();
  // Falling is negative: at -2 a thing is caught, at -0.3 it is not.
  if (!handler || handler->InSocket() || !body || body->velocity.y >= fallDetectionSenzitivity) return;
  if (!Contains(_sinking, handler->Get<DraggableBase>())) TryToAddDraggableToSocket(handler);
}

void PoolManager::TryToAddDraggableToSocket(DraggableSocketHandler* draggableSocketHandler) {
  PoolSocket* holder = GetSocket(draggableSocketHandler);
  if (!holder) return;
  // A ring used before may have turned or drifted, so it is straightened and brought to the
  // swimmer before it takes her.
  holder->transform->SetAngle(0);
  holder->transform->SetPosition(InWater(holder, draggableSocketHandler->transform->Position()));
  holder->rigidbody2d->angularVelocity = 0;
  holder->AddDraggable(draggableSocketHandler, ++currentSortingOrder);
}

// Who falls in at the edge would float on the grass.
Vector3 PoolManager::InWater(const PoolSocket* ring, const Vector3& place) const {
  const Bounds water = Get<Collider2D>()->WorldBounds();
  const auto* body = ring->object->GetBelow<Collider2D>();
  const float width = body ? body->WorldBounds().extents.x : 0;
  // With water 5 to each side of 0 and a ring of half-width 1, a place at 7 becomes 4. A ring
  // wider than the pool gets a reach of 0 and goes to the middle. Upwards there is no limit.
  const float reach = std::max(water.extents.x - width, 0.0f);
  return {std::clamp(place.x, water.center.x - reach, water.center.x + reach),
          std::max(place.y, water.center.y - water.extents.y), place.z};
}

PoolSocket* PoolManager::GetSocket(const DraggableSocketHandler* draggableSocketHandler) {
  // Destroyed rings must not count towards the limit.
  std::erase(charactersHolders, nullptr);
  for (PoolSocket* holder : charactersHolders) {
    if (holder->IsFree()) return holder;
  }
  if (Count(charactersHolders) < maxAcceptedItems) {
    return CreateNewPoolHolder(draggableSocketHandler);
  }
  // With a limit of 0 there may be no ring to empty.
  if (!discardIfFull || charactersHolders.empty()) return nullptr;
  Empty(charactersHolders.back());
  return charactersHolders.back();
}

PoolSocket* PoolManager::CreateNewPoolHolder(const DraggableSocketHandler* draggableSocketHandler) {
  SceneObject* copy = Copy(socketHolder.Get(), draggableSocketHandler->transform->Position(), {});
  copy->name = socketHolder->name;
  copy->transform->SetParent(transform);
  return charactersHolders.emplace_back(copy->Get<PoolSocket>());
}

// Nobody is caught again on her way down.
void PoolManager::Empty(const PoolSocket* holder) {
  for (const SocketHandlerBase* swimmer : holder->socket->elements) {
    auto* draggable = swimmer ? swimmer->Get<DraggableBase>() : nullptr;
    if (!draggable) continue;
    // Noted before the removal below, so that the trigger already knows them when they start to
    // fall.
    draggable->OnEndFall += {this, &PoolManager::ForgetWhoLies};
    _sinking.emplace_back(draggable);
  }
  holder->socket->TryToRemoveAll(true, false);
}

void PoolManager::ForgetWhoLies(DraggableBase* draggable) {
  // Listens for one fall only; afterwards she can be caught again.
  draggable->OnEndFall -= {this, &PoolManager::ForgetWhoLies};
  std::erase(_sinking, Ref<DraggableBase>(draggable));
}
