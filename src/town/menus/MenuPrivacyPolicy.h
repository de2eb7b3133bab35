#pragma once

#include <string>

#include "engine/objects/Task.h"
#include "town/menus/BaseMenuItem.h"

// Opens the page about privacy for grown-ups. It stands on a Button.
class MenuPrivacyPolicy : public BaseMenuItem {
 public:
  std::string policyUrl;

 private:
  void OnStart() override;
  Task<> Run();
};
