#pragma once

#include <string>
#include <vector>

#include "framework/shell/ManagerBase.h"

// The phone, as the menus below it know it.
class PhoneSystemManagerBase : public ManagerBase {
 public:
  int Order() const override { return ManagerOrder::PHONE_SYSTEM_MANAGER; }

  virtual bool IsPhoneVisible() const = 0;
  virtual void ShowPhoneUI() = 0;
  virtual void HidePhoneUI() = 0;
  virtual std::vector<std::string> NotificationTaskIds() const = 0;  // news, until each was called once
};
