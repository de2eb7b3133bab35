#pragma once

#include "engine/objects/NamedCopy.h"
#include "engine/objects/Routine.h"
#include "town/errands/Driving.h"
#include "town/errands/StreetTruckBox.h"

// Comes along the street, throws down its boxes and drives on. Whoever makes it gives it its load. It is in
// no save, and ends with the visit.
class StreetTruck : public Component {
 public:
  NOT_STORED float targetXPosition = 0;  // where it stops
  MAYBE NOT_STORED Ref<Transform> tWindow, tWheelFront, tWheelBack, tBody;
  MAYBE NOT_STORED Ref<Transform> tBoxParent;
  NOT_STORED Ref<AudioClip> truckHorn1, truckHorn2;  // when it comes, and when it leaves
  NOT_STORED Ref<AudioClip> truckBreak, truckEngine;

  static constexpr std::size_t maxBoxes = 3;  // with looks

  RUNTIME float delay = 3;  // seconds, until the child is shown where it comes

 protected:
  // A box for each template, to be filled.
  template <class Box>
  Box* AddBox(const Box* box) {
    if (!box) return nullptr;
    Box* added = NamedCopy(box, tBoxParent ? tBoxParent.Get() : transform);
    _boxes.push_back(added);
    return added;
  }
  virtual void LoadBoxes() = 0;

 private:
  void OnStart() override;
  void OnDestroy() override { _driving.End(); }
  Routine Deliver();
  float Drive(float gotoX, AudioClip* horn);
  void Vanish();

  std::vector<Ref<StreetTruckBox>> _boxes;
  Driving _driving;
};
