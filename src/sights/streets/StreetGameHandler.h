#pragma once

#include "engine/objects/SceneObject.h"

// A street looks different in two games of the family: shows what belongs to the third one, or to the second.
class StreetGameHandler : public Component {
 public:
  MAYBE std::vector<Ref<SceneObject>> nimbra3Activate, nimbra3Deactivate;

  void Execute();
  void Revert();

 private:
  void Show(bool isThird);
};
