/*
 * Sends what lies on the bottom step upwards, each thing on a freshly copied carrier. A thing
 * received there switches the step's collider off, and its removal switches it on again. When the
 * steps' animation reaches index 0, SendNextUp passes the first guest to SendUp, and the end of
 * the carrier's ride calls GetOff. Before a save, Rest ends all rides early.
 */
#include "sights/travel/Escalator.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "engine/physics/Collider2D.h"
#include "framework/actions/ActionTransform.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/space/TransformExtensions.h"

namespace {

void GetOff(Socket* carrier) {
  // Guests are taken off first, or whatever still hung below the carrier would be destroyed with
  // it.
  carrier->TryToRemoveAll(true, false);
  Destroy(carrier->object);
}

}  // namespace

void Escalator::OnStart() {
  if (!mainSocket) return;  // nothing rides up
  if (auto* steps = animatorReference.Get<ActionBaseAnimator>()) {
    steps->OnAnimationChange += {this, &Escalator::SendNextUp};
  }
  mainSocket->onReceivedHandlerBase += {this, &Escalator::CloseStep};
  mainSocket->onRemovedHandlerBase += {this, &Escalator::OpenStep};
  BeforeSave({this, &Escalator::Rest});
}

void Escalator::SetStepOpen(bool isOpen) { ComponentSetActive<Collider2D>(mainSocket, isOpen); }

void Escalator::SendNextUp(ActionBaseAnimator*, int index) {
  const std::vector<SocketHandlerBase*> waiting = GuestsOf({mainSocket});
  if (index == 0 && !waiting.empty()) SendUp(waiting.front()->object);
}

void Escalator::SendUp(SceneObject* passenger) {
  // Counted before the copy is made, so the new carrier does not count itself: with two sockets
  // there already it gets order 2.
  const int order = Count(socketsParent->object->AllBelow<Socket>());
  SceneObject* carrier = Copy(socketToSpawn.Get(), spawnPosition, Quaternion::kIdentity, socketsParent);
  if (auto* group = carrier->Get<SortingGroup>()) group->sortingOrder = order;
  auto* socket = carrier->Get<Socket>();
  mainSocket->TryToRemoveAll(false, false);
  socket->TryToReceive(passenger);
  auto* ride = carrier->Get<ActionTransform>();
  // Without a ride the passenger stays on its carrier until Rest.
  if (!ride) return;
  ride->m_transform.OnExecuteEnd += {socket, [socket] { GetOff(socket); }};
  ride->Execute();
}

// Nobody knows after a load who was on the way: all get off at the top.
void Escalator::Rest() {
  for (Socket* carrier : socketsParent->object->AllBelow<Socket>()) {
    if (auto* ride = carrier->Get<ActionTransform>()) ride->Halt(true);
    GetOff(carrier);
  }
}
