/*
 * Keeps copies of a thing in other sockets for as long as the original is in its own. The same
 * component runs in both roles, and `original` tells them apart: it is null in the original, which
 * lists its copies in `clones`. Receiving the original fills the matching sockets below a parent
 * of its socket, and removing it destroys the copies. Removing a copy instead takes the original
 * out of its socket and, if the copy was held, puts it into the hand.
 */
#include "town/things/DraggableTwins.h"

#include "engine/objects/Copy.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/utility/Debug.h"
#include "framework/utility/space/TransformExtensions.h"

namespace {

// Names of previews tell what they are.
constexpr std::string_view kPreview = "Preview";
constexpr std::string_view kHideOthers = "HideOthers";

}  // namespace

void DraggableTwins::OnCreate() {
  if (!socketHandlerBase) socketHandlerBase = Get<SocketHandlerBase>();
  if (!socketHandlerBase) return Debug::LogErrorCat(Name(), " missing SocketHandlerBase component!");
  socketHandlerBase->onReceivedBySocket += {this, &DraggableTwins::AddTwins};
  socketHandlerBase->onRemovedFromSocket += {this, &DraggableTwins::RemoveTwins};
}

void DraggableTwins::AddTwins(Socket* socket) {
  if (!IsEnabled()) return;
  if (original) {
    // An original makes copies only while it has none, so being received again does not double
    // them.
    if (IsMarked(kHideOthers)) socket->DeactivateAllElements(socketHandlerBase);
  } else if (clones.empty() && (originalSocketTags.empty() || socket->HasTag(originalSocketTags))) {
    FindSocketAndInstantiate(socket);
  }
}

void DraggableTwins::FindSocketAndInstantiate(Socket* socket) {
  const Transform* root = GetNthParent(socket, nthSocketParent);
  if (!root) return Debug::LogErrorCat(Name(), " socket has no parent");
  DestroyClones(true);
  for (Socket* other : root->object->AllBelow<Socket>(Inactive::Include)) {
    if (other == socket || !other->HasTag(cloneSockets) || !MayGetTwin(other)) continue;
    if (InstantiateTwinInSocket(other)) continue;
    Debug::LogWarningCat(Description(), " unable to add clone to ", other->Name());
  }
}

bool DraggableTwins::InstantiateTwinInSocket(Socket* foundSocket) {
  DraggableTwins* clone = Copy(this, foundSocket->transform);
  clone->transform->SetLocalScale(Vector3::kOne);
  // The links have to be right before TryToReceive, since the copy listens to its handler too:
  // with `original` set, AddTwins takes it for a copy and makes no further ones. Clearing `clones`
  // drops earlier copies that came along from the original's list.
  clone->original = this;
  clone->clones.clear();
  clone->socketHandlerBase->CurrentSocket = nullptr;  // where the original is
  clone->socketHandlerBase->takesRoom = socketHandlerBase->takesRoom;
  ReceivingSetting setting = ReceivingSetting::DisableTweens();
  setting.ignoreMaxLimit = IsMarked(kPreview);
  if (foundSocket->TryToReceive(clone->socketHandlerBase, nullptr, nullptr, setting)) {
    clones.push_back(clone);
    return true;
  }
  Destroy(clone->object);
  return false;
}

void DraggableTwins::RemoveTwins() {
  if (!IsEnabled()) return;
  original ? GiveOriginal() : DestroyClones(false);
}

// The child pulled at this copy.
void DraggableTwins::GiveOriginal() {
  // Kept in a local, and `isHeld` is read early, because the discard below can lead through the
  // original's RemoveTwins to DestroyClones, which clears `original` and destroys this copy.
  DraggableTwins* twin = original;
  twin->transform->SetPosition(transform->Position());
  auto* item = twin->Get<Draggable>();
  const bool isHeld = !IsMarked(kPreview) && Get<Draggable>()->IsInHand();
  twin->socketHandlerBase->DiscardFromCurrentSocket(!isHeld);
  if (!isHeld) return;
  item->skipNextTap = true;  // the drag goes on, however soon it ends
  PutIntoHand(this, item, transform->Position());
}

void DraggableTwins::DestroyClones(bool silent) {
  // The list is emptied first, so calls that come back here during the loop find nothing to
  // destroy twice.
  for (DraggableTwins* clone : Existing(std::exchange(clones, {}))) {
    // Otherwise the discard below would reach GiveOriginal through RemoveTwins and pull the
    // original out as well.
    clone->original = nullptr;  // it goes without giving anything
    SocketHandlerBase* handler = clone->socketHandlerBase;
    if (Socket* socket = handler->CurrentSocket) {
      if (clone->IsMarked(kHideOthers)) socket->ActivateAllElements();
      if (silent) socket->ForceRemoveFromElements(handler);
    }
    if (!silent) handler->DiscardFromCurrentSocket(false);
    Destroy(clone->object);
  }
}

void DraggableTwins::InstantiateClones() {
  if (!IsEnabled()) return;
  for (const DraggableTwins* clone : Existing(clones)) {
    // Copies outside a socket are skipped, as there is no place to put another one.
    if (clone->socketHandlerBase->InSocket()) {
      Copy(clone, clone->socketHandlerBase->CurrentSocket->transform);
    }
  }
}
