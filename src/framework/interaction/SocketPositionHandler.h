#pragma once

#include <span>
#include <vector>

#include "engine/maths/Vector.h"
#include "engine/physics/Collider2D.h"

class Draggable;
struct ReceiveData;
class SocketBase;
struct ZoneEventData;

// Where an item goes in a socket.
namespace SocketPositionHandler {

// The first of the socket's colliders that lies under the item, or that of the zone.
Collider2D* GetReceivingCollider(const SocketBase* socket, const ZoneEventData& zoneEventData);
// Those under the item that belong to the socket.
void GetEligibleColliders(const SocketBase* socket, std::span<const Ref<Collider2D>> overlapping,
                          std::vector<Collider2D*>& eligible);

// The way from the snap point, which `data` must have, to the item's pivot.
Vector2 CalculateDraggablePositionInSocket(const Draggable* draggable, const ReceiveData& data,
                                           const Collider2D* receivingCollider);

}  // namespace SocketPositionHandler
