#pragma once

#include "town/errands/DraggablesTruckBox.h"
#include "town/errands/StreetTruck.h"

// Brings things that children have ordered.
class DraggablesTruck : public StreetTruck {
 public:
  MAYBE NOT_STORED Ref<DraggablesTruckBox> box;           // template
  NOT_STORED std::vector<Ref<SceneObject>> sceneObjects;  // templates of all that can be ordered

  RUNTIME std::vector<Ref<SceneObject>> load;  // of those, what it brings now

  SceneObject* GetGiftWithTag(const std::string& keyTag) const;  // nullptr when nobody sells it

 private:
  void LoadBoxes() override;
};
