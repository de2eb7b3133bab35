#pragma once

#include "engine/objects/Routine.h"
#include "framework/identity/KeyTag.h"

class Nimbra15FishMovement;

// Keeps a pond stocked: whatever kind of fish is missing when a child comes in swims there again. It also
// knows which things are fish, and go back to the others when they fall into the water.
class Nimbra15FishHandler : public Component {
 public:
  MAYBE std::vector<Ref<SceneObject>> fishSceneObjects;  // one of each kind; a DataHolderInt has its number
  Ref<KeyTag> fishKeyTag;
  Ref<Nimbra15FishMovement> fishMovement;

  // Whether it is a fish that belongs there. Then it is on its way.
  bool ReturnToWater(SceneObject* collisionSceneObject);
  void MakeTheFishDraggable(Transform* fishTransform, bool resetRotation);

 private:
  void OnStart() override;
  void BringMissingFish();
  bool IsInWater(const SceneObject* kind) const;
  Routine InstantiateSeaItems(Ref<SceneObject> kind);
  Routine ResetToFishBehaviour(Ref<SceneObject> fish);

 public:
  // Kept for files.
  KEPT_BEFORE(fishKeyTag) MAYBE Ref<Transform> waterTransform;
  KEPT_BEFORE(fishMovement) MAYBE Ref<KeyTag> netKeyTag, fishingRodKeyTag;
};
