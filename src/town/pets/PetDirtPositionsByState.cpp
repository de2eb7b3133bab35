/*
 * Places and shows the dirt spots listed for one pet state, or hides them; entries whose object is
 * unset are passed over.
 */
#include "town/pets/PetDirtPositionsByState.h"

void PetDirtPositionsByState::Show() const {
  for (const auto& [spot, position, angle] : dirtSceneObjects) {
    if (!spot) continue;
    spot->SetActive(true);
    spot->transform->SetLocalPosition(Vector3(position));
    spot->transform->SetLocalAngle(angle);
  }
}

void PetDirtPositionsByState::Hide() const {
  for (const auto& dirt : dirtSceneObjects) {
    if (dirt.sceneObject) dirt.sceneObject->SetActive(false);
  }
}
