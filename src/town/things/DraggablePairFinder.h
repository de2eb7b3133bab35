#pragma once

#include "framework/identity/KeyTag.h"
#include "framework/interaction/DraggableSocketHandler.h"

class Draggable;
class Socket;

// Lets two things notice that they are in place on the same carrier: both earrings on one head, both
// batteries in one robot.
class DraggablePairFinder : public Component {
 public:
  std::vector<Ref<SocketTag>> triggeringSocketTags;  // in these it looks for its partner
  std::vector<Ref<SocketTag>> searchedSocketTags;    // which is in one of these
  MAYBE Ref<KeyTag> identifierKeyTag;                // the same for both; none is the same as none
  FrameworkEventTransform PairFound, PairLost;       // with the partner's transform
  MAYBE Ref<DraggablePairFinder> foundPair;

  Event<Transform*> OnPairFound, OnPairLost;

  void OtherPairFoundUs(DraggablePairFinder* otherPair);
  void OtherPairLostUs();

 private:
  void OnCreate() override;
  void FindPair(Socket* socket);
  void LosePair(Socket* socket);
  const Draggable* Carrier() const;

  Ref<DraggableSocketHandler> _handler;
};
