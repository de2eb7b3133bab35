/*
 * Answers for an item which kinds of place it fits, and passes on what sockets do with it. Lookups
 * by tag walk `tagData` from the front and end at the first match, so the order of the entries
 * decides. The pointers they return lead into that vector and last only until it changes.
 * CurrentSocket is set when a socket accepts the item and cleared once its removal has been told.
 */
#include "framework/interaction/SocketHandlerBase.h"

#include "framework/interaction/DraggableEventData.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/ZoneEventData.h"

std::optional<Vector2> SocketHandlerTagData::GetEffectValue(
    SocketHandlerReceiveEffectModule::Type type) const {
  // An absent effect gives nullopt, which callers can tell from a stored (0, 0).
  const auto effect = std::ranges::find(effects, type, &SocketHandlerReceiveEffectModule::type);
  return effect == effects.end() ? std::nullopt : std::optional(effect->value);
}

// --- what it fits ---

template <class Predicate>
SocketHandlerTagData* SocketHandlerBase::FirstTagData(Predicate&& fits) {
  const auto found = std::ranges::find_if(tagData, fits);
  return found == tagData.end() ? nullptr : &*found;
}

bool SocketHandlerBase::Fits(const Socket* socket) {
  return FirstTagData(
      [&](const SocketHandlerTagData& data) { return data.enabled && socket->HasTag(data.tag); });
}

SocketHandlerTagData* SocketHandlerBase::GetTagData(const Socket* socket) {
  return FirstTagData([&](const SocketHandlerTagData& data) { return socket->HasTag(data.tag); });
}

SocketHandlerTagData* SocketHandlerBase::GetTagData(const SocketTag* socketTag) {
  return FirstTagData(
      [&](const SocketHandlerTagData& data) { return SocketTag::AreEqual(data.tag, socketTag); });
}

SocketHandlerTagData* SocketHandlerBase::HasTag(const SocketTag* socketTag, bool includeDisabled) {
  // No tag finds nothing, even where an entry has none either.
  if (!socketTag) return nullptr;
  return FirstTagData([&](const SocketHandlerTagData& data) {
    return (includeDisabled || data.enabled) && SocketTag::AreEqual(data.tag, socketTag);
  });
}

SocketHandlerTagData* SocketHandlerBase::HasTag(std::span<const Ref<SocketTag>> socketTags) {
  // The asked tags' order comes first: an entry for the first tag wins over an earlier entry for
  // the second.
  for (const Ref<SocketTag>& tag : socketTags) {
    if (SocketHandlerTagData* found = HasTag(tag, true)) return found;
  }
  return nullptr;
}

SocketHandlerTagData* SocketHandlerBase::HasTag(std::string_view socketTagName, bool exactComparison) {
  // Unless it has to be exact, an empty text would fit the first entry that has a tag.
  if (socketTagName.empty()) return nullptr;
  return FirstTagData([&](const SocketHandlerTagData& data) {
    return data.tag && data.tag->IsCalled(socketTagName, exactComparison);
  });
}

void SocketHandlerBase::SetActiveTagData(SocketTag* tag, bool active) {
  // Disabled entries must be found too, or none could be switched on again.
  if (SocketHandlerTagData* data = HasTag(tag, true)) data->enabled = active;
}

// --- what sockets tell ---

void SocketHandlerBase::ReceivingBySocket(Socket* socket) {
  // Set before anyone is told, so InSocket() already holds for listeners while the item is on its
  // way.
  CurrentSocket = socket;
  SendReceiveRemoveTarget.Invoke(socket->transform);
  Tell(onReceivingBySocket, socketReceiving, socket);
}

void SocketHandlerBase::RemovedFromSocket(Socket* socket, bool setNullParent) {
  if (setNullParent) transform->SetParent(nullptr);
  SendReceiveRemoveTarget.Invoke(socket->transform);
  Tell(onRemovedFromSocket, socketRemove, socket);
  // Cleared last, so that listeners can still ask which socket it was.
  CurrentSocket = nullptr;
}

void SocketHandlerBase::OnOverSocketEnter(Socket* socket, ZoneEventData* zone, DraggableEventData* event) {
  SendEnterExitTarget.Invoke(socket->transform);
  Tell(onOverSocketEnter, socketEnter, socket, zone, event);
}

void SocketHandlerBase::OnOverSocketExit(Socket* socket, ZoneEventData* zone, DraggableEventData* event) {
  SendEnterExitTarget.Invoke(socket->transform);
  Tell(onOverSocketExit, socketExit, socket, zone, event);
}

void SocketHandlerBase::OnOverSocketStay(Socket* socket, ZoneEventData* zone, DraggableEventData* event) {
  onOverSocketStay(socket, zone, event);
}
