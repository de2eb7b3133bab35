#pragma once

#include "framework/events/FrameworkEvent.h"

class Draggable;
class Room;
class Socket;
class SocketHandlerBase;

// Travels with a thing that has been sent, until the other room has put it down.
class RoomItemTransferTagHolder : public Component {
 public:
  std::string originalRoomName;
  std::string goToRoomName;
};

// One end of the way on which things go to another room without the child: a postbox, a mail tray.
class RoomItemTransfer : public Component {
 public:
  ~RoomItemTransfer() override = 0;

  Ref<Socket> socket;
};

// Sends what lies in its socket to another room, of this game or another one of the family. It is there when
// somebody comes.
class RoomItemSender : public RoomItemTransfer {
 public:
  std::string goToRoomName;
  bool autoTransfer = true;  // as soon as a thing has come to its place

  void TranferItem();

 private:
  void OnStart() override;
  void OnReceived();
  void Send(SocketHandlerBase* item, Room& from);
};

// Puts down what a sender in another room has sent here.
class RoomItemReceiver : public RoomItemTransfer {
 public:
  enum class ReceiveBehaviour { SetPosition = 0, AddToSocket = 1, Nothing = 2 };

  std::string originalRoomName;  // where the things come from
  ReceiveBehaviour receiveBehaviour = ReceiveBehaviour::SetPosition;
  bool beginFall = true;  // from its place
  std::vector<Ref<RoomItemReceiver>> spawnPoints;
  FrameworkEventTransform ItemSpawned;

  Event<Draggable*> OnItemSpawned;

  // False when nothing here receives from that room.
  static bool TryToSpawn(RoomItemTransferTagHolder* holder);
  void Spawn(RoomItemTransferTagHolder* holder);

 private:
  void OnCreate() override;
  void OnDestroy() override;
  bool TryToPutIntoSocket(SceneObject* item);
  void PutDown(SceneObject* item, bool falls);
};
