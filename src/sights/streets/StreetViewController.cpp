/*
 * Applies one version of the street to the room: limits, end pieces, camera, and what is hidden.
 * Hidden things lie in two places, a list in the version itself and one entry, at the version's
 * index, in a holder reached through a GUID. The values come from currentVersion but the entry
 * from currentIndex, so the two have to be set together.
 */
#include "sights/streets/StreetViewController.h"

#include "engine/maths/Lists.h"
#include "framework/actions/DataHolders.h"
#include "framework/utility/Debug.h"

namespace {

void ShowAll(const std::vector<Ref<SceneObject>>& objects, bool isShown) {
  for (SceneObject* one : Existing(objects)) one->SetActive(isShown);
}

void PutAtEnd(Transform* effector, float x) { effector->SetPosition({x, effector->Position().y, 0}); }

}  // namespace

void StreetViewController::UpdateStreet() {
  // Has to come before the hiding: what two versions both hide would otherwise be shown again.
  ResetSceneObjects();
  streetViewRoom->LeftLimit = currentVersion.roomLimits.x;
  streetViewRoom->RightLimit = currentVersion.roomLimits.y;
  PutAtEnd(leftEffector, streetViewRoom->LeftLimit);
  PutAtEnd(rightEffector, streetViewRoom->RightLimit);
  streetViewRoom->CameraPositionInRoom = currentVersion.initialCameraPosition;
  ShowAll(currentVersion.deactivateFromOwnScene, false);
  SetHeldActive(currentIndex, false);
}

void StreetViewController::ResetSceneObjects() {
  if (!otherSceneTransformHolder.SceneObject() && !streetViewRoom->IsLoaded()) {
    Debug::LogWarning("if your otherSceneTransformHolder is not null, please load " +
                      streetViewRoom->SaveHierarchy.GetSceneName() + " and then press the button again");
  }
  for (int index = 0; index < Count(streetVersions); ++index) {
    if (index == currentIndex) continue;
    ShowAll(streetVersions[index].deactivateFromOwnScene, true);
    SetHeldActive(index, true);
  }
}

void StreetViewController::SetHeldActive(int index, bool active) const {
  const SceneObject* holder = otherSceneTransformHolder.SceneObject();
  if (!holder || !streetViewRoom->IsLoaded()) return;
  const auto& held = holder->Get<DataHolderTransform>()->values;
  // A version may have no entry, or an empty one; then nothing more is switched.
  if (index < Count(held) && held[index]) {
    held[index]->object->SetActive(active);
  }
}
