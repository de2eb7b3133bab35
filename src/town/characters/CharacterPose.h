#pragma once

#include <functional>
#include <vector>

#include "engine/objects/Ref.h"
#include "town/characters/CharacterController.h"

// Somebody stands still for her picture, far away from everything. When this ends, however that comes about,
// she is back in her place and does what she did before.
class RUNTIME CharacterPose {
 public:
  explicit CharacterPose(CharacterController* character);
  ~CharacterPose();
  CharacterPose(const CharacterPose&) = delete;
  CharacterPose& operator=(const CharacterPose&) = delete;

  void Stand();  // on both feet, with open eyes, in plain light

 private:
  void OpenEyes();
  void Unlight();

  Ref<CharacterController> _character;
  std::vector<std::function<void()>> _undo;
};
