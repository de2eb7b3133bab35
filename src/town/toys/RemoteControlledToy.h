#pragma once

#include "framework/shell/sound/AudioController.h"

class Draggable;
class RemoteControl;

enum class RemoteToyDirections { Left, Right, Up, Down };

// A toy to be carried about like any other, until a tap brings up its remote control: then it drives, or
// flies, where the arrows send it, and the view goes along. The remote is below it. Its picture, the first
// child, looks to the left.
class RemoteControlledToy : public Component {
 public:
  float speed = 0.25f;        // times itself, and at most once: world units in a thirtieth of a second
  float roomLimitOffset = 1;  // world units that it stays away from the ends of the room, the floor and maxY
  float zRotationOnMove = 0;  // degrees by which it leans into its way
  float maxY = 7.5f;
  Ref<AudioClip> audioClip;  // of its motor
  bool loopAudio = true;

  void SetDirection(RemoteToyDirections direction) { _direction = direction; }
  void StartMoving();
  void StopMoving();
  bool ShouldMove() const { return _shouldMove; }

  // Out of anybody's hands; then a thing like any other again, which falls to the floor.
  void DisableDraggableComponent();
  void EnableDraggableComponent();

  void PlayAudioClip();
  void StopAudioClip();

 private:
  void OnStart() override;
  void OnUpdate() override;
  void OnDestroy() override;
  void DriveOff();
  void TakeViewAlong() const;
  void Lean();
  bool IsFree(Vector2 place) const;

  Ref<Draggable> _draggable;
  Ref<RemoteControl> _remote;
  Ref<AudioController> _motor;
  RemoteToyDirections _direction = RemoteToyDirections::Left;
  bool _shouldMove = false;
};
