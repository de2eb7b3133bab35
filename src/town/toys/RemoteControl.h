#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "framework/interaction/Clickable.h"

class RemoteControlledToy;

// Four arrows that steer a toy. It waits hidden below the toy, and stands before the room while a child uses
// it: until a finger touches anything else.
class RemoteControl : public Component {
 public:
  Ref<Clickable> left, right, up, down;
  Vector2 mainCameraPos;               // its place, from the middle of the view
  Ref<SpriteRenderer> spriteRenderer;  // all of it belongs to the remote, also between the arrows
  Ref<AudioClip> clickSound;

  void Initialize(RemoteControlledToy* toy);
  void Toggle(bool enable);
  void PlayClickSound();
  RemoteControlledToy* Toy() const { return _toy; }

 private:
  void PutAway() { Toggle(false); }
  void Touched(Vector2 place);

  Ref<RemoteControlledToy> _toy;
};
