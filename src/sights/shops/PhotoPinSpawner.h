#pragma once

#include "engine/objects/Routine.h"

class Socket;
class SocketHandlerBase;

class PaperPinData {
 public:
  Ref<SceneObject> pin;
  Ref<SocketHandlerBase> socketHandlerBase;  // what hangs from it
};

// Beside the socket of a board: whatever is put there hangs from a pin.
class PhotoPinSpawner : public Component {
 public:
  std::vector<Ref<SceneObject>> pinTemplates;  // one of them
  bool discardOnAwake = true;                  // takes in anew what hangs there at first
  std::vector<PaperPinData> photoPinPairs;

 private:
  void OnStart() override;
  void PhotoSocketReceive(SocketHandlerBase* photo);
  void PhotoSocketRemove(SocketHandlerBase* photo);
  Routine WaitAndSpawn(Ref<SocketHandlerBase> photo);
  void SpawnNewPin(SocketHandlerBase* photo);

  Ref<Socket> photoFrameSocket;
};
