// How items are removed, how they come back to where they belong, and what a save finds of them.

#include "engine/physics/Rigidbody2D.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "framework/rooms/RoomManager.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/shell/InputManager.h"
#include "framework/utility/Debug.h"

namespace {

constexpr float kGrowTime = 0.5f;  // seconds

}  // namespace

// --- removal ---

void Draggable::DestroyMe(bool forever, bool scaleDown, bool deactivate) {
  if (destroyOnlyIfActive && !object->IsActiveInHierarchy()) return;
  if (forever || destroyForever) {
    SendGuestsHome();
    Destroy(object);
  } else if (!LeaveForAWhile(scaleDown, deactivate)) {
    return;
  }
  onDestroyed(this);
  // Whoever held it may go elsewhere meanwhile.
  if (isRespawning && !IsHeldBy(Home())) transform->SetParent(nullptr);
}

// Such as a mushroom on a pizza that has been eaten up.
void Draggable::SendGuestsHome() {
  for (Draggable* guest : object->AllBelow<Draggable>(Inactive::Include)) {
    const bool hasHome = guest->originalParent.HasIdentifier() && guest->object->IsSaved();
    const Component* home = guest->Home();
    if (guest == this || guest->destroyForever || !hasHome) continue;
    if (home && home->transform->IsBelow(transform)) continue;  // a part of this one
    if (auto* handler = guest->Get<SocketHandlerBase>()) handler->DiscardFromCurrentSocket(false);
    guest->transform->SetParent(nullptr);
    guest->DestroyMe(false, false, true);
  }
}

bool Draggable::LeaveForAWhile(bool scaleDown, bool deactivate) {
  InputManager* input = Find<InputManager>();
  if (!input) {
    Debug::LogErrorCat(Class().name, " could not find input manager. Find a framework dev! Obj: ", Name());
    return false;
  }
  input->DropInput(this);
  EndFall();
  if (!originalParent.HasIdentifier()) {  // it would never come back
    Debug::LogWarningCat(Class().name, " can not respawn: no original parent for ", object);
    return true;
  }

  Transform* looks = transform->FirstChild();
  if (scaleDown && looks) looks->SetLocalScale({});
  if (deactivate) object->SetActive(false);
  Rest();
  draggableRigidbody2D->simulated = false;
  StopRespawnProcess();
  isRespawning = true;

  // What belongs elsewhere goes there with the next save, unless there is a place for it here.
  Room* room = RoomManager() ? RoomManager()->CurrentRoom() : nullptr;
  const bool hasPlace = !room || IsOriginallyFromThisRoom() ||
                        std::ranges::any_of(alternateParentsIdentifiers,
                                            [this](RComponent& parent) { return FindParent(parent); });
  if (hasPlace) {
    Invoke(&Draggable::Respawn, respawnInterval);
  } else {
    room->AddToDestroyList(RoomManager()->AssetDatabase().GetIdentifier(object->InstanceId()), object);
  }
  return true;
}

// --- the way back ---

void Draggable::TryToRespawn(bool force) {
  if (force) {
    Respawn();
  } else if (isRespawning) {
    Invoke(&Draggable::Respawn, respawnInterval);
  }
}

void Draggable::StopRespawnProcess() {
  isRespawning = false;
  CancelInvoke(&Draggable::Respawn);
  ListenToSockets(false);
}

void Draggable::Respawn() {
  StopRespawnProcess();
  isRespawning = true;
  if (auto* handler = Get<DraggableSocketHandler>()) handler->DiscardFromCurrentSocket(false);

  Component* parent = Home();
  auto* holder = dynamic_cast<IHoldSceneObject*>(parent);
  if (IsHeldBy(parent)) {
    BecomeWhole();
    ComeBack();
    _placementFall.SetInitialPlacement();
    onRespawned(this);
    return;
  }
  if (holder && RespawnIn(holder)) return;
  if (holder || !parent) {
    for (RComponent& alternate : alternateParentsIdentifiers) {
      const Component* other = FindParent(alternate);
      if (other && RespawnIn(other->Get<IHoldSceneObject>())) return;
    }
  }
  ListenToSockets(true);  // until there is room
  if (auto* socket = As<Socket>(parent)) socket->onAwaited(socket);
}

bool Draggable::IsHeldBy(Component* place) const {
  auto* holder = dynamic_cast<IHoldSceneObject*>(place);
  return holder && holder->IsHoldingMe(object);
}

// As on the first day: it stands where it was put then, and its place puts it right.
bool Draggable::RespawnIn(IHoldSceneObject* holder) {
  if (!holder || !holder->CanHold(object)) return false;
  BecomeWhole();
  transform->SetParent(dynamic_cast<Component*>(holder)->transform);
  transform->SetLocalPosition(initialLocalPosition);
  transform->SetLocalRotation(initialRotation);
  holder->HoldMe(object, ReceivingSetting::DisableTweens());
  _placementFall.SetInitialPlacement();
  ComeBack();
  return true;
}

void Draggable::ListenToSockets(bool listen) {
  const auto toggle = [&](auto& event) { event.Listen(listen, {this, &Draggable::Respawn}); };
  for (RComponent& alternate : alternateParentsIdentifiers) {
    if (auto* socket = As<Socket>(FindParent(alternate))) toggle(socket->onRemovedHandlerBase);
  }
  if (auto* socket = As<Socket>(Home())) {
    toggle(socket->onRemovedHandlerBase);
    toggle(socket->OnEnabled);
  }
}

void Draggable::BecomeWhole() {
  SetEnabled(true);
  object->SetActive(true);
  if (auto* looks = transform->FirstChild()) looks->object->SetActive(true);
  onBeforeRespawned(this);
}

void Draggable::ComeBack() {
  StopRespawnProcess();
  const auto* handler = Get<SocketHandlerBase>();
  const bool isInSocket = handler && handler->InSocket();  // which has made it as large as it has to be there
  Tweens::Scale(transform, isInSocket ? transform->LocalScale() : Vector3::kOne, kGrowTime)->onComplete +=
      {this, &Draggable::Arrive};
  if (auto* looks = transform->FirstChild()) Tweens::Scale(looks, 1, kGrowTime);
}

// Older versions have saved items that had just come back and were not told so yet: they are seen, but no
// finger would find them.
void Draggable::ArriveAtLast() {
  const auto hasComeTo = [this](RComponent& parent) {
    const auto* place = As<Socket>(FindParent(parent));
    return place && place->IsOpen() && IsHeldBy(FindParent(parent));
  };
  if (isRespawning || draggableRigidbody2D->simulated) return;
  if (transform->LocalScale().x == 0) return;  // it waits in a row that shows one
  if (hasComeTo(originalParent) || std::ranges::any_of(alternateParentsIdentifiers, hasComeTo)) Arrive();
}

void Draggable::Arrive() {
  const bool isCarried = IsInHand() && WasDragged();
  if (!isCarried) draggableRigidbody2D->simulated = true;
  RefreshColliders();
  onRespawned(this);
}

// --- saving ---

// A thing that floats in somebody's hand or in another thing has to lie somewhere when the room is opened
// again, and one that waits for a holder that leaves the room goes with it.
void Draggable::PrepareForSave(Room* room) {
  // What lights up below a held thing, or shows its place, is not to be found lit the next time.
  if (_isInHand) _zones.Leave(transform->Position().XY(), false);
  // Thrown along a whole street, it still flies. From here it falls straight down, now as the next time.
  draggableRigidbody2D->velocity = {};
  if (!isRespawning) {
    const Transform* parent = transform->Parent();
    if (!draggableRigidbody2D->simulated && parent && !parent->Get<Socket>()) {
      draggableRigidbody2D->simulated = true;
      BeginFall();
    }
    return;
  }
  const Component* holder = Home();
  if (!holder) return;
  const DraggableBase* above = holder->object->GetAbove<DraggableBase>(Inactive::Include);
  if (above && room->IsInDestroyList(above->object)) {
    room->AddToDestroyList(RoomManager()->AssetDatabase().GetIdentifier(object->InstanceId()), object);
  }
}
