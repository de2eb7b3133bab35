/*
 * Limits what a socket takes by listening to the SocketHandlerBase on the same object. Before a
 * thing goes in, ShouldBeReceived counts the matching things already in the socket. With
 * `outOfSocket`, the socket's own maximum is lifted around the try and the thing is taken out
 * again once received. Listeners in code and in content are then told, but only about sockets that
 * carry `socketTags`.
 */
#include "town/things/DraggableSocketExclusive.h"

#include "framework/interaction/DraggableEventData.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/ZoneEventData.h"
#include "framework/utility/Debug.h"

void DraggableSocketExclusive::CheckContent() const {
  if (conditions.modules.empty() || (limit > 0 && !socketTags.empty())) return;
  throw std::invalid_argument(
      "nobody asks its \"conditions\" without \"socketTags\" and a \"limit\" above 0");
}

void DraggableSocketExclusive::OnCreate() {
  _handler = Get<SocketHandlerBase>();
  if (!_handler) {
    return Debug::LogErrorCat(Class().SimpleName(),
                              " needs a DraggableSocketHandler in order to function on <b> ", Name(),
                              "</b>!");
  }
  _handler->shouldBeReceivedBySocket += {this, &DraggableSocketExclusive::ShouldBeReceived};
  _handler->onBeforeRecevingTry += {this, &DraggableSocketExclusive::BeforeReceivingTry};
  _handler->onAfterRecevingTry += {this, &DraggableSocketExclusive::AfterReceivingTry};
  _handler->onReceivedBySocket += {this, &DraggableSocketExclusive::AfterReceived};
  _handler->onRemovedFromSocket += {this, &DraggableSocketExclusive::AfterRemoved};
}

// The order of the tests matters: limit 0 refuses even sockets without the tags, while a negative
// limit or an untagged socket passes before `conditions` are asked. With limit 1, one match
// already there gives 1 < 1, so the second thing is refused.
bool DraggableSocketExclusive::ShouldBeReceived(Socket* socket) {
  if (limit == 0) return false;
  if (limit < 0 || !socket->HasTag(socketTags)) return true;
  return CheckForExclusives(socket) < limit && conditions.Check(object, socket->object);
}

int DraggableSocketExclusive::CheckForExclusives(const Socket* socket) const {
  return int(std::ranges::count_if(socket->transform->Children(), [this](const Transform* child) {
    const auto* item = child->Get<SocketHandlerBase>();
    const auto* other = child->Get<DraggableSocketExclusive>();
    return item && item->takesRoom && other && CheckForKeyTags(other->keyTags);
  }));
}

// One shared kind is enough; null tags are skipped, and an empty `tags` matches nothing.
bool DraggableSocketExclusive::CheckForKeyTags(std::span<const Ref<KeyTag>> tags) const {
  return std::ranges::any_of(tags, [this](const KeyTag* tag) { return tag && tag->IsAmong(keyTags); });
}

bool DraggableSocketExclusive::IsAbout(const Socket* socket) const {
  return IsActiveAndEnabled() && socket->HasTag(socketTags);
}

// A full socket takes it too, since it does not stay.
void DraggableSocketExclusive::BeforeReceivingTry(Socket* socket) {
  // The same test has to hold again in AfterReceivingTry, or the socket would keep -1 as its
  // maximum.
  if (!outOfSocket || !IsAbout(socket)) return;
  overridenSocketMax = std::exchange(socket->maxAcceptedItems, -1);
}

void DraggableSocketExclusive::AfterReceivingTry(Socket* socket) {
  if (outOfSocket && IsAbout(socket)) socket->maxAcceptedItems = overridenSocketMax;
}

void DraggableSocketExclusive::AfterReceived(Socket* socket) {
  if (!IsAbout(socket)) return;
  if (outOfSocket) socket->TryToRemove(_handler, false, true);
  onReceived(this, socket);
  Received.Invoke(socket->transform);
}

void DraggableSocketExclusive::AfterRemoved(Socket* socket) {
  if (!IsAbout(socket)) return;
  onRemoved(this, socket);
  Removed.Invoke(socket->transform);
}
