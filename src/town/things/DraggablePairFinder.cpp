#include "town/things/DraggablePairFinder.h"

#include <stdexcept>

#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/utility/ListExtensions.h"

void DraggablePairFinder::OnCreate() {
  _handler = Get<DraggableSocketHandler>();
  if (!_handler) {
    throw std::logic_error(
        "DraggablePairFinder needs to be put next to a DraggableSocketHandler to function on " +
        std::string(Name()) + "!");
  }
  _handler->onReceivedBySocket += {this, &DraggablePairFinder::FindPair};
  _handler->onRemovedFromSocket += {this, &DraggablePairFinder::LosePair};
}

const Draggable* DraggablePairFinder::Carrier() const {
  std::vector<Draggable*> above;
  object->GetAllAbove(above);
  return First(above, [this](const Draggable* one) { return one->object != object; });
}

void DraggablePairFinder::FindPair(Socket* socket) {
  const Draggable* carrier = socket->HasTag(triggeringSocketTags) ? Carrier() : nullptr;
  if (!carrier) return;
  std::vector<Socket*> places;
  carrier->object->GetAllBelow(places);
  for (const Socket* place : places) {
    if (!place->HasTag(searchedSocketTags) || place->HasElement(_handler)) continue;
    DraggablePairFinder* partner = nullptr;
    place->object->VisitBelow<DraggablePairFinder>([&](DraggablePairFinder* other) {
      return KeyTag::AreEqual(other->identifierKeyTag, identifierKeyTag) && (partner = other);
    });
    if (!partner) continue;
    OtherPairFoundUs(partner);
    partner->OtherPairFoundUs(this);
  }
}

void DraggablePairFinder::LosePair(Socket* socket) {
  const Ref<DraggablePairFinder> partner = foundPair;
  if (!partner || !socket->HasTag(triggeringSocketTags)) return;
  OtherPairLostUs();
  if (partner) partner->OtherPairLostUs();
}

void DraggablePairFinder::OtherPairFoundUs(DraggablePairFinder* otherPair) {
  foundPair = otherPair;
  Tell(PairFound, OnPairFound, otherPair->transform);
}

void DraggablePairFinder::OtherPairLostUs() {
  const Ref<DraggablePairFinder> partner = std::exchange(foundPair, nullptr);
  if (!partner) return;
  Tell(PairLost, OnPairLost, partner->transform);
}
