#pragma once

#include "town/errands/ShareableVehicleTask.h"

class Socket;

// Brings the pizza that was chosen on the phone, in the courier's hand. He gets out while it waits; when it
// leaves he gets in again, and the pizza stays.
class PizzaVehicleTask : public ShareableVehicleTask {
 public:
  MAYBE Ref<Socket> chairSocket;
  MAYBE Ref<CharacterTag> characterTag;            // the courier
  MAYBE std::vector<Ref<SceneObject>> pizzaBoxes;  // templates, one for each choice

 private:
  Parts GetParts() const override { return {}; }
  void PrepareExecute() override;
  void ArriveInStreet() override;
  void LeaveScene() override;
  void LeaveStreet() override;
  const SceneObject* ChosenBox() const;
};
