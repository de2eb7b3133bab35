#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/text/TextMesh.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/actions/ActionTransform.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Clickable.h"

// What is seen of a washing machine, and what a finger meets there. It belongs to the scenery.
class RUNTIME WasherBody {
 public:
  // The parts of the body, by the numbers of its children.
  struct Parts {
    int drum, button, tray, timer, takeOut, lamp;
  };

  // False when one is missing.
  bool Find(const SceneObject* body, const Parts& parts);
  ActionSpriteAnimator* Door() const { return _door; }
  Clickable* Button() const { return _button; }
  Clickable* TakeOut() const { return _takeOut; }
  Transform* Cloths() const { return _drum->transform->Child(0); }

  void Lock(bool locked) const;
  void ShutTray() const;
  void Begin(Sprite* lampOn) const;  // it foams if there is soap in the tray
  void ShowTime(int tenMinutes) const;
  void End(Sprite* lampOff) const;  // the soap is gone

 private:
  Ref<ActionSpriteAnimator> _door;
  Ref<ActionTransform> _drum, _shake;
  Ref<Clickable> _button, _tray, _takeOut;
  Ref<TextMesh> _timer;
  Ref<SpriteRenderer> _lamp;
  Ref<ParticleSystem> _splashes;
  Ref<DataHolderBool> _hasSoap;
};
