#pragma once

#include "engine/objects/Routine.h"

class Draggable;
class SocketHandlerBase;

// What comes into the socket beside it sparkles, shrinks and gets black, before something else lets it
// vanish: a compost heap, a fire. It comes back as it was.
class BeforeDestroyHandler : public Component {
 public:
  float scaleTime = 0.2f;       // seconds
  MAYBE Ref<SceneObject> psGo;  // a template with a particle system

 private:
  void OnStart() override;
  void Receive(SocketHandlerBase* handler);
  void Burst(const Draggable* item) const;
  Routine Wither(Ref<SocketHandlerBase> handler);
};
