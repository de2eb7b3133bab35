#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

class Socket;

// Seats people who fall onto something: a trigger tells it of them.
class Nimbra2WaterCharacterSocket : public Component {
 public:
  Ref<Socket> socket;

  // Of whom it is a part, or nullptr.
  static SceneObject* GetCharacterSceneObject(const SceneObject* characterSceneObject);
  void TryToSetCharacterInSocket(SceneObject* target);
};
