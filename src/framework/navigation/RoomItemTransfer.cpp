#include "framework/navigation/RoomItemTransfer.h"

#include "engine/time/PerGame.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/utility/Debug.h"

namespace {

PerGame<std::vector<Ref<RoomItemReceiver>>> receivers;

}  // namespace

RoomItemTransfer::~RoomItemTransfer() = default;

// --- sending ---

void RoomItemSender::OnStart() {
  if (socket) socket->onReceivedHandlerBase += {this, &RoomItemSender::OnReceived};
}

void RoomItemSender::OnReceived() {
  if (autoTransfer) TranferItem();
}

void RoomItemSender::TranferItem() {
  const auto* rooms = Find<RoomManager>();
  Room* room = rooms ? rooms->CurrentRoom() : nullptr;
  if (!room || !socket) return;
  if (goToRoomName.empty() || goToRoomName == room->name) {
    return Debug::LogWarningCat(Class().name, " has no other room to send things to: ", this);
  }
  const std::vector<SocketHandlerBase*> items = GuestsOf({socket});
  for (auto item = items.rbegin(); item != items.rend(); ++item) {
    if (socket->TryToRemove(*item, false, true)) Send(*item, *room);
  }
}

void RoomItemSender::Send(SocketHandlerBase* item, Room& from) {
  auto* holder = item->object->GetOrAdd<RoomItemTransferTagHolder>();
  holder->originalRoomName = from.name;
  holder->goToRoomName = goToRoomName;
  const bool isSent = Guarded("sending a thing to another room", this,
                              [&] { from.RoomSaver().MoveSceneObjectToRoom(item->object, goToRoomName); });
  if (isSent) return;
  DestroyNow(holder);  // the disk is full: the child gets it back
  item->DropInFront(socket->zone);
}

// --- receiving ---

void RoomItemReceiver::OnCreate() { receivers->push_back(this); }
void RoomItemReceiver::OnDestroy() { std::erase(*receivers, Ref<RoomItemReceiver>(this)); }

bool RoomItemReceiver::TryToSpawn(RoomItemTransferTagHolder* holder) {
  for (RoomItemReceiver* receiver : *receivers) {
    if (receiver->originalRoomName != holder->originalRoomName) continue;
    receiver->Spawn(holder);
    return true;
  }
  return false;
}

void RoomItemReceiver::Spawn(RoomItemTransferTagHolder* holder) {
  SceneObject* item = holder->object;
  switch (receiveBehaviour) {
    case ReceiveBehaviour::SetPosition:
      PutDown(item, beginFall);
      break;
    case ReceiveBehaviour::AddToSocket:
      if (!TryToPutIntoSocket(item)) PutDown(item, true);  // it would hang in the air
      break;
    case ReceiveBehaviour::Nothing:
      break;
  }
  OnItemSpawned(item->Get<Draggable>());
  ItemSpawned.Invoke(item->transform);
}

bool RoomItemReceiver::TryToPutIntoSocket(SceneObject* item) {
  if (socket) return socket->TryToReceive(item, nullptr, nullptr, ReceivingSetting::DisableTweens());
  Debug::LogWarningCat(Class().name, " ReceiveBehaviour set to AddToSocket but no socket defined!");
  return false;
}

void RoomItemReceiver::PutDown(SceneObject* item, bool falls) {
  item->transform->SetPosition(transform->Position());
  if (!falls) return;
  if (auto* draggable = item->Get<Draggable>()) return draggable->BeginFall();
  Debug::LogWarningCat(Class().name, " beginFall checked but no draggable!");
}
