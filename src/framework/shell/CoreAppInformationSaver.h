#pragma once

#include "engine/reflection/Markers.h"

// What players have been told about the hub app. It is kept on the device, beside all saves.
class CoreAppInformationSaver {
 public:
  struct STORED CoreAppInformation {
    bool installCoreAppPopupShowed = false;
    bool batteryPopupShowed = false;
  };

  static CoreAppInformation Load();  // nothing yet, when the file cannot be read
  static void Save(const CoreAppInformation& information);
};
