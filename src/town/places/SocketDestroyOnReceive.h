#pragma once

#include "engine/objects/Routine.h"
#include "framework/events/FrameworkEvent.h"

class Draggable;
class Socket;
class SocketHandlerBase;

// A place that swallows what it gets, with all that lies on it: a bin, a mouth, a shredder. Things come back
// to where they belong after a while, unless they are gone for good.
class SocketDestroyOnReceive : public Component {
 public:
  MAYBE Ref<Socket> socket;  // the first one on its object or below unless set
  bool destroyForever = false;
  bool destroyInactiveChilds = false;    // saves have it; what is hidden goes too
  bool destroyInstant = true;            // otherwise one after the other
  float childrenDestroyInterval = 0.5f;  // seconds
  FrameworkEventTransform ItemBeforeDestroyed;
  MAYBE std::vector<Ref<Draggable>> draggables;  // that wait for it. What is taken out in time is saved

  Event<Draggable*> OnItemBeforeDestroyed;

 private:
  void OnStart() override;
  void OnEnable() override { Work(); }
  void Receive(SocketHandlerBase* handler);
  void Work();
  Routine DestroyChildren();
  void DestroyItem(Draggable* item);
  void LeaveContentBehind(const Draggable* item);
  void CutLoose(const Draggable* item);

  RoutineHandle _working;
};
