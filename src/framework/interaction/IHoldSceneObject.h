#pragma once

#include "framework/interaction/ReceivingSetting.h"

class SceneObject;

// A place that keeps things: a socket, a shelf.
class IHoldSceneObject {
 public:
  virtual ~IHoldSceneObject() = default;

  virtual bool CanHold(SceneObject* sceneObject) = 0;
  virtual bool IsHoldingMe(SceneObject* sceneObject) = 0;
  virtual void HoldMe(SceneObject* sceneObject, const ReceivingSetting& receivingSetting) = 0;
};
