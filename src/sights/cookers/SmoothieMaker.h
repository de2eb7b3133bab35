#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "framework/interaction/Clickable.h"
#include "framework/shell/sound/LoopedSound.h"

class Draggable;
class Socket;
class SocketHandlerBase;

// Mixes the fruits in the cup that stands on it into a drink of their colour. Its cup has a socket for them,
// an animator whose target shows the whirl, and a flag in a DataHolderBool while it stands here.
class SmoothieMaker : public Component {
 public:
  static constexpr float kBlending = 5.4f;  // seconds

  Ref<Socket> socket;  // for the cup
  Ref<Clickable> clickable;
  Ref<SceneObject> redButton;  // seen while it works
  Ref<AudioClip> buttonClick, blenderLoop, blenderStop;
  bool isOn = false;

 private:
  void OnStart() override;
  void GoOn();
  void PutInOrder();
  void PrepareCup(Draggable* cup, bool isHere);
  void LoseCup(SocketHandlerBase* cup);
  Draggable* Cup() const;

  void Start();
  void FinishBlending();
  Color BlendColor(Draggable* cup, SpriteRenderer* whirl) const;

  LoopedSound _whirring;
};
