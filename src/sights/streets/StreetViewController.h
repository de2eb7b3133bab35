#pragma once

#include "framework/identity/GuidComponent.h"
#include "framework/rooms/Room.h"

// For designers: gives a street that several games share the stretch and the looks that one of them has.
class StreetViewController : public Component {
 public:
  struct StreetVersions {
    std::string versionName;
    Vector2 roomLimits;                  // left, right
    float initialCameraPosition = 0.5f;  // in widths of the room
    MAYBE std::vector<Ref<SceneObject>> deactivateFromOwnScene;
  };

  std::vector<StreetVersions> streetVersions;
  Ref<Room> streetViewRoom;
  Ref<Transform> leftEffector, rightEffector;  // stand at the ends
  // Has a DataHolderTransform with one more thing to hide for each version, in the room's saved scene.
  GuidReference otherSceneTransformHolder;
  StreetVersions currentVersion;
  int currentIndex = 0;

  void UpdateStreet();
  void ResetSceneObjects();  // shows what the other versions hide

 private:
  void SetHeldActive(int index, bool active) const;
};
