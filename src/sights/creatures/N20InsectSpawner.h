#pragma once

#include "framework/actions/ActionBaseAnimator.h"
#include "framework/actions/ActionTransform.h"
#include "sights/creatures/N20Insect.h"

// Lets an insect out each time an action ends, such as that of its lid: each as often as it is listed, until
// somebody catches it.
class N20InsectSpawner : public Component {
 public:
  std::vector<Ref<N20Insect>> insectsToSpawn;  // they stand where the insects appear, and may be hidden
  Ref<Transform> firstDestination;             // near by
  std::vector<Ref<Transform>> targetDestinations;
  Ref<Transform> parentTransform;              // of what flies; its socket gets what is caught
  MAYBE Ref<ActionTransform> actionTransform;  // it waits for one of these
  MAYBE Ref<ActionBaseAnimator> animator;
  bool triggerOnExecute = true;  // else for their way back
  std::vector<Ref<N20Insect>> availableInsects;
  bool firstStart = true;

  void SpawnInsect();
  int ChooseDestination(int except) const;  // -1 when there is no other

 private:
  void OnStart() override;
};
