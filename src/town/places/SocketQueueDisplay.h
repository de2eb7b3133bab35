#pragma once

#include "framework/interaction/Socket.h"

class Draggable;
class SocketHandlerBase;

// Shows one of its things at a time. When that one is taken, the next one comes after a while.
class SocketQueueDisplay : public Socket {
 public:
  enum class QueueType { LIFO = 0, FIFO = 1, Random = 2 };  // which one shows: the newest, the oldest, any

  float nextItemDelay = 10;  // seconds
  QueueType type = QueueType::LIFO;
  bool autoShowHide = true;  // otherwise others call what stands below
  FrameworkEvent queueItemBecameVisible, queueEmpty;

  Event<Draggable*> onQueueItemBecameVisible;
  Event<> onQueueEmpty;

  void ShowNextInQueue() { ShowNextInQueue(true); }
  Draggable* ShowNextInQueue(bool enableColliders);  // nullptr when there is none
  void HideQueueItems();
  void StartShowProcess();  // hides them, and shows the next one after the delay
  Draggable* LastEnabledItem() const { return _lastEnabledItem; }

 protected:
  void OnCreate() override;

 private:
  void ShowFirst(SocketHandlerBase* handler);
  void ShowNext(SocketHandlerBase* handler);
  void HideAgain(Draggable* item);

  STORED bool _showInvokeCalled = false;  // the next one is still to come
  STORED Ref<Draggable> _lastEnabledItem;
};
