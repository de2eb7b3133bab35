#pragma once

#include "engine/reflection/Markers.h"
#include "engine/time/Date.h"

// VIP opens the second row of the season pass for a day.
class RUNTIME Vip {
 public:
  bool IsOn() const { return _isOn; }  // as it was when somebody last checked
  void Start();
  void Check();
  void Load();

 private:
  bool _isOn = false;
  std::optional<Date> _end;
};
