#pragma once

#include "engine/objects/Routine.h"
#include "framework/events/FrameworkEvent.h"

class Draggable;

// Rides on a truck, is thrown down, shakes and opens. It is in no save: a truck brings it again, as long as
// nobody has got what is in it.
class StreetTruckBox : public Component {
 public:
  Event<> OnOpen;  // before the designers' event

  FrameworkEvent Opened;
  Vector2 throwVelocityMin, throwVelocityMax;  // between these, in each direction

  void DropBoxFromTruck();
  bool IsOnTruck() const;

 protected:
  void OnCreate() override;
  void OnStart() override;
  void InvokeOpenEvent();
  virtual void ShakeComplete() = 0;
  virtual void Vanish() { DestroyNow(object); }  // before a save

  Ref<Draggable> draggable;

 private:
  Routine Shake();
};
