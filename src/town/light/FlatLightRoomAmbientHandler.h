#pragma once

#include "town/light/FlatLightReceiver.h"

// Lets things glow in their own colours when another room was left bright.
class FlatLightRoomAmbientHandler : public Component {
 public:
  std::string roomName;
  MAYBE std::vector<Ref<FlatLightReceiver>> flatLightReceivers;

 private:
  void OnCreate() override;
  void Darken();
};
