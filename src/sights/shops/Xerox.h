#pragma once

#include "town/components/SimpleSpawner.h"

struct DraggableEventData;
class Socket;
class SocketHandlerBase;
struct ZoneEventData;

// Copies the paper that lies in it, with all that is on it.
class Xerox : public Component {
 public:
  MAYBE Ref<SimpleSpawner> spawner;
  MAYBE Ref<Socket> socket;         // for the original, and nothing but paper
  MAYBE Ref<Socket> spawnInSocket;  // for its copies

  void CopyObject();

 private:
  void OnStart() override;
  bool IgnoreSocket(SocketHandlerBase* item, ZoneEventData*, DraggableEventData*);
};
