#pragma once

#include "framework/actions/ActionSceneObjectSwap.h"
#include "framework/actions/modules/ActionModuleSpriteTint.h"
#include "framework/interaction/DraggableEventSubscriber.h"

class AudioClip;
class DraggableBase;
class PlacementCollider;
class Socket;

// Lets its item break when it falls far: it lies in pieces for a while, fades, and comes back whole where it
// belongs. What was in it breaks with it.
class DraggableBreaker : public DraggableEventSubscriber {
 public:
  ActionModuleSpriteTint fadeModule;             // of the pieces
  ActionModuleSceneObjectSwap objectSwapModule;  // from the whole picture to the pieces
  float brokenDuration = 5;                      // seconds
  float fadeDuration = 0.3f;
  float minBreakDistance = 1;  // world units that it has to fall
  bool shouldDestroyChildren = true;
  Ref<AudioClip> sound;
  FrameworkEvent BreakStarted, BreakEnded;

  Event<> OnBreakStarted, OnBreakEnded;

  void Break(bool ignoreMinDistance, bool playSound, bool brokenByParent);

 private:
  void OnCreate() override;
  void OnEnable() override { MeasureFromHere(); }
  void OnStart() override;
  void OnPointerMoved(DragInputData) override { canBreak = true; }
  void OnSocketRemove(Socket*) override { MeasureFromHere(); }
  void OnDroppedInAir(DraggableBase*) override { MeasureFromHere(); }
  void OnBegunFall(DraggableBase*) override { MeasureFromHere(); }
  void OnGroundPlaced(PlacementCollider*) override { MeasureFromHere(); }
  void OnGroundDropped(const ContactReport&) override;

  void MeasureFromHere() { _originalY = transform->Position().y; }
  Transform* Pieces() const;
  void FadeOut();
  void EndBreak();

  STORED bool canBreak = false;     // a child has carried it, and it has not landed since
  STORED bool shouldBreak = false;  // it lies in pieces

  float _originalY = 0;  // from where it falls
};
