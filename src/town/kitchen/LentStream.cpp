/*
 * Hangs a stream below the container that it pours into, and later puts it back as it was. Lend
 * keeps the parent, place and sorting order that TakeBack restores, and _home also serves as the
 * sign that the stream is lent. Meanwhile events of the container call TakeBack, so that the
 * stream is not lost with it.
 */
#include "town/kitchen/LentStream.h"

#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/Zone.h"
#include "framework/utility/Debug.h"
#include "town/kitchen/LiquidItem.h"

void LentStream::Lend(Component* owner, ParticleSystemEntity* stream, LiquidItem* to) {
  const SpriteRenderer* surface = to->Surface();
  if (!stream || !surface || (IsLent() && _container == to)) return;
  // Must come before the fields are filled, or the borrowed place would be kept as the home.
  TakeBack();
  Transform* place = stream->transform;
  _owner = owner;
  _stream = stream;
  _container = to;
  _home = place->Parent();
  _position = place->LocalPosition();
  _rotation = place->LocalRotation();
  _scale = place->LocalScale();
  place->SetParent(to->transform);
  ListenToContainer(true);

  auto* group = stream->Get<SortingGroup>();
  if (!group) {
    return Debug::LogErrorCat("Please add a SortingGroup to the pouring particle entity of ", owner->Name());
  }
  // A surface with order 12 puts the stream at 11.
  _sortingOrder = std::exchange(group->sortingOrder, surface->sortingOrder - 1);
}

void LentStream::TakeBack() {
  if (!IsLent()) return;
  if (_container) ListenToContainer(false);
  // Cleared first, even when the stream is gone, so that a second call does nothing.
  Transform* home = std::exchange(_home, nullptr);
  if (!_stream) return;
  Transform* place = _stream->transform;
  place->SetParent(home);
  place->SetLocalPosition(_position);
  place->SetLocalRotation(_rotation);
  place->SetLocalScale(_scale);
  if (auto* group = _stream->Get<SortingGroup>()) group->sortingOrder = _sortingOrder;
}

void LentStream::End() {
  if (IsLent() && _stream) Destroy(_stream->object);
}

// It is thrown away, comes back to its place, or is put somewhere from where it may leave the room.
void LentStream::ListenToContainer(bool listen) {
  Component* owner = _owner;
  if (auto* item = _container->Get<Draggable>()) {
    // Adding and removing name the same owner, object and method, so _owner must not change in
    // between.
    item->onDestroyed.Listen(listen, {owner, this, &LentStream::TakeBack});
    item->onBeforeRespawned.Listen(listen, {owner, this, &LentStream::TakeBack});
  }
  if (auto* handler = _container->Get<DraggableSocketHandler>()) {
    handler->onReceivingBySocket.Listen(listen, {owner, this, &LentStream::TakeBack});
  }
}

void LentStream::PutBefore(const ParticleSystemEntity* stream, const Socket* socket) {
  auto* own = stream ? stream->Get<SortingGroup>() : nullptr;
  const SortingGroup* group = socket && socket->zone ? socket->zone->sortingGroup.Get() : nullptr;
  if (own && group) own->sortingOrder = group->sortingOrder + 1;
}
