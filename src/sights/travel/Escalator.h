#pragma once

#include "framework/actions/ActionBaseAnimator.h"
#include "framework/identity/GuidComponent.h"

class Socket;

// Stairs that carry up whatever is put onto the bottom step. Each thing rides on a carrier of its own, which
// leaves when the steps begin a new round.
class Escalator : public Component {
 public:
  MAYBE Ref<Socket> mainSocket;     // the bottom step
  Ref<SceneObject> socketToSpawn;   // a carrier: a socket, and an ActionTransform that moves it
  Ref<Transform> socketsParent;     // of all carriers
  Vector2 spawnPosition;            // in the world
  GuidReference animatorReference;  // to the steps, an ActionBaseAnimator

 private:
  void OnStart() override;
  void CloseStep() { SetStepOpen(false); }
  void OpenStep() { SetStepOpen(true); }
  void SetStepOpen(bool isOpen);
  void SendNextUp(ActionBaseAnimator* steps, int index);
  void SendUp(SceneObject* passenger);
  void Rest();
};
