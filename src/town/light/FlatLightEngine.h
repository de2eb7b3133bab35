#pragma once

#include <memory>

#include "engine/objects/Component.h"
#include "town/light/FlatLightController.h"

// Steps the light in every frame, after all else has moved. It stands beside the managers.
class FlatLightEngine : public Component {
 public:
  std::shared_ptr<FlatLightController> manager;
  bool refresh = false;  // everything takes the light anew in this frame

  void BeforeUpdate() { manager->BeforeTweens(); }
  void AfterUpdate();

 private:
  void OnStart() override;
};
