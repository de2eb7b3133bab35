#pragma once

#include "engine/physics/Physics.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/interaction/SocketTag.h"
#include "town/characters/CharacterController.h"

// While it runs, it takes away one piece of litter after the other that lies on the floor below its nozzle.
class VacumCleaner : public Component {
 public:
  Ref<Transform> target;            // the nozzle
  MAYBE Ref<Transform> vaccumSelf;  // is no litter: its own object unless set
  float radius = 0.1f;              // around the nozzle, world units
  bool started = false;
  float delay = 3;  // seconds before each piece
  LayerMask whatToHit{};
  Ref<SocketTag> trashTag;                      // what is litter has it
  std::vector<Ref<SocketTag>> socketTagIgnore;  // whatever has one of these stays
  FrameworkEvent onSucc;                        // it has taken something
  FrameworkEvent OnStarted, OnStopped;

  void SetStarted(bool start);
  void CheckCharacter(bool start);  // only where somebody stands on the same object
  void UpdateStarted();
  void UpdateSucc();

 private:
  void OnStart() override;
  bool IsLitter(SocketHandlerBase* thing) const;

  Ref<CharacterController> _character;
  bool _wasUpdated = false;
};
