#pragma once

#include "engine/objects/Routine.h"
#include "engine/objects/Transform.h"

class DataHolderInt;

// Lets pictures drop behind a window. Each vanishes after a while; the first module of its EventDelayer says
// when it is back, and how.
class VendingMachineItemAnimator : public Component {
 public:
  struct ItemGroup {
    std::vector<Ref<Transform>> items;
  };

  std::vector<ItemGroup> itemGroups;
  float itemRevertPositionDelay = 0;  // seconds until it vanishes

  void StartItemDrop(INDEX_OF(itemGroups) int groupId);  // the first one that can be seen
  void StartItemDrop(DataHolderInt* groupId);

 private:
  void OnStart() override;
  void BringAllBack();
  Routine Drop(Ref<Transform> item);
};
