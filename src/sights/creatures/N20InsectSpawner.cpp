#include "sights/creatures/N20InsectSpawner.h"

#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "engine/time/Random.h"

void N20InsectSpawner::OnStart() {
  if (std::exchange(firstStart, false)) {
    availableInsects = insectsToSpawn;
    // Who has no toy yet is only to look at. Later it may be that somebody has carried it off.
    for (N20Insect* insect : insectsToSpawn) {
      if (!insect->draggableGo) insect->draggableTransformer = nullptr;
    }
  }
  if (actionTransform) {
    ActionModule& module = actionTransform->m_transform;
    (triggerOnExecute ? module.OnExecuteEnd : module.OnRevertEnd) += {this, &N20InsectSpawner::SpawnInsect};
  }
  if (animator) {
    (triggerOnExecute ? animator->OnAnimationExecuteEnd : animator->OnAnimationRevertEnd) +=
        {this, &N20InsectSpawner::SpawnInsect};
  }
}

void N20InsectSpawner::SpawnInsect() {
  // An insect whose toy somebody has carried off could not be caught.
  std::vector<N20Insect*> complete;
  for (N20Insect* insect : availableInsects) {
    if (insect && insect->IsComplete()) complete.push_back(insect);
  }
  N20Insect* original = Random::Pick(complete);
  if (!original) return;
  N20Insect* insect = Copy(original, original->transform->Position(), Quaternion(), parentTransform);
  insect->object->SetActive(true);
  insect->sourceTemplate = original;
  availableInsects.erase(std::ranges::find(availableInsects, original));
  insect->InitializeInsect(this);
}

int N20InsectSpawner::ChooseDestination(int except) const {
  const int count = Count(targetDestinations);
  const bool skips = except >= 0 && except < count;
  if (count - skips <= 0) return -1;
  const int index = Random::Range(0, count - skips);
  return skips && index >= except ? index + 1 : index;
}
