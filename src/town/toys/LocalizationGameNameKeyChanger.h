#pragma once

#include "engine/objects/Component.h"
#include "town/phone/AppInfo.h"

// Lets the text on its object, or below it, show the name of the game that runs: the games of the family
// share their title screen.
class LocalizationGameNameKeyChanger : public Component {
 public:
  Ref<AppInfo> appInfo;

 private:
  void OnCreate() override;
};
