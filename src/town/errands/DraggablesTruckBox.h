#pragma once

#include "town/errands/StreetTruckBox.h"

// With things in it, which then lie where it has stood. They count as delivered once the room is saved with
// them; until then a truck would bring them again.
class DraggablesTruckBox : public StreetTruckBox {
 public:
  RUNTIME std::vector<Ref<SceneObject>> items;  // templates

 private:
  void OnStart() override;
  void ShakeComplete() override;
  void Vanish() override;
  void Unpack();
  void CountAsDelivered();
  void InstantiateItem(const SceneObject* item, float place) const;
};
