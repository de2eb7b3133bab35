#pragma once

#include "framework/actions/modules/ModuleDraggableLookAt.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "town/things/ToolEffect.h"

class Socket;

// Turns a held item to the socket under it that it may not stay in, `hoverOnly`: a torch to a dark hole, a
// hair dryer to a head.
class DraggableLookAt : public Component {
 public:
  MAYBE Ref<Transform> sprites;  // what turns; the first child unless set
  Ref<AudioClip> sound;
  MAYBE Ref<ParticleSystemEntity> particleEntity;
  float clampMinDegrees = -90;
  float clampMaxDegrees = 90;
  float animateSpeed = 12;

 private:
  void OnStart() override;
  void LookAt(Socket* socket);
  void LookAway(Socket* socket);

  Ref<DraggableSocketHandler> _handler;
  ModuleDraggableLookAt _look;
  ToolEffect _effect;
};
